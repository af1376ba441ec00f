import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { waitForPaint } from '#/platform/idle';
import { priceBookingCart } from '#/store/api/bookingActions';
import { type AppDispatch, type Failure, isFailure } from '#/store/asyncActions';

import type { FlightFare } from './fares';
import { isSoldOut } from './soldOut';

type QuoteResult = BookingShoppingCartUIModel | Failure;

export interface Quote {
  picked: FlightFare;
  answer: QuoteResult;
}

/**
 * Asks the airline what everybody pays with a fare as soon as it is picked. The cart of the booking stays as it
 * is until the fare is taken, so that nobody who only looks loses seats or extras.
 */
export const useQuote = () => {
  const dispatch = useDispatch<AppDispatch>();
  const asked = useRef<{ picked: FlightFare; answer: Promise<QuoteResult> }>(undefined);
  const [quote, setQuote] = useState<Quote>();

  const requestQuote = (
    picked: FlightFare,
    cart: BookingShoppingCartUIModel,
  ): Promise<QuoteResult> => {
    const run = { picked, answer: waitForPaint().then(() => dispatch(priceBookingCart(cart))) };
    asked.current = run;
    void run.answer.then((answer) => {
      if (asked.current !== run) return;
      // Without an answer, such as offline, the next one who needs it asks again.
      if (isFailure(answer) && !isSoldOut(answer)) asked.current = undefined;
      setQuote({ picked, answer });
    });
    return run.answer;
  };

  return {
    quote,
    requestQuote,
    /** Its answer, also where that is still to come; asks again where something else was picked since. */
    getOrRequestQuote: (
      picked: FlightFare,
      cart: BookingShoppingCartUIModel,
    ): Promise<QuoteResult> =>
      asked.current?.picked.legFare === picked.legFare
        ? asked.current.answer
        : requestQuote(picked, cart),
    clearQuote: () => {
      asked.current = undefined;
      setQuote(undefined);
    },
  };
};
