import { isConnected } from '#/platform/network';
import type { AppStore } from '#/store/asyncActions';
import { getUnsettledOrders } from '#/store/orders/orderSelectors';
import { settleOrders } from '#/store/orders/settleOrders';

import { keepTrying } from './keepTrying';

/** Asks from now on what became of the orders that were cut off, and brings what was bought. */
export const followOrders = ({ dispatch, getState, subscribe }: AppStore): void => {
  let isSettling = false;
  const settle = async () => {
    if (isSettling || getUnsettledOrders(getState()).length === 0) return;
    isSettling = true;
    await keepTrying(async () => isConnected() && dispatch(settleOrders()));
    isSettling = false;
  };

  let { orders } = getState();
  void settle();
  subscribe(() => {
    const former = orders;
    ({ orders } = getState());
    if (orders !== former) void settle();
  });
};
