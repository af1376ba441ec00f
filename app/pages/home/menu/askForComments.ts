import { Medallia } from '#/config/Medallia';
import TranslateManager from '#/config/TranslateManager';
import { showDialog } from '#/platform/dialog';

/** Opens the form for comments, or tells where else to leave them. */
export const askForComments = async (language: string): Promise<void> => {
  if (await Medallia.showAlwaysOnForm(language)) return;
  showDialog({
    title: TranslateManager.get('NATIVE_COMMENTS_UNAVAILABLE_TITLE'),
    message: TranslateManager.get('NATIVE_COMMENTS_UNAVAILABLE_TEXT'),
    buttons: [
      { text: TranslateManager.get('NATIVE_COMMENTS_UNAVAILABLE_CONFIRM'), isCancel: true },
    ],
  });
};
