import { Medallia } from '#/config/Medallia';
import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';

export const openFeedbackForm = async (language: string): Promise<void> => {
  if (await Medallia.showAlwaysOnForm(language)) return;
  void showMessage(
    TranslateManager.get('NATIVE_COMMENTS_UNAVAILABLE_TITLE'),
    TranslateManager.get('NATIVE_COMMENTS_UNAVAILABLE_TEXT'),
    TranslateManager.get('NATIVE_COMMENTS_UNAVAILABLE_CONFIRM'),
  );
};
