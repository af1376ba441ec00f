import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import type { CartChange } from '#/models/rules/ancillaryRules';
import { type Failure, isFailure } from '#/store/asyncActions';

interface CompatibleCart<Cart> {
  cart: Cart;
  changes: readonly CartChange[];
}

/** Says what was changed in a cart because it no longer fits the rest, and why. */
const showCartChanges = (changes: readonly CartChange[]): void => {
  if (changes.length === 0) return;
  const texts = changes.map((change) => TranslateManager.get(`NATIVE_CART_CHANGE_${change}`));
  void showMessage(TranslateManager.get('NATIVE_CART_CHANGE_TITLE'), texts.join('\n\n'));
};

/**
 * Sends a cart without what no longer fits the rest, and tells the person. What another fare or cabin brings to everybody
 * is known only once the airline has answered: what that makes useless goes then. Whoever is at another cart by then is
 * told nothing.
 */
export const sendCompatibleCart = async <Cart extends object>(
  changed: Cart,
  fit: (cart: Cart) => CompatibleCart<Cart>,
  send: (cart: Cart, isLate: boolean) => Promise<Cart | Failure>,
  isWanted: (settled: Cart) => boolean = () => true,
): Promise<Cart | Failure> => {
  const { cart, changes } = fit(changed);
  const answer = await send(cart, false);
  if (isFailure(answer)) return answer;
  const late = fit(answer);
  const settled = late.changes.length > 0 ? await send(late.cart, true) : answer;
  if (!isFailure(settled) && isWanted(settled))
    showCartChanges([...new Set([...changes, ...late.changes])]);
  return settled;
};
