import { retryWithBackoff } from '#/config/retryWithBackoff';
import { type TabMessage, broadcastToTabs } from '#/platform/other-tabs';
import { clearCookies } from '#/platform/web-page/clearCookies';
import { NEWS_ARE_OVER } from '#/reducers/newsToEnd';
import type { SessionEndReason } from '#/reducers/sessionEnd';
import { getSubscribedTripCodes } from '#/reducers/tripCentral';
import { ApiService } from '#/services/ApiService';
import { getIncidentFromAPI, isServerUnavailable } from '#/services/incidents';
import { getEngagementPlatformsIds } from '#/services/pushRegistration';
import { removeEngagementUserProfile } from '#/store/api/engagementActions';
import { sessionEnded } from '#/store/api/profileActions';
import { getAllPNRFromTripCollection } from '#/store/api/reservationSelectors';
import { signOutUserProfile } from '#/store/api/signInActions';
import { ActionTypes, type AppThunk, isFailure } from '#/store/asyncActions';
import { resetDismissedHints } from '#/store/dismissedHints';
import { purgeSessionData } from '#/store/persistence/storeWriter';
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

const dispatchSessionEnd =
  (end: SessionEndReason): AppThunk =>
  (dispatch, getState) => {
    const leavingMember = getMemberNumber(getState());
    if (end === 'asked') {
      dispatch({ type: ActionTypes.SIGN_OUT_USER_PROFILE.SUCCESS, leavingMember });
    } else dispatch(sessionEnded(leavingMember, end));
  };

/**
 * The airline ends only the news of what the member follows; the other trips are about to leave the device too. It alone
 * knows of which ones the device hears where the bags are.
 */
const queueAllUnsubscriptions = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const held = getAllPNRFromTripCollection(state).map(({ pnrCode }) => pnrCode);
  dispatch({
    type: NEWS_ARE_OVER,
    pnrCodes: [...getSubscribedTripCodes(state.tripCentral), ...held],
  });
};

/** Another tab has signed the member out. This one would go on showing their trips, and keep them again. */
export const applySignOutFromOtherTab =
  (news: TabMessage): AppThunk =>
  (dispatch) =>
    dispatch(dispatchSessionEnd(news === 'signed-out' ? 'asked' : 'inUse'));

/** The member has left: what ends with their session stays nowhere on the device. */
const completeSignOut =
  (end: SessionEndReason): AppThunk =>
  (dispatch) => {
    void purgeSessionData(end).then(() =>
      broadcastToTabs(end === 'asked' ? 'signed-out' : 'session-over'),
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
 * Signs the member out here at once, and the airline hears of it when it can be reached: whoever starts the app after a
 * member who is not to be remembered, or who had asked to leave, never goes on in their name. Who never asked for it
 * keeps their trips here, until another member comes, and so they do the news.
 */
export const signOutLocally =
  (end: SessionEndReason): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const session = [getStorefront(state), getUserToken(state)] as const;
    if (end === 'asked') dispatch(queueAllUnsubscriptions());
    dispatch(dispatchSessionEnd(end));
    dispatch(completeSignOut(end));
    // Their session may have ended by itself before.
    if (!getUserToken(state)) return;
    void retryWithBackoff(async () => {
      // The airline would end the news of a device that it is told of.
      const device = end === 'asked' ? await getEngagementPlatformsIds() : undefined;
      return ApiService.signOutUserProfile(...session, device?.marketingCloudDeviceToken).then(
        () => true,
        (error: unknown) => !isServerUnavailable(getIncidentFromAPI(error)),
      );
    });
  };

/** Signs out the member who is signed in and, once that has worked, removes what belongs to them. */
export const signOut = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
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
      dispatch(queueAllUnsubscriptions());
      return left;
    },
  });
  if (!isFailure(answer)) dispatch(completeSignOut('asked'));
};
