import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import {
  canBePaidInCash,
  type TripCashPayment,
  readCashPayment,
} from '#/models/booking/paymentSummary';
import type { OrderResponse } from '#/models/cart/orderResponse';

import { tripCollectionActionTypes } from './actionTypes';
import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { filterStable } from './filterStable';
import { OrderActionTypes } from './orderActionTypes';
import type { Order } from './orders';

type CashPayments = TripCashPayment[];

const add = (payments: CashPayments, purchase?: BookingPurchase): CashPayments => {
  const payment = purchase && readCashPayment(purchase);
  return payment
    ? [...payments.filter(({ pnrCode }) => pnrCode !== payment.pnrCode), payment]
    : payments;
};

/** Whoever has paid a held trip by card no longer does so in a shop. */
const removePaid = (payments: CashPayments, { subject, paysHold }: Order): CashPayments =>
  filterStable(payments, ({ pnrCode }) => !paysHold || pnrCode !== subject);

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
  ) => (state === 'paid' ? add(removePaid(payments, order), purchase) : payments),
  [ActionTypes.SUBMIT_PAYMENT.SUCCESS]: (
    payments,
    { order, result }: ActionWith<{ order: Order; result: OrderResponse }>,
  ) => ('paid' in result ? removePaid(payments, order) : payments),
  [tripCollectionActionTypes.CLEAN_OLD_PNRS]: (payments) => filterStable(payments, canBePaidInCash),
});
