import { useDispatch, useSelector, useStore } from 'react-redux';

import type { BookingStepControl } from '#/components/step';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { hasFewerSelections, selectFare } from '#/models/booking/selectFare';
import { Navigation } from '#/platform/navigation';
import { setBookingCart } from '#/store/api/bookingActions';
import { type AppDispatch, isFailure, type RootState } from '#/store/asyncActions';
import { toggleFlexibilityDiff, updateBookingUpsell } from '#/store/bookingFlowActions';
import { saveBookingCart } from '#/store/bookingCart';
import { getBookingItinerary } from '#/store/bookingResults';
import { getBookingNumberOfLegs } from '#/store/bookingSelectors';

import { type FlightFare, toFareSelection } from './fares';
import { isSoldOut } from './soldOut';
import { useFingerprint } from './useFingerprint';
import { useFlexibilityOffer } from './useFlexibilityOffer';
import { useQuote } from './useQuote';

interface Options {
  legIndex: number;
  travelers: string;
  /** From now on the cart tells what is chosen. */
  onFareAdded: () => void;
}

/** Puts a fare into the cart, and goes on to the next leg or, after the last one, to the travellers. */
export const useAddFareToCart = (
  step: BookingStepControl,
  { legIndex, travelers, onFareAdded }: Options,
) => {
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();
  const numberOfLegs = useSelector(getBookingNumberOfLegs) ?? 1;
  const getSessionId = useFingerprint(legIndex === 0);
  const quotes = useQuote();
  const goOnWith = useFlexibilityOffer(step);
  const { componentId, flowObject } = step.props;

  /** The very cart of the booking where it holds the fare already. */
  const putIntoCart = (picked: FlightFare) => {
    const { cart } = step;
    const taken = cart && selectFare(cart, toFareSelection(picked, { legIndex, travelers }));
    return !taken || taken === cart || legIndex > 0
      ? taken
      : taken.setFingerprintSessionId(getSessionId());
  };

  /** Lets the airline price a fare that is not in the cart yet. */
  const letPrice = (ask: typeof quotes.requestQuote) => (picked: FlightFare) => {
    const taken = putIntoCart(picked);
    if (taken && taken !== step.cart) void ask(picked, taken);
  };

  const openNextLeg = () =>
    NavigationService.push(componentId, {
      screen: ScreenNames.BOOKING_FLIGHT_SEARCH_RESULT,
      passProps: { flowObject, travelers, legToSelect: legIndex + 1 },
    });

  /** What better fares have brought is told with the purchase, but not of a trip that was given up. */
  const forgetUpsells = () => {
    dispatch<{ type: string }>(toggleFlexibilityDiff(0));
    if (legIndex === 0) dispatch<{ type: string }>(updateBookingUpsell());
  };

  return {
    quote: quotes.quote,
    requestQuote: letPrice(quotes.requestQuote),
    /** Only where the airline was not asked yet. */
    requestQuoteIfMissing: letPrice(quotes.getOrRequestQuote),
    addFareToCart: async (picked: FlightFare) => {
      const taken = putIntoCart(picked);
      if (!taken) return;
      const isKnown = taken === step.cart;
      const itinerary = getBookingItinerary(store.getState());
      const { cart: former } = step;
      // The airline has priced this cart when the fare was picked: its answer becomes the cart of the booking. One that
      // costs seats or extras it has only from now on.
      const takeOver = async (cart: BookingShoppingCartUIModel) => {
        const answer = await quotes.getOrRequestQuote(picked, cart);
        if (isSoldOut(answer)) return answer;
        if (isFailure(answer) || (former && hasFewerSelections(cart, former)))
          return dispatch(saveBookingCart(cart));
        dispatch(setBookingCart(answer));
        return answer;
      };
      const saved = await step.save(taken, isKnown ? undefined : takeOver);
      if (!saved) return;
      if (!isKnown) forgetUpsells();
      quotes.clearQuote();
      onFareAdded();
      // Whoever looks at another day meanwhile stays with it.
      const isThere = Navigation.getTopScreenId() === componentId;
      if (!isThere || getBookingItinerary(store.getState()) !== itinerary) return;
      if (legIndex < numberOfLegs - 1) await openNextLeg();
      // Who comes by again with the same trip has been offered everything.
      else if (isKnown) step.next();
      else await goOnWith(saved);
    },
  };
};
