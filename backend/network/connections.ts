/*
 * Decides whether travelers can still catch each flight of a journey, and when they could leave
 * again after its last one. Both answers use live times, so they include delays and can change as
 * `now` moves closer to the departure.
 */
import connections from '../../app/static/seeds/connections.json';
import { isBridgeCrossing } from './bridge';
import { MINUTE } from './clock';
import type { Flight } from './flight';
import { liveFlight } from './liveFlight';
import { getMinConnectionMs } from './timetable';

const getMinCatchableConnectionMs = (flight: Flight, next: Flight): number =>
  MINUTE *
  (flight.arrivalTerminal === next.departureTerminal
    ? connections.missedBelowInMinutes
    : connections.missedWithTerminalChangeBelowInMinutes);

/**
 * True if the flight is canceled, or if the one before it lands too late. The bridge crossing
 * cannot be missed.
 */
export function isCanceledOrMissed(flights: Flight[], index: number, now: number): boolean {
  // This comes first, so a late flight before the crossing does not count against it.
  if (isBridgeCrossing(flights[index]!)) return false;
  const flight = flights[index]!;
  const { status, departsAt } = liveFlight(flight, now);
  // The first flight has nothing before it, so only a cancellation can affect it.
  const before = flights[index - 1];
  return (
    status === 'CANCELLED' ||
    (before !== undefined &&
      departsAt - liveFlight(before, now).arrivesAt < getMinCatchableConnectionMs(before, flight))
  );
}

export const hasCanceledOrMissedFlight = (flights: Flight[], now: number): boolean =>
  flights.some((_, index) => isCanceledOrMissed(flights, index, now));

/**
 * Expects at least one flight.
 */
export function getEarliestNextDeparture(flights: Flight[], now: number): number {
  const last = flights.at(-1)!;
  return liveFlight(last, now).arrivesAt + getMinConnectionMs(last);
}
