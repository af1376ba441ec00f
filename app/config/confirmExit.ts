import { showDialog } from '#/platform/dialog';

import type { TranslationKey } from './texts/translationKeys';
import TranslateManager from './TranslateManager';

/** What the question that stands on the screen would do. */
let pendingExit: (() => void) | undefined;

/** Asks somebody who has begun something whether to leave it, and once: a second wish takes the place of the first. */
export const confirmExit = (
  leave: () => void,
  text: TranslationKey = 'NATIVE_CHECK_IN_CLOSE_ALERT_TEXT',
): void => {
  const isOpen = pendingExit !== undefined;
  pendingExit = leave;
  if (isOpen) return;
  const answer = (isLeaving: boolean) => {
    const go = pendingExit;
    pendingExit = undefined;
    if (isLeaving) go?.();
  };
  showDialog({
    title: '',
    message: TranslateManager.get(text),
    buttons: [
      {
        text: TranslateManager.get('NATIVE_CHECK_IN_CLOSE_ALERT_CLOSE'),
        isCancel: true,
        onPress: () => answer(false),
      },
      {
        text: TranslateManager.get('NATIVE_CHECK_IN_CLOSE_ALERT_ACCEPT'),
        onPress: () => answer(true),
      },
    ],
  });
};
