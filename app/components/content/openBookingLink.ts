import { AppConfig, URLNames } from '#/config/appConfig';
import { popToSearch } from '#/config/showBookingTab';
import { showTab } from '#/config/showTab';
import sitePages from '#/config/sitePages.json';
import { TabIndex } from '#/config/tabs';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import type { AppDispatch, AppThunk } from '#/store/asyncActions';
import { changeFormBookingFlight } from '#/store/changeFormBookingFlight';

/** Fills in one end of the search. An address may name anything: only airports that the airline serves count. */
const setSearchAirport =
  (end: 'origin' | 'destination', code: string): AppThunk =>
  (dispatch, getState) => {
    if (!getState().airport.airportsMapModel.getAirportByCode(code)) return;
    dispatch(changeFormBookingFlight(BOOK_A_FLIGHT_FORM_ID, end, { code }));
  };

/**
 * Opens the app's own search in place of that of the airline's site, with the route that the address names.
 * Answers whether the address leads there.
 */
export const openBookingLink = (address: string, dispatch: AppDispatch): boolean => {
  if (!address.startsWith(AppConfig.getURL(URLNames.BASE_URL) + sitePages.booking)) return false;
  const { searchParams } = new URL(address);
  // Whoever stays with the booking that they are in keeps its search.
  showTab(TabIndex.BOOK_A_FLIGHT, () => {
    popToSearch();
    for (const end of ['origin', 'destination'] as const) {
      const code = searchParams.get(end)?.toUpperCase();
      if (code) dispatch(setSearchAirport(end, code));
    }
  });
  return true;
};
