import type { PaymentConfirmation as Confirmation } from '#/models/cart/confirmations';
import type { OrderResponse, PaymentDeferral } from '#/models/cart/orderResponse';
import type { Incident } from '#/services/incidents';

import { ActionTypes } from './asyncActionTypes';
import { PaymentConfirmationActionTypes } from './bookingActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { doubleCharges } from './doubleCharges';

/** The outcome of a payment of check-in or manage booking. */
interface ConfirmationState {
  /** The cart that is being paid. What becomes of an earlier one is kept with its order. */
  cartId?: string | null;
  loading: boolean;
  /** Of what was bought. */
  confirmationModel: Confirmation | null;
  threeDSPurchaseOrderDeferralUIModel: PaymentDeferral | null;
  offers: null;
  /** 1 after a payment of which nobody knows whether it was charged. */
  paymentRetry: 0 | 1;
  error: Record<string, never> | null;
}

const initialState: ConfirmationState = {
  loading: false,
  confirmationModel: null,
  threeDSPurchaseOrderDeferralUIModel: null,
  offers: null,
  paymentRetry: 0,
  error: null,
};

export interface FailedPayment {
  incident?: Incident;
  purchaseOrder?: { cartId?: string | null; operation?: string; isReviewAndPay?: boolean };
}

/** Whether nobody knows if a failed payment was charged. The payment itself tells so. */
export const isPossiblyCharged = (action: FailedPayment): boolean =>
  action.purchaseOrder?.isReviewAndPay === true && doubleCharges(action.incident, action);

const { START, SUCCESS, FAIL } = ActionTypes.SUBMIT_PAYMENT;

type PurchaseOrderFields = Pick<FailedPayment, 'purchaseOrder'>;

/** Takes over what has become of the payment, unless somebody has left it for another one. */
const applyResult =
  <Answer extends PurchaseOrderFields>(
    outcome: (answer: ActionWith<Answer>) => Partial<ConfirmationState>,
  ) =>
  (state: ConfirmationState, answer: ActionWith<Answer>): ConfirmationState => {
    const { cartId } = state;
    return cartId === answer.purchaseOrder?.cartId
      ? { ...initialState, cartId, ...outcome(answer) }
      : state;
  };

export default createReducer<ConfirmationState>()(initialState, {
  [START]: (_state, { purchaseOrder }: ActionWith<PurchaseOrderFields>) => ({
    ...initialState,
    loading: true,
    cartId: purchaseOrder?.cartId,
  }),
  [SUCCESS]: applyResult<PurchaseOrderFields & { result: OrderResponse }>(({ result }) => ({
    error: {},
    confirmationModel: 'paid' in result ? result.paid : null,
    threeDSPurchaseOrderDeferralUIModel: 'deferral' in result ? result.deferral : null,
  })),
  [FAIL]: applyResult<FailedPayment>((action) => ({
    paymentRetry: isPossiblyCharged(action) ? 1 : 0,
  })),
  [PaymentConfirmationActionTypes.RESET_CONFIRMATION]: () => initialState,
});
