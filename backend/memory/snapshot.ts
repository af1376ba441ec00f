import type { DemoTrips } from '../demo/demoTrips';
import { isRecord, recordOf } from '../jsonRecords';
import { profileRecord } from '../members/profileRecord';
import type { Member } from '../members/types';
import type { Subscription } from '../outside/subscription';
import { checkinTripRecord } from '../trips/cartRecords';
import type { Trip } from '../trips/types';
import type { World } from '../world';

/** What people did, without what the airline brings along by itself. */
export interface Snapshot {
  trips: Trip[];
  /** By the code of a demo trip that nobody changed, in whose profiles it stands. */
  profiles: Map<string, Set<string>>;
  members: Member[];
  sessions: Map<string, string>;
  subscriptions: Map<string, Subscription[]>;
  declarations: Map<string, readonly string[]>;
  bagAlerts: Set<string>;
}

export function takeSnapshot(world: World, demoTrips: DemoTrips): Snapshot {
  const { subscriptions, declarations, bagAlerts } = world;
  const trips = world.trips.all();
  const untouched = new Set(trips.filter((trip) => demoTrips.isUntouched(trip)));
  return {
    trips: trips.filter((trip) => !untouched.has(trip)),
    profiles: new Map([...untouched].map(({ code, members }) => [code, members])),
    members: world.members.changed(),
    sessions: world.members.allSessions(),
    subscriptions,
    declarations,
    bagAlerts,
  };
}

/** One that cannot be shown would fail at every look-up. */
function canShow(show: () => unknown): boolean {
  try {
    show();
    return true;
  } catch {
    return false;
  }
}

function restoreTrip(trip: Trip, world: World) {
  const now = world.now().getTime();
  const { timetable, trips } = world;
  const open = () =>
    trip.legs.map((leg) =>
      trips.openCart({ trip, kind: 'checkin', legs: [leg], store: trip.store, language: 'es' }),
    );
  if (!canShow(() => checkinTripRecord(trip, open(), now))) return;
  for (const flight of trip.legs.flatMap(({ flights }) => flights)) {
    if (!timetable.byCode(flight.code)) timetable.addFlight(flight);
  }
  trips.add(trip);
  trips.closeCarts(trip);
}

/** Brings back whatever of a snapshot is sound. */
export function restore(saved: unknown, world: World) {
  if (!isRecord(saved)) return;
  const { trips, members, sessions, subscriptions, declarations, bagAlerts } =
    saved as Partial<Snapshot>;
  if (Array.isArray(members)) {
    members
      .filter((member) => canShow(() => profileRecord(member, world)))
      .forEach((member) => world.members.add(member));
  }
  if (Array.isArray(trips)) trips.forEach((trip) => restoreTrip(trip, world));
  if (sessions instanceof Map) world.members.restoreSessions(sessions);
  if (subscriptions instanceof Map) world.subscriptions = subscriptions;
  if (declarations instanceof Map) {
    // Former versions kept each name once.
    world.declarations = new Map([...declarations].map(([code, names]) => [code, [...names]]));
  }
  if (bagAlerts instanceof Set) world.bagAlerts = bagAlerts;
}

/** Profiles in which demo trips stand, once these have been created. */
export function restoreProfiles(saved: unknown, { trips }: World) {
  const { profiles } = recordOf(saved);
  if (!(profiles instanceof Map)) return;
  for (const [code, members] of profiles as Snapshot['profiles']) {
    const trip = trips.byCode(code);
    if (trip && members instanceof Set) trip.members = members;
  }
}
