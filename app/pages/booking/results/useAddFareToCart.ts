import { useDispatch, useSelector, useStore } from 'react-redux';

import type { BookingStepControl } from '#/components/step';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { countSeats } from '#/models/booking/searchCodes';
import { selectFare } from '#/models/booking/selectFare';
import { getFingerprintSessionId } from '#/models/cart/fingerprintSession';
import { Navigation } from '#/platform/navigation';
import type { Incident } from '#/services/incidents';
import { setBookingCart } from '#/store/api/bookingActions';
import { type AppDispatch, type AppThunk, isFailure, type RootState } from '#/store/asyncActions';
import { saveBookingCart } from '#/store/booking/bookingCart';
import { toggleFlexibilityDiff, updateBookingUpsell } from '#/store/booking/bookingFlowActions';
import { getBookingItinerary, getFlightOptions } from '#/store/booking/bookingResults';
import { getBookingNumberOfLegs, hasFlightForEachLeg } from '#/store/booking/bookingSelectors';
import { fullyResetSeatmap } from '#/store/cart/seatmapActions';
import { restrictDispatch } from '#/store/restrictDispatch';

import { findFare, type FlightFare, getLegKey, toFareSelection } from './fares';
import { useFingerprint } from './useFingerprint';
import { useFlexibilityOffer } from './useFlexibilityOffer';

const SOLD_OUT_CODES = ['11330201', '11330206'];

const isSoldOut = ({ code }: Incident): boolean => SOLD_OUT_CODES.includes(String(code));

/**
 * Removes the outbound flight, which only the device has in its cart, if the latest search no longer
 * offers it. The return flights then give way to the outbound ones.
 */
const removeSoldOutFlight = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const { bookingShoppingCart: cart } = state.booking;
  const flights = getFlightOptions(state, 0);
  if (!cart?.hasFlights() || hasFlightForEachLeg(state) || flights.length === 0) return;
  const legKey = cart.getSegmentCodesByLegIndex(0)?.join('.');
  const leg = flights.find((flight) => getLegKey(flight) === legKey);
  if (!findFare(leg, countSeats(cart.travelersCode), cart.getLegFareType(0)))
    dispatch(setBookingCart(cart.set('fareChoices', null)));
};

interface Options {
  legIndex: number;
  travelers: string;
  reload: () => Promise<void>;
  onFareAdded: () => void;
}

export const useAddFareToCart = (
  step: BookingStepControl,
  { legIndex, travelers, reload, onFareAdded }: Options,
) => {
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();
  const numberOfLegs = useSelector(getBookingNumberOfLegs) ?? 1;
  const isLastLeg = legIndex >= numberOfLegs - 1;
  useFingerprint(legIndex === 0);
  const continueWithOffer = useFlexibilityOffer(step);
  const { componentId, flowObject } = step.props;

  const openNextLeg = () =>
    NavigationService.push(componentId, {
      screen: ScreenNames.BOOKING_FLIGHT_SEARCH_RESULT,
      passProps: { flowObject, travelers, legToSelect: legIndex + 1 },
    });

  /**
   * The purchase is reported with the upgrades that the user has accepted. Those of a discarded
   * trip must not be reported, and its seats must not return after a restart.
   */
  const resetDiscardedTrip = () => {
    dispatch<{ type: string }>(toggleFlexibilityDiff(0));
    if (legIndex === 0) dispatch<{ type: string }>(updateBookingUpsell());
    dispatch(fullyResetSeatmap());
  };

  const searchAgain = async () => {
    await reload();
    dispatch(removeSoldOutFlight());
  };

  const saveFare = async (cart: BookingShoppingCartUIModel) => {
    const saved = await restrictDispatch(dispatch, {
      showsFailure: (incident) => !isSoldOut(incident),
    })(saveBookingCart(cart));
    if (isFailure(saved) && isSoldOut(saved.incident)) {
      void showMessage('', TranslateManager.get('NATIVE_BOOKING_RESULT_SOLD_MEANWHILE'));
      void searchAgain();
    }
    return saved;
  };

  /** The server may reject a trip that lacks a flight, so it gets the cart with the last one. */
  const keepFare = async (cart: BookingShoppingCartUIModel) => {
    const localCart = cart.set('lostItems', []);
    dispatch(setBookingCart(localCart));
    return localCart;
  };

  return async (selectedFare: FlightFare) => {
    const { cart } = step;
    const cartWithFare =
      cart && selectFare(cart, toFareSelection(selectedFare, { legIndex, travelers }));
    if (!cartWithFare) return;
    const isUnchanged = cartWithFare === cart;
    const itinerary = getBookingItinerary(store.getState());
    const savedCart = await step.save(
      isUnchanged || legIndex > 0
        ? cartWithFare
        : cartWithFare.setFingerprintSessionId(getFingerprintSessionId() ?? null),
      isLastLeg ? saveFare : keepFare,
    );
    if (!savedCart) return;
    if (!isUnchanged) resetDiscardedTrip();
    onFareAdded();
    // If the user has selected another date in the meantime, they stay there.
    const isOnTop = Navigation.getTopScreenId() === componentId;
    if (!isOnTop || getBookingItinerary(store.getState()) !== itinerary) return;
    if (!isLastLeg) await openNextLeg();
    // The user has come back and changed nothing, so they have already seen the offer.
    else if (isUnchanged) step.next();
    else await continueWithOffer(savedCart);
  };
};
