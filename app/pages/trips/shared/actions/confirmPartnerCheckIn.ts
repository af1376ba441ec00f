import TranslateManager from '#/config/TranslateManager';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { LEG_CHECKIN_STATUS } from '#/models/trips/legCheckinStatus';
import { getRerouteLink } from '#/models/trips/rerouteLink';
import { showDialog } from '#/platform/dialog';
import { openUrl } from '#/platform/open-url';
import type { AppThunk } from '#/store/asyncActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

export const confirmPartnerCheckIn =
  (leg: BookedLegUIModel, pnrCode: string): AppThunk =>
  (dispatch, getState) => {
    const isExternalOperator = leg.checkinStatus === LEG_CHECKIN_STATUS.CLOSED_NOT_OPERATED_BY_QV;
    const airline = (leg.getExternalOperatingCarrier() ?? leg.getClosedParams())?.airline ?? '';
    const language = getLanguage(getState());
    const storefront = getStorefront(getState());
    const link = getRerouteLink({ leg, pnrCode, language, storefront, isExternalOperator });
    const { get } = TranslateManager;
    const message = get('NATIVE_NOT_OPERATED_BY_QV_CHECK_IN_CONFIRMATION', { airline });
    const trackPress = () => void dispatch(TrackingActions.trackEventModalTouchButton(message));
    showDialog({
      title: '',
      message,
      buttons: [
        {
          text: get('NATIVE_NOT_OPERATED_BY_QV_CHECK_IN_OK'),
          onPress: () => {
            trackPress();
            void openUrl(link);
          },
        },
        {
          text: get('NATIVE_NOT_OPERATED_BY_QV_CHECK_IN_CANCEL'),
          isCancel: true,
          onPress: trackPress,
        },
      ],
    });
    dispatch(TrackingActions.trackEventModalImpression(message));
  };
