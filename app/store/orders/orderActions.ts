import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import type { SentOrder } from '#/models/purchases/order';
import { OrderActionTypes } from '#/reducers/orderActionTypes';
import type { PaymentVerdict } from '#/services/incidents';
import type { AppThunk } from '#/store/asyncActions';

export const orderResolved = (
  order: SentOrder,
  verdict: PaymentVerdict,
  { purchase, pnrCode = order.pnrCode }: { purchase?: BookingPurchase; pnrCode?: string } = {},
) => ({ type: OrderActionTypes.RESOLVED, order: { ...order, pnrCode }, verdict, purchase });

export const orderUpdated = (order: SentOrder, changes: Partial<SentOrder>) => ({
  type: OrderActionTypes.UPDATED,
  order,
  changes,
});
/** From now on Home shows the result of the payment. */
export const movePaymentToBackground =
  (id: string): AppThunk =>
  (dispatch, getState) => {
    const order = getState().orders.find(({ cartId }) => cartId === id);
    if (order?.isPayment && order.state === 'sent')
      dispatch(orderUpdated(order, { state: 'open' }));
  };
export const cashPaymentAcknowledged = (pnrCode: string) => ({
  type: OrderActionTypes.CASH_PAYMENT_TOLD,
  pnrCode,
});
export const orderAcknowledged = (order: SentOrder) => ({
  type: OrderActionTypes.ACKNOWLEDGED,
  order,
});

export const acknowledgeBooking =
  (pnrCode: string): AppThunk =>
  (dispatch, getState) => {
    for (const order of getState().orders) {
      if (order.flow === 'BOOKING' && order.pnrCode === pnrCode) dispatch(orderAcknowledged(order));
    }
  };
