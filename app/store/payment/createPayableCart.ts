import type { PaymentConfirmation } from '#/models/cart/confirmations';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { PAYMENT_TYPES } from '#/models/cart/paymentClasses';
import { retrieveFormsOfPayment } from '#/store/api/cartActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { payOnce } from '#/store/orders/payOnce';
import { fetchPurchaseStatus } from '#/store/purchases/fetchPurchaseStatus';
import { getStorefront } from '#/store/sessionSelectors';

import type { Payable, PaymentOptions, PaymentResult } from './payable';
import { getCartPrice, isPayment, payCart, type Purchase } from './payCart';

type CartPurchase = Omit<Purchase, 'entry'>;

const getPaymentOptions =
  ({ cart }: CartPurchase): ReturnType<Payable<never>['getPaymentOptions']> =>
  async (dispatch, getState) => {
    const { CHECKIN, MANAGE } = OPERATION_TYPES;
    const operation = cart.type === MANAGE ? MANAGE : CHECKIN;
    const answer = await dispatch(
      retrieveFormsOfPayment(getStorefront(getState()), cart.id ?? '', operation),
    );
    if (isFailure(answer)) return answer;
    const types = answer.getAvailablePaymentOptions();
    return { acceptsCards: types.includes(PAYMENT_TYPES.CREDIT) } satisfies PaymentOptions;
  };

const submit =
  (purchase: Purchase): AppThunk<Promise<PaymentResult<PaymentConfirmation>>> =>
  async (dispatch) => {
    const kind = await dispatch(fetchPurchaseStatus(purchase.pnrUIModel.pnrCode));
    if (kind === 'lapsed') return { kind: 'refused', rejectionReason: 'lapsed' };
    if (kind === 'overdue') return { kind: 'refused', rejectionReason: 'unsent' };
    return dispatch(payCart(purchase));
  };

/** A cart of check-in or manage booking, or the one of a held trip, to be paid. */
export const createPayableCart = (purchase: CartPurchase): Payable<PaymentConfirmation> => {
  const { cart } = purchase;
  const first = cart.travelerInfo.first();
  return {
    id: cart.id ?? '',
    contact: { email: first?.email, phones: first?.phones?.items },
    due: getCartPrice(cart),
    getPaymentOptions: () => getPaymentOptions(purchase),
    submit: (entry) => {
      const order = { ...purchase, entry };
      return isPayment(order) ? payOnce(purchase.pnrUIModel.pnrCode, submit(order)) : submit(order);
    },
  };
};
