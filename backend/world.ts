import { BookingBook } from './booking/bookingBook';
import { addDemoMembers } from './demo/members';
import type { JsonRecord } from './jsonRecords';
import { ShortMemory } from './memory/shortMemory';
import { MemberBook } from './members/memberBook';
import { dateOf, HOUR } from './network/clock';
import { Timetable } from './network/timetable';
import type { Itinerary } from './outside/itinerary';
import type { Subscription } from './outside/subscription';
import { GiftCardBook } from './sales/giftCards';
import { OrderBook } from './sales/orderBook';
import type { Answer } from './server/answers';
import { TripBook } from './trips/tripBook';

/** Everything the airline knows while it runs. Each subject keeps its own part. */
export interface World {
  now: () => Date;
  /** By access token: who got it, and when it ends. */
  grants: Map<string, { client: string; expiry: number }>;
  timetable: Timetable;
  trips: TripBook;
  bookings: BookingBook;
  members: MemberBook;
  /** What each device is told about, by its push token. */
  subscriptions: Map<string, Subscription[]>;
  /** For whom health declarations were sent, by reservation. Two passengers can share a name. */
  declarations: Map<string, readonly string[]>;
  /** Trips and devices that are told where the bags are. */
  bagAlerts: Set<string>;
  itineraries: ShortMemory<Itinerary>;
  /** What the app put on the passes that a phone's wallet opens. */
  walletPasses: ShortMemory<JsonRecord>;
  orders: OrderBook;
  giftCards: GiftCardBook;
  /** The forms of the web site that are paying at this moment, by their mark. */
  payments: Map<string, Promise<Answer>>;
  /** By a code that opens the profile on the web site once, the session that has asked for it, and with which it ends. */
  siteCodes: ShortMemory<string>;
}

export function createWorld(now: () => Date): World {
  const trips = new TripBook(now);
  const world: World = {
    now,
    grants: new Map(),
    timetable: new Timetable(),
    trips,
    bookings: new BookingBook(now, trips.seats),
    members: new MemberBook(),
    subscriptions: new Map(),
    declarations: new Map(),
    bagAlerts: new Set(),
    itineraries: new ShortMemory(now),
    walletPasses: new ShortMemory(now),
    orders: new OrderBook(now),
    giftCards: new GiftCardBook(),
    payments: new Map(),
    // The form that a code opens has one, too: somebody is called away while they fill it in.
    siteCodes: new ShortMemory(now, HOUR),
  };
  addDemoMembers(world.members, dateOf(now().toISOString()));
  return world;
}
