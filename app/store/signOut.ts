import { keepTrying } from '#/config/keepTrying';
import { type TabNews, tellOtherTabs } from '#/platform/other-tabs';
import { clearCookies } from '#/platform/web-page/clearCookies';
import { NEWS_ARE_OVER } from '#/reducers/newsToEnd';
import { listFollowedTrips } from '#/reducers/tripCentral';
import { ProfileActionTypes } from '#/services/actionTypes';
import { ApiService } from '#/services/ApiService';
import { getIncidentFromAPI, isAirlineDown } from '#/services/incidents';
import { getEngagementPlatformsIds } from '#/services/pushRegistration';
import {
  removeEngagementSegments,
  removeEngagementUserProfile,
} from '#/store/api/engagementActions';
import { removeAllSavedFlightStatus } from '#/store/api/flightStatusActions';
import { getAllPNRFromTripCollection } from '#/store/api/reservationSelectors';
import { signOutUserProfile } from '#/store/api/signInActions';
import { ActionTypes, type AppThunk, isFailure, type RootState } from '#/store/asyncActions';
import { forgetSearches } from '#/store/bookingFlowActions';
import { forgetClosedHints } from '#/store/closedHints';
import { writeAnew } from '#/store/persistence/writeStore';
import { getMemberNumber, getStorefront, getUserToken } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

/** What a sign-in or sign-out is called in its analytics event. */
export const LoginEventLabels = {
  LOGIN: 'Login LQ Account',
  FAILED: 'Login Fail',
  FORGOT_PASSWORD: 'Forgot My Password',
  LOGOUT: 'LogOut',
  REMEMBER: 'Login by Remember',
} as const;

/** Who never asked to leave finds what they were at when they come back; whoever did leaves nothing. */
const leave = (state: RootState, isAutomatic: boolean) => ({
  type: isAutomatic ? ProfileActionTypes.SESSION_ENDED : ActionTypes.SIGN_OUT_USER_PROFILE.SUCCESS,
  leavingMember: getMemberNumber(state),
});

/**
 * The airline ends only the news of what the member follows; the other trips are about to leave the device too. It alone
 * knows of which ones the device hears where the bags are.
 */
const noteNewsToEnd = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const held = getAllPNRFromTripCollection(state).map(({ pnrCode }) => pnrCode);
  dispatch({ type: NEWS_ARE_OVER, pnrCodes: [...listFollowedTrips(state.tripCentral), ...held] });
};

/** Clears what the state of a tab says of its member in other places. */
const clearUp =
  (isAutomatic: boolean): AppThunk =>
  (dispatch) => {
    dispatch(removeEngagementUserProfile());
    dispatch(removeEngagementSegments());
    if (isAutomatic) return;
    dispatch(removeAllSavedFlightStatus());
    dispatch(forgetSearches());
  };

/** Another tab has signed the member out. This one would go on showing their trips, and keep them again. */
export const followSignOut =
  (news: TabNews): AppThunk =>
  (dispatch, getState) => {
    const isAutomatic = news === 'session-over';
    dispatch(leave(getState(), isAutomatic));
    dispatch(clearUp(isAutomatic));
  };

/** The member has left: nothing of them stays anywhere on the device. */
const completeSignOut =
  (isAutomatic: boolean): AppThunk =>
  (dispatch) => {
    void writeAnew(isAutomatic ? 'session' : 'person').then(() =>
      tellOtherTabs(isAutomatic ? 'session-over' : 'signed-out'),
    );
    void forgetClosedHints();
    clearCookies();
    dispatch(
      TrackingActions.trackEventLogin({
        screenName: 'my-profile',
        actionType: LoginEventLabels.LOGOUT,
      }),
    );
    dispatch(clearUp(isAutomatic));
    dispatch(TrackingActions.trackEventUpdateEngagementUserProfile());
    dispatch(TrackingActions.trackEventUpdateEngagementSegments());
  };

/**
 * Signs the member out here at once, and the airline hears of it when it can be reached: whoever starts the app after a
 * member who is not to be remembered, or who had asked to leave, never goes on in their name.
 */
export const leaveNow =
  (isAutomatic: boolean): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const session = [getStorefront(state), getUserToken(state)] as const;
    if (!isAutomatic) dispatch(noteNewsToEnd());
    dispatch(leave(state, isAutomatic));
    dispatch(completeSignOut(isAutomatic));
    void keepTrying(async () => {
      // The airline would end the news of a device that it is told of.
      const device = isAutomatic ? undefined : await getEngagementPlatformsIds();
      return ApiService.signOutUserProfile(...session, device?.marketingCloudDeviceToken).then(
        () => true,
        (error: unknown) => !isAirlineDown(getIncidentFromAPI(error)),
      );
    });
  };

/**
 * Signs out the member who is signed in and, once that has worked, removes what belongs to them. Who never asked for it
 * leaves at once; their trips stay, until another member comes, and so do the news.
 */
export const signOut =
  ({ isAutomatic = false } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (isAutomatic) {
      dispatch(leaveNow(true));
      return;
    }
    const state = getState();
    const { marketingCloudDeviceToken } = await getEngagementPlatformsIds();
    const request = signOutUserProfile(
      getStorefront(state),
      getUserToken(state),
      marketingCloudDeviceToken,
    );
    const answer = await dispatch({
      ...request,
      leavingMember: getMemberNumber(getState()),
      getPromise: async () => {
        const left = await request.getPromise();
        dispatch(noteNewsToEnd());
        return left;
      },
    });
    if (!isFailure(answer)) dispatch(completeSignOut(false));
  };
