import { isPaid, type PaymentConfirmation } from '#/models/cart/confirmations';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { PAYMENT_TYPES } from '#/models/cart/paymentClasses';
import { retrieveFormsOfPayment } from '#/store/api/cartActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { hasOpenOrder } from '#/store/orders/orderSelectors';
import { payOnce } from '#/store/orders/payOnce';
import { askBeforePayment } from '#/store/purchases/askBeforePayment';
import { getStorefront } from '#/store/sessionSelectors';

import type { Payable, PaymentMeans, PaymentOutcome } from './payable';
import { hasExpired, hasLostSeat, isPayment, payCart, type Purchase } from './payCart';

type CartPurchase = Omit<Purchase, 'entry'>;

const getMeans =
  ({ cart }: CartPurchase): ReturnType<Payable<never>['getMeans']> =>
  async (dispatch, getState) => {
    const { CHECKIN, MANAGE } = OPERATION_TYPES;
    const operation = cart.type === MANAGE ? MANAGE : CHECKIN;
    const answer = await dispatch(
      retrieveFormsOfPayment(getStorefront(getState()), cart.id ?? '', operation),
    );
    if (isFailure(answer)) return answer;
    const types = answer.getAvailablePaymentOptions();
    return { acceptsCards: types.includes(PAYMENT_TYPES.CREDIT) } satisfies PaymentMeans;
  };

const submit =
  (purchase: Purchase): AppThunk<Promise<PaymentOutcome<PaymentConfirmation>>> =>
  async (dispatch, getState) => {
    const { pnrUIModel } = purchase;
    const kind = await dispatch(askBeforePayment(pnrUIModel.pnrCode));
    if (kind === 'lapsed') return {};
    if (kind === 'overdue') return { refusal: 'unsent' };
    const answer = await dispatch(payCart(purchase));
    if (isPaid(answer)) return { paid: answer };
    if (hasLostSeat(answer)) return { refusal: 'seat-taken' };
    if (hasExpired(answer)) return { refusal: 'expired' };
    if (isFailure(answer)) {
      if (!isPayment(purchase)) return {};
      if (hasOpenOrder(getState(), pnrUIModel.pnrCode)) return { refusal: 'perhaps-charged' };
      return { refusal: answer.incident.isUnsent ? 'unsent' : undefined };
    }
    const isDeferred = typeof answer === 'object' && answer !== null && 'class' in answer;
    return { refusal: isDeferred ? 'bank-check' : 'declined' };
  };

/** A cart of check-in or manage booking, or the one of a held trip, to be paid. */
export const payableCart = (purchase: CartPurchase): Payable<PaymentConfirmation> => {
  const { cart } = purchase;
  const first = cart.travelerInfo.first();
  return {
    id: cart.id ?? '',
    contact: { email: first?.email, phones: first?.phones?.items },
    due: {
      money: cart.getCartTotal(),
      points: cart.getTotalShoppingCartPoints(),
      currencyCode: cart.getCartCurrencyCode(),
    },
    getMeans: () => getMeans(purchase),
    submit: (entry) => {
      const order = { ...purchase, entry };
      return isPayment(order) ? payOnce(purchase.pnrUIModel.pnrCode, submit(order)) : submit(order);
    },
  };
};
