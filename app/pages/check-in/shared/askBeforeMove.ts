import TranslateManager from '#/config/TranslateManager';
import type { CartPNR } from '#/models/cart/CartPNR';

import { askFirst } from './askFirst';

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
  if (!hasPaid) return onYes();
  const { get } = TranslateManager;
  return askFirst({
    title: get('NATIVE_SEAT_SELECTION_WARNING_SEAT_CHANGE_TITLE'),
    message: get('NATIVE_SEAT_SELECTION_WARNING_SEAT_CHANGE_PRICE'),
    yes: get('NATIVE_SEAT_SELECTION_WARNING_SEAT_CHANGE_YES'),
    onYes: () => void onYes(),
  });
};
