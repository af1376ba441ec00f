import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { showBookingTab } from '#/config/showBookingTab';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import { TripTypes } from '#/models/booking/tripTypes';
import { change } from '#/reducers/form';
import type { AppThunk } from '#/store/asyncActions';
import { getSearchForm } from '#/store/bookingSearch';

interface Days {
  departing?: string | null;
  returning?: string | null;
}

/** Lets somebody choose the days of the search, beginning with these. */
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
        onComplete: (out, back) => {
          const isInOrder = back && (!out || out <= back);
          if (out) dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'departing', out));
          dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'returning', isInOrder ? back : ''));
        },
      },
    });
  };

/** The day of a booking is over: its search and its people go on with another one. */
export const chooseAnotherDay = (): AppThunk<Promise<unknown>> => async (dispatch) => {
  await NavigationService.dismissAllModals();
  showBookingTab();
  return dispatch(openCalendar({}));
};
