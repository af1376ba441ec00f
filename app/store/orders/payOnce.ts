import { runWithTabLock } from '#/platform/other-tabs';
import { OrderActionTypes } from '#/reducers/orderActionTypes';
import { isPaymentFor } from '#/reducers/orders';
import type { AppThunk } from '#/store/asyncActions';
import type { PaymentResult } from '#/store/payment/payable';
import { loadStoredSlice } from '#/store/persistence/readStoredState';
import { flushPersistedState } from '#/store/persistence/storeWriter';

import { hasPendingOrder } from './orderSelectors';
import { reconcileOrders } from './reconcileOrders';

/** Takes over what other tabs of the browser have ordered for `subject` since this one was opened. */
const mergeOrdersFromOtherTabs =
  (subject: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // What a full phone could not keep is known here alone.
    if ((await flushPersistedState()).includes('orders')) return;
    const orders = await loadStoredSlice('orders').catch(() => []);
    const kept = orders.filter(isPaymentFor(subject));
    dispatch({ type: OrderActionTypes.READ, kept });
  };

/**
 * Pays for `subject`, unless another tab does so right now, or an earlier payment was perhaps charged: the airline is
 * asked once more, and cannot tell.
 */
export const payOnce =
  <Paid>(
    subject: string,
    pay: AppThunk<Promise<PaymentResult<Paid>>>,
  ): AppThunk<Promise<PaymentResult<Paid>>> =>
  async (dispatch, getState) => {
    const outcome = await runWithTabLock(subject, async () => {
      await dispatch(mergeOrdersFromOtherTabs(subject));
      if (hasPendingOrder(getState(), subject)) await dispatch(reconcileOrders());
      return hasPendingOrder(getState(), subject) ? undefined : dispatch(pay);
    });
    return outcome ?? { kind: 'ended', blockReason: 'perhaps-charged' };
  };
