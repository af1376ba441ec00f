import { showDialog } from '#/platform/dialog';

import type { TranslationKey } from './texts/translationKeys';
import TranslateManager from './TranslateManager';

let pendingExit: (() => void) | undefined;

/**
 * Asks the user to confirm before leaving with unsaved changes. A second call while the dialog is
 * open only replaces `leave`.
 */
export const confirmExit = (
  leave: () => void,
  text: TranslationKey = 'NATIVE_CHECK_IN_CLOSE_ALERT_TEXT',
): void => {
  const isOpen = pendingExit !== undefined;
  pendingExit = leave;
  if (isOpen) return;
  const closeDialog = (isLeaving: boolean) => {
    const exit = pendingExit;
    pendingExit = undefined;
    if (isLeaving) exit?.();
  };
  showDialog({
    title: '',
    message: TranslateManager.get(text),
    buttons: [
      {
        text: TranslateManager.get('NATIVE_CHECK_IN_CLOSE_ALERT_CLOSE'),
        isCancel: true,
        onPress: () => closeDialog(false),
      },
      {
        text: TranslateManager.get('NATIVE_CHECK_IN_CLOSE_ALERT_ACCEPT'),
        onPress: () => closeDialog(true),
      },
    ],
  });
};
