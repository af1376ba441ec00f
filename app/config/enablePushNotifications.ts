import { externalServices } from '#/platform/external-services';

import { showMessage } from './showMessage';
import TranslateManager from './TranslateManager';

export const enablePushNotifications = async (): Promise<boolean> => {
  await externalServices.marketing.enablePush();
  if (await externalServices.marketing.isPushEnabled()) return true;
  void showMessage(
    TranslateManager.get('NATIVE_NOTIFICATIONS_REFUSED_TITLE'),
    TranslateManager.get('NATIVE_NOTIFICATIONS_REFUSED'),
  );
  return false;
};
