import { appStartedAt } from '#/platform/clock';
import { isConnected } from '#/platform/network';
import { isProfileFresh } from '#/store/api/signInActions';
import type { AppThunk } from '#/store/asyncActions';

import { refreshProfile } from './renewSession';

/**
 * Refreshes the member's profile when it is old, because points, cards and the tier can change
 * elsewhere, too. After a start of the app, the sign-in fetches the profile first.
 */
export const refreshStaleProfile = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { lastSuccessfulProfileCall: lastCall } = getState().profile;
  if (!isConnected() || !lastCall || lastCall < appStartedAt || isProfileFresh(lastCall)) return;
  await dispatch(refreshProfile());
};
