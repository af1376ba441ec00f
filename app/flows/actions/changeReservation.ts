import TranslateManager from '#/config/TranslateManager';
import { urlCyC } from '#/config/website/siteUrls';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { validateIfSomeoneHasCKI } from '#/models/trips/travelerCheckin';
import type { AppThunk } from '#/store/asyncActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { openTripWebPage } from './openTripWebPage';

interface ReservationChange {
  pnr: PNRUIModel;
  componentId: string;
}

export const openFlightChangePage =
  ({ pnr: { pnrCode, lastName }, componentId }: ReservationChange): AppThunk =>
  (dispatch, getState) => {
    dispatch(TrackingActions.trackEventModifyReservation());
    const state = getState();
    const query = { pnr: pnrCode, lastName };
    void dispatch(
      openTripWebPage({
        componentId,
        pnrCode,
        title: TranslateManager.get('NATIVE_FLIGHT_DETAIL_CHANGE_FLIGHT'),
        uri: urlCyC(getStorefront(state), getLanguage(state), 'CHANGE_CONFIRM', query),
      }),
    );
  };

/**
 * Changes the flights of a booking. If a traveler is checked in, `confirm` has to confirm it first,
 * because the change ends the check-in.
 */
export const changeReservation =
  ({ confirm, ...change }: ReservationChange & { confirm: () => void }): AppThunk =>
  (dispatch) => {
    const { pnr } = change;
    if (validateIfSomeoneHasCKI(pnr, pnr.getAllLegs())) confirm();
    else dispatch(openFlightChangePage(change));
  };
