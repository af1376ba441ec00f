import { DeviceUtils } from '#/config/DeviceUtils';
import { checkHasAcceptTyC } from '#/models/profile/checkHasAcceptTyC';
import { describeMember } from '#/models/profile/describeMember';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { device } from '#/platform/device';
import { getUserAgent } from '#/platform/device/userAgent';
import { whenDrawn } from '#/platform/idle';
import { outside } from '#/platform/outside';
import { withTimeLimit } from '#/platform/time-limit';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { getEngagementPlatformsIds } from '#/services/pushRegistration';
import { updateEngagementUserProfile } from '#/store/api/engagementActions';
import { retrieveUserProfileMyTrips } from '#/store/api/memberActions';
import { retrieveISEvents } from '#/store/api/personalisationActions';
import { signInUserProfileErrorHandle } from '#/store/api/signInActions';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';
import { endMemberOfOtherTabs, readKeptSession } from '#/store/endMemberOfOtherTabs';
import { deleteAllPNRLight } from '#/store/pnrLightActions';
import { LoginEventLabels } from '#/store/signOut';
import { shownByScreen } from '#/store/shownByScreen';
import { TrackingActions } from '#/store/tracking/TrackingActions';

export interface SignInValues {
  /** A member number of nine digits, or an e-mail address. */
  accountNumber: string;
  password: string;
  remember: boolean;
  /** The member has just registered: the store still knows the password, and no form asks for it. */
  autoLogin?: boolean;
}

interface SignInPlace {
  /** Point of sale. */
  pos: string;
  tabSignedIn?: boolean;
  booking?: boolean;
  /** The trip for which they buy something there. */
  pnrCode?: string;
  /** What the place is called in analytics. */
  screenName: string;
  touchPoint?: string;
  isToldToPersonalisation?: boolean;
}

/** Where in the app members sign in, and what the airline and analytics are told of it. */
export const signInPlaces = {
  profileTab: {
    pos: 'profile-mobile',
    tabSignedIn: true,
    screenName: 'my-profile/login',
    touchPoint: DeviceUtils.isAndroid ? 'app' : '',
    isToldToPersonalisation: true,
  },
  welcome: { pos: 'profile-mobile', screenName: 'welcome-login' },
  purchase: { pos: 'myb-mobile', tabSignedIn: true, booking: true, screenName: '' },
} satisfies Record<string, SignInPlace>;

interface Steps {
  /** Asks for the consents that the member still owes; nothing else follows then. */
  onConsentsOwed?: () => void;
  onSignedIn?: () => void;
}

const PATIENCE = 2000;

/** Nobody is kept from signing in because an outside service is slow or missing. */
const orNothing = (text: Promise<string>): Promise<string> =>
  withTimeLimit(text, PATIENCE).catch(() => '');

const identifyDevice = async () => {
  const [{ marketingCloudDeviceToken }, sensorData, buildNumber] = await Promise.all([
    getEngagementPlatformsIds(),
    orNothing(outside.botManager.getSensorData()),
    orNothing(getUserAgent()),
  ]);
  return {
    deviceToken: marketingCloudDeviceToken,
    sensorData,
    buildNumber,
    osName: device.osName,
  };
};

const reportSignIn =
  (profile: UserProfileUIModel, place: SignInPlace): AppThunk =>
  (dispatch) => {
    const number = String(profile.ffNumber ?? '');
    dispatch(
      TrackingActions.trackEventLogin({
        actionType: LoginEventLabels.LOGIN,
        screenName: place.screenName,
        tierP: profile.account.tier,
        rivididazoIDP: number,
        touchPoint: place.touchPoint,
        event: describeMember(profile),
      }),
    );
    dispatch(TrackingActions.trackEventStep({ ffNumber: number, tier: profile.account.tier }));
    if (place.isToldToPersonalisation) {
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
    place: SignInPlace,
    { onConsentsOwed, onSignedIn }: Steps = {},
  ): AppThunk<Promise<Failure | undefined>> =>
  async (dispatch, getState) => {
    const { language, storefront, profile } = getState();
    // First the button tells that it is at work.
    await whenDrawn();
    const [identity, kept] = await Promise.all([identifyDevice(), readKeptSession()]);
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
      void endMemberOfOtherTabs();
    }

    if (!place.booking) dispatch(deleteAllPNRLight());
    if (onConsentsOwed && checkHasAcceptTyC(answer)) {
      onConsentsOwed();
      return undefined;
    }
    onSignedIn?.();
    dispatch(reportSignIn(answer.userProfile, place));
    const { userToken = '', userProfile } = answer;
    const { deviceToken } = identity;
    // Home tells of trips that could not be read.
    void shownByScreen(dispatch)(
      retrieveUserProfileMyTrips(userToken, storefront.storefront, true, true, deviceToken),
    );
    dispatch(updateEngagementUserProfile(userProfile));
    dispatch(TrackingActions.trackEventUpdateEngagementUserProfile());
    return undefined;
  };
