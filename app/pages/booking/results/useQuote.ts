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
  selectedFare: FlightFare;
  result: QuoteResult;
}

/**
 * Requests the total price of a fare as soon as the user selects it. The booking's cart stays
 * unchanged until they continue, so that trying out fares removes no seats or extras.
 */
export const useQuote = () => {
  const dispatch = useDispatch<AppDispatch>();
  const latestRequest = useRef<{ selectedFare: FlightFare; answer: Promise<QuoteResult> }>(
    undefined,
  );
  const [quote, setQuote] = useState<Quote>();

  const requestQuote = (
    selectedFare: FlightFare,
    cart: BookingShoppingCartUIModel,
  ): Promise<QuoteResult> => {
    const request = {
      selectedFare,
      answer: waitForPaint().then(() => dispatch(priceBookingCart(cart))),
    };
    latestRequest.current = request;
    void request.answer.then((result) => {
      if (latestRequest.current !== request) return;
      // After a failure, such as offline, the next caller sends a new request.
      if (isFailure(result) && !isSoldOut(result)) latestRequest.current = undefined;
      setQuote({ selectedFare, result });
    });
    return request.answer;
  };

  return {
    quote,
    requestQuote,
    getOrRequestQuote: (
      selectedFare: FlightFare,
      cart: BookingShoppingCartUIModel,
    ): Promise<QuoteResult> =>
      latestRequest.current?.selectedFare.legFare === selectedFare.legFare
        ? latestRequest.current.answer
        : requestQuote(selectedFare, cart),
    clearQuote: () => {
      latestRequest.current = undefined;
      setQuote(undefined);
    },
  };
};
