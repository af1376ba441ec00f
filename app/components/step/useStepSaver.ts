import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import type { FlowPassProps, StepProps } from '#/flows/engine/FlowPassProps';
import { Navigation } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import {
  type CartWithWarnings,
  type ChosenSeat,
  findLostSeats,
  hasLostSeat,
  showLostSeatNotice,
} from '#/store/lostSeat';

import { type CartSaver, type SendCart, useCartSaver } from './useCartSaver';

/** What the component of a step receives, as far as the frame needs it. */
export type StepScreenProps = StepProps & { componentId: string; pageName: string };

/** The way on from a step. */
export interface StepSaver<Cart> extends CartSaver<Cart> {
  cartId?: string | null;
  /** The chosen seats that the airline has given to somebody else. Then `save` has answered nothing. */
  lostSeats?: readonly string[];
  dismissLostSeats: () => void;
  /** Goes on with the flow. */
  next: (passProps?: FlowPassProps) => void;
  /** Saves the cart and goes on, if the person is still there. */
  saveAndContinue: (cart: Cart, passProps?: FlowPassProps) => Promise<void>;
  /** They have turned back within the step: once the cart is saved, it does not go on. */
  cancelContinue: () => void;
}

interface Options<Cart> {
  cartId?: string | null;
  defaultSend: SendCart<Cart>;
  getSeats: (cart: Cart) => readonly ChosenSeat[];
  /** In place of going on with the flow. */
  close?: () => unknown;
  /** The airline has the cart no longer, and the step says so. */
  hasExpired?: () => boolean;
}

export const useStepSaver = <Cart extends CartWithWarnings>(
  props: StepScreenProps,
  { cartId, defaultSend, getSeats, close, hasExpired }: Options<Cart>,
): StepSaver<Cart> => {
  const { componentId, flowObject } = props;
  const dispatch = useDispatch<AppDispatch>();
  const [lostSeats, setLostSeats] = useState<readonly string[]>();
  const saving = useCartSaver(cartId, defaultSend);
  const isGoingOn = useRef(false);

  const save: CartSaver<Cart>['save'] = async (cart, send) => {
    if (hasExpired?.()) return undefined;
    const saved = await saving.save(cart, send);
    if (!saved || !hasLostSeat(saved)) return saved;
    // What lies above the step would cover its notice, and has saved what it was for.
    if (Navigation.getTopScreenId() !== componentId) {
      dispatch(showLostSeatNotice(saved));
      return saved;
    }
    setLostSeats(findLostSeats(getSeats(cart), getSeats(saved)));
    return undefined;
  };

  const next = (passProps?: FlowPassProps) =>
    void (close ? close() : flowObject.next({ props }, passProps));

  return {
    cartId,
    lostSeats,
    dismissLostSeats: () => setLostSeats(undefined),
    next,
    save,
    saveAndContinue: async (cart, passProps) => {
      isGoingOn.current = true;
      const saved = await save(cart);
      const isThere = isGoingOn.current && Navigation.getTopScreenId() === componentId;
      if (saved && isThere) next(passProps);
    },
    cancelContinue: () => {
      isGoingOn.current = false;
    },
  };
};
