import { seededRandom } from '../seededRandom';
import type { Leg, Traveler, Trip } from './types';

/** The standby list for the main cabin, or the upgrade list for the premium cabin. */
export type WaitingCabin = 'main' | 'altiva';

interface WaitingPassenger {
  firstName: string;
  lastName: string;
  upgraded: boolean;
  seat: string;
}

const FIRST_NAMES = ['MARTA', 'PABLO', 'IRENE', 'HUGO', 'ELSA', 'RAUL', 'NURIA', 'IVAN'];
const LAST_NAMES = ['SOTO', 'VEGA', 'PARDO', 'MORA', 'GIL', 'ROJAS', 'CANO', 'LARA'];

const hasList = ({ isStandBy, hasUpgradeList }: Leg, cabin: WaitingCabin): boolean =>
  Boolean(cabin === 'main' ? isStandBy : hasUpgradeList);

export const getWaitingTravelers = (
  { travellers }: Trip,
  leg: Leg,
  cabin: WaitingCabin,
): Traveler[] =>
  hasList(leg, cabin) ? travellers.filter(({ checkedInLegs }) => checkedInLegs.has(leg.code)) : [];

/**
 * Simulated passengers, always the same for a flight. On the upgrade list, the first one has
 * already got a seat.
 */
function createOtherPassengers(legCode: string, cabin: WaitingCabin): WaitingPassenger[] {
  const length = 3 + Math.floor(seededRandom(legCode + cabin) * 5);
  return FIRST_NAMES.slice(0, length).map((firstName, index) => {
    const upgraded = cabin === 'altiva' && index === 0;
    const lastName = LAST_NAMES[(index * 3 + length) % LAST_NAMES.length]!;
    return { firstName, lastName, upgraded, seat: upgraded ? '2A' : '' };
  });
}

export function getWaitingPassengers(
  trips: Trip[],
  legCode: string,
  cabin: WaitingCabin,
): WaitingPassenger[] {
  const waiting = trips.flatMap((trip) =>
    trip.legs
      .filter((leg) => leg.code === legCode && hasList(leg, cabin))
      .map((leg) => ({ trip, leg })),
  );
  if (waiting.length === 0) return [];
  const waitingTravelers = waiting.flatMap(({ trip, leg }) =>
    getWaitingTravelers(trip, leg, cabin),
  );
  return [
    ...createOtherPassengers(legCode, cabin),
    ...waitingTravelers.map(({ firstName, lastName }) => ({
      firstName: firstName.toUpperCase(),
      lastName: lastName.toUpperCase(),
      upgraded: false,
      seat: '',
    })),
  ];
}

export const getFreeSeatCount = (legCode: string): number =>
  Math.floor(seededRandom(`${legCode}mainremaining`) * 6);
