import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { Navigation, useScreenId } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch } from '#/store/asyncActions';
import { paymentLeft } from '#/store/orders/orderActions';
import type { Payable, PaymentOutcome } from '#/store/payment/payable';
import type { PaymentEntry } from '#/store/payment/paymentEntry';
import { throughThunks } from '#/store/throughThunks';

/** Sends an order. It goes on when its page is left, whichever way: from then on Home tells what becomes of it. */
export const useOrder = <Paid>() => {
  const dispatch = useDispatch<AppDispatch>();
  const screenId = useScreenId();
  /** Of the order that is on its way. */
  const cartId = useRef<string>(undefined);
  const hasLeft = useRef(false);

  const leave = () => {
    hasLeft.current = true;
    if (cartId.current) dispatch(paymentLeft(cartId.current));
  };
  const end = useEffectEvent(() => {
    if (!Navigation.isOpen(screenId)) leave();
  });
  useEffect(() => () => end(), []);

  /** Answers nothing to who has left. */
  const order = async (
    { id, submit }: Payable<Paid>,
    entry?: PaymentEntry,
  ): Promise<PaymentOutcome<Paid> | undefined> => {
    cartId.current = id;
    const outcome = await throughThunks(dispatch, (action) => {
      const answer = dispatch(action as never);
      // They may be gone before the order is sent.
      if (hasLeft.current) leave();
      return answer;
    })(submit(entry)).finally(() => {
      cartId.current = undefined;
    });
    return hasLeft.current ? undefined : outcome;
  };
  return { order, leave };
};
