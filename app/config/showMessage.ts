/*
 * Shows a dialog with a single button and returns a promise that resolves when it is pressed.
 */
import { showDialog } from '#/platform/dialog';

import TranslateManager from './TranslateManager';

export const showMessage = (
  title: string,
  message?: string,
  buttonText = TranslateManager.get('NATIVE_BUTTON_OK'),
): Promise<void> =>
  new Promise((resolve) => {
    showDialog({ title, message, buttons: [{ text: buttonText, onPress: () => resolve() }] });
  });
