import { promptForConsents } from '#/components/account/sign-in/consents';
import { getMemberParameters } from '#/models/profile/getMemberParameters';
import { checkHasAcceptTyC } from '#/models/profile/checkHasAcceptTyC';
import type { UserProfileSignInResponse } from '#/models/profile/profileResponses';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { device } from '#/platform/device';
import { Navigation } from '#/platform/navigation';
import { registerTab } from '#/platform/other-tabs';
import { getMonthsSinceDate } from '#/services/elapsedTime';
import { type Incident, isServerUnavailable } from '#/services/incidents';
import { getEngagementPlatformsIds } from '#/services/pushRegistration';
import { retrieveUserProfileMyTrips } from '#/store/api/memberActions';
import { fetchProfileWithToken, signInUserProfileErrorHandle } from '#/store/api/signInActions';
import { type AppThunk, type Failure, isFailure, type RootState } from '#/store/asyncActions';
import { LoginEventLabels, signOutLocally } from '#/store/profile/signOut';
import { restrictDispatch } from '#/store/restrictDispatch';
import { checkIsSignedIn, getUserToken } from '#/store/sessionSelectors';
import {
  removeEngagementOldSegment,
  updateEngagementUserProfile,
} from '#/store/tracking/engagementActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { retryWithBackoff } from '#/config/retryWithBackoff';

const PROGRAM_UNREACHABLE = '500300';

type ProfileResponse = Pick<UserProfileSignInResponse, 'userProfile'>;

const trackSignIn =
  (profile: UserProfileUIModel): AppThunk =>
  (dispatch) => {
    dispatch(
      TrackingActions.trackEventLogin({
        actionType: LoginEventLabels.REMEMBER,
        tierP: profile.account.tier,
        rivididazoIDP: String(profile.ffNumber),
        event: getMemberParameters(profile),
      }),
    );
    dispatch(updateEngagementUserProfile(profile));
    dispatch(TrackingActions.trackEventUpdateEngagementUserProfile());
  };

const signInRememberedMember =
  (): AppThunk<Promise<UserProfileSignInResponse | Failure | undefined>> =>
  async (dispatch, getState) => {
    const { profile, storefront, language } = getState();
    const { accountNumber, password, remember } = profile.savedLogInData;
    const { marketingCloudDeviceToken } = await getEngagementPlatformsIds();

    const response = await dispatch(
      signInUserProfileErrorHandle({
        storefront: storefront.storefront,
        riviDidazoNumber: accountNumber ?? '',
        password: password ?? '',
        remember,
        deviceToken: marketingCloudDeviceToken,
        osName: device.osName,
        language: language.language,
        passwordEncrypted: true,
        deleteUserProfileOnPasswordFail: true,
        initialSilentSignIn: true,
        errorTracking: ({ code }) => {
          if (String(code) === PROGRAM_UNREACHABLE) {
            dispatch(TrackingActions.trackEventLQConnectionFailed());
          }
        },
      }),
    );
    if (isFailure(response)) return response;
    if (!response.userProfile || !response.userToken) return undefined;
    dispatch(trackSignIn(response.userProfile));
    void restrictDispatch(dispatch, { showsFailure: false })(
      retrieveUserProfileMyTrips({
        token: response.userToken,
        storefront: storefront.storefront,
        isDuringSignIn: true,
        shouldShowSyncTripsIfNecessary: true,
      }),
    );
    return response;
  };

const isTemporary = (incident: Incident): boolean =>
  isServerUnavailable(incident) || String(incident.code) === PROGRAM_UNREACHABLE;

/**
 * The password of a member who did not choose to be remembered is gone after a reload, so the
 * current session continues.
 */
const fetchWithStoredSession =
  (): AppThunk<Promise<ProfileResponse | Failure>> => (dispatch, getState) =>
    restrictDispatch(dispatch, { showsFailure: false })(
      fetchProfileWithToken(getUserToken(getState())),
    );

/**
 * Repeats the request until the server can be reached. Stops if the member signs in or out
 * meanwhile.
 */
const fetchProfileWithRetry =
  (
    fetchProfile: () => AppThunk<Promise<ProfileResponse | Failure | undefined>>,
  ): AppThunk<Promise<ProfileResponse | undefined>> =>
  async (dispatch, getState) => {
    const getLastCall = () => getState().profile.lastSuccessfulProfileCall;
    const lastCall = getLastCall();
    let response: ProfileResponse | undefined;
    await retryWithBackoff(async () => {
      if (getLastCall() !== lastCall) return true;
      const result = await dispatch(fetchProfile());
      if (isFailure(result)) return !isTemporary(result.incident);
      response = result;
      return true;
    });
    return response;
  };

const RECENT_MONTHS = 3;

const checkRemembersLoginData = ({ profile }: RootState): boolean =>
  profile.savedLogInData.remember;

const checkHasRecentProfileActivity = ({ profile }: RootState): boolean => {
  const months = getMonthsSinceDate(profile.lastSuccessfulProfileCall);
  return typeof months === 'number' && months < RECENT_MONTHS;
};

/**
 * Signs a remembered member in again. Signs out a member whose stored session is too old or who did
 * not choose to be remembered, unless another tab is open. Resolves with the current profile, if
 * there is one.
 */
const handleSession =
  (isFirstTab: boolean): AppThunk<Promise<ProfileResponse | undefined>> =>
  async (dispatch, getState) => {
    const state = getState();
    if (!checkIsSignedIn(state)) return undefined;
    if (checkRemembersLoginData(state) && checkHasRecentProfileActivity(state)) {
      return dispatch(fetchProfileWithRetry(signInRememberedMember));
    }
    if (!isFirstTab) return dispatch(fetchProfileWithRetry(fetchWithStoredSession));
    // If this runs late, the user may already be using the app.
    dispatch(signOutLocally(Navigation.canGoBack() ? 'expiredInUse' : 'expiredAtStart'));
    return undefined;
  };

/**
 * Resumes the stored session, unless the user has just signed in (`isNew`). Then updates the
 * marketing data about past flights, and prompts for missing consents.
 */
export const resumeSession =
  (isNew: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isFirstTab = await registerTab();
    const response = isNew ? undefined : await dispatch(handleSession(isFirstTab));
    if (!response && !isNew) return;
    dispatch(removeEngagementOldSegment());
    dispatch(TrackingActions.trackEventUpdateEngagementSegments());
    if (checkHasAcceptTyC(response)) await dispatch(promptForConsents());
  };
