import { appStartedAt } from '#/platform/clock';
import { isConnected } from '#/platform/network';
import { refreshProfile } from '#/store/api/renewSession';
import { isProfileFresh } from '#/store/api/signInActions';
import type { AppThunk } from '#/store/asyncActions';

/**
 * Reads the member's profile anew when it is old: points, cards and level change elsewhere too. The first one since
 * the start comes with the sign-in.
 */
export const refreshStaleProfile = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { lastSuccessfulProfileCall: lastCall } = getState().profile;
  if (!isConnected() || !lastCall || lastCall < appStartedAt || isProfileFresh(lastCall)) return;
  await dispatch(refreshProfile());
};
