import { showDialog } from '#/platform/dialog';

import TranslateManager from './TranslateManager';

/** Asks somebody who has begun something whether to leave it. */
export const askToLeave = (leave: () => void): void =>
  showDialog({
    title: '',
    message: TranslateManager.get('NATIVE_CHECK_IN_CLOSE_ALERT_TEXT'),
    buttons: [
      { text: TranslateManager.get('NATIVE_CHECK_IN_CLOSE_ALERT_CLOSE'), isCancel: true },
      { text: TranslateManager.get('NATIVE_CHECK_IN_CLOSE_ALERT_ACCEPT'), onPress: leave },
    ],
  });
