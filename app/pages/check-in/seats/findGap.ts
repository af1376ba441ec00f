import type { CartPNR } from '#/models/cart/CartPNR';
import { isInfant } from '#/models/cart/CartSummary';

/** The first flight on which somebody has no seat, and who that is. */
export function findGap({ travelerInfo }: CartPNR, segmentCodes: readonly string[]) {
  const travelers = travelerInfo.toArray().filter((traveler) => !isInfant(traveler));
  const missing = segmentCodes.map((code) =>
    travelers.findIndex((traveler) => !traveler.getSegmentChoice(code)),
  );
  const segmentIndex = missing.findIndex((travelerIndex) => travelerIndex >= 0);
  return segmentIndex < 0 ? null : { segmentIndex, travelerIndex: missing[segmentIndex]! };
}
