import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import { getTravelersCode } from '#/models/booking/searchCodes';
import { Navigation } from '#/platform/navigation';
import { isConnected } from '#/platform/network';
import { initialize } from '#/reducers/form';
import { type AppThunk, type Failure, isFailure, type RootState } from '#/store/asyncActions';
import { getOrCreateBookingCart, saveBookingCart } from '#/store/booking/bookingCart';
import { getBookingStatus } from '#/store/booking/bookingStatus';
import { getCartWithCurrentTravelers } from '#/store/booking/bookingTravelers';
import { showLostItems } from '#/store/cart/lostItems';
import { restrictDispatch } from '#/store/restrictDispatch';

import bookingFlow from './bookingFlow';

/** The steps of a booking, in order. They begin with step 2, because the search is step 1. */
const STEPS = [
  ScreenNames.BOOKING_FLIGHT_SEARCH_RESULT,
  ScreenNames.BOOKING_PASSENGER_SELECTION,
  ScreenNames.BOOKING_SEAT_SELECTION,
  ScreenNames.BOOKING_ANCILLARIES,
  ScreenNames.BOOKING_PAYMENT,
] as const;
const FIRST_STEP_WITH_FLIGHTS = 3;

export const canResumeBooking = (state: Pick<RootState, 'booking' | 'orders'>): boolean => {
  const { earlierCart, recentSearches } = state.booking;
  const reachedStep = earlierCart?.place ?? 0;
  return (
    getBookingStatus(state) === 'stored' &&
    reachedStep >= FIRST_STEP_WITH_FLIGHTS &&
    recentSearches.length > 0
  );
};

/**
 * Opens the booking that was in progress when the app was closed, at its step and with the previous
 * steps below. If the user leaves the screen while it loads, nothing opens, and the user can resume
 * it later.
 */
export const resumeBooking =
  (componentId: string): AppThunk<Promise<Failure | undefined>> =>
  async (baseDispatch, getState) => {
    if (!isConnected()) {
      await showNoInternetMessage();
      return undefined;
    }
    const dispatch = restrictDispatch(baseDispatch, {
      isCurrent: () => Navigation.isVisible(componentId),
    });
    const { earlierCart, recentSearches } = getState().booking;
    const cart = await dispatch(getOrCreateBookingCart());
    if (isFailure(cart)) return cart;
    const updatedCart = getCartWithCurrentTravelers(getState());
    const saved = updatedCart && (await dispatch(saveBookingCart(updatedCart)));
    const hasSaveFailed = saved !== undefined && isFailure(saved);
    if (!Navigation.isVisible(componentId)) return undefined;
    if (saved && !hasSaveFailed) dispatch(showLostItems(saved));
    // The user may have entered another search meanwhile, but the steps need that of the booking.
    const search = recentSearches[0]!;
    dispatch(initialize(BOOK_A_FLIGHT_FORM_ID, search));
    const reachedStep = cart.hasFlights()
      ? (earlierCart?.place ?? FIRST_STEP_WITH_FLIGHTS)
      : FIRST_STEP_WITH_FLIGHTS - 1;
    // If the travelers could not be saved, open their page, which saves them again before the
    // payment.
    const lastStep = hasSaveFailed ? Math.min(reachedStep, FIRST_STEP_WITH_FLIGHTS) : reachedStep;
    const passProps = {
      flowObject: bookingFlow,
      travelers: getTravelersCode(search.passengers),
      legToSelect: 0,
      isModal: true,
    };
    const steps = STEPS.slice(0, lastStep - 1);
    await NavigationService.showModalStack(steps.map((screen) => ({ screen, passProps })));
    return undefined;
  };
