import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import { OrderActionTypes } from '#/reducers/orderActionTypes';
import type { Order, SentOrder } from '#/reducers/orders';

interface Answer {
  state: 'paid' | 'refused' | 'unresolved';
  /** Of a new booking. */
  purchase?: BookingPurchase;
}

export const orderAnswered = (order: Order, { state, purchase }: Answer) => ({
  type: OrderActionTypes.ANSWERED,
  order,
  state,
  pnrCode: purchase?.pnr ?? order.pnrCode,
  purchase,
});

/** Home tells from now on what becomes of the payment of this cart. */
export const stopWatching = (cartId: string) => ({ type: OrderActionTypes.UNWATCHED, cartId });
export const orderMailed = (order: Order) => ({ type: OrderActionTypes.MAILED, order });
export const orderReported = (order: Order) => ({ type: OrderActionTypes.REPORTED, order });
export const orderSettled = (order: Order) => ({ type: OrderActionTypes.SETTLED, order });
export const orderTold = (order: SentOrder) => ({ type: OrderActionTypes.TOLD, order });
