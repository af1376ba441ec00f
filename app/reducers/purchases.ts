import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';

import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { OrderActionTypes } from './orderActionTypes';
import type { Order } from './orders';

type Purchases = Readonly<Record<string, BookingPurchase | undefined>>;

const addPurchase = (purchases: Purchases, purchase: BookingPurchase): Purchases => ({
  ...purchases,
  [purchase.pnr]: purchase,
});

/**
 * What the airline has answered to the orders of new bookings, by the code of each, until its confirmation is closed.
 * Somebody may have gone on to another booking by then.
 */
export default createReducer<Purchases>()(
  {},
  {
    [ActionTypes.SUBMIT_BOOKING_PAYMENT.SUCCESS]: (
      purchases,
      { result }: ActionWith<{ result: BookingPurchase }>,
    ) => addPurchase(purchases, result),
    [OrderActionTypes.ANSWERED]: (
      purchases,
      { purchase }: ActionWith<{ purchase?: BookingPurchase }>,
    ) => (purchase ? addPurchase(purchases, purchase) : purchases),
    [OrderActionTypes.TOLD]: (purchases, { order }: ActionWith<{ order: Order }>) => {
      const { [order.pnrCode]: _told, ...others } = purchases;
      return others;
    },
  },
);
