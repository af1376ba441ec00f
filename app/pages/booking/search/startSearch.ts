import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import bookingFlow from '#/flows/bookingFlow';
import { startBooking } from '#/flows/actions/startBooking';
import { BOOK_A_FLIGHT_FORM_ID, INFORMATION_SCREEN_FROM } from '#/models/booking/formIds';
import { getTravelersCode } from '#/models/booking/searchCodes';
import { change, getFormValues } from '#/reducers/form';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppThunk, RootState } from '#/store/asyncActions';
import { getSearchForm } from '#/store/booking/bookingSearch';
import { getStorefront } from '#/store/sessionSelectors';
import { configSelector } from '#/store/storeHooks';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { replacePastSearchDates } from './searchActions';
import { formIsValid } from './formIsValid';
import type { VoucherAndPoints } from './voucherAndPoints';
import { getResultsUrl } from './websiteUrls';

const HAVANA = 'HAV';

interface ShowFlightsOptions {
  componentId: string;
  opensWebsite: boolean;
  paysWithPoints: boolean;
}

const showOfflineMessage = (): void =>
  void showMessage(
    TranslateManager.get('NATIVE_COMP_CONNECTIVITY_STATUS'),
    TranslateManager.get('NATIVE_COMP_CONNECTIVITY_STATUS_DESCRIPTION'),
  );

const hasReadCubaStatement = (state: RootState): boolean =>
  getFormValues(state, INFORMATION_SCREEN_FROM).iUnderstand === true;

const showFlights =
  ({ componentId, opensWebsite, paysWithPoints }: ShowFlightsOptions): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!getState().network.isConnected) return showOfflineMessage();
    dispatch(replacePastSearchDates());
    const state = getState();
    const search = getSearchForm(state);
    if (!formIsValid(search)) return undefined;
    dispatch(TrackingActions.trackEventSearchedRoute(search));
    dispatch(startBooking(search));

    if (!opensWebsite) {
      const travelers = getTravelersCode(search.passengers);
      bookingFlow.next({ props: { componentId } }, { travelers, legToSelect: 0 });
      return undefined;
    }
    const uri = getResultsUrl(configSelector(state), search, {
      hasReadCubaStatement: hasReadCubaStatement(state),
      paysWithPoints,
    });
    // The website opens below other modals, so these must close first.
    await NavigationService.dismissAllModals();
    await NavigationService.push(componentId, {
      screen: ScreenNames.BOOKING_BOOK_A_FLIGHT_RESULTS,
      passProps: { uri },
    });
    return undefined;
  };

/** True if the United States require these travelers to give a reason for a trip to Cuba. */
const isFromUSA = (state: RootState): boolean => {
  const { origin } = getSearchForm(state);
  const airports = state.airport.airportsMapModel.getAirportCodesFromUSA();
  return getStorefront(state) === 'us' || (origin ? airports.includes(origin.code) : false);
};

interface StartSearchOptions {
  componentId: string;
  voucherAndPoints: VoucherAndPoints;
}

/**
 * Searches for flights. Before flights to Havana, the user must read which trips to Cuba are
 * permitted.
 */
export const startSearch =
  ({ componentId, voucherAndPoints }: StartSearchOptions): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    void dispatch(retrieveISEvents({ action: InteractionStudioEventNames.PAGINA_REGISTRO }));
    const state = getState();
    const { destination } = getSearchForm(state);
    const opensWebsite =
      !state.kx.controlPanel.isNativeBookingActive ||
      voucherAndPoints.voucher ||
      voucherAndPoints.points;
    const search = { componentId, opensWebsite, paysWithPoints: voucherAndPoints.points };
    if (!destination || destination.code !== HAVANA) return dispatch(showFlights(search));
    dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'isUSAPax', isFromUSA(state)));
    return NavigationService.showModal({
      screen: ScreenNames.INFORMATION_SCREEN,
      title: TranslateManager.get('NATIVE_PAGETITLE_BOOK_A_FLIGHT'),
      passProps: { onSearch: () => dispatch(showFlights(search)) },
    });
  };
