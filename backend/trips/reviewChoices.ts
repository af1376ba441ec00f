import { renumberCartBags } from './bagNumbers';
import { waiveIncludedAncillaries } from './includedAncillaries';
import type { TripCart } from './tripCart';
import { assertNotBoughtYet } from './duplicatePurchases';

/** Holds what is chosen against what the travellers have by now: another phone may have bought them something. */
export function reviewChoices(cart: TripCart) {
  assertNotBoughtYet(cart);
  renumberCartBags(cart);
  waiveIncludedAncillaries(cart);
}
