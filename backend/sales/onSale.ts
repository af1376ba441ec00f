import { DAY, HOUR } from '../network/clock';
import type { Flight } from '../network/flight';
import { planOf } from '../network/live';
import type { Timetable } from '../network/timetable';

const DAYS_ON_SALE = 330;
const SALE_ENDS_BEFORE_DEPARTURE = HOUR;

export interface DayOfRoute {
  origin: string;
  destination: string;
  date: string;
}

/** The ways to travel that can still be bought. */
export function journeysOnSale(
  timetable: Timetable,
  { origin, destination, date }: DayOfRoute,
  now: number,
): Flight[][] {
  const departsAfter = now + SALE_ENDS_BEFORE_DEPARTURE;
  const departsBefore = now + DAYS_ON_SALE * DAY;
  return timetable.journeys(origin, destination, date).filter((journey) => {
    const { departsAt } = journey[0]!;
    const isFlown = journey.every((flight) => planOf(flight) !== 'cancelled');
    return isFlown && departsAt > departsAfter && departsAt < departsBefore;
  });
}
