/*
 * Collects the demo trips under their headings and numbers them while the module loads. The
 * grouped list draws on a shared counter in display order, and the flat list reuses its objects,
 * so both agree on the numbers.
 */
import type { DemoTrip } from './demoTrip';
import { tripsAbroad } from './trips/abroad';
import { holds, tripsAhead } from './trips/ahead';
import { tripsToCheckIn } from './trips/checkIn';
import { tripsUnderWay } from './trips/dayOfTravel';
import { tripsOnWaitingLists, tripsWithPartners } from './trips/partners';

const FIRST_NUMBER = 7001;

/** The trips are created again when their situation changes, so each one is always available. */
const SITUATIONS: [title: string, trips: DemoTrip[]][] = [
  ['Check-in is open', tripsToCheckIn],
  ['Abroad', tripsAbroad],
  ['Under way', tripsUnderWay],
  ['Still to come', tripsAhead],
  ['Not paid yet', holds],
  ['Waiting lists', tripsOnWaitingLists],
  ['Other airlines', tripsWithPartners],
];

let next = FIRST_NUMBER;

const withNumber = (demo: DemoTrip) => {
  const number = next;
  // Reserves a number per leg: a first trip with two legs takes 7001, and the next starts at 7003.
  // Inserting a trip shifts those after it.
  next += demo.legs.length;
  return { ...demo, number };
};

export type NumberedTrip = ReturnType<typeof withNumber>;

export const TRIPS_BY_SITUATION = SITUATIONS.map(([title, trips]) => ({
  title,
  trips: trips.map(withNumber),
}));

export const DEMO_TRIPS: NumberedTrip[] = TRIPS_BY_SITUATION.flatMap(({ trips }) => trips);
