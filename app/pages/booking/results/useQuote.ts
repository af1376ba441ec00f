import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { whenDrawn } from '#/platform/idle';
import { priceBookingCart } from '#/store/api/bookingActions';
import { type AppDispatch, type Failure, isFailure } from '#/store/asyncActions';

import type { PickedFare } from './fares';
import { isSoldOut } from './soldOut';

type Answer = BookingShoppingCartUIModel | Failure;

export interface Quote {
  picked: PickedFare;
  answer: Answer;
}

/**
 * Asks the airline what everybody pays with a fare as soon as it is picked. The cart of the booking stays as it
 * is until the fare is taken, so that nobody who only looks loses seats or extras.
 */
export const useQuote = () => {
  const dispatch = useDispatch<AppDispatch>();
  const asked = useRef<{ picked: PickedFare; answer: Promise<Answer> }>(undefined);
  const [quote, setQuote] = useState<Quote>();

  const ask = (picked: PickedFare, cart: BookingShoppingCartUIModel): Promise<Answer> => {
    const run = { picked, answer: whenDrawn().then(() => dispatch(priceBookingCart(cart))) };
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
    ask,
    /** Its answer, also where that is still to come; asks again where something else was picked since. */
    settle: (picked: PickedFare, cart: BookingShoppingCartUIModel): Promise<Answer> =>
      asked.current?.picked.legFare === picked.legFare ? asked.current.answer : ask(picked, cart),
    forget: () => {
      asked.current = undefined;
      setQuote(undefined);
    },
  };
};
