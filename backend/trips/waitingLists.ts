import { seededRandom } from '../seededRandom';
import type { Leg, Traveler, Trip } from './types';

/** For a seat at all, or for one in the premium cabin. */
export type WaitingCabin = 'main' | 'altiva';

interface Waiting {
  firstName: string;
  lastName: string;
  /** Has a seat by now. */
  upgraded: boolean;
  seat: string;
}

const FIRST_NAMES = ['MARTA', 'PABLO', 'IRENE', 'HUGO', 'ELSA', 'RAUL', 'NURIA', 'IVAN'];
const LAST_NAMES = ['SOTO', 'VEGA', 'PARDO', 'MORA', 'GIL', 'ROJAS', 'CANO', 'LARA'];

const hasList = ({ isStandBy, hasUpgradeList }: Leg, cabin: WaitingCabin): boolean =>
  Boolean(cabin === 'main' ? isStandBy : hasUpgradeList);

/** Travellers join the list when they check in. */
export const getWaitingTravelers = (
  { travellers }: Trip,
  leg: Leg,
  cabin: WaitingCabin,
): Traveler[] =>
  hasList(leg, cabin) ? travellers.filter(({ checkedInLegs }) => checkedInLegs.has(leg.code)) : [];

/** People without a name in this world, always the same for a flight. One of them was lucky. */
function others(legCode: string, cabin: WaitingCabin): Waiting[] {
  const length = 3 + Math.floor(seededRandom(legCode + cabin) * 5);
  return FIRST_NAMES.slice(0, length).map((firstName, index) => {
    const upgraded = cabin === 'altiva' && index === 0;
    const lastName = LAST_NAMES[(index * 3 + length) % LAST_NAMES.length]!;
    return { firstName, lastName, upgraded, seat: upgraded ? '2A' : '' };
  });
}

/** Everyone who waits, in the order in which they came. */
export function waitingFor(trips: Trip[], legCode: string, cabin: WaitingCabin): Waiting[] {
  const waiting = trips.flatMap((trip) =>
    trip.legs
      .filter((leg) => leg.code === legCode && hasList(leg, cabin))
      .map((leg) => ({ trip, leg })),
  );
  if (waiting.length === 0) return [];
  const own = waiting.flatMap(({ trip, leg }) => getWaitingTravelers(trip, leg, cabin));
  return [
    ...others(legCode, cabin),
    ...own.map(({ firstName, lastName }) => ({
      firstName: firstName.toUpperCase(),
      lastName: lastName.toUpperCase(),
      upgraded: false,
      seat: '',
    })),
  ];
}

/** In the main cabin, of which nobody keeps count. */
export const seatsFree = (legCode: string): number =>
  Math.floor(seededRandom(`${legCode}mainremaining`) * 6);
