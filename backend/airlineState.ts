import { BookingCartRepository } from './booking/bookingCartRepository';
import { addDemoMembers } from './demo/members';
import type { JsonRecord } from './jsonRecords';
import { ExpiringMap } from './expiringMap';
import { MemberRepository } from './members/memberRepository';
import { getDatePart, HOUR } from './network/clock';
import { Timetable } from './network/timetable';
import type { Itinerary } from './externalServices/itinerary';
import type { Subscription } from './externalServices/subscription';
import { GiftCardLedger } from './sales/giftCards';
import { OrderRepository } from './sales/orderRepository';
import type { ApiResponse } from './server/responses';
import { TripRepository } from './trips/tripRepository';

/** Everything the airline knows while it runs. Each subject keeps its own part. */
export interface AirlineState {
  now: () => Date;
  /** By access token: who got it, and when it ends. */
  grants: Map<string, { client: string; expiry: number }>;
  timetable: Timetable;
  trips: TripRepository;
  bookings: BookingCartRepository;
  members: MemberRepository;
  /** What each device is told about, by its push token. */
  subscriptions: Map<string, Subscription[]>;
  /** For whom health declarations were sent, by reservation. Two passengers can share a name. */
  declarations: Map<string, readonly string[]>;
  /** Trips and devices that are told where the bags are. */
  bagAlerts: Set<string>;
  itineraries: ExpiringMap<Itinerary>;
  /** What the app put on the passes that a phone's wallet opens. */
  walletPasses: ExpiringMap<JsonRecord>;
  orders: OrderRepository;
  giftCards: GiftCardLedger;
  /** The forms of the web site that are paying at this moment, by their mark. */
  payments: Map<string, Promise<ApiResponse>>;
  /** By a code that opens the profile on the web site once, the session that has asked for it, and with which it ends. */
  siteCodes: ExpiringMap<string>;
}

export function createAirlineState(now: () => Date): AirlineState {
  const trips = new TripRepository(now);
  const world: AirlineState = {
    now,
    grants: new Map(),
    timetable: new Timetable(),
    trips,
    bookings: new BookingCartRepository(now, trips.seats),
    members: new MemberRepository(),
    subscriptions: new Map(),
    declarations: new Map(),
    bagAlerts: new Set(),
    itineraries: new ExpiringMap(now),
    walletPasses: new ExpiringMap(now),
    orders: new OrderRepository(now),
    giftCards: new GiftCardLedger(),
    payments: new Map(),
    // The form that a code opens has one, too: somebody is called away while they fill it in.
    siteCodes: new ExpiringMap(now, HOUR),
  };
  addDemoMembers(world.members, getDatePart(now().toISOString()));
  return world;
}
