import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { showBookingTab } from '#/config/showBookingTab';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import { TripTypes } from '#/models/booking/tripTypes';
import { change } from '#/reducers/form';
import type { AppThunk } from '#/store/asyncActions';
import { getSearchForm } from '#/store/booking/bookingSearch';

interface Days {
  departing?: string | null;
  returning?: string | null;
}

export const openCalendar =
  ({ departing, returning }: Days): AppThunk<Promise<string>> =>
  (dispatch, getState) => {
    const isRoundTrip = getSearchForm(getState()).flightType === TripTypes.ROUND_TRIP;
    return NavigationService.showModal({
      screen: ScreenNames.BOOKING_BOOK_A_FLIGHT_CALENDAR,
      passProps: {
        flightType: isRoundTrip ? TripTypes.ROUND_TRIP : TripTypes.ONE_WAY,
        departing: departing || null,
        returning: returning || null,
        onComplete: (newDeparting, newReturning) => {
          const isInOrder = newReturning && (!newDeparting || newDeparting <= newReturning);
          if (newDeparting) dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'departing', newDeparting));
          dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'returning', isInOrder ? newReturning : ''));
        },
      },
    });
  };

/** For a booking whose date has passed. The search and the travelers stay. */
export const chooseAnotherDay = (): AppThunk<Promise<unknown>> => async (dispatch) => {
  await NavigationService.dismissAllModals();
  showBookingTab();
  return dispatch(openCalendar({}));
};
