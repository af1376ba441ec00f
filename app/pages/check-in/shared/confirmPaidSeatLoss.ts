import type { CartPNR } from '#/models/cart/CartPNR';

import { confirmAction, getPaidSeatChangeOptions } from './confirmAction';

interface CabinMove {
  cart: CartPNR;
  /** The flights on which all travelers move to the premium cabin. */
  segmentCodes: readonly string[];
  onConfirm: () => unknown;
}

export const confirmPaidSeatLoss = ({ cart, segmentCodes, onConfirm }: CabinMove): unknown => {
  const hasPaid = cart.travelerInfo.some((traveler) =>
    segmentCodes.some(
      (code) => !traveler.isBookedInPremiumCabin(code) && traveler.segmentChoices.isPaidSeat(code),
    ),
  );
  return hasPaid ? confirmAction(getPaidSeatChangeOptions(true, onConfirm)) : onConfirm();
};
