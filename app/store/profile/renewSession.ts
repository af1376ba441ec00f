import { CANCELED } from '#/services/incidents';
import { withFailureHandler } from '#/store/api/asyncHelpers';
import { fetchProfileWithToken, signInWithSavedCredentials } from '#/store/api/signInActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { restrictDispatch } from '#/store/restrictDispatch';
import { getStorefront, getUserToken } from '#/store/sessionSelectors';

import { silentAuthenticationFailed } from './profileActions';

let renewal: Promise<string> | undefined;

const renew = (): AppThunk<Promise<string>> => async (dispatch, getState) => {
  let cause: unknown;
  const result = await dispatch(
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
  if (isFailure(result)) throw cause;
  return result.userToken ?? '';
};

/**
 * Returns a new token in place of one that the server has rejected. Parallel calls share one
 * sign-in. Rejects with the reason if the member cannot be signed in again.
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

export const refreshProfile = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const userToken = getUserToken(getState());
  const { password } = getState().profile.savedLogInData;
  if (userToken && !password) {
    return !isFailure(
      await restrictDispatch(dispatch, { showsFailure: false })(fetchProfileWithToken(userToken)),
    );
  }
  return dispatch(renewSession(userToken)).then(
    () => true,
    () => false,
  );
};
