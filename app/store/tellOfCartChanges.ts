import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import type { CartChange } from '#/models/rules/misfits';

/** Says what was changed in a cart because it no longer fits the rest, and why. */
export const tellOfCartChanges = (changes: readonly CartChange[]): void => {
  if (changes.length === 0) return;
  const texts = changes.map((change) => TranslateManager.get(`NATIVE_CART_CHANGE_${change}`));
  void showMessage(TranslateManager.get('NATIVE_CART_CHANGE_TITLE'), texts.join('\n\n'));
};
