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
 * Sends an order. It goes on when its page is left, whichever way: from then on Home tells what becomes of it. Home
 * does not know of one that could not be sent any more: a message tells of that.
 */
export const useSubmitOrder = <Paid>() => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();
  const screenId = useScreenId();
  /** Of the order that is on its way. */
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

  /** Answers nothing to who has left. */
  const order = async (
    { id, submit }: Payable<Paid>,
    entry?: PaymentEntry,
  ): Promise<PaymentResult<Paid> | undefined> => {
    cartId.current = id;
    const outcome = await interceptDispatch(dispatch, (action) => {
      const answer = dispatch(action as never);
      // They may be gone before the order is sent.
      if (hasLeft.current) leave();
      return answer;
    })(submit(entry)).finally(() => {
      cartId.current = undefined;
    });
    if (!hasLeft.current) return outcome;
    const isKnown = store.getState().orders.some(({ cartId: sent }) => sent === id);
    if (entry && !isKnown && isUnknownToHome(outcome)) {
      const { title, text } = getRejectedOrderText(entry.kind === 'cash');
      void showMessage(t(title), t(text));
    }
    return undefined;
  };
  return { order, leave };
};
