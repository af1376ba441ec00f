import TranslateManager from '#/config/TranslateManager';
import { urlCyC } from '#/config/website/siteAddresses';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { validateIfSomeoneHasCKI } from '#/models/trips/travelerCheckin';
import { showDialog } from '#/platform/dialog';
import type { AppThunk } from '#/store/asyncActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { getLegTimesOfTrip } from '#/store/trips/legTimes';

import { openTripPage } from './openTripPage';

const openSite =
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

/** Changes the flights of a booking on the airline's site. Who is checked in agrees to lose that first. */
export const changeReservation =
  (pnr: PNRUIModel): AppThunk =>
  (dispatch, getState) => {
    if (!validateIfSomeoneHasCKI(pnr, getLegTimesOfTrip(getState(), pnr))) {
      dispatch(openSite(pnr));
      return;
    }
    const { get } = TranslateManager;
    showDialog({
      title: get('NATIVE_CKN_MODAL_CC_TITLE'),
      message: get('NATIVE_CKN_MODAL_CC_DESCRIPTION'),
      buttons: [
        { text: get('NATIVE_CKN_MODAL_CC_BUTTON'), onPress: () => dispatch(openSite(pnr)) },
        { text: get('NATIVE_BUTTON_CLOSE'), isCancel: true },
      ],
    });
  };
