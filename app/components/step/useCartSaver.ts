import { useRef } from 'react';

import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { startBusyTask, isBusy } from '#/flows/engine/busyScreens';
import { waitForPaint } from '#/platform/idle';
import { useScreenId } from '#/platform/navigation';
import { isConnected } from '#/platform/network';
import { type Failure, isFailure } from '#/store/asyncActions';

export type SendCart<Cart> = (cart: Cart) => Promise<Cart | Failure>;

export interface CartSaver<Cart> {
  /**
   * Saves the cart, and answers it as the airline holds it then. Answers nothing when it was refused:
   * then the person has been told why, and what was changed stays. A second press does nothing.
   * What the airline takes by another road than the usual one comes with its own `send`.
   */
  save: (cart: Cart, send?: SendCart<Cart>) => Promise<Cart | undefined>;
}

/**
 * Saves a cart once, however often it is asked. Meanwhile the screen is busy, and so is every other one with that cart:
 * whoever went back would save it without what is on its way.
 */
export const useCartSaver = <Cart>(
  cartId: string | null | undefined,
  sendAsUsual: SendCart<Cart>,
): CartSaver<Cart> => {
  const screenId = useScreenId();
  const isWorking = useRef(false);

  const save = async (cart: Cart, send = sendAsUsual) => {
    if (isWorking.current || (cartId && isBusy(cartId))) return undefined;
    if (!isConnected()) {
      await showNoInternetMessage();
      return undefined;
    }
    isWorking.current = true;
    const endWork = startBusyTask(screenId);
    const giveBack = startBusyTask(cartId ?? screenId);
    await waitForPaint();
    try {
      const saved = await send(cart);
      return isFailure(saved) ? undefined : saved;
    } finally {
      isWorking.current = false;
      giveBack();
      // What it leads to begins first, so that nobody sees a free button in between.
      void waitForPaint().then(endWork);
    }
  };
  return { save };
};
