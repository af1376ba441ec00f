import { useSelector } from 'react-redux';

import { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { RootState } from '#/store/asyncActions';

/** The cart as the person sees it: while seats are being chosen, with those of the seat map. */
export const useCartInView = <Cart extends CartPNR | undefined>(
  cart: Cart,
  isSelectingSeats = false,
): Cart => {
  const seated = useSelector(({ seatmap }: RootState) =>
    isSelectingSeats ? seatmap.cart.nonInfantTravelerModelList : undefined,
  );
  if (!cart || !seated) return cart;
  const travelers = cart.travelerInfo.map((traveler) => {
    const choosing = seated.find(({ id }) => id === traveler.id);
    return choosing instanceof BookedTraveler
      ? traveler.set('segmentChoices', choosing.segmentChoices)
      : traveler;
  });
  return cart.set('travelerInfo', travelers) as Cart;
};
