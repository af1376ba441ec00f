import { isUnpaid } from '#/models/cart/ancillaryItems';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';

/**
 * Replaces the unpaid extras of a cart with those that were selected before an upgrade, whose cabin
 * included some of them. Travelers who are not selected keep theirs for when they are.
 */
export const restoreUnpaidExtras = (cart: CartPNR, before: CartPNR): CartPNR => {
  const restore = (traveler: BookedTraveler): BookedTraveler => {
    const previousTraveler = before.getAllTravelers().find(({ id }) => id === traveler.id);
    const unpaidExtras = previousTraveler?.ancillaries
      .getTravelerAncillaries()
      .filter(({ isPaid, quantity }) => !isPaid && quantity > 0);
    return unpaidExtras?.length
      ? traveler.changeAncillaries((extras) =>
          extras.set('items', extras.items.filterNot(isUnpaid).concat(unpaidExtras)),
        )
      : traveler;
  };
  return cart.change({
    travelerInfo: cart.travelerInfo.map(restore),
    unselectedTravelers: cart.unselectedTravelers.map(restore),
  });
};
