import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import { getTravelersCode } from '#/models/booking/searchCodes';
import { Navigation } from '#/platform/navigation';
import { isConnected } from '#/platform/network';
import { initialize } from '#/reducers/form';
import { type AppThunk, type Failure, isFailure, type RootState } from '#/store/asyncActions';
import { getOrCreateBookingCart, saveBookingCart } from '#/store/bookingCart';
import { getCartWithCurrentTravelers } from '#/store/bookingTravelers';
import { getBookingStatus } from '#/store/bookingStatus';

import bookingFlow from './bookingFlow';
import { cancelUnlessVisible } from './engine/cancelUnlessVisible';

/** The steps of a booking in their order. The search before them has the place 1. */
const STEPS = [
  ScreenNames.BOOKING_FLIGHT_SEARCH_RESULT,
  ScreenNames.BOOKING_PASSENGER_SELECTION,
  ScreenNames.BOOKING_SEAT_SELECTION,
  ScreenNames.BOOKING_ANCILLARIES,
  ScreenNames.BOOKING_PAYMENT,
] as const;
const FIRST_STEP_WITH_FLIGHTS = 3;

/** Whether the app was closed within a booking whose flights had been chosen. */
export const canResumeBooking = (state: Pick<RootState, 'booking' | 'orders'>): boolean => {
  const { earlierCart, recentSearches } = state.booking;
  const reached = earlierCart?.place ?? 0;
  return (
    getBookingStatus(state) === 'kept' &&
    reached >= FIRST_STEP_WITH_FLIGHTS &&
    recentSearches.length > 0
  );
};

/**
 * Opens the booking from before the app was closed, at its step and with those before it. Whoever has left the screen of
 * the button meanwhile finds it there again.
 */
export const resumeBooking =
  (componentId: string): AppThunk<Promise<Failure | undefined>> =>
  async (anyway, getState) => {
    if (!isConnected()) {
      await showNoInternetMessage();
      return undefined;
    }
    const dispatch = cancelUnlessVisible(anyway, componentId);
    const { earlierCart, recentSearches } = getState().booking;
    const cart = await dispatch(getOrCreateBookingCart());
    if (isFailure(cart)) return cart;
    const corrected = getCartWithCurrentTravelers(getState());
    const isRefused = corrected && isFailure(await dispatch(saveBookingCart(corrected)));
    if (!Navigation.isVisible(componentId)) return undefined;
    // They may have filled in another search since, and the steps go by that.
    const search = recentSearches[0]!;
    dispatch(initialize(BOOK_A_FLIGHT_FORM_ID, search));
    const reached = cart.hasFlights()
      ? (earlierCart?.place ?? FIRST_STEP_WITH_FLIGHTS)
      : FIRST_STEP_WITH_FLIGHTS - 1;
    // Nobody pays for the travellers as they were before: their page saves them again.
    const last = isRefused ? Math.min(reached, FIRST_STEP_WITH_FLIGHTS) : reached;
    const passProps = {
      flowObject: bookingFlow,
      travelers: getTravelersCode(search.passengers),
      legToSelect: 0,
      isModal: true,
    };
    const steps = STEPS.slice(0, last - 1);
    await NavigationService.showModalStack(steps.map((screen) => ({ screen, passProps })));
    return undefined;
  };
