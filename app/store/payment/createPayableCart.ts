import type { CartPNR } from '#/models/cart/CartPNR';
import type { PaymentConfirmation } from '#/models/cart/confirmations';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { PAYMENT_TYPES } from '#/models/cart/paymentClasses';
import { getOrderedItemKeys } from '#/models/cart/purchasedItemKeys';
import type { SentOrder } from '#/models/purchases/order';
import { retrieveFormsOfPayment } from '#/store/api/cartActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { payOnce } from '#/store/orders/payOnce';
import { fetchPurchaseStatus } from '#/store/purchases/fetchPurchaseStatus';
import { getStorefront } from '#/store/sessionSelectors';

import type { Payable, PaymentResult } from './payable';
import { getCartPrice, isPayment, payCart, type Purchase } from './payCart';

/** True if an earlier order pays for an item of the cart, or may have paid for the hold. */
const paysForItemOf =
  (cart: CartPNR) =>
  ({ paysHold, state, things = [] }: SentOrder): boolean => {
    const items = cart.getTravelerArray().flatMap(getOrderedItemKeys);
    return (paysHold && state !== 'paid') || things.some((item) => items.includes(item));
  };

const submit =
  (purchase: Purchase): AppThunk<Promise<PaymentResult<PaymentConfirmation>>> =>
  async (dispatch) => {
    const kind = await dispatch(fetchPurchaseStatus(purchase.pnrUIModel.pnrCode));
    if (kind === 'expired') return { kind: 'refused', rejectionReason: 'hold-expired' };
    if (kind === 'overdue') return { kind: 'refused', rejectionReason: 'unsent' };
    return dispatch(payCart(purchase));
  };

/** Creates the payment of a check-in cart, a manage-booking cart, or a hold. */
export const createPayableCart = (
  purchase: Omit<Purchase, 'entry'>,
): Payable<PaymentConfirmation> => {
  const { cart } = purchase;
  const firstTraveler = cart.travelerInfo.first();
  return {
    id: cart.id ?? '',
    contact: { email: firstTraveler?.email, phones: firstTraveler?.phones?.items },
    due: getCartPrice(cart),
    getPaymentOptions: () => async (dispatch, getState) => {
      const { CHECKIN, MANAGE } = OPERATION_TYPES;
      const operation = cart.type === MANAGE ? MANAGE : CHECKIN;
      const forms = await dispatch(
        retrieveFormsOfPayment(getStorefront(getState()), cart.id ?? '', operation),
      );
      if (isFailure(forms)) return forms;
      return { acceptsCards: forms.getAvailablePaymentOptions().includes(PAYMENT_TYPES.CREDIT) };
    },
    submit: (entry) => {
      const order = { ...purchase, entry };
      return isPayment(order)
        ? payOnce(purchase.pnrUIModel.pnrCode, submit(order), paysForItemOf(cart))
        : submit(order);
    },
  };
};
