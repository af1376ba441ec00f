import { isBridgeCrossing } from '../network/bridge';
import type { Flight } from '../network/flight';

/**
 * Which new flights take the place of each old one: the same in order, and all that are left for the last. Nothing that
 * people have paid for belongs to the way over the bridge.
 */
export function pairFlights(old: Flight[], flights: Flight[]) {
  const [left, taken] = [old, flights].map((way) =>
    way.filter((flight) => !isBridgeCrossing(flight)),
  );
  return left!.map((from, index) => ({
    from,
    places: taken!.slice(index, index === left!.length - 1 ? undefined : index + 1),
  }));
}
