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
import { updateEngagementUserProfile } from '#/store/api/engagementActions';
import { retrieveUserProfileMyTrips } from '#/store/api/memberActions';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import { signInUserProfileErrorHandle } from '#/store/api/signInActions';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';
import { endSessionInOtherTabs, loadStoredSession } from '#/store/otherTabsSession';
import { deleteAllPNRLight } from '#/store/pnrLightActions';
import { restrictDispatch } from '#/store/restrictDispatch';
import { LoginEventLabels } from '#/store/signOut';
import { TrackingActions } from '#/store/tracking/TrackingActions';

export interface SignInValues {
  /** A member number of nine digits, or an e-mail address. */
  accountNumber: string;
  password: string;
  remember: boolean;
  /** The member has just registered: the store still knows the password, and no form asks for it. */
  autoLogin?: boolean;
}

interface SignInSource {
  /** Point of sale. */
  pos: string;
  tabSignedIn?: boolean;
  booking?: boolean;
  /** The trip for which they buy something there. */
  pnrCode?: string;
  /** What the place is called in analytics. */
  screenName: string;
  touchPoint?: string;
  isTrackedForPersonalization?: boolean;
}

/** Where in the app members sign in, and what the airline and analytics are told of it. */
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
  /** Asks for the consents that the member still owes; nothing else follows then. */
  onConsentsRequired?: () => void;
  onSignedIn?: () => void;
}

const EXTERNAL_SERVICE_TIMEOUT_MS = 2000;

/** Nobody is kept from signing in because an outside service is slow or missing. */
const withEmptyFallback = (text: Promise<string>): Promise<string> =>
  withTimeout(text, EXTERNAL_SERVICE_TIMEOUT_MS).catch(() => '');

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
  (profile: UserProfileUIModel, place: SignInSource): AppThunk =>
  (dispatch) => {
    const number = String(profile.ffNumber ?? '');
    dispatch(
      TrackingActions.trackEventLogin({
        actionType: LoginEventLabels.LOGIN,
        screenName: place.screenName,
        tierP: profile.account.tier,
        rivididazoIDP: number,
        touchPoint: place.touchPoint,
        event: getMemberParameters(profile),
      }),
    );
    dispatch(TrackingActions.trackEventStep({ ffNumber: number, tier: profile.account.tier }));
    if (place.isTrackedForPersonalization) {
      const attributes = { emailAddress: profile.passengerData.email, ffn_dn_id: number };
      void dispatch(
        retrieveISEvents({ action: InteractionStudioEventNames.LOGIN, user: { attributes } }),
      );
    }
  };

/** Signs a member in. A failure also stands in the profile slice, from where the sign-in screens show it. */
export const submitSignIn =
  (
    { accountNumber, password, remember, autoLogin }: SignInValues,
    place: SignInSource,
    { onConsentsRequired, onSignedIn }: SignInCallbacks = {},
  ): AppThunk<Promise<Failure | undefined>> =>
  async (dispatch, getState) => {
    const { language, storefront, profile } = getState();
    // First the button tells that it is at work.
    await waitForPaint();
    const [identity, kept] = await Promise.all([identifyDevice(), loadStoredSession()]);
    const answer = await dispatch(
      signInUserProfileErrorHandle({
        ...identity,
        storefront: storefront.storefront,
        language: language.language,
        riviDidazoNumber: accountNumber,
        password: autoLogin ? (profile.savedLogInData.password ?? '') : password,
        remember,
        saveError: true,
        pos: place.pos,
        tabSignedIn: place.tabSignedIn,
        booking: place.booking,
        pnrCode: place.pnrCode,
      }),
    );
    if (isFailure(answer)) return answer;
    if (!answer.userProfile) return undefined;
    if (kept.member && kept.member !== answer.userProfile.ffNumber?.toString()) {
      void endSessionInOtherTabs();
    }

    if (!place.booking) dispatch(deleteAllPNRLight());
    if (onConsentsRequired && checkHasAcceptTyC(answer)) {
      onConsentsRequired();
      return undefined;
    }
    onSignedIn?.();
    dispatch(trackSignIn(answer.userProfile, place));
    const { userToken = '', userProfile } = answer;
    const { deviceToken } = identity;
    // Home tells of trips that could not be read.
    void restrictDispatch(dispatch, { showsFailure: false })(
      retrieveUserProfileMyTrips(userToken, storefront.storefront, true, true, deviceToken),
    );
    dispatch(updateEngagementUserProfile(userProfile));
    dispatch(TrackingActions.trackEventUpdateEngagementUserProfile());
    return undefined;
  };
