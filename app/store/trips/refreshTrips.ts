import { toDate } from '#/config/dates';
import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { restrictDispatch } from '#/store/restrictDispatch';

import { refreshMemberTrips } from './tripActions';
import { updateTripsCollection } from './updateTripsCollection';

const { get } = TranslateManager;

export const showRefreshFailed = (): AppThunk => (_dispatch, getState) => {
  const { isConnected, lastConnectionDate } = getState().network;
  const since = isConnected ? '' : ` ${toDate(lastConnectionDate).fromNow()}`;
  void showMessage(
    get('NATIVE_UNABLE_TO_REFRESH'),
    get('NATIVE_LAST_REFRESH') + since,
    get('NATIVE_ALERT_NO_INTERNET_CONFIRM'),
  );
};

export const refreshTrips = (): AppThunk<Promise<void>> => async (dispatch) => {
  const [areTripsRefreshed, memberTrips] = await Promise.all([
    dispatch(updateTripsCollection()),
    // Trips that the member has booked elsewhere are only in the airline's list.
    restrictDispatch(dispatch, { showsFailure: false })(refreshMemberTrips()),
  ]);
  // Silent if the member has signed out meanwhile.
  const isListMissing = isFailure(memberTrips) && !memberTrips.incident.isSilent;
  if (!areTripsRefreshed || isListMissing) dispatch(showRefreshFailed());
};
