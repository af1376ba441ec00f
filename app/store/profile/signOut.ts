import { retryWithBackoff } from '#/config/retryWithBackoff';
import { type TabMessage, broadcastToTabs } from '#/platform/other-tabs';
import { clearCookies } from '#/platform/web-page/clearCookies';
import type { SessionEndReason } from '#/reducers/sessionEnd';
import { getSubscribedTripCodes } from '#/reducers/tripCentral';
import { ApiService } from '#/services/ApiService';
import { getIncidentFromAPI, isServerUnavailable } from '#/services/incidents';
import { getEngagementPlatformsIds } from '#/services/pushRegistration';
import { signOutUserProfile } from '#/store/api/signInActions';
import { ActionTypes, type AppThunk, isFailure } from '#/store/asyncActions';
import { resetDismissedHints } from '#/store/dismissedHints';
import { purgeSessionData } from '#/store/persistence/storeWriter';
import { getMemberNumber, getStorefront, getUserToken } from '#/store/sessionSelectors';
import { removeEngagementUserProfile } from '#/store/tracking/engagementActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { endNotifications } from '#/store/trips/endNotifications';
import { getAllPNRFromTripCollection } from '#/store/trips/reservationSelectors';

import { sessionEnded } from './profileActions';

export const LoginEventLabels = {
  LOGIN: 'Login LQ Account',
  FAILED: 'Login Fail',
  FORGOT_PASSWORD: 'Forgot My Password',
  LOGOUT: 'LogOut',
  REMEMBER: 'Login by Remember',
} as const;

const dispatchSessionEnd =
  (reason: SessionEndReason): AppThunk =>
  (dispatch, getState) => {
    const leavingMember = getMemberNumber(getState());
    if (reason === 'signedOut') {
      dispatch({ type: ActionTypes.SIGN_OUT_USER_PROFILE.SUCCESS, leavingMember });
    } else dispatch(sessionEnded(leavingMember, reason));
  };

/**
 * Ends all notifications about trips. At a sign-out, the server only ends those to which the member
 * is subscribed. The other trips leave the device, too, and only the server knows whether it sends
 * baggage notifications for them.
 */
const endAllNotifications = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const storedCodes = getAllPNRFromTripCollection(state).map(({ pnrCode }) => pnrCode);
  void dispatch(endNotifications([...getSubscribedTripCodes(state.tripCentral), ...storedCodes]));
};

/**
 * Another browser tab has signed the member out. Otherwise this tab would still show their trips,
 * and store them again.
 */
export const applySignOutFromOtherTab =
  (message: TabMessage): AppThunk =>
  (dispatch) =>
    dispatch(dispatchSessionEnd(message === 'signed-out' ? 'signedOut' : 'expiredInUse'));

const completeSignOut =
  (reason: SessionEndReason): AppThunk =>
  (dispatch) => {
    void purgeSessionData(reason).then(() =>
      broadcastToTabs(reason === 'signedOut' ? 'signed-out' : 'session-over'),
    );
    void resetDismissedHints();
    clearCookies();
    dispatch(
      TrackingActions.trackEventLogin({
        screenName: 'my-profile',
        actionType: LoginEventLabels.LOGOUT,
      }),
    );
    dispatch(removeEngagementUserProfile());
    dispatch(TrackingActions.trackEventUpdateEngagementUserProfile());
    dispatch(TrackingActions.trackEventUpdateEngagementSegments());
  };

/**
 * Signs the member out on this device at once, and tells the server as soon as it can be reached.
 * If the member asked to sign out ('signedOut'), the trips and their notifications end as well.
 * Otherwise they stay until another member signs in.
 */
export const signOutLocally =
  (reason: SessionEndReason): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const token = getUserToken(state);
    if (reason === 'signedOut') dispatch(endAllNotifications());
    dispatch(dispatchSessionEnd(reason));
    dispatch(completeSignOut(reason));
    // The session may have ended before.
    if (!token) return;
    void retryWithBackoff(async () => {
      // The server ends the notifications of a device whose token it gets with this request.
      const device = reason === 'signedOut' ? await getEngagementPlatformsIds() : undefined;
      return ApiService.signOutUserProfile(
        getStorefront(state),
        token,
        device?.marketingCloudDeviceToken,
      ).then(
        () => true,
        (error: unknown) => !isServerUnavailable(getIncidentFromAPI(error)),
      );
    });
  };

export const signOut = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  const { marketingCloudDeviceToken } = await getEngagementPlatformsIds();
  const request = signOutUserProfile(
    getStorefront(state),
    getUserToken(state),
    marketingCloudDeviceToken,
  );
  const result = await dispatch({
    ...request,
    leavingMember: getMemberNumber(getState()),
    getPromise: async () => {
      // If the server rejects the sign-out, it has no such session, so the one on the device ends, too.
      const response = await request.getPromise().catch((error: unknown) => {
        if (isServerUnavailable(getIncidentFromAPI(error))) throw error;
      });
      dispatch(endAllNotifications());
      return response;
    },
  });
  if (!isFailure(result)) dispatch(completeSignOut('signedOut'));
};
