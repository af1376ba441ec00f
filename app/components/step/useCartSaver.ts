import { useRef } from 'react';
import { useDispatch } from 'react-redux';

import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { startBusyTask, isBusy } from '#/flows/engine/busyScreens';
import { waitForPaint } from '#/platform/idle';
import { useScreenId } from '#/platform/navigation';
import { isConnected } from '#/platform/network';
import { type AppDispatch, type Failure, isFailure } from '#/store/asyncActions';
import { type CartWithLostItems, showLostItems } from '#/store/cart/lostItems';

export type SendCart<Cart> = (cart: Cart) => Promise<Cart | Failure>;

export interface CartSaver<Cart> {
  /**
   * Saves the cart and resolves with the server's version of it. Resolves with undefined if that
   * fails: the user has then been told why, and their changes stay. A second call during a save
   * does nothing. Pass `send` for a change that needs another request than the usual one.
   */
  save: (cart: Cart, send?: SendCart<Cart>) => Promise<Cart | undefined>;
}

/**
 * Saves a cart with one request at a time. Until it ends, this screen and all others with the same
 * cart are busy: a save from an earlier step would lack the changes that are being sent.
 */
export const useCartSaver = <Cart extends CartWithLostItems>(
  cartId: string | null | undefined,
  defaultSend: SendCart<Cart>,
  /**
   * Called if the server has left out something that was selected. If it returns true, the screen
   * shows that itself, and `save` resolves with undefined.
   */
  showOnScreen?: (saved: Cart) => boolean,
): CartSaver<Cart> => {
  const dispatch = useDispatch<AppDispatch>();
  const screenId = useScreenId();
  const isSaving = useRef(false);

  const save = async (cart: Cart, send = defaultSend) => {
    if (isSaving.current || (cartId && isBusy(cartId))) return undefined;
    if (!isConnected()) {
      await showNoInternetMessage();
      return undefined;
    }
    isSaving.current = true;
    const releaseScreen = startBusyTask(screenId);
    const releaseCart = startBusyTask(cartId ?? screenId);
    await waitForPaint();
    try {
      const saved = await send(cart);
      if (isFailure(saved)) return undefined;
      if (saved.lostItems.length > 0 && showOnScreen?.(saved)) return undefined;
      dispatch(showLostItems(saved));
      return saved;
    } finally {
      isSaving.current = false;
      releaseCart();
      // Let the next screen begin to open first, so that the button does not become active in
      // between.
      void waitForPaint().then(releaseScreen);
    }
  };
  return { save };
};
