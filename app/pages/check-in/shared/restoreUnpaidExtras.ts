import { isUnpaid } from '#/models/cart/ancillaryItems';
import type { CartPNR } from '#/models/cart/CartPNR';

/**
 * Replaces the unpaid extras of a cart with those that were selected before an upgrade, whose cabin
 * included some of them.
 */
export const restoreUnpaidExtras = (cart: CartPNR, before: CartPNR): CartPNR =>
  cart.changeTravelers((traveler) => {
    const previousTraveler = before.travelerInfo.find(({ id }) => id === traveler.id);
    const unpaidExtras = previousTraveler?.ancillaries
      .getTravelerAncillaries()
      .filter(({ isPaid, quantity }) => !isPaid && quantity > 0);
    return unpaidExtras?.length
      ? traveler.changeAncillaries((extras) =>
          extras.set('items', extras.items.filterNot(isUnpaid).concat(unpaidExtras)),
        )
      : traveler;
  });
