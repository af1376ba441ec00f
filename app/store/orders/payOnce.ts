import { workAlone } from '#/platform/other-tabs';
import { OrderActionTypes } from '#/reducers/orderActionTypes';
import { paysFor } from '#/reducers/orders';
import type { AppThunk } from '#/store/asyncActions';
import type { PaymentOutcome } from '#/store/payment/payable';
import { readAgain } from '#/store/persistence/readStoredState';
import { writeStore } from '#/store/persistence/writeStore';

import { hasOpenOrder } from './orderSelectors';
import { settleOrders } from './settleOrders';

/** Takes over what other tabs of the browser have ordered for `subject` since this one was opened. */
const readOrders =
  (subject: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // What a full phone could not keep is known here alone.
    if ((await writeStore()).includes('orders')) return;
    const orders = await readAgain('orders').catch(() => []);
    const kept = orders.filter(paysFor(subject));
    dispatch({ type: OrderActionTypes.READ, kept });
  };

/**
 * Pays for `subject`, unless another tab does so right now, or an earlier payment was perhaps charged: the airline is
 * asked once more, and cannot tell.
 */
export const payOnce =
  <Paid>(
    subject: string,
    pay: AppThunk<Promise<PaymentOutcome<Paid>>>,
  ): AppThunk<Promise<PaymentOutcome<Paid>>> =>
  async (dispatch, getState) => {
    const outcome = await workAlone(subject, async () => {
      await dispatch(readOrders(subject));
      if (hasOpenOrder(getState(), subject)) await dispatch(settleOrders());
      return hasOpenOrder(getState(), subject) ? undefined : dispatch(pay);
    });
    return outcome ?? { kind: 'ended', ending: 'perhaps-charged' };
  };
