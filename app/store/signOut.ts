import { keepTrying } from '#/config/keepTrying';
import { recordNonFatalError } from '#/config/recordNonFatalError';
import { type TabNews, tellOtherTabs } from '#/platform/other-tabs';
import { clearCookies } from '#/platform/web-page/clearCookies';
import { getEngagementPlatformsIds } from '#/services/pushRegistration';
import { withOwnFailure } from '#/store/api/asyncHelpers';
import {
  removeEngagementSegments,
  removeEngagementUserProfile,
} from '#/store/api/engagementActions';
import { removeAllSavedFlightStatus } from '#/store/api/flightStatusActions';
import { signOutUserProfile } from '#/store/api/signInActions';
import { ActionTypes, type AppThunk, isFailure, type RootState } from '#/store/asyncActions';
import { forgetSearches } from '#/store/bookingFlowActions';
import { forgetClosedHints } from '#/store/closedHints';
import { purgeStoredSlices } from '#/store/persistence/persistor';
import { deleteAllPNRLight } from '#/store/pnrLightActions';
import { getMemberNumber, getStorefront, getUserToken } from '#/store/sessionSelectors';
import { endNews } from '#/store/trips/endNews';
import { updateReminders } from '#/store/trips/reminders';
import { TrackingActions } from '#/store/tracking/TrackingActions';

/** What a sign-in or sign-out is called in its analytics event. */
export const LoginEventLabels = {
  LOGIN: 'Login LQ Account',
  FAILED: 'Login Fail',
  FORGOT_PASSWORD: 'Forgot My Password',
  LOGOUT: 'LogOut',
  REMEMBER: 'Login by Remember',
} as const;

/** The trips of which this device hears, whoever has booked them. */
const getFollowedTripCodes = ({ tripCentral }: RootState): string[] => [
  ...new Set(tripCentral.flatMap(({ flightData: { pnr } }) => pnr ?? [])),
];

/** Another tab has signed the member out. This one would go on showing their trips, and keep them again. */
export const followSignOut =
  (news: TabNews): AppThunk =>
  (dispatch, getState) => {
    const isAutomatic = news === 'session-over';
    dispatch({
      type: ActionTypes.SIGN_OUT_USER_PROFILE.SUCCESS,
      leavingMember: getMemberNumber(getState()),
      isAutomatic,
    });
    void dispatch(updateReminders());
    dispatch(removeEngagementUserProfile());
    dispatch(removeEngagementSegments());
    dispatch(removeAllSavedFlightStatus());
    if (!isAutomatic) dispatch(forgetSearches());
  };

/**
 * Signs the member out and, once that has worked, removes what belongs to the member. The trips of a person who never
 * asked for it stay, until another member comes. They hear nothing of its failure; the next start tries again.
 */
export const signOutAggregator =
  (storefront: string, userToken: string, isAutomatic = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { marketingCloudDeviceToken } = await getEngagementPlatformsIds();
    const signOut = {
      ...signOutUserProfile(storefront, userToken, marketingCloudDeviceToken),
      leavingMember: getMemberNumber(getState()),
      isAutomatic,
      ...(!isAutomatic && { followedPnrCodes: getFollowedTripCodes(getState()) }),
    };
    const answer = await dispatch(
      isAutomatic
        ? withOwnFailure(signOut, { onFailure: () => dispatch({ type: signOut.type.FAIL }) })
        : signOut,
    );
    if (isFailure(answer)) return;
    tellOtherTabs(isAutomatic ? 'session-over' : 'signed-out');
    void dispatch(updateReminders());
    purgeStoredSlices(['profile']).catch((error) =>
      recordNonFatalError('Stored profile was not removed', error),
    );
    void forgetClosedHints();
    clearCookies();
    dispatch(
      TrackingActions.trackEventLogin({
        screenName: 'my-profile',
        actionType: LoginEventLabels.LOGOUT,
      }),
    );
    dispatch(removeEngagementUserProfile());
    dispatch(removeEngagementSegments());
    dispatch(TrackingActions.trackEventUpdateEngagementUserProfile());
    dispatch(TrackingActions.trackEventUpdateEngagementSegments());
    dispatch(removeAllSavedFlightStatus());
    if (isAutomatic) return;
    dispatch(deleteAllPNRLight());
    dispatch(forgetSearches());
    // The airline ends only the news of what the member follows; the other trips have left the device too.
    void keepTrying(() => dispatch(endNews()));
  };

/** Signs out the member who is signed in. */
export const signOut =
  ({ isAutomatic = false } = {}): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const state = getState();
    return dispatch(signOutAggregator(getStorefront(state), getUserToken(state), isAutomatic));
  };
