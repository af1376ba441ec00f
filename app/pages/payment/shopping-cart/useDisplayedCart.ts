import { useSelector } from 'react-redux';

import type { CartPNR } from '#/models/cart/CartPNR';
import type { RootState } from '#/store/asyncActions';
import { isBookedTraveler } from '#/store/cart/seatmapSelectors';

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
