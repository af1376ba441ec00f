import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import type { FlowPassProps, StepProps } from '#/flows/engine/FlowPassProps';
import { Navigation } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import {
  type CartWithWarnings,
  type ChosenSeat,
  findLostSeats,
  lacksSeat,
  tellOfLostSeat,
} from '#/store/lostSeat';

import { type Saving, type Send, useSaving } from './useSaving';

/** What the component of a step receives, as far as the frame needs it. */
export type FramedProps = StepProps & { componentId: string; pageName: string };

/** The way on from a step. */
export interface CartSaving<Cart> extends Saving<Cart> {
  cartId?: string | null;
  /** The chosen seats that the airline has given to somebody else. Then `save` has answered nothing. */
  lostSeats?: readonly string[];
  forgetLostSeats: () => void;
  /** Goes on with the flow. */
  next: (passProps?: FlowPassProps) => void;
  /** Saves the cart and goes on, if the person is still there. */
  saveAndGoOn: (cart: Cart, passProps?: FlowPassProps) => Promise<void>;
  /** They have turned back within the step: once the cart is saved, it does not go on. */
  stay: () => void;
}

interface Options<Cart> {
  cartId?: string | null;
  sendAsUsual: Send<Cart>;
  seatsOf: (cart: Cart) => readonly ChosenSeat[];
  /** In place of going on with the flow. */
  close?: () => unknown;
  /** The airline has the cart no longer, and the step says so. */
  hasExpired?: () => boolean;
}

export const useCartSaving = <Cart extends CartWithWarnings>(
  props: FramedProps,
  { cartId, sendAsUsual, seatsOf, close, hasExpired }: Options<Cart>,
): CartSaving<Cart> => {
  const { componentId, flowObject } = props;
  const dispatch = useDispatch<AppDispatch>();
  const [lostSeats, setLostSeats] = useState<readonly string[]>();
  const saving = useSaving(cartId, sendAsUsual);
  const isGoingOn = useRef(false);

  const save: Saving<Cart>['save'] = async (cart, send) => {
    if (hasExpired?.()) return undefined;
    const saved = await saving.save(cart, send);
    if (!saved || !lacksSeat(saved)) return saved;
    // What lies above the step would cover its notice, and has saved what it was for.
    if (Navigation.getTopScreenId() !== componentId) {
      dispatch(tellOfLostSeat(saved));
      return saved;
    }
    setLostSeats(findLostSeats(seatsOf(cart), seatsOf(saved)));
    return undefined;
  };

  const next = (passProps?: FlowPassProps) =>
    void (close ? close() : flowObject.next({ props }, passProps));

  return {
    cartId,
    lostSeats,
    forgetLostSeats: () => setLostSeats(undefined),
    next,
    save,
    saveAndGoOn: async (cart, passProps) => {
      isGoingOn.current = true;
      const saved = await save(cart);
      const isThere = isGoingOn.current && Navigation.getTopScreenId() === componentId;
      if (saved && isThere) next(passProps);
    },
    stay: () => {
      isGoingOn.current = false;
    },
  };
};
