import { toDate } from '#/config/dates';
import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { suppressErrorOverlay } from '#/store/suppressErrorOverlay';
import { refreshMemberTrips } from '#/store/trips/tripActions';
import { updateTripsCollection } from '#/store/updateTripsCollection';

const { get } = TranslateManager;

/** Without network it also tells since when the device has had no news. */
export const showRefreshFailed = (): AppThunk => (_dispatch, getState) => {
  const { isConnected, lastConnectionDate } = getState().network;
  const since = isConnected ? '' : ` ${toDate(lastConnectionDate).fromNow()}`;
  void showMessage(
    get('NATIVE_UNABLE_TO_REFRESH'),
    get('NATIVE_LAST_REFRESH') + since,
    get('NATIVE_ALERT_NO_INTERNET_CONFIRM'),
  );
};

/** Reads all trips anew because somebody has asked for it, who is told when one of them, or the member's list, cannot be read. */
export const refreshTrips = (): AppThunk<Promise<void>> => async (dispatch) => {
  const [areRead, memberTrips] = await Promise.all([
    dispatch(updateTripsCollection()),
    // A trip that the member has booked elsewhere is only on the airline's list.
    suppressErrorOverlay(dispatch)(refreshMemberTrips()),
  ]);
  // Whoever has signed out meanwhile misses nothing.
  const isListMissing = isFailure(memberTrips) && !memberTrips.incident.isSilent;
  if (!areRead || isListMissing) dispatch(showRefreshFailed());
};
