import { startedAt } from '#/platform/clock';
import { isConnected } from '#/platform/network';
import { readMember } from '#/store/api/renewSession';
import { isProfileFresh } from '#/store/api/signInActions';
import type { AppThunk } from '#/store/asyncActions';

/**
 * Reads the member's profile anew when it is old: points, cards and level change elsewhere too. Whoever is remembered
 * gets the first one since the start with their sign-in.
 */
export const refreshMember = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { lastSuccessfulProfileCall: lastCall, savedLogInData } = getState().profile;
  if (!isConnected() || !lastCall || isProfileFresh(lastCall)) return;
  if (savedLogInData.remember && lastCall < startedAt) return;
  await dispatch(readMember());
};
