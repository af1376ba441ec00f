import { getDeviceTime } from '#/platform/clock';
import { setIsPaidSomeFlightOnHold } from '#/store/api/profileActions';
import { type AppThunk, isFailure, type RootState } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';
import { suppressErrorOverlay } from '#/store/suppressErrorOverlay';

import { refreshMemberTrips } from './tripActions';

const MAX_AGE_MS = 20 * 60_000;

/** Whether the member's list may have changed since it was read: after a payment, or a while ago. */
const isStale = ({ profile }: RootState): boolean => {
  const { lastSuccessfulMyTripsCall: last } = profile;
  if (profile.loadingMyTrips) return false;
  if (profile.isPaidSomeFlightOnHold) return true;
  // Who they are is being settled.
  if (profile.loadingProfile || profile.shouldShowSyncTripsIfNecessary) return false;
  return !last || getDeviceTime() - last > MAX_AGE_MS;
};

/** Reads the member's list of trips anew. */
export const refreshStaleMemberTrips =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    if (!checkIsSignedIn(getState()) || !isStale(getState())) return;
    const { isPaidSomeFlightOnHold: hasPaid } = getState().profile;
    // Nobody has asked for it by a press, so nobody hears of a failure. Whoever looks next tries again.
    const answer = await suppressErrorOverlay(dispatch)(refreshMemberTrips());
    if (hasPaid && !isFailure(answer)) dispatch(setIsPaidSomeFlightOnHold(false));
  };
