import { useSelector } from 'react-redux';

import type { CartPNR } from '#/models/cart/CartPNR';
import type { RootState } from '#/store/asyncActions';
import { isBookedTraveler } from '#/store/seatmapSelectors';

/** The cart as the person sees it: while seats are being chosen, with those of the seat map. */
export const useDisplayedCart = <Cart extends CartPNR | undefined>(
  cart: Cart,
  isSelectingSeats = false,
): Cart => {
  const seated = useSelector(({ seatmap }: RootState) =>
    isSelectingSeats ? seatmap.cart.nonInfantTravelerModelList : undefined,
  );
  return cart && seated
    ? (cart.copySeatsFrom(seated.toArray().filter(isBookedTraveler)) as Cart)
    : cart;
};
