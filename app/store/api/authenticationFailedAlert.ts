import TRANSLATION_KEYS from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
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
