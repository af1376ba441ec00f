import { DeviceUtils } from '#/config/DeviceUtils';
import { checkHasAcceptTyC } from '#/models/profile/checkHasAcceptTyC';
import { getMemberParameters } from '#/models/profile/getMemberParameters';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { device } from '#/platform/device';
import { getUserAgent } from '#/platform/device/userAgent';
import { waitForPaint } from '#/platform/idle';
import { externalServices } from '#/platform/external-services';
import { withTimeout } from '#/platform/withTimeout';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { getEngagementPlatformsIds } from '#/services/pushRegistration';
import { retrieveUserProfileMyTrips } from '#/store/api/memberActions';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import { signInUserProfileErrorHandle } from '#/store/api/signInActions';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';
import { endSessionInOtherTabs, loadStoredSession } from '#/store/profile/otherTabsSession';
import { LoginEventLabels } from '#/store/profile/signOut';
import { restrictDispatch } from '#/store/restrictDispatch';
import { updateEngagementUserProfile } from '#/store/tracking/engagementActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { deleteAllPNRLight } from '#/store/trips/pnrLightActions';

export interface SignInValues {
  accountNumber: string;
  password: string;
  remember: boolean;
  /** Signs in a member who has just registered, with the password that is still in the store. */
  autoLogin?: boolean;
}

interface SignInSource {
  /** Point of sale. */
  pos: string;
  tabSignedIn?: boolean;
  booking?: boolean;
  pnrCode?: string;
  screenName: string;
  touchPoint?: string;
  isTrackedForPersonalization?: boolean;
}

export const signInSources = {
  profileTab: {
    pos: 'profile-mobile',
    tabSignedIn: true,
    screenName: 'my-profile/login',
    touchPoint: DeviceUtils.isAndroid ? 'app' : '',
    isTrackedForPersonalization: true,
  },
  welcome: { pos: 'profile-mobile', screenName: 'welcome-login' },
  purchase: { pos: 'myb-mobile', tabSignedIn: true, booking: true, screenName: '' },
} satisfies Record<string, SignInSource>;

interface SignInCallbacks {
  /** Called when the member has to accept new terms. `onSignedIn` is not called then. */
  onConsentsRequired?: () => void;
  onSignedIn?: () => void;
}

const EXTERNAL_SERVICE_TIMEOUT_MS = 2000;

const withEmptyFallback = (request: Promise<string>): Promise<string> =>
  withTimeout(request, EXTERNAL_SERVICE_TIMEOUT_MS).catch(() => '');

const identifyDevice = async () => {
  const [{ marketingCloudDeviceToken }, sensorData, buildNumber] = await Promise.all([
    getEngagementPlatformsIds(),
    withEmptyFallback(externalServices.botManager.getSensorData()),
    withEmptyFallback(getUserAgent()),
  ]);
  return {
    deviceToken: marketingCloudDeviceToken,
    sensorData,
    buildNumber,
    osName: device.osName,
  };
};

const trackSignIn =
  (profile: UserProfileUIModel, source: SignInSource): AppThunk =>
  (dispatch) => {
    const memberNumber = String(profile.ffNumber ?? '');
    dispatch(
      TrackingActions.trackEventLogin({
        actionType: LoginEventLabels.LOGIN,
        screenName: source.screenName,
        tierP: profile.account.tier,
        rivididazoIDP: memberNumber,
        touchPoint: source.touchPoint,
        event: getMemberParameters(profile),
      }),
    );
    dispatch(
      TrackingActions.trackEventStep({ ffNumber: memberNumber, tier: profile.account.tier }),
    );
    if (source.isTrackedForPersonalization) {
      const attributes = { emailAddress: profile.passengerData.email, ffn_dn_id: memberNumber };
      void dispatch(
        retrieveISEvents({ action: InteractionStudioEventNames.LOGIN, user: { attributes } }),
      );
    }
  };

/**
 * Resolves with the failure, if any. It is also in the profile slice, from where the sign-in
 * screens show it.
 */
export const submitSignIn =
  (
    { accountNumber, password, remember, autoLogin }: SignInValues,
    source: SignInSource,
    { onConsentsRequired, onSignedIn }: SignInCallbacks = {},
  ): AppThunk<Promise<Failure | undefined>> =>
  async (dispatch, getState) => {
    const { language, storefront, profile } = getState();
    // Let the button show its spinner first.
    await waitForPaint();
    const [identity, storedSession] = await Promise.all([identifyDevice(), loadStoredSession()]);
    const response = await dispatch(
      signInUserProfileErrorHandle({
        ...identity,
        storefront: storefront.storefront,
        language: language.language,
        riviDidazoNumber: accountNumber,
        password: autoLogin ? (profile.savedLogInData.password ?? '') : password,
        remember,
        saveError: true,
        pos: source.pos,
        tabSignedIn: source.tabSignedIn,
        booking: source.booking,
        pnrCode: source.pnrCode,
      }),
    );
    if (isFailure(response)) return response;
    if (!response.userProfile) return undefined;
    if (
      storedSession.member &&
      storedSession.member !== response.userProfile.ffNumber?.toString()
    ) {
      void endSessionInOtherTabs();
    }

    if (!source.booking) dispatch(deleteAllPNRLight());
    if (onConsentsRequired && checkHasAcceptTyC(response)) {
      onConsentsRequired();
      return undefined;
    }
    onSignedIn?.();
    dispatch(trackSignIn(response.userProfile, source));
    const { userToken = '', userProfile } = response;
    const { deviceToken } = identity;
    // If this fails, Home says that the trips could not be loaded.
    void restrictDispatch(dispatch, { showsFailure: false })(
      retrieveUserProfileMyTrips({
        token: userToken,
        storefront: storefront.storefront,
        isDuringSignIn: true,
        shouldShowSyncTripsIfNecessary: true,
        deviceToken,
      }),
    );
    dispatch(updateEngagementUserProfile(userProfile));
    dispatch(TrackingActions.trackEventUpdateEngagementUserProfile());
    return undefined;
  };
