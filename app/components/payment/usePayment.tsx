import { type ReactNode, useRef, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';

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
import { checkIsSignedIn } from '#/store/sessionSelectors';

import { PaymentNotices } from './PaymentNotices';
import { useSubmitOrder } from './useSubmitOrder';

export interface PaymentFormState {
  payable: Payable<unknown>;
  entry?: PaymentEntry;
  setEntry: (entry: PaymentEntry | undefined) => void;
  /** Number of failed payments. The security code has to be entered again after each. */
  failureCount: number;
}

export interface Payment<Paid> extends PaymentFormState {
  /** Why the last payment failed. `notices` explains it, except for held fares. */
  rejectionReason?: PaymentRejectionReason;
  dismissRejection: () => void;
  isReady: boolean;
  /**
   * Pays, or orders a free cart. Returns the confirmation, or undefined if the payment failed,
   * which the user then has been told. Ignores a second press. Pass `saved` if the cart has just
   * been saved.
   */
  pay: (saved?: Payable<Paid>) => Promise<Paid | undefined>;
  notices: ReactNode;
  method: { formOfPayment?: string; isSavedCC: string };
}

const REJECTIONS_UNRELATED_TO_CARD: readonly PaymentRejectionReason[] = [
  'cart-expired',
  'earlier-payment',
  'items-lost',
  'price-changed',
  'signed-out',
  'unsent',
];

/**
 * Counts failed payments. Each counts once its error has been closed, because the fields can't get
 * the focus before.
 */
const useFailureCount = () => {
  const [pendingCount, setPendingCount] = useState(0);
  const [count, setCount] = useState(0);
  const isErrorOpen = useSelector(({ errorHandling }: RootState) => errorHandling.isErrorBarOpen);
  if (!isErrorOpen && count !== pendingCount) setCount(pendingCount);
  return [count, () => setPendingCount((number) => number + 1)] as const;
};

/**
 * Pays for a cart or a booking. The card data stays between the form and the request: a payment
 * form passes it to `setEntry`, and a page without one passes `fixedEntry`.
 */
export const usePayment = <Paid,>(
  payable: Payable<Paid>,
  fixedEntry?: PaymentEntry,
): Payment<Paid> => {
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();
  const [enteredEntry, setEnteredEntry] = useState<PaymentEntry>();
  const entry = fixedEntry ?? enteredEntry;
  const [failureCount, addFailure] = useFailureCount();
  const screenId = useScreenId();
  const [unpaid, setUnpaid] = useState<UnpaidResult>();
  const isWorking = useRef(false);
  const { order, leave } = useSubmitOrder<Paid>();
  const canPay = ({ due }: Payable<Paid>) => due.money === 0 || entry !== undefined;

  const send = async (sent: Payable<Paid>) => {
    const paysMoney = sent.due.money > 0;
    // If the card form had no billing fields, the stored billing data stays.
    if (paysMoney && entry?.kind === 'new-card' && entry.card.email) {
      dispatch(setStoredFormPayment(entry.card));
    }
    const wasSignedIn = checkIsSignedIn(store.getState());
    const result = await order(sent, paysMoney ? entry : undefined);
    if (!result) return undefined;
    if (result.kind === 'paid') return result.paid;
    if (result.kind === 'ended' && result.blockReason === 'already-paid') {
      await goHome();
      return undefined;
    }
    if (result.kind === 'failed') {
      const hasSessionEnded = wasSignedIn && !checkIsSignedIn(store.getState());
      if (hasSessionEnded && result.failure.incident.isSilent) {
        setUnpaid({ kind: 'refused', rejectionReason: 'signed-out' });
        return undefined;
      }
      addFailure();
    }
    setUnpaid(result);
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
      // Keep the page covered until the confirmation has rendered.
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
    setEntry: setEnteredEntry,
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
