import { externalServices } from '#/platform/external-services';

import { showMessage } from './showMessage';
import TranslateManager from './TranslateManager';

/**
 * Prompts for permission if necessary. If the device denies it, shows a message and resolves with
 * false.
 */
export const enablePushNotifications = async (): Promise<boolean> => {
  await externalServices.marketing.enablePush();
  if (await externalServices.marketing.isPushEnabled()) return true;
  void showMessage(
    TranslateManager.get('NATIVE_NOTIFICATIONS_REFUSED_TITLE'),
    TranslateManager.get('NATIVE_NOTIFICATIONS_REFUSED'),
  );
  return false;
};
