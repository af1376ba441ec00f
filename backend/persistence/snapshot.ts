import type { DemoTrips } from '../demo/demoTrips';
import { toRecord } from '../jsonRecords';
import { isPasswordHash } from '../members/memberRepository';
import { profileRecord, profileTripRecord } from '../members/profileRecord';
import type { Member } from '../members/types';
import { isBridgeCrossing } from '../network/bridge';
import { getSubscribedFlights } from '../externalServices/notifications';
import type { Subscription } from '../externalServices/subscription';
import type { StoredOrder } from '../sales/orderRepository';
import { checkinTripRecord } from '../trips/cartRecords';
import type { Trip } from '../trips/types';
import type { AirlineState } from '../airlineState';

/** What people did, without what the airline brings along by itself. */
interface Snapshot {
  trips: Trip[];
  /** By the code of a demo trip that nobody changed, in whose profiles it stands. */
  profiles: Map<string, Set<string>>;
  members: Member[];
  sessions: Map<string, string>;
  subscriptions: Map<string, Subscription[]>;
  declarations: Map<string, readonly string[]>;
  bagAlerts: Set<string>;
  /** Whoever has lost the answer to a payment asks for it later. */
  orders: StoredOrder[];
  /** In pesos, by the number of the gift card. */
  spentGifts: Map<string, number>;
}

export function takeSnapshot(world: AirlineState, demoTrips: DemoTrips): Snapshot {
  const { subscriptions, declarations, bagAlerts } = world;
  const trips = world.trips.all();
  const untouched = new Set(trips.filter((trip) => demoTrips.isUntouched(trip)));
  return {
    trips: trips.filter((trip) => !untouched.has(trip)),
    profiles: new Map([...untouched].map(({ code, members }) => [code, members])),
    members: world.members.getModified(),
    sessions: world.members.allSessions(),
    subscriptions,
    declarations,
    bagAlerts,
    orders: world.orders.getCompleted(),
    spentGifts: world.giftCards.spent,
  };
}

/** Takes over each part by itself: one that is damaged, or of another version, costs nothing but that part. */
function restoreEach<Part>(parts: unknown, take: (part: Part) => void) {
  const list = Array.isArray(parts) || parts instanceof Map ? [...parts] : [];
  for (const part of list as Part[]) {
    try {
      take(part);
    } catch (error) {
      console.error(
        `The local airline leaves out what it cannot read: ${(error as Error).message}`,
      );
    }
  }
}

function restoreMember({ orderedPoints = 0, ...kept }: Member, world: AirlineState) {
  // The airline has ended before a bank answered: nobody was charged.
  const member = { ...kept, balance: kept.balance + orderedPoints };
  // One that cannot be shown would fail at every sign-in.
  profileRecord(member, world);
  if (!isPasswordHash(member.passwordHash)) throw new Error('a member without a password');
  world.members.add(member);
}

function restoreTrip(kept: Trip, world: AirlineState) {
  const now = world.now().getTime();
  const { timetable, trips } = world;
  const trip = { ...kept, members: new Set(kept.members) };
  const carts = trip.legs.map((leg) =>
    trips.openCart({ trip, kind: 'checkin', legs: [leg], store: trip.store, language: 'es' }),
  );
  // One that cannot be shown would fail at every look-up.
  checkinTripRecord(trip, carts, now);
  profileTripRecord(trip, now);
  for (const flight of trip.legs.flatMap(({ flights }) => flights)) {
    if (!isBridgeCrossing(flight)) timetable.addFlight(flight);
  }
  trips.add(trip);
  trips.closeCarts(trip);
}

/** Brings back whatever of a snapshot is sound. */
export function restoreSnapshot(saved: unknown, world: AirlineState) {
  const { trips, members, sessions, subscriptions, declarations, bagAlerts, orders, spentGifts } =
    toRecord(saved);
  restoreEach<Member>(members, (member) => restoreMember(member, world));
  restoreEach<Trip>(trips, (trip) => restoreTrip(trip, world));
  if (sessions instanceof Map) world.members.restoreSessions(sessions);
  restoreEach<[string, Subscription[]]>(subscriptions, ([device, list]) => {
    getSubscribedFlights(list, world.trips);
    world.subscriptions.set(device, list);
  });
  restoreEach<[string, string[]]>(declarations, ([code, names]) =>
    world.declarations.set(code, [...names]),
  );
  restoreEach<[string, number]>(spentGifts, ([number, pesos]) =>
    world.giftCards.spent.set(number, Number(pesos) || 0),
  );
  restoreEach<StoredOrder>(orders, (order) => world.orders.restore(order));
  if (bagAlerts instanceof Set) world.bagAlerts = bagAlerts;
}

/** Profiles in which demo trips stand, once these have been created. */
export function restoreProfiles(saved: unknown, { trips }: AirlineState) {
  restoreEach<[string, Set<string>]>(toRecord(saved).profiles, ([code, members]) => {
    const trip = trips.byCode(code);
    if (trip) trip.members = new Set(members);
  });
}
