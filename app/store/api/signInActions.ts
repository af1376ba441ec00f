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
import { getSessionMemberNumber, getUserToken } from '#/store/sessionSelectors';
import { unsubscribeFromOtherMembersTrips } from '#/store/trips/queueUnsubscriptions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { toMemberNumber } from '#/models/profile/toMemberNumber';
import { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import type { SavedLogInData } from '#/reducers/profileState';

import { cancelOnMemberChange, retryable, withFailureHandler } from './asyncHelpers';
import { endSession } from './endSession';
import {
  setLastSignInFailed,
  setSavedLogInData,
  setShouldSignOutPasswordFail,
  signInUserProfileErrorHandleAction,
} from './profileActions';

const WRONG_PASSWORD = '500010';
const MAX_PROFILE_AGE_MINUTES = 10;
type LastCall = Date | string | number | null | undefined;

/** Whether what the device holds of the member is as good as new. */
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
  /** The trip for which somebody was buying something: whoever signs in goes on with it. */
  pnrCode?: string;
}

/**
 * The password goes into the request and, unreadable, into what a later sign-in needs. So this is not kept for a
 * retry, nor is a registration.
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
      const before = getSessionMemberNumber(getState());
      const answer = await ApiService.signInUserProfile(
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
        // They have signed out or in anew meanwhile: what the device remembered then ends no session of now.
        const { savedLogInData } = getState().profile;
        throw passwordEncrypted && savedLogInData.password !== password ? CANCELED : error;
      });
      const cipherText = await encryptPassword(password);
      const ffNumber = answer.userProfile?.ffNumber;
      // They have signed out meanwhile, or somebody else has signed in.
      const member = getSessionMemberNumber(getState());
      if (member !== before && member !== ffNumber?.toString()) throw CANCELED;
      dispatch(unsubscribeFromOtherMembersTrips(answer.userProfile, pnrCode));
      // An e-mail address may change, the member's number never does.
      const accountNumber = ffNumber ? toMemberNumber(ffNumber) : riviDidazoNumber;
      dispatch(setSavedLogInData({ accountNumber, password: cipherText, remember }));
      return answer;
    },
  };
};

/** What a sign-in without the person needs. The password is cipher text. */
type Credentials = Pick<SavedLogInData, 'accountNumber' | 'password' | 'remember'>;

/**
 * Signs the member in with what the device remembers. Where that no longer holds, the session ends, and
 * the member is told and asked to sign in.
 */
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
        // Whoever has not signed in again since the session ended is reminded of it.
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

/** Reads the profile for a session that is there: the member's list of trips comes in the whole of it. */
export const fetchProfileWithToken = (userToken: string) => ({
  type: ActionTypes.RETRIEVE_USER_PROFILE,
  getPromise: cancelOnMemberChange(async () => {
    const { userProfile } = await ApiService.retrieveUserProfileMyTrips(userToken);
    return { userProfile };
  }),
});

/**
 * Reads the profile as the airline has it now. It comes with a new sign-in; whoever is not to be remembered has no
 * password here once the app has started again, and keeps the session.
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
  /** Keeps the failure for the sign-in screen to show. */
  saveError?: boolean;
  /** Called at the end, whatever the outcome. */
  tracking?: () => void;
  errorTracking?: (error: ApiFailure) => void;
  /** Signs the member out when the remembered password is wrong. */
  deleteUserProfileOnPasswordFail?: boolean;
  booking?: boolean;
}

/** A sign-in whose failure the screens show by themselves, from the profile slice. */
export const signInUserProfileErrorHandle = (request: SignInRequest) => {
  const { saveError = false, deleteUserProfileOnPasswordFail = false, booking = false } = request;
  const signIn = signInUserProfile(request);
  const action = withFailureHandler(
    {
      ...signIn,
      getPromise: async (state: unknown, store: StoreAccess) => {
        const answer = await signIn.getPromise(state, store);
        store.dispatch(setLastSignInFailed(false));
        return answer;
      },
    },
    {
      onFailure: ({ error, store: { dispatch } }) => {
        if (error === CANCELED) return;
        const failure = error as ApiFailure;
        request.errorTracking?.(failure);
        dispatch(TrackingActions.trackEventLoginError(failure));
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

/** Runs a change of the profile and then what `onProfile` makes of the member's new profile. */
export const getProfileAction = <Result extends { userProfile?: unknown }>(
  actionFactory: (userToken: string) => AsyncAction<Result>,
  userToken: string,
  onProfile?: (profile: UserProfileUIModel) => { type: string } | AppThunk<unknown>,
): AppThunk<Promise<Result | Failure>> => {
  const action = actionFactory(userToken);
  return async (dispatch) => {
    const answer = await dispatch(action);
    if (!isFailure(answer) && onProfile && answer.userProfile instanceof UserProfileUIModel) {
      const next = onProfile(answer.userProfile);
      if (typeof next === 'function') dispatch(next);
      else dispatch(next);
    }
    return answer;
  };
};

/** Runs a change of the profile. When the last one lies ten minutes back, the profile is first read anew. */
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
    const answer = await dispatch(fetchProfile(storefront, credentials, userToken));
    if (isFailure(answer)) return answer;
    return dispatch(getProfileAction(actionFactory, getUserToken(getState()), onProfile));
  };

export const signOutUserProfile = retryable(
  (storefront: string, token: string, deviceToken?: string) => ({
    type: ActionTypes.SIGN_OUT_USER_PROFILE,
    storefront,
    getPromise: () => ApiService.signOutUserProfile(storefront, token, deviceToken),
  }),
);
