import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import { showDialog } from '#/platform/dialog';

/** Asks before a seat is given up; nothing happens when the person would rather keep it. */
export const askFirst = (question: TranslationKey, onYes: () => void): void =>
  showDialog({
    title: TranslateManager.get(question),
    buttons: [
      { text: TranslateManager.get('NATIVE_BUTTON_ACCEPT'), onPress: onYes },
      { text: TranslateManager.get('NATIVE_BUTTON_CANCEL'), isCancel: true },
    ],
  });
