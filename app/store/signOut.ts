import { recordNonFatalError } from '#/config/recordNonFatalError';
import { LocalNotificationsResolver } from '#/services/LocalNotificationsResolver';
import { getEngagementPlatformsIds } from '#/services/pushRegistration';
import {
  removeEngagementSegments,
  removeEngagementUserProfile,
} from '#/store/api/engagementActions';
import { removeAllSavedFlightStatus } from '#/store/api/flightStatusActions';
import { signOutUserProfile } from '#/store/api/signInActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { purgeStoredSlices } from '#/store/persistence/persistor';
import { TrackingActions } from '#/store/tracking/TrackingActions';

/** What a sign-in or sign-out is called in its analytics event. */
export const LoginEventLabels = {
  LOGIN: 'Login LQ Account',
  FAILED: 'Login Fail',
  FORGOT_PASSWORD: 'Forgot My Password',
  LOGOUT: 'LogOut',
  REMEMBER: 'Login by Remember',
} as const;

/** Signs the member out and, once that has worked, removes what belongs to the member. */
export const signOutAggregator =
  (storefront: string, userToken: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { marketingCloudDeviceToken } = await getEngagementPlatformsIds();
    const answer = await dispatch(
      signOutUserProfile(storefront, userToken, marketingCloudDeviceToken),
    );
    if (isFailure(answer)) return;
    void LocalNotificationsResolver.getInstance().cancelAllScheduledNotifications();
    purgeStoredSlices(['profile']).catch((error) =>
      recordNonFatalError('Stored profile was not removed', error),
    );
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
  };
