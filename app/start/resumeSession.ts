import { promptForConsents } from '#/components/account/sign-in/consents';
import { getMemberParameters } from '#/models/profile/getMemberParameters';
import { checkHasAcceptTyC } from '#/models/profile/checkHasAcceptTyC';
import type { UserProfileSignInResponse } from '#/models/profile/profileResponses';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { device } from '#/platform/device';
import { Navigation } from '#/platform/navigation';
import { registerTab } from '#/platform/other-tabs';
import { type Incident, isServerUnavailable } from '#/services/incidents';
import { getEngagementPlatformsIds } from '#/services/pushRegistration';
import {
  removeEngagementOldSegment,
  updateEngagementUserProfile,
} from '#/store/api/engagementActions';
import { retrieveUserProfileMyTrips } from '#/store/api/memberActions';
import { fetchProfileWithToken, signInUserProfileErrorHandle } from '#/store/api/signInActions';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';
import { checkIsSignedIn, getUserToken } from '#/store/sessionSelectors';
import { suppressErrorOverlay } from '#/store/suppressErrorOverlay';
import { LoginEventLabels, signOutLocally } from '#/store/signOut';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { retryWithBackoff } from '#/config/retryWithBackoff';
import { checkHasRecentProfileActivity, checkRemembersLoginData } from './signIn';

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

    const answer = await dispatch(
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
    if (isFailure(answer)) return answer;
    if (!answer.userProfile || !answer.userToken) return undefined;
    dispatch(trackSignIn(answer.userProfile));
    // Home tells of trips that could not be read.
    void suppressErrorOverlay(dispatch)(
      retrieveUserProfileMyTrips(answer.userToken, storefront.storefront, true, true),
    );
    return answer;
  };

/** Whom the airline has refused is not signed in by asking again. */
const isTemporary = (incident: Incident): boolean =>
  isServerUnavailable(incident) || String(incident.code) === PROGRAM_UNREACHABLE;

/** Whoever is not to be remembered has no password here after a reload, and goes on with the session that is there. */
const fetchWithStoredSession =
  (): AppThunk<Promise<ProfileResponse | Failure>> => (dispatch, getState) =>
    suppressErrorOverlay(dispatch)(fetchProfileWithToken(getUserToken(getState())));

/** Asks for the profile until the airline can be reached, unless the member has signed in or out meanwhile. */
const fetchProfileWithRetry =
  (
    read: () => AppThunk<Promise<ProfileResponse | Failure | undefined>>,
  ): AppThunk<Promise<ProfileResponse | undefined>> =>
  async (dispatch, getState) => {
    const getLastCall = () => getState().profile.lastSuccessfulProfileCall;
    const lastCall = getLastCall();
    let answer: ProfileResponse | undefined;
    await retryWithBackoff(async () => {
      if (getLastCall() !== lastCall) return true;
      const outcome = await dispatch(read());
      if (isFailure(outcome)) return !isTemporary(outcome.incident);
      answer = outcome;
      return true;
    });
    return answer;
  };

/**
 * Signs a remembered member in again, and signs out one whose stored sign-in is too old or was not to
 * be remembered, unless another tab still has them. Answers the profile as it is now, or nothing.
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
    // Where this comes late, somebody may be at something by now.
    dispatch(signOutLocally(Navigation.canGoBack() ? 'inUse' : 'atStart'));
    return undefined;
  };

/**
 * Looks after a stored sign-in, unless it has just been made, after what the marketing service is told
 * of past flights, and after the consents that the member still owes.
 */
export const resumeSession =
  (isNew: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isFirstTab = await registerTab();
    const answer = isNew ? undefined : await dispatch(handleSession(isFirstTab));
    if (!answer && !isNew) return;
    dispatch(removeEngagementOldSegment());
    dispatch(TrackingActions.trackEventUpdateEngagementSegments());
    if (checkHasAcceptTyC(answer)) await dispatch(promptForConsents());
  };
