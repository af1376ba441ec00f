import { isBridgeCrossing } from '../network/bridge';
import { DAY, HOUR } from '../network/clock';
import { getEarliestNextDeparture } from '../network/connections';
import type { Flight } from '../network/flight';
import { liveFlight, getSimulatedStatus } from '../network/liveFlight';
import type { Timetable } from '../network/timetable';

/** Covers the app's calendar, which ends with the same month of the next year. */
const DAYS_ON_SALE = 400;
export const SALE_CLOSING_LEAD_TIME_MS = HOUR;

export interface RouteDate {
  origin: string;
  destination: string;
  date: string;
}

/**
 * False for canceled flights, and for connections that have become too short because of a delay.
 */
export function isOnSale(journey: Flight[], now: number): boolean {
  const { departsAt } = journey[0]!;
  const isFlown = journey.every((flight) => getSimulatedStatus(flight) !== 'cancelled');
  const isInTime = journey.every(
    (flight, index) =>
      index === 0 ||
      isBridgeCrossing(flight) ||
      liveFlight(flight, now).departsAt >= getEarliestNextDeparture(journey.slice(0, index), now),
  );
  return (
    isFlown &&
    isInTime &&
    departsAt > now + SALE_CLOSING_LEAD_TIME_MS &&
    departsAt < now + DAYS_ON_SALE * DAY
  );
}

export const journeysOnSale = (
  timetable: Timetable,
  { origin, destination, date }: RouteDate,
  now: number,
): Flight[][] =>
  timetable.journeys(origin, destination, date).filter((journey) => isOnSale(journey, now));
