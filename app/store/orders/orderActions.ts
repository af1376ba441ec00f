import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import type { SentOrder } from '#/models/purchases/order';
import { OrderActionTypes } from '#/reducers/orderActionTypes';
import type { PaymentVerdict } from '#/services/incidents';

export const orderResolved = (
  order: SentOrder,
  verdict: PaymentVerdict,
  { purchase, pnrCode = order.pnrCode }: { purchase?: BookingPurchase; pnrCode?: string } = {},
) => ({ type: OrderActionTypes.RESOLVED, order: { ...order, pnrCode }, verdict, purchase });

/** From now on Home shows the result of the payment. */
export const movePaymentToBackground = (cartId: string) => ({
  type: OrderActionTypes.MOVED_TO_BACKGROUND,
  cartId,
});
export const orderUpdated = (order: SentOrder, changes: Partial<SentOrder>) => ({
  type: OrderActionTypes.UPDATED,
  order,
  changes,
});
export const cashPaymentAcknowledged = (pnrCode: string) => ({
  type: OrderActionTypes.CASH_PAYMENT_TOLD,
  pnrCode,
});
export const orderAcknowledged = (order: SentOrder) => ({
  type: OrderActionTypes.ACKNOWLEDGED,
  order,
});
