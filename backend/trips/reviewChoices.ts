import { renumberCartBags } from './bagNumbers';
import { waiveIncludedAncillaries } from './includedAncillaries';
import type { TripCart } from './tripCart';
import { assertNotBoughtYet } from './duplicatePurchases';

/**
 * Updates the selected items after purchases in other carts of the trip. Throws if one of them was
 * already bought.
 */
export function reviewChoices(cart: TripCart) {
  assertNotBoughtYet(cart);
  renumberCartBags(cart);
  waiveIncludedAncillaries(cart);
}
