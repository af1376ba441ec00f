/*
 * Turns the state of the airline into a plain value for the state file and puts such a value back
 * into a new state. Demo trips that nobody changed are not saved whole, but as their code and
 * members, because they are created again at each start. That splits restoring into two steps:
 * `restoreSnapshot` first, then the demo trips, then `restoreProfiles`. Saved items are tried out
 * before they are added, so a damaged one fails while restoring and not in a later request.
 */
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

interface Snapshot {
  trips: Trip[];
  /**
   * The members of each untouched demo trip, by the code of the trip.
   */
  profiles: Map<string, Set<string>>;
  members: Member[];
  sessions: Map<string, string>;
  subscriptions: Map<string, Subscription[]>;
  declarations: Map<string, readonly string[]>;
  bagAlerts: Set<string>;
  orders: StoredOrder[];
  /** In pesos, by the number of the gift card or voucher. */
  spentGifts: Map<string, number>;
}

export function takeSnapshot(state: AirlineState, demoTrips: DemoTrips): Snapshot {
  // These are the live collections and not copies, so the snapshot must be serialized before the
  // state changes again. `StateFile` does so at once.
  const { subscriptions, declarations, bagAlerts } = state;
  const trips = state.trips.all();
  const untouched = new Set(trips.filter((trip) => demoTrips.isUntouched(trip)));
  return {
    trips: trips.filter((trip) => !untouched.has(trip)),
    profiles: new Map([...untouched].map(({ code, members }) => [code, members])),
    members: state.members.getModified(),
    sessions: state.members.allSessions(),
    subscriptions,
    declarations,
    bagAlerts,
    orders: state.orders.getCompleted(),
    spentGifts: state.giftCards.spent,
  };
}

/**
 * Restores each item separately, so that a damaged or outdated one is skipped without affecting the
 * others.
 */
function restoreEach<Part>(parts: unknown, restore: (part: Part) => void) {
  // A map is spread into pairs of key and value. Anything else, such as undefined for a key that
  // the file lacks, counts as empty.
  const list = Array.isArray(parts) || parts instanceof Map ? [...parts] : [];
  for (const part of list as Part[]) {
    try {
      restore(part);
    } catch (error) {
      console.error(
        `The local airline leaves out what it cannot read: ${(error as Error).message}`,
      );
    }
  }
}

/**
 * `orderedPoints` is taken out of the member and not only added to the balance; if it stayed, the
 * next restart would refund it again. For example, a balance of 1000 with 2760 ordered points
 * becomes 3760 with none.
 */
function restoreMember({ orderedPoints = 0, ...saved }: Member, state: AirlineState) {
  // If the server stopped before the bank responded, nothing was charged, so the points are
  // refunded.
  const member = { ...saved, balance: saved.balance + orderedPoints };
  // Throws if the data is incomplete. Otherwise every sign-in of this member would fail.
  profileRecord(member, state);
  if (!isPasswordHash(member.passwordHash)) throw new Error('a member without a password');
  state.members.add(member);
}

function restoreTrip(saved: Trip, state: AirlineState) {
  const now = state.now().getTime();
  const { timetable, trips } = state;
  // The new set keeps the trip independent of the saved value, and is empty if `members` is
  // missing.
  const trip = { ...saved, members: new Set(saved.members) };
  const carts = trip.legs.map((leg) =>
    trips.openCart({ trip, kind: 'checkin', legs: [leg], store: trip.store }),
  );
  // These throw if the data is incomplete. Otherwise every request for this trip would fail.
  checkinTripRecord(trip, carts, now);
  profileTripRecord(trip, now);
  for (const flight of trip.legs.flatMap(({ flights }) => flights)) {
    if (!isBridgeCrossing(flight)) timetable.addFlight(flight);
  }
  // Nothing reaches the timetable or the trips until the checks above have passed. The carts were
  // opened just for those checks, so they are closed again.
  trips.add(trip);
  trips.closeCarts(trip);
}

export function restoreSnapshot(saved: unknown, state: AirlineState) {
  const { trips, members, sessions, subscriptions, declarations, bagAlerts, orders, spentGifts } =
    toRecord(saved);
  // The trips must be restored before the subscriptions, which are checked against `state.trips`.
  restoreEach<Member>(members, (member) => restoreMember(member, state));
  restoreEach<Trip>(trips, (trip) => restoreTrip(trip, state));
  if (sessions instanceof Map) state.members.restoreSessions(sessions);
  restoreEach<[string, Subscription[]]>(subscriptions, ([device, list]) => {
    // Called only to see whether it throws; the result is not needed. A list that fails is left
    // out, because `set` is not reached.
    getSubscribedFlights(list, state.trips);
    state.subscriptions.set(device, list);
  });
  restoreEach<[string, string[]]>(declarations, ([code, names]) =>
    state.declarations.set(code, [...names]),
  );
  // An amount that is not a number counts as 0: "250" gives 250, "abc" gives 0.
  restoreEach<[string, number]>(spentGifts, ([number, pesos]) =>
    state.giftCards.spent.set(number, Number(pesos) || 0),
  );
  restoreEach<StoredOrder>(orders, (order) => state.orders.restore(order));
  if (bagAlerts instanceof Set) state.bagAlerts = bagAlerts;
}

/** Call this after the demo trips have been created. */
export function restoreProfiles(saved: unknown, { trips }: AirlineState) {
  restoreEach<[string, Set<string>]>(toRecord(saved).profiles, ([code, members]) => {
    // A code without a trip is passed over silently.
    const trip = trips.byCode(code);
    if (trip) trip.members = new Set(members);
  });
}
