import type { CartPNR } from '#/models/cart/CartPNR';

import { confirmAction, getPaidSeatChangeOptions } from './confirmAction';

interface CabinMove {
  cart: CartPNR;
  /** Segment codes of the flights on which all travelers move to the premium cabin. */
  flights: readonly string[];
  onConfirm: () => unknown;
}

export const confirmPaidSeatLoss = ({ cart, flights, onConfirm }: CabinMove): unknown => {
  const hasPaid = cart.travelerInfo.some((traveler) =>
    flights.some(
      (code) => !traveler.isBookedInPremiumCabin(code) && traveler.segmentChoices.isPaidSeat(code),
    ),
  );
  return hasPaid ? confirmAction(getPaidSeatChangeOptions(true, onConfirm)) : onConfirm();
};
