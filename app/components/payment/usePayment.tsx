import { type ReactNode, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { getSavedCardStatus } from '#/analytics/tripParameters';
import { NavigationService } from '#/config/NavigationService';
import { showNotChargedMessage } from '#/config/showNoInternetMessage';
import { MAIN_STACK, TabIndex } from '#/config/tabs';
import { startBusyTask } from '#/flows/engine/busyScreens';
import { waitForPaint } from '#/platform/idle';
import { useScreenId } from '#/platform/navigation';
import { isConnected } from '#/platform/network';
import { setStoredFormPayment } from '#/store/appActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import type { Payable, PaymentRejectionReason, UnpaidResult } from '#/store/payment/payable';
import type { PaymentEntry } from '#/store/payment/paymentEntry';

import { PaymentNotices } from './PaymentNotices';
import { useSubmitOrder } from './useSubmitOrder';

/** What whoever asks how to pay has to know. */
export interface PaymentFormState {
  payable: Payable<unknown>;
  /** How it is going to be paid, once that is complete. */
  entry?: PaymentEntry;
  setEntry: (entry: PaymentEntry | undefined) => void;
  /** How often somebody has read that a payment failed; each time its security code has to be typed anew. */
  failureCount: number;
}

export interface Payment<Paid> extends PaymentFormState {
  /** Why the last payment bought nothing. `notices` tells all but what becomes of a held fare. */
  rejectionReason?: PaymentRejectionReason;
  dismissRejection: () => void;
  /** Whether everything is filled in that the payment needs. */
  isReady: boolean;
  /**
   * Pays what is due, or orders what costs nothing. Answers what the airline confirmed, or nothing when it
   * was not paid: then the person has been told why. A second press while it runs does nothing.
   * What has just been saved is handed over.
   */
  pay: (saved?: Payable<Paid>) => Promise<Paid | undefined>;
  /** Belongs into the page: it covers everything while the payment runs, and tells how it ended. */
  notices: ReactNode;
  /** How it is going to be paid, as analytics are told: the kind of card, never its number. */
  method: { formOfPayment?: string; isSavedCC: string };
}

/** The card is not to blame for a cart that has expired, changed or lost a seat, nor for the connection. */
const REJECTIONS_UNRELATED_TO_CARD: readonly PaymentRejectionReason[] = [
  'expired',
  'earlier-payment',
  'price-changed',
  'seat-taken',
  'unsent',
];

/** Counts the payments that failed, each once its error has been read: then the fields can be reached again. */
const useFailureCount = () => {
  const [told, setTold] = useState(0);
  const [count, setCount] = useState(0);
  const isReading = useSelector(({ errorHandling }: RootState) => errorHandling.isErrorBarOpen);
  if (!isReading && count !== told) setCount(told);
  return [count, () => setTold((number) => number + 1)] as const;
};

/**
 * The payment of whatever is due. How it is paid stays between who asks for it and the request: a payment section hands
 * it to `setEntry`, a page that asks by itself gives it as `known`.
 */
export const usePayment = <Paid,>(payable: Payable<Paid>, known?: PaymentEntry): Payment<Paid> => {
  const dispatch = useDispatch<AppDispatch>();
  const [asked, setEntry] = useState<PaymentEntry>();
  const entry = known ?? asked;
  const [failureCount, addFailure] = useFailureCount();
  const screenId = useScreenId();
  const [unpaid, setUnpaid] = useState<UnpaidResult>();
  const isWorking = useRef(false);
  const { order, leave } = useSubmitOrder<Paid>();
  const canPay = ({ due }: Payable<Paid>) => due.money === 0 || entry !== undefined;

  const send = async (sent: Payable<Paid>) => {
    const paysMoney = sent.due.money > 0;
    // A card that was not asked for its bills leaves those of the last one to be filled in again.
    if (paysMoney && entry?.kind === 'new-card' && entry.card.email) {
      dispatch(setStoredFormPayment(entry.card));
    }
    const outcome = await order(sent, paysMoney ? entry : undefined);
    if (!outcome) return undefined;
    if (outcome.kind === 'paid') return outcome.paid;
    if (outcome.kind === 'ended' && outcome.blockReason === 'booked') {
      await goHome();
      return undefined;
    }
    setUnpaid(outcome);
    if (outcome.kind === 'failed') addFailure();
    return undefined;
  };

  const pay = async (saved = payable) => {
    if (isWorking.current || !canPay(saved)) return undefined;
    if (!isConnected()) {
      await showNotChargedMessage();
      return undefined;
    }
    isWorking.current = true;
    const endWork = startBusyTask(screenId, { isPayment: true });
    await waitForPaint();
    try {
      return await send(saved);
    } finally {
      isWorking.current = false;
      // The page stays covered until the confirmation stands.
      void waitForPaint().then(endWork);
    }
  };

  const goHome = () => {
    leave();
    NavigationService.switchToTab(MAIN_STACK, { tabIndex: TabIndex.HOME });
    return NavigationService.dismissAllModals();
  };

  const rejectionReason = unpaid?.kind === 'refused' ? unpaid.rejectionReason : undefined;
  const dismissRejection = () => {
    if (rejectionReason && !REJECTIONS_UNRELATED_TO_CARD.includes(rejectionReason)) addFailure();
    setUnpaid(undefined);
  };
  const isFree = !payable.due.money && !payable.due.points;
  const kind = entry?.kind === 'cash' ? 'cash' : 'payment';
  return {
    payable,
    isReady: canPay(payable),
    pay,
    entry,
    setEntry,
    method: {
      formOfPayment: entry && 'card' in entry ? (entry.card.cardType ?? undefined) : undefined,
      isSavedCC: getSavedCardStatus(entry?.kind === 'saved-card'),
    },
    failureCount,
    rejectionReason,
    dismissRejection,
    notices: (
      <PaymentNotices
        kind={isFree ? 'free' : kind}
        outcome={unpaid}
        onDismiss={dismissRejection}
        onLeave={goHome}
      />
    ),
  };
};
