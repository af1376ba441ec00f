import { isCrossing } from './bridge';
import type { Flight } from './flight';
import { DOORS_CLOSE, liveFlight } from './live';
import { SHORTEST_CONNECTION } from './timetable';

/** Whether nobody can take the flight: it is cancelled, or the one before it lands too late. The bridge waits. */
export function isLost(flights: Flight[], index: number, now: number): boolean {
  if (isCrossing(flights[index]!)) return false;
  const { status, departsAt } = liveFlight(flights[index]!, now);
  const before = flights[index - 1];
  return (
    status === 'CANCELLED' ||
    (before ? liveFlight(before, now).arrivesAt > departsAt - DOORS_CLOSE : false)
  );
}

/** Whether the travellers of these flights would be stranded: one is cancelled, or leaves without them. */
export const isBroken = (flights: Flight[], now: number): boolean =>
  flights.some((_, index) => isLost(flights, index, now));

/** When those who land with these flights, late or not, can take the next ones. */
export const readyAfter = (flights: Flight[], now: number): number =>
  liveFlight(flights.at(-1)!, now).arrivesAt + SHORTEST_CONNECTION;
