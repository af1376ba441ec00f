import { numberBagsOf } from './bagNumbers';
import { waiveIncludedExtras } from './includedExtras';
import type { LegCart } from './legCart';
import { refuseSecondPayment } from './paidOnce';

/** Holds what is chosen against what the travellers have by now: another phone may have bought them something. */
export function reviewChoices(cart: LegCart) {
  refuseSecondPayment(cart);
  numberBagsOf(cart);
  waiveIncludedExtras(cart);
}
