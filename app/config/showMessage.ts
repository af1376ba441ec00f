import { showDialog } from '#/platform/dialog';

import TranslateManager from './TranslateManager';

/** Shows what only has to be read, over everything. Settles when the person has taken note. */
export const showMessage = (
  title: string,
  message?: string,
  accept = TranslateManager.get('NATIVE_BUTTON_OK'),
): Promise<void> =>
  new Promise((resolve) => {
    showDialog({ title, message, buttons: [{ text: accept, onPress: () => resolve() }] });
  });
