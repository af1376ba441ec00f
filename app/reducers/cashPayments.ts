import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import { type TripCashPayment, readCashPayment } from '#/models/booking/paymentSummary';
import type { OrderResponse } from '#/models/cart/orderResponse';
import { now } from '#/platform/clock';

import { tripCollectionActionTypes } from './actionTypes';
import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { filterStable } from './filterStable';
import { OrderActionTypes } from './orderActionTypes';
import type { Order } from '#/models/purchases/order';
import type { OrderAnswered } from './orders';

type CashPayments = TripCashPayment[];

const addPayment = (payments: CashPayments, purchase?: BookingPurchase): CashPayments => {
  const payment = purchase && readCashPayment(purchase);
  return payment
    ? [...payments.filter(({ pnrCode }) => pnrCode !== payment.pnrCode), payment]
    : payments;
};

const removePaid = (payments: CashPayments, { subject, paysHold }: Order): CashPayments =>
  filterStable(payments, ({ pnrCode }) => !paysHold || pnrCode !== subject);

const RETENTION_MS = 7 * 24 * 60 * 60_000;

/**
 * How to pay the bookings of this device in a shop. The server returns this only once, in the
 * response to the order.
 */
export default createReducer<CashPayments>()([], {
  [ActionTypes.SUBMIT_BOOKING_PAYMENT.SUCCESS]: (
    payments,
    { result }: ActionWith<{ result: BookingPurchase }>,
  ) => addPayment(payments, result),
  [OrderActionTypes.RESOLVED]: (payments, { order, verdict, purchase }: OrderAnswered) =>
    verdict === 'paid' ? addPayment(removePaid(payments, order), purchase) : payments,
  [ActionTypes.SUBMIT_PAYMENT.SUCCESS]: (
    payments,
    { order, result }: ActionWith<{ order: Order; result: OrderResponse }>,
  ) => ('paid' in result ? removePaid(payments, order) : payments),
  [OrderActionTypes.CASH_PAYMENT_TOLD]: (payments, { pnrCode }: ActionWith<{ pnrCode: string }>) =>
    payments.filter((payment) => payment.pnrCode !== pnrCode),
  [tripCollectionActionTypes.CLEAN_OLD_PNRS]: (payments) =>
    filterStable(
      payments,
      ({ payUntil }) => !payUntil || now().getTime() < Date.parse(payUntil) + RETENTION_MS,
    ),
});
