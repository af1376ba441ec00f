import { DAY, HOUR } from '../network/clock';
import { isBroken } from '../network/connections';
import type { Flight } from '../network/flight';
import { planOf } from '../network/live';
import type { Timetable } from '../network/timetable';

/** Every day of the app's calendar: the same month of the next year is its last. */
const DAYS_ON_SALE = 400;
export const SALE_ENDS_BEFORE_DEPARTURE = HOUR;

export interface DayOfRoute {
  origin: string;
  destination: string;
  date: string;
}

/** Whether a way to travel can still be bought: nobody is sold a connection that they are known to miss. */
export function isOnSale(journey: Flight[], now: number): boolean {
  const { departsAt } = journey[0]!;
  const isFlown = journey.every((flight) => planOf(flight) !== 'cancelled');
  return (
    isFlown &&
    !isBroken(journey, now) &&
    departsAt > now + SALE_ENDS_BEFORE_DEPARTURE &&
    departsAt < now + DAYS_ON_SALE * DAY
  );
}

export const journeysOnSale = (
  timetable: Timetable,
  { origin, destination, date }: DayOfRoute,
  now: number,
): Flight[][] =>
  timetable.journeys(origin, destination, date).filter((journey) => isOnSale(journey, now));
