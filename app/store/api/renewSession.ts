import { ASKED_IN_VAIN } from '#/services/incidents';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { getStorefront, getUserToken } from '#/store/sessionSelectors';
import { shownByScreen } from '#/store/shownByScreen';

import { withOwnFailure } from './asyncHelpers';
import { silentAuthenticationFailed } from './profileActions';
import { readWithSession, signInAgain } from './signInActions';

let renewal: Promise<string> | undefined;

const renew = (): AppThunk<Promise<string>> => async (dispatch, getState) => {
  let cause: unknown;
  const answer = await dispatch(
    withOwnFailure(
      {
        ...signInAgain(getStorefront(getState()), getState().profile.savedLogInData),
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
    if (!userToken) throw ASKED_IN_VAIN;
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
export const readMember = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const userToken = getUserToken(getState());
  const { password } = getState().profile.savedLogInData;
  if (userToken && !password) {
    return !isFailure(await shownByScreen(dispatch)(readWithSession(userToken)));
  }
  return dispatch(renewSession(userToken)).then(
    () => true,
    () => false,
  );
};
