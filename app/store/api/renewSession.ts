import { CANCELED } from '#/services/incidents';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { getStorefront, getUserToken } from '#/store/sessionSelectors';
import { suppressErrorOverlay } from '#/store/suppressErrorOverlay';

import { withFailureHandler } from './asyncHelpers';
import { silentAuthenticationFailed } from './profileActions';
import { fetchProfileWithToken, signInWithSavedCredentials } from './signInActions';

let renewal: Promise<string> | undefined;

const renew = (): AppThunk<Promise<string>> => async (dispatch, getState) => {
  let cause: unknown;
  const answer = await dispatch(
    withFailureHandler(
      {
        ...signInWithSavedCredentials(getStorefront(getState()), getState().profile.savedLogInData),
        initialSilentSignIn: true,
      },
      {
        onFailure: ({ error }) => {
          cause = error;
          dispatch(silentAuthenticationFailed());
        },
      },
    ),
  );
  if (isFailure(answer)) throw cause;
  return answer.userToken ?? '';
};

/**
 * A token in the place of one that the airline no longer takes, fetched once for all who were refused
 * with it. Rejects with what has kept the member from being signed in again.
 */
export const renewSession =
  (refusedToken: string): AppThunk<Promise<string>> =>
  async (dispatch, getState) => {
    const userToken = getUserToken(getState());
    if (!userToken) throw CANCELED;
    if (userToken !== refusedToken) return userToken;
    renewal ??= dispatch(renew()).finally(() => {
      renewal = undefined;
    });
    return renewal;
  };

/**
 * Reads the member's profile anew, and answers whether that has worked. Nobody has asked for it by a press, so nobody
 * hears of a failure.
 */
export const refreshProfile = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const userToken = getUserToken(getState());
  const { password } = getState().profile.savedLogInData;
  if (userToken && !password) {
    return !isFailure(await suppressErrorOverlay(dispatch)(fetchProfileWithToken(userToken)));
  }
  return dispatch(renewSession(userToken)).then(
    () => true,
    () => false,
  );
};
