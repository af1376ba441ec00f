import type { CartPNR } from '#/models/cart/CartPNR';

import { confirmAction, getPaidSeatChangeOptions } from './confirmAction';

interface CabinMove {
  cart: CartPNR;
  /** On these flights everybody comes to sit in front. */
  flights: readonly string[];
  onConfirm: () => unknown;
}

/** Whoever of them has paid for a seat further back gives it up, and is asked before that. */
export const confirmPaidSeatLoss = ({ cart, flights, onConfirm }: CabinMove): unknown => {
  const hasPaid = cart.travelerInfo.some((traveler) =>
    flights.some(
      (code) => !traveler.isBookedInPremiumCabin(code) && traveler.segmentChoices.isPaidSeat(code),
    ),
  );
  return hasPaid ? confirmAction(getPaidSeatChangeOptions(true, onConfirm)) : onConfirm();
};
