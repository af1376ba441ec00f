import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import type { Misfit } from '#/models/rules/misfits';

/** Says what has left a cart because it no longer fits the rest, and why. */
export const tellOfMisfits = (misfits: readonly Misfit[]): void => {
  if (misfits.length === 0) return;
  const texts = misfits.map((misfit) => TranslateManager.get(`NATIVE_CART_MISFIT_${misfit}`));
  void showMessage(TranslateManager.get('NATIVE_CART_MISFIT_TITLE'), texts.join('\n\n'));
};
