import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import { OrderActionTypes } from '#/reducers/orderActionTypes';
import type { Order, SentOrder } from '#/reducers/orders';

interface OrderResult {
  state: 'paid' | 'refused' | 'unresolved';
  /** Of a new booking. */
  purchase?: BookingPurchase;
}

export const orderResolved = (order: Order, { state, purchase }: OrderResult) => ({
  type: OrderActionTypes.ANSWERED,
  order,
  state,
  pnrCode: purchase?.pnr ?? order.pnrCode,
  purchase,
});

/** Home tells from now on what becomes of the payment of this cart. */
export const movePaymentToBackground = (cartId: string) => ({
  type: OrderActionTypes.UNWATCHED,
  cartId,
});
export const receiptSent = (order: Order) => ({ type: OrderActionTypes.MAILED, order });
export const orderReported = (order: Order) => ({ type: OrderActionTypes.REPORTED, order });
export const orderSynced = (order: Order) => ({ type: OrderActionTypes.SETTLED, order });
export const orderAcknowledged = (order: SentOrder) => ({ type: OrderActionTypes.TOLD, order });
