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

export interface AirlineState {
  now: () => Date;
  grants: Map<string, { client: string; expiry: number }>;
  timetable: Timetable;
  trips: TripRepository;
  bookings: BookingCartRepository;
  members: MemberRepository;
  /** Keyed by the device's push token. */
  subscriptions: Map<string, Subscription[]>;
  /**
   * Names of the passengers with a health declaration, keyed by reservation code. This is a list,
   * because two passengers can have the same name.
   */
  declarations: Map<string, readonly string[]>;
  bagAlerts: Set<string>;
  itineraries: ExpiringMap<Itinerary>;
  walletPasses: ExpiringMap<JsonRecord>;
  orders: OrderRepository;
  giftCards: GiftCardLedger;
  payments: Map<string, Promise<ApiResponse>>;
  /** Session tokens, keyed by codes that open the member's profile on the web site once. */
  siteCodes: ExpiringMap<string>;
}

export function createAirlineState(now: () => Date): AirlineState {
  const trips = new TripRepository(now);
  const state: AirlineState = {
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
    siteCodes: new ExpiringMap(now, HOUR),
  };
  addDemoMembers(state.members, getDatePart(now().toISOString()));
  return state;
}
