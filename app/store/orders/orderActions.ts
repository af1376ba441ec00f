import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import { OrderActionTypes } from '#/reducers/orderActionTypes';
import type { Order, SentOrder } from '#/reducers/orders';
import type { PaymentVerdict } from '#/services/incidents';

export const orderResolved = (
  order: SentOrder,
  verdict: PaymentVerdict,
  { purchase, pnrCode = order.pnrCode }: { purchase?: BookingPurchase; pnrCode?: string } = {},
) => ({
  type: OrderActionTypes.RESOLVED,
  order,
  verdict,
  pnrCode: purchase?.pnr ?? pnrCode,
  purchase,
});

/** From now on Home shows the result of the payment. */
export const movePaymentToBackground = (cartId: string) => ({
  type: OrderActionTypes.MOVED_TO_BACKGROUND,
  cartId,
});
export const receiptSent = (order: Order) => ({ type: OrderActionTypes.RECEIPT_SENT, order });
export const orderReported = (order: Order) => ({ type: OrderActionTypes.REPORTED, order });
export const orderSynced = (order: Order) => ({ type: OrderActionTypes.SYNCED, order });
export const cashPaymentAcknowledged = (pnrCode: string) => ({
  type: OrderActionTypes.CASH_PAYMENT_TOLD,
  pnrCode,
});
export const orderAcknowledged = (order: SentOrder) => ({
  type: OrderActionTypes.ACKNOWLEDGED,
  order,
});
