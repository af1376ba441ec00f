import { useCartInView } from '#/components/payment/useCartInView';

import { useFrame } from './StepContext';

/** What is to be paid for a cart. */
export interface Due {
  money: number;
  currencyCode?: string;
  points: number;
}

/**
 * What is to be paid for the cart of the step: the airline's own total, and what has been chosen since.
 * While seats are being chosen, they count as the seat map has them.
 */
export const useDue = (isSelectingSeats?: boolean): Due => {
  const cart = useCartInView(useFrame().trip?.cart, isSelectingSeats);
  return {
    money: cart?.getAmountDue() ?? 0,
    currencyCode: cart?.getCartCurrencyCode(),
    points: cart?.getTotalShoppingCartPoints() ?? 0,
  };
};
