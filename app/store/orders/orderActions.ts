import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import { OrderActionTypes } from '#/reducers/orderActionTypes';
import type { Order, SentOrder } from '#/reducers/orders';
import type { PaymentVerdict } from '#/services/incidents';

export const orderResolved = (
  order: SentOrder,
  verdict: PaymentVerdict,
  { purchase, pnrCode = order.pnrCode }: { purchase?: BookingPurchase; pnrCode?: string } = {},
) => ({
  type: OrderActionTypes.ANSWERED,
  order,
  verdict,
  pnrCode: purchase?.pnr ?? pnrCode,
  purchase,
});

/** From now on Home shows the result of the payment. */
export const movePaymentToBackground = (cartId: string) => ({
  type: OrderActionTypes.UNWATCHED,
  cartId,
});
export const receiptSent = (order: Order) => ({ type: OrderActionTypes.MAILED, order });
export const orderReported = (order: Order) => ({ type: OrderActionTypes.REPORTED, order });
export const orderSynced = (order: Order) => ({ type: OrderActionTypes.SETTLED, order });
export const cashPaymentAcknowledged = (pnrCode: string) => ({
  type: OrderActionTypes.CASH_PAYMENT_TOLD,
  pnrCode,
});
export const orderAcknowledged = (order: SentOrder) => ({ type: OrderActionTypes.TOLD, order });
