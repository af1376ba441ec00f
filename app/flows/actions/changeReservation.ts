import TranslateManager from '#/config/TranslateManager';
import { urlCyC } from '#/config/website/siteAddresses';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { validateIfSomeoneHasCKI } from '#/models/trips/travelerCheckin';
import type { AppThunk } from '#/store/asyncActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { openTripPage } from './openTripPage';

/** Shows the airline's page on which the flights of a booking are changed. */
export const openChangeSite =
  ({ pnrCode, lastName }: PNRUIModel): AppThunk =>
  (dispatch, getState) => {
    dispatch(TrackingActions.trackEventModifyReservation());
    const state = getState();
    const query = { pnr: pnrCode, lastName };
    void dispatch(
      openTripPage({
        pnrCode,
        title: TranslateManager.get('NATIVE_FLIGHT_DETAIL_CHANGE_FLIGHT'),
        uri: urlCyC(getStorefront(state), getLanguage(state), 'CHANGE_CONFIRM', query),
      }),
    );
  };

interface Change {
  pnr: PNRUIModel;
  /** Those that are to be changed. */
  legs: readonly BookedLegUIModel[];
  ask: () => void;
}

/** Changes the flights of a booking. Who is checked in would lose that: they are asked first. */
export const changeReservation =
  ({ pnr, legs, ask }: Change): AppThunk =>
  (dispatch) => {
    if (validateIfSomeoneHasCKI(pnr, legs)) ask();
    else dispatch(openChangeSite(pnr));
  };
