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
  /** The screen that the airline's page comes on top of. */
  componentId: string;
}

/** Shows the airline's page on which the flights of a booking are changed. */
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

/** Changes the flights of a booking. Who is checked in would lose that: they are asked first. */
export const changeReservation =
  ({ ask, ...changed }: ReservationChange & { ask: () => void }): AppThunk =>
  (dispatch) => {
    const { pnr } = changed;
    if (validateIfSomeoneHasCKI(pnr, pnr.getAllLegs())) ask();
    else dispatch(openFlightChangePage(changed));
  };
