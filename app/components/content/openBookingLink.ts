import { AppConfig, URLNames } from '#/config/appConfig';
import { popToSearch } from '#/config/showBookingTab';
import { toDate } from '#/config/dates';
import { showTab } from '#/config/showTab';
import sitePages from '#/config/sitePages.json';
import { TabIndex } from '#/config/tabs';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import { TripTypes } from '#/models/booking/tripTypes';
import { parseStrictDate, STORED_DATE_FORMAT } from '#/models/forms/dateText';
import { change } from '#/reducers/form';
import type { AppDispatch, AppThunk } from '#/store/asyncActions';
import { changeFormBookingFlight } from '#/store/booking/changeFormBookingFlight';

/** Links can contain any code. Unknown airports are ignored. */
const setSearchAirport =
  (end: 'origin' | 'destination', code: string): AppThunk =>
  (dispatch, getState) => {
    if (!getState().airport.airportsMapModel.getAirportByCode(code)) return;
    dispatch(changeFormBookingFlight(BOOK_A_FLIGHT_FORM_ID, end, { code }));
  };

/** A single date means a one-way trip. Links can be old, and past dates cannot be searched for. */
const setOneWayDate =
  (date: string): AppThunk =>
  (dispatch) => {
    dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'flightType', TripTypes.ONE_WAY));
    // The fare family was selected for another trip.
    dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'fareFamily', null));
    if (parseStrictDate(date) && date >= toDate().format(STORED_DATE_FORMAT)) {
      dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'departing', date));
    }
  };

/**
 * Opens the app's flight search in place of the one on the website, with the route and the date
 * from the URL.
 * Returns false for all other URLs.
 */
export const openBookingLink = (url: string, dispatch: AppDispatch): boolean => {
  if (!url.startsWith(AppConfig.getURL(URLNames.BASE_URL) + sitePages.booking)) return false;
  const { searchParams } = new URL(url);
  // If the user decides to stay in the current booking, its search does not change.
  showTab(TabIndex.BOOK_A_FLIGHT, () => {
    popToSearch();
    for (const end of ['origin', 'destination'] as const) {
      const code = searchParams.get(end)?.toUpperCase();
      if (code) dispatch(setSearchAirport(end, code));
    }
    const date = searchParams.get('date');
    if (date) dispatch(setOneWayDate(date));
  });
  return true;
};
