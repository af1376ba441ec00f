import { outside } from '#/platform/outside';

import { showMessage } from './showMessage';
import TranslateManager from './TranslateManager';

/** Has alerts come to this device, for which it may ask the person. Where it refuses them, the person reads so. */
export const allowPush = async (): Promise<boolean> => {
  await outside.marketing.enablePush();
  if (await outside.marketing.isPushEnabled()) return true;
  void showMessage(
    TranslateManager.get('NATIVE_NOTIFICATIONS_REFUSED_TITLE'),
    TranslateManager.get('NATIVE_NOTIFICATIONS_REFUSED'),
  );
  return false;
};
