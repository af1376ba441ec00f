import { type ReactNode, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { getSavedCardStatus } from '#/analytics/tripParameters';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import type { CartPNR } from '#/models/cart/CartPNR';
import { isPaid, type PaymentConfirmation } from '#/models/cart/confirmations';
import { whenDrawn } from '#/platform/idle';
import { isConnected } from '#/platform/network';
import { type AppDispatch, isFailure } from '#/store/asyncActions';

import { hasExpired, payCart, type Purchase } from './payCart';
import type { PaymentEntry } from './paymentEntry';
import { PaymentNotices } from './PaymentNotices';

/** Why a payment bought nothing, where the error overlay does not tell it. */
export type Refusal = 'declined' | 'bank-check' | 'expired';

export interface Payment {
  cart: CartPNR;
  /** Whether everything is filled in that the payment needs. */
  isReady: boolean;
  /**
   * Pays what is due, or buys a cart in which nothing is. Answers the confirmation, or nothing when
   * it was not paid: then the person has been told why. A second press while it runs does nothing.
   * A cart that has just been saved is handed over.
   */
  pay: (saved?: CartPNR) => Promise<PaymentConfirmation | undefined>;
  /** Belongs into the page: it covers everything while the payment runs, and tells how it ended. */
  notices: ReactNode;
  /** For the payment section. */
  setEntry: (entry: PaymentEntry | undefined) => void;
  /** How it is going to be paid, as analytics are told: the kind of card, never its number. */
  method: { formOfPayment?: string; isSavedCC: string };
  /** How often a payment failed; each time its security code has to be typed anew. */
  failures: number;
}

/**
 * The payment of a cart of check-in or manage booking. `PaymentSection` asks how to pay; the card
 * stays between the two and the request.
 */
export const usePayment = ({ cart, ...purchase }: Omit<Purchase, 'entry'>): Payment => {
  const dispatch = useDispatch<AppDispatch>();
  const [entry, setEntry] = useState<PaymentEntry>();
  const [failures, setFailures] = useState(0);
  const [isPaying, setPaying] = useState(false);
  const [refusal, setRefusal] = useState<Refusal>();
  const isWorking = useRef(false);
  const canPay = (due: CartPNR) => due.getCartTotal() === 0 || entry !== undefined;
  const isReady = canPay(cart);

  const send = async (paid: CartPNR) => {
    const answer = await dispatch(
      payCart({ ...purchase, cart: paid, entry: paid.getCartTotal() > 0 ? entry : undefined }),
    );
    if (isPaid(answer)) return answer;
    if (hasExpired(answer)) {
      setRefusal('expired');
      return undefined;
    }
    setFailures((count) => count + 1);
    if (!isFailure(answer)) {
      const isDeferred = typeof answer === 'object' && answer !== null && 'class' in answer;
      setRefusal(isDeferred ? 'bank-check' : 'declined');
    }
    return undefined;
  };

  const pay = async (saved = cart) => {
    if (isWorking.current || !canPay(saved)) return undefined;
    if (!isConnected()) {
      await showNoInternetMessage();
      return undefined;
    }
    isWorking.current = true;
    setPaying(true);
    await whenDrawn();
    try {
      return await send(saved);
    } finally {
      isWorking.current = false;
      setPaying(false);
    }
  };

  return {
    cart,
    isReady,
    pay,
    setEntry,
    method: {
      formOfPayment: entry && 'card' in entry ? (entry.card.cardType ?? undefined) : undefined,
      isSavedCC: getSavedCardStatus(entry?.kind === 'saved-card'),
    },
    failures,
    notices: (
      <PaymentNotices isPaying={isPaying} refusal={refusal} onRead={() => setRefusal(undefined)} />
    ),
  };
};
