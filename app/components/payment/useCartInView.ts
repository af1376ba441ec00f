import { useSelector } from 'react-redux';

import { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { SeatedTraveler } from '#/reducers/seatmap/cart';
import type { RootState } from '#/store/asyncActions';

const isBooked = (one: SeatedTraveler): one is BookedTraveler => one instanceof BookedTraveler;

/** The cart as the person sees it: while seats are being chosen, with those of the seat map. */
export const useCartInView = <Cart extends CartPNR | undefined>(
  cart: Cart,
  isSelectingSeats = false,
): Cart => {
  const seated = useSelector(({ seatmap }: RootState) =>
    isSelectingSeats ? seatmap.cart.nonInfantTravelerModelList : undefined,
  );
  return cart && seated ? (cart.takeSeatsOf(seated.toArray().filter(isBooked)) as Cart) : cart;
};
