import { useRef, useState } from 'react';

import type { FlowPassProps, StepProps } from '#/flows/engine/FlowPassProps';
import { Navigation } from '#/platform/navigation';
import type { LostItem } from '#/models/purchases/lostItems';
import type { CartWithLostItems } from '#/store/cart/lostItems';

import { type CartSaver, type SendCart, useCartSaver } from './useCartSaver';

export type StepScreenProps = StepProps & { componentId: string; pageName: string };

export interface StepSaver<Cart> extends CartSaver<Cart> {
  cartId?: string | null;
  /**
   * What was selected, but left out by the server. `save` has then resolved with undefined.
   */
  lostItems: readonly LostItem[];
  dismissLostItems: () => void;
  next: (passProps?: FlowPassProps) => void;
  /** Resolves with true if the next step opens. */
  saveAndContinue: (cart: Cart) => Promise<boolean>;
  /**
   * Called when the user goes back within the step while the cart is being saved. The save
   * finishes, but the next step does not open.
   */
  cancelContinue: () => void;
}

interface Options<Cart> {
  cartId?: string | null;
  defaultSend: SendCart<Cart>;
  close?: () => unknown;
  /** True if the server no longer has the cart. The step tells the user, so nothing is saved. */
  hasExpired?: () => boolean;
}

export const useStepSaver = <Cart extends CartWithLostItems>(
  props: StepScreenProps,
  { cartId, defaultSend, close, hasExpired }: Options<Cart>,
): StepSaver<Cart> => {
  const { componentId, flowObject } = props;
  const [lostItems, setLostItems] = useState<readonly LostItem[]>([]);
  const saving = useCartSaver(cartId, defaultSend, (saved) => {
    // A screen above the step would cover the step's own warning. That screen started the save, so
    // it gets the saved cart.
    if (Navigation.getTopScreenId() !== componentId) return false;
    setLostItems(saved.lostItems);
    return true;
  });
  const shouldContinue = useRef(false);

  const save: CartSaver<Cart>['save'] = async (cart, send) =>
    hasExpired?.() ? undefined : saving.save(cart, send);

  const next = (passProps?: FlowPassProps) =>
    void (close ? close() : flowObject.next({ props }, passProps));

  return {
    cartId,
    lostItems,
    dismissLostItems: () => setLostItems([]),
    next,
    save,
    saveAndContinue: async (cart) => {
      shouldContinue.current = true;
      const saved = await save(cart);
      const isVisible = Navigation.getTopScreenId() === componentId;
      const canContinue = saved !== undefined && shouldContinue.current && isVisible;
      if (canContinue) next();
      return canContinue;
    },
    cancelContinue: () => {
      shouldContinue.current = false;
    },
  };
};
