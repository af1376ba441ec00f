import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import {
  canBePaidInCash,
  type CashPaymentOfTrip,
  readCashPayment,
} from '#/models/booking/paymentSummary';
import type { OrderAnswer } from '#/models/cart/orderAnswer';
import { tripCollectionActionTypes } from '#/services/actionTypes';

import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { keepOnly } from './keepOnly';
import { OrderActionTypes } from './orderActionTypes';
import type { Order } from './orders';

type CashPayments = CashPaymentOfTrip[];

const add = (payments: CashPayments, purchase?: BookingPurchase): CashPayments => {
  const payment = purchase && readCashPayment(purchase);
  return payment
    ? [...payments.filter(({ pnrCode }) => pnrCode !== payment.pnrCode), payment]
    : payments;
};

/** Whoever has paid a held trip by card no longer does so in a shop. */
const dropPaid = (payments: CashPayments, { subject, paysHold }: Order): CashPayments =>
  keepOnly(payments, ({ pnrCode }) => !paysHold || pnrCode !== subject);

/** How the bookings of this device are paid in a shop: the airline tells it once, in its answer to the order. */
export default createReducer<CashPayments>()([], {
  [ActionTypes.SUBMIT_BOOKING_PAYMENT.SUCCESS]: (
    payments,
    { result }: ActionWith<{ result: BookingPurchase }>,
  ) => add(payments, result),
  [OrderActionTypes.ANSWERED]: (
    payments,
    {
      order,
      state,
      purchase,
    }: ActionWith<{ order: Order; state: string; purchase?: BookingPurchase }>,
  ) => (state === 'paid' ? add(dropPaid(payments, order), purchase) : payments),
  [ActionTypes.SUBMIT_PAYMENT.SUCCESS]: (
    payments,
    { order, result }: ActionWith<{ order: Order; result: OrderAnswer }>,
  ) => ('paid' in result ? dropPaid(payments, order) : payments),
  [tripCollectionActionTypes.CLEAN_OLD_PNRS]: (payments) => keepOnly(payments, canBePaidInCash),
});
