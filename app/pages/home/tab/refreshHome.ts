import { toDate } from '#/config/dates';
import TranslateManager from '#/config/TranslateManager';
import { showDialog } from '#/platform/dialog';
import { isConnected } from '#/platform/network';
import { retrieveInteractStudioPromotions, retrievePromotions } from '#/store/api/promotionActions';
import type { AppThunk } from '#/store/asyncActions';
import { refreshMemberTrips } from '#/store/trips/tripActions';
import { updateTripsCollection } from '#/store/updateTripsCollection';

const { get } = TranslateManager;

/** Tells since when the device has had no news. */
const tellOffline = (): AppThunk => (_dispatch, getState) => {
  const { lastConnectionDate } = getState().network;
  showDialog({
    title: get('NATIVE_UNABLE_TO_REFRESH'),
    message: `${get('NATIVE_LAST_REFRESH')} ${toDate(lastConnectionDate).fromNow()}`,
    buttons: [{ text: get('NATIVE_ALERT_NO_INTERNET_CONFIRM') }],
  });
};

/** Reads trips and promotions anew, because somebody has asked for it. */
export const refreshHome = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!isConnected()) {
    dispatch(tellOffline());
    return;
  }
  const { storefront, language } = getState();
  await Promise.all([
    dispatch(updateTripsCollection()),
    // A trip that the member has booked elsewhere is only on the airline's list.
    dispatch(refreshMemberTrips()),
    dispatch(retrievePromotions(storefront.storefront, language.language)),
    dispatch(retrieveInteractStudioPromotions(language.language, storefront)),
  ]);
};
