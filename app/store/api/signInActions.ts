import { ApiService } from '#/services/ApiService';
import { getMinutesSinceDate } from '#/services/elapsedTime';
import { type ApiFailure, getIncidentFromAPI, CANCELED } from '#/services/incidents';
import { encrypt, isCipherText } from '#/services/passwordCipher';
import {
  ActionTypes,
  type AppThunk,
  type AsyncAction,
  Failure,
  type StoreAccess,
  isFailure,
} from '#/store/asyncActions';
import { endSession } from '#/store/profile/endSession';
import {
  setLastSignInFailed,
  setSavedLogInData,
  setShouldSignOutPasswordFail,
  signInUserProfileErrorHandleAction,
} from '#/store/profile/profileActions';
import { getSessionMemberNumber, getUserToken } from '#/store/sessionSelectors';
import { unsubscribeFromOtherMembersTrips } from '#/store/trips/endNotifications';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { toMemberNumber } from '#/models/profile/toMemberNumber';
import { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import type { SavedLogInData } from '#/reducers/profileState';

import { isSameMember, retryable, withFailureHandler } from './asyncHelpers';

/** The other code of a wrong password, 500999, ends no session. */
const WRONG_PASSWORD = '500010';
const MAX_PROFILE_AGE_MINUTES = 10;
type LastCall = Date | string | number | null | undefined;

export const isProfileFresh = (lastSuccessfulProfileCall: LastCall): boolean => {
  const minutes = getMinutesSinceDate(lastSuccessfulProfileCall);
  return typeof minutes === 'number' && minutes < MAX_PROFILE_AGE_MINUTES;
};

const isWrongPassword = ({ code }: ApiFailure): boolean => String(code) === WRONG_PASSWORD;

const encryptPassword = async (password: string) =>
  isCipherText(password) ? password : encrypt(password);

interface SignIn {
  storefront: string;
  riviDidazoNumber: string;
  password: string;
  remember: boolean;
  passwordEncrypted?: boolean;
  tabSignedIn?: boolean;
  initialSilentSignIn?: boolean;
  osName?: string;
  language?: string;
  deviceToken?: string;
  pos?: string;
  sensorData?: string;
  buildNumber?: string;
  /**
   * The reservation for which the user was buying something. It stays on the device after the
   * sign-in.
   */
  pnrCode?: string;
}

/**
 * The password is only in the request and, encrypted, in the data for later sign-ins. So neither a
 * sign-in nor a registration can be retried.
 */
export const signInUserProfile = ({
  password,
  passwordEncrypted = false,
  tabSignedIn = false,
  initialSilentSignIn = false,
  ...request
}: SignIn) => {
  const { storefront, riviDidazoNumber, remember, osName, language, pnrCode } = request;
  return {
    type: ActionTypes.SIGN_IN_USER_PROFILE,
    storefront,
    riviDidazoNumber,
    remember,
    passwordEncrypted,
    tabSignedIn,
    initialSilentSignIn,
    osName,
    language,
    pnrCode,
    getPromise: async (_state: unknown, { dispatch, getState }: StoreAccess) => {
      const previousMember = getSessionMemberNumber(getState());
      const response = await ApiService.signInUserProfile(
        storefront,
        riviDidazoNumber,
        password,
        remember,
        osName,
        language,
        request.deviceToken,
        request.pos,
        request.sensorData,
        request.buildNumber,
      ).catch((error: unknown) => {
        // The member has signed out or in again meanwhile: a rejected password from before must not
        // end the current session.
        const { savedLogInData } = getState().profile;
        throw passwordEncrypted && savedLogInData.password !== password ? CANCELED : error;
      });
      const cipherText = await encryptPassword(password);
      const ffNumber = response.userProfile?.ffNumber;
      const member = getSessionMemberNumber(getState());
      if (member !== previousMember && member !== ffNumber?.toString()) throw CANCELED;
      dispatch(unsubscribeFromOtherMembersTrips(response.userProfile, pnrCode));
      // A member's email address may change, but the number never does.
      const accountNumber = ffNumber ? toMemberNumber(ffNumber) : riviDidazoNumber;
      dispatch(setSavedLogInData({ accountNumber, password: cipherText, remember }));
      return response;
    },
  };
};

type Credentials = Pick<SavedLogInData, 'accountNumber' | 'password' | 'remember'>;

export const signInWithSavedCredentials = (
  storefront: string,
  { accountNumber, password, remember }: Credentials,
) => {
  const signIn = signInUserProfile({
    storefront,
    riviDidazoNumber: accountNumber ?? '',
    password: password ?? '',
    remember,
    passwordEncrypted: true,
  });
  return {
    ...signIn,
    getPromise: async (state: unknown, store: StoreAccess) => {
      try {
        // Without a saved password, the session has ended before: show the alert again.
        if (!password) throw { code: WRONG_PASSWORD };
        return await signIn.getPromise(state, store);
      } catch (failure) {
        if (!isWrongPassword(failure as ApiFailure)) throw failure;
        const incident = getIncidentFromAPI(failure, signIn.type.START);
        if (password) store.dispatch(TrackingActions.trackEventAPIError({ incident }));
        store.dispatch(endSession({ isPasswordRefused: Boolean(password) }));
        throw { ...(failure as ApiFailure), isSilent: true };
      }
    },
  };
};

/**
 * Fetches the profile with the current session. The response to a request for the member's trips
 * contains the whole profile.
 */
export const fetchProfileWithToken = (userToken: string) => ({
  type: ActionTypes.RETRIEVE_USER_PROFILE,
  getPromise: async () => {
    const { userProfile } = await ApiService.retrieveUserProfileMyTrips(userToken);
    return { userProfile };
  },
  isCurrent: isSameMember,
});

/**
 * Fetches the latest profile by signing in again. After a restart, the app has no password of a
 * member who is not to be remembered, so it uses the current session.
 */
export const fetchProfile = (
  storefront: string,
  credentials: Credentials,
  userToken: string,
): AppThunk<Promise<unknown>> =>
  userToken && !credentials.password
    ? (dispatch) => dispatch(fetchProfileWithToken(userToken))
    : (dispatch) => dispatch(signInWithSavedCredentials(storefront, credentials));

interface SignInRequest extends SignIn {
  saveError?: boolean;
  tracking?: () => void;
  errorTracking?: (error: ApiFailure) => void;
  deleteUserProfileOnPasswordFail?: boolean;
  booking?: boolean;
}

/** The screens show the failure from the profile slice, so no error overlay opens. */
export const signInUserProfileErrorHandle = (request: SignInRequest) => {
  const { saveError = false, deleteUserProfileOnPasswordFail = false, booking = false } = request;
  const signIn = signInUserProfile(request);
  const action = withFailureHandler(
    {
      ...signIn,
      getPromise: async (state: unknown, store: StoreAccess) => {
        const response = await signIn.getPromise(state, store);
        store.dispatch(setLastSignInFailed(false));
        return response;
      },
    },
    {
      onFailure: ({ error, state, store: { dispatch } }) => {
        if (error === CANCELED) return;
        const failure = error as ApiFailure;
        // The sign-in at the start is repeated until the server responds.
        const isRepeated = request.initialSilentSignIn && state.profile.lastSignInFailed;
        if (!isRepeated || isWrongPassword(failure)) {
          request.errorTracking?.(failure);
          dispatch(TrackingActions.trackEventLoginError(failure));
        }
        dispatch(setLastSignInFailed(true));
        if (!saveError && deleteUserProfileOnPasswordFail && isWrongPassword(failure)) {
          dispatch(setShouldSignOutPasswordFail(true));
          dispatch(endSession());
        }
        dispatch(signInUserProfileErrorHandleAction({ error: failure, saveError, booking }));
      },
    },
  );
  return {
    ...action,
    getPromise: (...args: Parameters<typeof action.getPromise>) =>
      action.getPromise(...args).finally(() => request.tracking?.()),
  };
};

export const getProfileAction = <Result extends { userProfile?: unknown }>(
  actionFactory: (userToken: string) => AsyncAction<Result>,
  userToken: string,
  onProfile?: (profile: UserProfileUIModel) => { type: string } | AppThunk<unknown>,
): AppThunk<Promise<Result | Failure>> => {
  const action = actionFactory(userToken);
  return async (dispatch) => {
    const result = await dispatch(action);
    if (!isFailure(result) && onProfile && result.userProfile instanceof UserProfileUIModel) {
      const next = onProfile(result.userProfile);
      if (typeof next === 'function') dispatch(next);
      else dispatch(next);
    }
    return result;
  };
};

/**
 * Sends a change of the profile. If the last response with the profile is over ten minutes old,
 * fetches the profile first.
 */
export const profileActionWithPreLoginIfNecessary =
  <Result extends { userProfile?: unknown }>(
    lastSuccessfulProfileCall: LastCall,
    actionFactory: (userToken: string) => AsyncAction<Result>,
    userToken: string,
    storefront: string,
    accountNumber: string,
    password: string,
    remember: boolean,
    onProfile?: (profile: UserProfileUIModel) => { type: string } | AppThunk<unknown>,
  ): AppThunk<Promise<Result | Failure>> =>
  async (dispatch, getState) => {
    if (isProfileFresh(lastSuccessfulProfileCall)) {
      return dispatch(getProfileAction(actionFactory, userToken, onProfile));
    }
    const credentials = { accountNumber, password, remember };
    const result = await dispatch(fetchProfile(storefront, credentials, userToken));
    if (isFailure(result)) return result;
    return dispatch(getProfileAction(actionFactory, getUserToken(getState()), onProfile));
  };

export const signOutUserProfile = retryable(
  (storefront: string, token: string, deviceToken?: string) => ({
    type: ActionTypes.SIGN_OUT_USER_PROFILE,
    storefront,
    getPromise: () => ApiService.signOutUserProfile(storefront, token, deviceToken),
  }),
);
