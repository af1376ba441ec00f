import type { CartPNR } from '#/models/cart/CartPNR';

import { askFirst, changeOfPaidSeat } from './askFirst';

interface Move {
  cart: CartPNR;
  /** On these flights everybody comes to sit in front. */
  flights: readonly string[];
  onYes: () => unknown;
}

/** Whoever of them has paid for a seat further back gives it up, and is asked before that. */
export const askBeforeMove = ({ cart, flights, onYes }: Move): unknown => {
  const hasPaid = cart.travelerInfo.some((traveler) =>
    flights.some(
      (code) => !traveler.travelsUpFront(code) && traveler.segmentChoices.isPaidSeat(code),
    ),
  );
  return hasPaid ? askFirst(changeOfPaidSeat(true, onYes)) : onYes();
};
