import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import type { CartChange } from '#/models/rules/ancillaryRules';
import type { LostItem } from '#/models/purchases/lostItems';
import { type Failure, isFailure } from '#/store/asyncActions';

import type { CartWithLostItems } from './lostItems';

interface SavedCart extends CartWithLostItems {
  set: (name: 'lostItems', lostItems: readonly LostItem[]) => this;
}

interface CompatibleCart<Cart> {
  cart: Cart;
  changes: readonly CartChange[];
}

const showCartChanges = (changes: readonly CartChange[]): void => {
  if (changes.length === 0) return;
  const texts = changes.map((change) => TranslateManager.get(`NATIVE_CART_CHANGE_${change}`));
  void showMessage(TranslateManager.get('NATIVE_CART_CHANGE_TITLE'), texts.join('\n\n'));
};

/**
 * Saves a cart without the items that no longer fit the rest of it, and tells the user about them.
 * The response may contain a new fare or cabin for all travelers, which makes further items
 * obsolete; a second save removes these. Shows nothing if the user has opened another cart
 * meanwhile, so that `isCurrent` returns false.
 */
export const sendCompatibleCart = async <Cart extends SavedCart>(
  changedCart: Cart,
  removeObsoleteItems: (cart: Cart) => CompatibleCart<Cart>,
  send: (cart: Cart, isSecondSave: boolean) => Promise<Cart | Failure>,
  isCurrent: (savedCart: Cart) => boolean = () => true,
): Promise<Cart | Failure> => {
  const { cart, changes } = removeObsoleteItems(changedCart);
  const response = await send(cart, false);
  if (isFailure(response)) return response;
  const secondCheck = removeObsoleteItems(response);
  const finalCart = secondCheck.changes.length > 0 ? await send(secondCheck.cart, true) : response;
  if (isFailure(finalCart)) return finalCart;
  if (isCurrent(finalCart)) showCartChanges([...new Set([...changes, ...secondCheck.changes])]);
  return finalCart === response
    ? response
    : finalCart.set('lostItems', [...response.lostItems, ...finalCart.lostItems]);
};
