import { isBridgeCrossing } from '../network/bridge';
import type { Flight } from '../network/flight';

/**
 * Pairs each old flight with the new flights that replace it: in order, with all remaining ones for
 * the last. Bridge crossings are left out, because nothing can be bought for them.
 */
export function pairFlights(old: Flight[], flights: Flight[]) {
  const [oldFlights, newFlights] = [old, flights].map((journey) =>
    journey.filter((flight) => !isBridgeCrossing(flight)),
  );
  return oldFlights!.map((from, index) => ({
    from,
    places: newFlights!.slice(index, index === oldFlights!.length - 1 ? undefined : index + 1),
  }));
}
