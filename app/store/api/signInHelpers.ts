import { DeviceUtils } from '#/config/DeviceUtils';
import TRANSLATION_KEYS from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import { images } from '#/config/theme';
import { showDialog } from '#/platform/dialog';

/** Tells that the member could not be signed in again without a password. */
export const showAuthenticationFailedAlert = (): void => {
  void showDialog({
    title: TranslateManager.get(TRANSLATION_KEYS.NATIVE_AUTHENTICATION_FAILED_ALERT_TITLE),
    message: TranslateManager.get(TRANSLATION_KEYS.NATIVE_AUTHENTICATION_FAILED_ALERT_BODY),
    buttons: [
      { text: TranslateManager.get(TRANSLATION_KEYS.NATIVE_AUTHENTICATION_FAILED_ALERT_BUTTON) },
    ],
  });
};

/** The pictures behind the sign-in screens, by day and by night. */
export const getLoginScreenDeviceSpecificImages = () => {
  if (DeviceUtils.isIphoneWithNotch) {
    return {
      day: images.WELCOME_LOGIN_BG_IPHONE_X,
      night: images.WELCOME_LOGIN_BG_NIGHT_IPHONE_X,
    };
  }
  return DeviceUtils.isAndroid
    ? { day: images.WELCOME_LOGIN_BG_ANDROID, night: images.WELCOME_LOGIN_BG_NIGHT_ANDROID }
    : { day: images.WELCOME_LOGIN_BG, night: images.WELCOME_LOGIN_BG_NIGHT };
};
