import { runWithTabLock } from '#/platform/other-tabs';
import type { SentOrder } from '#/models/purchases/order';
import { OrderActionTypes } from '#/reducers/orderActionTypes';
import { isPaymentFor } from '#/reducers/orders';
import type { AppThunk } from '#/store/asyncActions';
import { getBlockReason, type PaymentResult } from '#/store/payment/payable';
import { loadStoredSlice } from '#/store/persistence/readStoredState';
import { flushPersistedState } from '#/store/persistence/storeWriter';
import { fetchPurchaseStatus } from '#/store/purchases/fetchPurchaseStatus';

import { orderAcknowledged } from './orderActions';
import { getUnacknowledgedOrders } from './orderSelectors';
import { reconcileOrders } from './reconcileOrders';

const mergeOrdersFromOtherTabs =
  (subject: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // If the device is full, only this tab knows its orders.
    if ((await flushPersistedState()).includes('orders')) return;
    const orders = await loadStoredSlice('orders').catch(() => []);
    dispatch({ type: OrderActionTypes.MERGE_STORED, kept: orders.filter(isPaymentFor(subject)) });
  };

/**
 * Pays for `subject`, unless another tab does so right now, or an earlier order may have paid for
 * it. While that is being found out, the user can wait at the checkout.
 */
export const payOnce =
  <Paid>(
    subject: string,
    pay: AppThunk<Promise<PaymentResult<Paid>>>,
    isSamePurchase: (order: SentOrder) => boolean,
  ): AppThunk<Promise<PaymentResult<Paid>>> =>
  async (dispatch, getState) => {
    const findEarlierOrder = () =>
      getUnacknowledgedOrders(getState())
        .filter(isPaymentFor(subject))
        .filter(({ state }) => state !== 'refused')
        .find((order) => order.state === 'open' || isSamePurchase(order));
    const result = await runWithTabLock(subject, async () => {
      await dispatch(mergeOrdersFromOtherTabs(subject));
      const earlierOrder = findEarlierOrder();
      if (earlierOrder) {
        await dispatch(reconcileOrders());
        // The hold has expired, so the flights can be booked again.
        if ((await dispatch(fetchPurchaseStatus(earlierOrder.pnrCode))) === 'expired')
          dispatch(orderAcknowledged(earlierOrder));
      }
      return findEarlierOrder() ? undefined : dispatch(pay);
    });
    if (result) return result;
    const earlierOrder = findEarlierOrder();
    if (!earlierOrder || earlierOrder.state === 'open')
      return { kind: 'refused', rejectionReason: 'earlier-payment' };
    const uncertainOrder = earlierOrder.state === 'unresolved' ? earlierOrder : undefined;
    return { kind: 'ended', blockReason: getBlockReason(earlierOrder), uncertainOrder };
  };
