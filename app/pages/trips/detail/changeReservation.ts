import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import TranslateManager from '#/config/TranslateManager';
import { urlCyC } from '#/models/base/webRoutes';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { validateIfSomeoneHasCKI } from '#/models/trips/travelerCheckin';
import { showDialog } from '#/platform/dialog';
import type { AppThunk } from '#/store/asyncActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { getLegTimesOfTrip } from '#/store/trips/legTimes';
import { refreshTrip } from '#/store/trips/tripActions';

const openSite =
  ({ pnrCode, lastName }: PNRUIModel): AppThunk =>
  (dispatch, getState) => {
    dispatch(TrackingActions.trackEventModifyReservation());
    const state = getState();
    const query = { pnr: pnrCode, lastName };
    void NavigationService.showModal({
      screen: ScreenNames.WEB_VIEW,
      title: TranslateManager.get('NATIVE_FLIGHT_DETAIL_CHANGE_FLIGHT'),
      passProps: {
        uri: urlCyC(getStorefront(state), getLanguage(state), 'CHANGE_CONFIRM', query),
        onClose: () => void dispatch(refreshTrip({ pnrCode })),
      },
    });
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
