import { useEffect, useRef } from 'react';
import { useDispatch, useStore } from 'react-redux';

import { useTranslations } from '#/components/text';
import { showMessage } from '#/config/showMessage';
import { Navigation, useScreenId } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { movePaymentToBackground } from '#/store/orders/orderActions';
import type { Payable, PaymentResult } from '#/store/payment/payable';
import type { PaymentEntry } from '#/store/payment/paymentEntry';
import { interceptDispatch } from '#/store/interceptDispatch';

import { getRejectedOrderText } from './orderTexts';

/** True for an order that was never sent. Home shows the results of all others, and of an earlier payment. */
const isUnknownToHome = (result: PaymentResult<unknown>): boolean =>
  result.kind === 'failed' ||
  (result.kind === 'refused' && result.rejectionReason !== 'earlier-payment');

/**
 * Sends an order. If the user leaves its screen, the order continues, and Home shows its result. If
 * the order was never sent, a message says so, because Home doesn't know it.
 */
export const useSubmitOrder = <Paid>() => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();
  const screenId = useScreenId();
  const cartId = useRef<string>(undefined);
  const hasLeft = useRef(false);

  const leave = () => {
    hasLeft.current = true;
    if (cartId.current) dispatch(movePaymentToBackground(cartId.current));
  };
  const end = useEffectEvent(() => {
    if (!Navigation.isOpen(screenId)) leave();
  });
  useEffect(() => () => end(), []);

  const order = async (
    { id, submit }: Payable<Paid>,
    entry?: PaymentEntry,
  ): Promise<PaymentResult<Paid> | undefined> => {
    cartId.current = id;
    const result = await interceptDispatch(dispatch, (action) => {
      const response = dispatch(action as never);
      // The user may leave before the order is sent.
      if (hasLeft.current) leave();
      return response;
    })(submit(entry)).finally(() => {
      cartId.current = undefined;
    });
    if (!hasLeft.current) return result;
    const isKnown = store.getState().orders.some(({ cartId: sent }) => sent === id);
    if (entry && !isKnown && isUnknownToHome(result)) {
      const { title, text } = getRejectedOrderText(entry.kind === 'cash');
      void showMessage(t(title), t(text));
    }
    return undefined;
  };
  return { order, leave };
};
