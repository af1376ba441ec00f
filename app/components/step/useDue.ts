import { useSelector } from 'react-redux';

import { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { RootState } from '#/store/asyncActions';

import { useFrame } from './StepContext';

/** What is to be paid for a cart. */
export interface Due {
  money: number;
  currencyCode?: string;
  points: number;
}

/** The seat map serves new bookings too, whose travellers are others. */
const isOfLeg = (traveler: object): traveler is BookedTraveler =>
  traveler instanceof BookedTraveler;

/**
 * What is to be paid for the cart of the step: the airline's own total, and what has been chosen since.
 * While seats are being chosen, they count as the seat map has them.
 */
export const useDue = (isSelectingSeats = false): Due => {
  const cart = useFrame().trip?.cart;
  const seated = useSelector(({ seatmap }: RootState) =>
    isSelectingSeats ? seatmap.cart.nonInfantTravelerModelList : undefined,
  );
  const current = seated ? cart?.updateNonInfantTravelers([...seated].filter(isOfLeg)) : cart;
  return {
    money: current?.getAmountDue() ?? 0,
    currencyCode: current?.getCartCurrencyCode(),
    points: current?.getTotalShoppingCartPoints() ?? 0,
  };
};
