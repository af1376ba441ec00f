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
  onFareAdded: () => void;
}

export const useAddFareToCart = (
  step: BookingStepControl,
  { legIndex, travelers, onFareAdded }: Options,
) => {
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();
  const numberOfLegs = useSelector(getBookingNumberOfLegs) ?? 1;
  const getSessionId = useFingerprint(legIndex === 0);
  const quotes = useQuote();
  const continueWithOffer = useFlexibilityOffer(step);
  const { componentId, flowObject } = step.props;

  /**
   * Returns the cart with the fare. If the fare is already in it, returns the same object: callers
   * compare it with `===`.
   */
  const createCartWithFare = (selectedFare: FlightFare) => {
    const { cart } = step;
    const cartWithFare =
      cart && selectFare(cart, toFareSelection(selectedFare, { legIndex, travelers }));
    return !cartWithFare || cartWithFare === cart || legIndex > 0
      ? cartWithFare
      : cartWithFare.setFingerprintSessionId(getSessionId());
  };

  /**
   * The server saves each cart that it prices. So there is no quote for a fare that would remove
   * selected seats or extras: other customers could get the seats while the user only compares.
   */
  const createQuoteRequest =
    (request: typeof quotes.requestQuote) => (selectedFare: FlightFare) => {
      const { cart } = step;
      const cartWithFare = createCartWithFare(selectedFare);
      if (!cart || !cartWithFare || cartWithFare === cart) return;
      if (!hasFewerSelections(cartWithFare, cart)) void request(selectedFare, cartWithFare);
    };

  const openNextLeg = () =>
    NavigationService.push(componentId, {
      screen: ScreenNames.BOOKING_FLIGHT_SEARCH_RESULT,
      passProps: { flowObject, travelers, legToSelect: legIndex + 1 },
    });

  /**
   * The purchase is reported with the upgrades that the user has accepted. Those of a discarded
   * trip must not be reported.
   */
  const resetUpsells = () => {
    dispatch<{ type: string }>(toggleFlexibilityDiff(0));
    if (legIndex === 0) dispatch<{ type: string }>(updateBookingUpsell());
  };

  return {
    quote: quotes.quote,
    requestQuote: createQuoteRequest(quotes.requestQuote),
    requestQuoteIfMissing: createQuoteRequest(quotes.getOrRequestQuote),
    addFareToCart: async (selectedFare: FlightFare) => {
      const cartWithFare = createCartWithFare(selectedFare);
      if (!cartWithFare) return;
      const isUnchanged = cartWithFare === step.cart;
      const itinerary = getBookingItinerary(store.getState());
      // The server has usually saved this cart already when the user selected the fare.
      const adoptQuote = async (cart: BookingShoppingCartUIModel) => {
        const pricedCart = await quotes.getOrRequestQuote(selectedFare, cart);
        if (isSoldOut(pricedCart)) return pricedCart;
        if (isFailure(pricedCart)) return dispatch(saveBookingCart(cart));
        dispatch(setBookingCart(pricedCart));
        return pricedCart;
      };
      const savedCart = await step.save(cartWithFare, isUnchanged ? undefined : adoptQuote);
      if (!savedCart) return;
      if (!isUnchanged) resetUpsells();
      quotes.clearQuote();
      onFareAdded();
      // If the user has selected another date in the meantime, they stay there.
      const isOnTop = Navigation.getTopScreenId() === componentId;
      if (!isOnTop || getBookingItinerary(store.getState()) !== itinerary) return;
      if (legIndex < numberOfLegs - 1) await openNextLeg();
      // The user has come back and changed nothing, so they have already seen the offer.
      else if (isUnchanged) step.next();
      else await continueWithOffer(savedCart);
    },
  };
};
