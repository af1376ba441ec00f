import { shallowEqual } from 'react-redux';

import { retryWithBackoff } from '#/config/retryWithBackoff';
import { now } from '#/platform/clock';
import { isConnected } from '#/platform/network';
import type { SentOrder } from '#/reducers/orders';
import type { AppStore, RootState } from '#/store/asyncActions';
import { getOrdersToReconcile, getUnacknowledgedOrders } from '#/store/orders/orderSelectors';
import { reconcileOrders } from '#/store/orders/reconcileOrders';
import { getDataOwner } from '#/store/sessionSelectors';

import { watchState } from './watchState';

const MIN_RETRY_DELAY_MS = 4_000;

/** While somebody does not know whether they have paid: a tenth of the time that this has taken so far. */
const getRetryDelay = ({ sentAt }: SentOrder): number =>
  Math.max((now().getTime() - sentAt) / 10, MIN_RETRY_DELAY_MS);

/** What the upkeep follows: what a member has left here is asked for once they are back. */
const look = (state: RootState) => ({ orders: state.orders, owner: getDataOwner(state) });

/** Asks from now on what became of the orders that were cut off, and brings what was bought. */
export const watchInterruptedOrders = (store: AppStore): void => {
  const { dispatch, getState } = store;
  watchState(store, look, (now) => {
    void retryWithBackoff(
      async () => {
        // What has come since is asked for with pauses of its own: they grow with each try.
        const isOld = !shallowEqual(look(getState()), now);
        if (isOld || getOrdersToReconcile(getState()).length === 0) return true;
        return isConnected() && dispatch(reconcileOrders());
      },
      () => Math.min(...getUnacknowledgedOrders(getState()).map(getRetryDelay)),
    );
  });
};
