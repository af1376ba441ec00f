import type { CartPNR } from '#/models/cart/CartPNR';

export const restoreUnpaidExtras = (cart: CartPNR, before: CartPNR): CartPNR =>
  cart.changeTravelers((traveler) => {
    const previousTraveler = before.travelerInfo.find(({ id }) => id === traveler.id);
    const unpaidExtras = previousTraveler?.ancillaries
      .getTravelerAncillaries()
      .filter(({ isPaid, quantity }) => !isPaid && quantity > 0);
    return unpaidExtras?.length
      ? traveler.changeAncillaries((extras) =>
          extras.set('items', extras.items.concat(unpaidExtras)),
        )
      : traveler;
  });
