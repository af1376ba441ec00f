import { showDialog } from '#/platform/dialog';

import TranslateManager from './TranslateManager';

/** Resolves when the user has closed the message. */
export const showMessage = (
  title: string,
  message?: string,
  buttonText = TranslateManager.get('NATIVE_BUTTON_OK'),
): Promise<void> =>
  new Promise((resolve) => {
    showDialog({ title, message, buttons: [{ text: buttonText, onPress: () => resolve() }] });
  });
