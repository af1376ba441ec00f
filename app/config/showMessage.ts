import { showDialog } from '#/platform/dialog';

import TranslateManager from './TranslateManager';

/** Shows a message with a single button. Resolves when the user has pressed it. */
export const showMessage = (
  title: string,
  message?: string,
  buttonText = TranslateManager.get('NATIVE_BUTTON_OK'),
): Promise<void> =>
  new Promise((resolve) => {
    showDialog({ title, message, buttons: [{ text: buttonText, onPress: () => resolve() }] });
  });
