import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import {
  canBePaidInCash,
  type CashPaymentOfTrip,
  readCashPayment,
} from '#/models/booking/paymentSummary';
import { tripCollectionActionTypes } from '#/services/actionTypes';

import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { keepOnly } from './keepOnly';
import { OrderActionTypes } from './orderActionTypes';

type CashPayments = CashPaymentOfTrip[];

const add = (payments: CashPayments, purchase?: BookingPurchase): CashPayments => {
  const payment = purchase && readCashPayment(purchase);
  return payment
    ? [...payments.filter(({ pnrCode }) => pnrCode !== payment.pnrCode), payment]
    : payments;
};

/** How the bookings of this device are paid in a shop: the airline tells it once, in its answer to the order. */
export default createReducer<CashPayments>()([], {
  [ActionTypes.SUBMIT_BOOKING_PAYMENT.SUCCESS]: (
    payments,
    { result }: ActionWith<{ result: BookingPurchase }>,
  ) => add(payments, result),
  [OrderActionTypes.ANSWERED]: (
    payments,
    { purchase }: ActionWith<{ purchase?: BookingPurchase }>,
  ) => add(payments, purchase),
  [tripCollectionActionTypes.CLEAN_OLD_PNRS]: (payments) => keepOnly(payments, canBePaidInCash),
});
