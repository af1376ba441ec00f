import connections from '../../app/static/seeds/connections.json';
import { isBridgeCrossing } from './bridge';
import { MINUTE } from './clock';
import type { Flight } from './flight';
import { liveFlight } from './liveFlight';
import { MIN_CONNECTION_MS } from './timetable';

/** Some have to change terminals on the way, and the doors close early. */
const MIN_CATCHABLE_CONNECTION_MS = connections.missedBelowInMinutes * MINUTE;

/** Whether nobody can take the flight: it is cancelled, or the one before it lands too late. The bridge waits. */
export function isCanceledOrMissed(flights: Flight[], index: number, now: number): boolean {
  if (isBridgeCrossing(flights[index]!)) return false;
  const { status, departsAt } = liveFlight(flights[index]!, now);
  const before = flights[index - 1];
  return (
    status === 'CANCELLED' ||
    (before ? liveFlight(before, now).arrivesAt > departsAt - MIN_CATCHABLE_CONNECTION_MS : false)
  );
}

/** Whether the travellers of these flights would be stranded: one is cancelled, or leaves without them. */
export const hasCanceledOrMissedFlight = (flights: Flight[], now: number): boolean =>
  flights.some((_, index) => isCanceledOrMissed(flights, index, now));

/** When those who land with these flights, late or not, can take the next ones. */
export const getEarliestNextDeparture = (flights: Flight[], now: number): number =>
  liveFlight(flights.at(-1)!, now).arrivesAt + MIN_CONNECTION_MS;
