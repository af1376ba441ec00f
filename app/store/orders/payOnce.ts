import { runWithTabLock } from '#/platform/other-tabs';
import { OrderActionTypes } from '#/reducers/orderActionTypes';
import { isPaymentFor } from '#/reducers/orders';
import type { AppThunk } from '#/store/asyncActions';
import { getBlockReason, type PaymentResult } from '#/store/payment/payable';
import { loadStoredSlice } from '#/store/persistence/readStoredState';
import { flushPersistedState } from '#/store/persistence/storeWriter';

import { getPendingOrders, hasPendingOrder } from './orderSelectors';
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
 * Pays for `subject`, unless another tab does so right now, or it is unknown whether an earlier payment for it was
 * charged. The user can wait for that at the checkout, but has to call if the airline itself can't tell.
 */
export const payOnce =
  <Paid>(
    subject: string,
    pay: AppThunk<Promise<PaymentResult<Paid>>>,
  ): AppThunk<Promise<PaymentResult<Paid>>> =>
  async (dispatch, getState) => {
    const result = await runWithTabLock(subject, async () => {
      await dispatch(mergeOrdersFromOtherTabs(subject));
      if (hasPendingOrder(getState(), subject)) await dispatch(reconcileOrders());
      return hasPendingOrder(getState(), subject) ? undefined : dispatch(pay);
    });
    if (result) return result;
    const pending = getPendingOrders(getState(), subject);
    const unresolved = pending.find(({ state }) => state === 'unresolved');
    return unresolved
      ? { kind: 'ended', blockReason: getBlockReason(unresolved) }
      : { kind: 'refused', rejectionReason: 'earlier-payment' };
  };
