import { useRef, useState } from 'react';

import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { useIsFlowLoading } from '#/flows/engine/advances';
import type { FlowPassProps, StepProps } from '#/flows/engine/FlowPassProps';
import { SEAT_CONCURRENCY_WARNING } from '#/models/cart/CartSummary';
import type { WarningRecord } from '#/models/trips/WarningCollectionUIModel';
import { Navigation } from '#/platform/navigation';
import { whenDrawn } from '#/platform/idle';
import { isConnected } from '#/platform/network';
import { type Failure, isFailure } from '#/store/asyncActions';

/** What the component of a step receives, as far as the frame needs it. */
export type FramedProps = StepProps & { componentId: string; pageName: string };

type Send<Cart> = (cart: Cart) => Promise<Cart | Failure>;

/** The way on from a step. */
export interface CartSaving<Cart> {
  /** The cart is being saved, or the next step gets ready. */
  isBusy: boolean;
  /** The airline has given a chosen seat to somebody else. */
  hasLostSeat: boolean;
  forgetLostSeat: () => void;
  /** Goes on with the flow. */
  next: (passProps?: FlowPassProps) => void;
  /**
   * Saves the cart, and answers it as the airline holds it then. Answers nothing when it was refused:
   * then the person has been told why, and what was changed stays. A second press does nothing.
   * What the airline takes by another road than the usual one comes with its own `send`.
   */
  save: (cart: Cart, send?: Send<Cart>) => Promise<Cart | undefined>;
  /** Saves the cart and goes on, if the person is still there. */
  saveAndGoOn: (cart: Cart, passProps?: FlowPassProps) => Promise<void>;
}

interface CartWithWarnings {
  warnings?: readonly WarningRecord[] | { collection: readonly WarningRecord[] } | null;
}

const lacksSeat = ({ warnings }: CartWithWarnings): boolean => {
  const list = warnings && 'collection' in warnings ? warnings.collection : warnings;
  return list?.some(({ code }) => code === SEAT_CONCURRENCY_WARNING) ?? false;
};

export const useCartSaving = <Cart extends CartWithWarnings>(
  props: FramedProps,
  sendAsUsual: Send<Cart>,
): CartSaving<Cart> => {
  const { componentId, flowObject } = props;
  const isFlowLoading = useIsFlowLoading(componentId);
  const [isSaving, setSaving] = useState(false);
  const [hasLostSeat, setLostSeat] = useState(false);
  const isWorking = useRef(false);

  const save = async (cart: Cart, send = sendAsUsual) => {
    if (isWorking.current) return undefined;
    if (!isConnected()) {
      await showNoInternetMessage();
      return undefined;
    }
    isWorking.current = true;
    setSaving(true);
    await whenDrawn();
    const saved = await send(cart);
    isWorking.current = false;
    setSaving(false);
    if (isFailure(saved)) return undefined;
    if (!lacksSeat(saved)) return saved;
    setLostSeat(true);
    return undefined;
  };

  const next = (passProps?: FlowPassProps) => void flowObject.next({ props }, passProps);

  return {
    isBusy: isSaving || isFlowLoading,
    hasLostSeat,
    forgetLostSeat: () => setLostSeat(false),
    next,
    save,
    saveAndGoOn: async (cart, passProps) => {
      const saved = await save(cart);
      if (saved && Navigation.getTopScreenId() === componentId) next(passProps);
    },
  };
};
