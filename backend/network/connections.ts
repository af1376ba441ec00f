import connections from '../../app/static/seeds/connections.json';
import { isCrossing } from './bridge';
import { MINUTE } from './clock';
import type { Flight } from './flight';
import { liveFlight } from './live';
import { SHORTEST_CONNECTION } from './timetable';

/** Some have to change terminals on the way, and the doors close early. */
const LEAST_TIME = connections.missedBelowInMinutes * MINUTE;

/** Whether nobody can take the flight: it is cancelled, or the one before it lands too late. The bridge waits. */
export function isLost(flights: Flight[], index: number, now: number): boolean {
  if (isCrossing(flights[index]!)) return false;
  const { status, departsAt } = liveFlight(flights[index]!, now);
  const before = flights[index - 1];
  return (
    status === 'CANCELLED' ||
    (before ? liveFlight(before, now).arrivesAt > departsAt - LEAST_TIME : false)
  );
}

/** Whether the travellers of these flights would be stranded: one is cancelled, or leaves without them. */
export const isBroken = (flights: Flight[], now: number): boolean =>
  flights.some((_, index) => isLost(flights, index, now));

/** When those who land with these flights, late or not, can take the next ones. */
export const readyAfter = (flights: Flight[], now: number): number =>
  liveFlight(flights.at(-1)!, now).arrivesAt + SHORTEST_CONNECTION;
