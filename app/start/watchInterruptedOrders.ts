import { shallowEqual } from 'react-redux';

import { retryWithBackoff } from '#/config/retryWithBackoff';
import { now } from '#/platform/clock';
import { isConnected } from '#/platform/network';
import type { SentOrder } from '#/models/purchases/order';
import type { AppStore, RootState } from '#/store/asyncActions';
import {
  getOrdersToReconcile,
  getUnacknowledgedOrders,
  isPaymentUncertain,
} from '#/store/orders/orderSelectors';
import { reconcileOrders } from '#/store/orders/reconcileOrders';
import { getDataOwner } from '#/store/sessionSelectors';

import { watchState } from './watchState';

const MIN_RETRY_DELAY_MS = 4_000;

/** The older an uncertain payment is, the less often the server is asked about it. */
const getRetryDelay = ({ sentAt }: SentOrder): number =>
  Math.max((now().getTime() - sentAt) / 10, MIN_RETRY_DELAY_MS);

/** Orders of a member wait until that member has signed in again. */
const selectOrders = (state: RootState) => ({ orders: state.orders, owner: getDataOwner(state) });

export const watchInterruptedOrders = (store: AppStore): void => {
  const { dispatch, getState } = store;
  // A trip that was just read can show what an order has paid for.
  const selectTrips = ({ tripsCollection }: RootState) => ({ tripsCollection });
  watchState(store, selectTrips, () => {
    if (getState().orders.some(isPaymentUncertain)) void dispatch(reconcileOrders());
  });
  watchState(store, selectOrders, (selected) => {
    void retryWithBackoff(
      async () => {
        // Newer orders have started their own retries, with shorter delays.
        const isOutdated = !shallowEqual(selectOrders(getState()), selected);
        if (isOutdated || getOrdersToReconcile(getState()).length === 0) return true;
        return isConnected() && dispatch(reconcileOrders());
      },
      () => Math.min(...getUnacknowledgedOrders(getState()).map(getRetryDelay)),
    );
  });
};
