import type { CartPNR } from '#/models/cart/CartPNR';

/** A cart that was read anew, with the extras that were chosen in the one before and are not paid. */
export const restoreUnpaidExtras = (cart: CartPNR, before: CartPNR): CartPNR =>
  cart.changeTravelers((now) => {
    const former = before.travelerInfo.find(({ id }) => id === now.id);
    const chosen = former?.ancillaries
      .extras()
      .filter(({ isPaid, quantity }) => !isPaid && quantity > 0);
    return chosen?.length
      ? now.changeAncillaries((extras) => extras.set('items', extras.items.concat(chosen)))
      : now;
  });
