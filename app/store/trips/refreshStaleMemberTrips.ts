import { getDeviceTime } from '#/platform/clock';
import { type AppThunk, isFailure, type RootState } from '#/store/asyncActions';
import { setIsPaidSomeFlightOnHold } from '#/store/profile/profileActions';
import { restrictDispatch } from '#/store/restrictDispatch';
import { checkIsSignedIn } from '#/store/sessionSelectors';

import { refreshMemberTrips } from './tripActions';

const MAX_AGE_MS = 20 * 60_000;

const isStale = ({ profile }: RootState): boolean => {
  const { lastSuccessfulMyTripsCall: last } = profile;
  if (profile.loadingMyTrips) return false;
  if (profile.isPaidSomeFlightOnHold) return true;
  // Sign-in is still in progress.
  if (profile.loadingProfile || profile.shouldShowSyncTripsIfNecessary) return false;
  return !last || getDeviceTime() - last > MAX_AGE_MS;
};

export const refreshStaleMemberTrips =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    if (!checkIsSignedIn(getState()) || !isStale(getState())) return;
    const { isPaidSomeFlightOnHold: hasPaid } = getState().profile;
    // The refresh runs in the background, so a failure is not shown. The next screen tries again.
    const result = await restrictDispatch(dispatch, { showsFailure: false })(refreshMemberTrips());
    if (hasPaid && !isFailure(result)) dispatch(setIsPaidSomeFlightOnHold(false));
  };
