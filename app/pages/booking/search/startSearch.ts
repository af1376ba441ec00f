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
import { retrieveISEvents } from '#/store/api/personalisationActions';
import type { AppThunk, RootState } from '#/store/asyncActions';
import { getSearchForm } from '#/store/bookingSearch';
import { getStorefront } from '#/store/sessionSelectors';
import { configSelector } from '#/store/storeHooks';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { renewSearchDates } from './searchActions';
import { formIsValid } from './searchValues';
import type { WaysToPay } from './ways';
import { getResultsAddress } from './webAddresses';

const HAVANA = 'HAV';

interface Search {
  /** The screen of the search. */
  componentId: string;
  /** The airline's site sells these flights, not the app. */
  isOnSite: boolean;
  paysWithPoints: boolean;
}

const tellOffline = (): void =>
  void showMessage(
    TranslateManager.get('NATIVE_COMP_CONNECTIVITY_STATUS'),
    TranslateManager.get('NATIVE_COMP_CONNECTIVITY_STATUS_DESCRIPTION'),
  );

const hasReadCubaStatement = (state: RootState): boolean =>
  getFormValues(state, INFORMATION_SCREEN_FROM).iUnderstand === true;

/** Shows the flights: in the app, or on the airline's site. */
const showFlights =
  ({ componentId, isOnSite, paysWithPoints }: Search): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!getState().network.isConnected) return tellOffline();
    dispatch(renewSearchDates());
    const state = getState();
    const search = getSearchForm(state);
    if (!formIsValid(search)) return undefined;
    dispatch(TrackingActions.trackEventSearchedRoute(search));
    dispatch(startBooking(search));

    if (!isOnSite) {
      const travelers = getTravelersCode(search.passengers);
      bookingFlow.next({ props: { componentId } }, { travelers, legToSelect: 0 });
      return undefined;
    }
    const uri = getResultsAddress(configSelector(state), search, {
      hasReadCubaStatement: hasReadCubaStatement(state),
      paysWithPoints,
    });
    // The site opens under whatever lies over the search.
    await NavigationService.dismissAllModals();
    await NavigationService.push(componentId, {
      screen: ScreenNames.BOOKING_BOOK_A_FLIGHT_RESULTS,
      passProps: { uri },
    });
    return undefined;
  };

/** Whether the United States ask these travellers why they fly to Cuba. */
const comesFromUSA = (state: RootState): boolean => {
  const { origin } = getSearchForm(state);
  const airports = state.airport.airportsMapModel.getAirportCodesFromUSA();
  return getStorefront(state) === 'us' || (origin ? airports.includes(origin.code) : false);
};

interface Wishes {
  /** The screen of the search. */
  componentId: string;
  ways: WaysToPay;
}

/** Looks for flights. Before those to Havana one reads which trips to Cuba are allowed. */
export const startSearch =
  ({ componentId, ways }: Wishes): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    void dispatch(retrieveISEvents({ action: InteractionStudioEventNames.PAGINA_REGISTRO }));
    const state = getState();
    const { destination } = getSearchForm(state);
    const isOnSite = !state.kx.controlPanel.isNativeBookingActive || ways.voucher || ways.points;
    const search = { componentId, isOnSite, paysWithPoints: ways.points };
    if (!destination || destination.code !== HAVANA) return dispatch(showFlights(search));
    dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'isUSAPax', comesFromUSA(state)));
    return NavigationService.showModal({
      screen: ScreenNames.INFORMATION_SCREEN,
      title: TranslateManager.get('NATIVE_PAGETITLE_BOOK_A_FLIGHT'),
      passProps: { onSearch: () => dispatch(showFlights(search)) },
    });
  };
