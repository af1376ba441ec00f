import type { PaymentConfirmation as Confirmation } from '#/models/cart/confirmations';
import type { OrderResponse, PaymentDeferral } from '#/models/cart/orderResponse';
import type { Incident } from '#/services/incidents';

import { ActionTypes } from './asyncActionTypes';
import { PaymentConfirmationActionTypes } from './bookingActionTypes';
import { type ActionWith, createReducer } from './createReducer';

interface ConfirmationState {
  cartId?: string | null;
  loading: boolean;
  confirmationModel: Confirmation | null;
  threeDSPurchaseOrderDeferralUIModel: PaymentDeferral | null;
  offers: null;
  /** 1 if the last payment may have been charged although it failed. */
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

interface FailedPayment {
  incident?: Incident;
  purchaseOrder?: { cartId?: string | null; isReviewAndPay?: boolean };
}

const { START, SUCCESS, FAIL } = ActionTypes.SUBMIT_PAYMENT;

type PurchaseOrderFields = Pick<FailedPayment, 'purchaseOrder'>;

/** Ignores the result if the user is already paying for another cart. */
const applyResult =
  <Fields extends PurchaseOrderFields>(
    getResult: (action: ActionWith<Fields>) => Partial<ConfirmationState>,
  ) =>
  (state: ConfirmationState, action: ActionWith<Fields>): ConfirmationState => {
    const { cartId } = state;
    return cartId === action.purchaseOrder?.cartId
      ? { ...initialState, cartId, ...getResult(action) }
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
  [FAIL]: applyResult<FailedPayment>(({ incident, purchaseOrder }) => ({
    paymentRetry: purchaseOrder?.isReviewAndPay && incident?.verdict === 'unknown' ? 1 : 0,
  })),
  [PaymentConfirmationActionTypes.RESET_CONFIRMATION]: () => initialState,
});
