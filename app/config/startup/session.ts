/*
 * Settles at startup what becomes of a stored sign-in: it is renewed silently with the saved login
 * data, or ended by signing out. `resumeSession` is the entry and hands over to `handleSession`,
 * which reads the Redux state and dispatches either `signInAgain` or the sign-out. The answer of a
 * renewed sign-in travels back up, so that the consent check can read it.
 */
import { describeMember } from '#/models/profile/describeMember';
import { checkHasAcceptTyC } from '#/models/profile/checkHasAcceptTyC';
import type { UserProfileSignInResponse } from '#/models/profile/profileResponses';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { device } from '#/platform/device';
import { getEngagementPlatformsIds } from '#/services/pushRegistration';
import {
  removeEngagementOldSegment,
  updateEngagementUserProfile,
} from '#/store/api/engagementActions';
import { retrieveUserProfileMyTrips } from '#/store/api/memberActions';
import { signInUserProfileErrorHandle } from '#/store/api/signInActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';
import { signOutAggregator } from '#/store/signOut';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { checkHasRecentProfileActivity, checkRemembersLoginData } from './signIn';

const PROGRAMME_UNREACHABLE = '500300';

const trackSignIn =
  (profile: UserProfileUIModel): AppThunk =>
  (dispatch) => {
    dispatch(
      TrackingActions.trackEventLogin({
        actionType: 'Login by Remember',
        tierP: profile.account.tier,
        rivididazoIDP: String(profile.ffNumber),
        event: describeMember(profile),
      }),
    );
    dispatch(updateEngagementUserProfile(profile));
    dispatch(TrackingActions.trackEventUpdateEngagementUserProfile());
  };

const signInAgain =
  (): AppThunk<Promise<UserProfileSignInResponse | undefined>> => async (dispatch, getState) => {
    const { profile, storefront, language } = getState();
    const { accountNumber, password, remember } = profile.savedLogInData;
    // Read before the sign-in is sent, so the tracking below reports the member as stored before
    // the renewal.
    const { userProfile: formerProfile } = profile.profileData;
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
        // The code is compared as text, so a number and a string with the same digits both match.
        errorTracking: ({ code }) => {
          if (String(code) === PROGRAMME_UNREACHABLE) {
            dispatch(TrackingActions.trackEventLQConnectionFailed());
          }
        },
        // Without a stored profile there is nothing to describe, and the sign-in goes untracked.
        tracking: () => void (formerProfile && dispatch(trackSignIn(formerProfile))),
      }),
    );
    // A failure, or an answer that lacks the profile or the token, counts as no sign-in at all;
    // `resumeSession` then answers false.
    if (isFailure(answer) || !answer.userProfile || !answer.userToken) return undefined;
    // Not awaited, so the trips load in the background and do not hold up the answer.
    void dispatch(retrieveUserProfileMyTrips(answer.userToken, storefront.storefront, true, true));
    return answer;
  };

/**
 * Signs a remembered member in again, and signs out one whose stored sign-in is too old or was not to
 * be remembered. Answers the new sign-in, or nothing.
 */
const handleSession =
  (): AppThunk<Promise<UserProfileSignInResponse | undefined>> => async (dispatch, getState) => {
    const state = getState();
    if (!checkIsSignedIn(state)) return undefined;
    // Both conditions must hold. A remembered member whose last profile call was 3 months ago is
    // signed out, and so is a recent one who was not to be remembered.
    if (checkRemembersLoginData(state) && checkHasRecentProfileActivity(state)) {
      return dispatch(signInAgain());
    }
    const { userToken = '' } = state.profile.profileData;
    // Awaited, so startup goes on only once the sign-out has finished.
    await dispatch(signOutAggregator(state.storefront.storefront, userToken, true));
    return undefined;
  };

/**
 * Looks after a stored sign-in, unless it has just been made, and after what the marketing service is
 * told of past flights. Answers whether the member still owes a consent.
 */
export const resumeSession =
  (isNew: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const answer = isNew ? undefined : await dispatch(handleSession());
    // Stops for an old sign-in that was absent, ended or not renewed. A new one goes on although
    // `answer` is undefined, because `handleSession` was skipped for it.
    if (!answer && !isNew) return false;
    dispatch(removeEngagementOldSegment());
    dispatch(TrackingActions.trackEventUpdateEngagementSegments());
    return checkHasAcceptTyC(answer);
  };
