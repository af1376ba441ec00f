import type { AppThunk } from '#/store/asyncActions';

import { hasOpenOrder } from './orderSelectors';
import { settleOrders } from './settleOrders';

/**
 * Before somebody pays again for what was perhaps charged: asks the airline once more. Answers whether it still
 * cannot tell.
 */
export const isStillOpen =
  (subject: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!hasOpenOrder(getState(), subject)) return false;
    await dispatch(settleOrders());
    return hasOpenOrder(getState(), subject);
  };
