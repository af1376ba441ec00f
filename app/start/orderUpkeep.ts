import { isConnected } from '#/platform/network';
import type { AppStore } from '#/store/asyncActions';
import { getUnsettledOrders, getUntoldOrders } from '#/store/orders/orderSelectors';
import { settleOrders } from '#/store/orders/settleOrders';

import { keepTrying } from './keepTrying';

/** So long waits whoever does not know yet whether they have paid, once the airline can be reached again. */
const WHILE_UNTOLD = 4_000;

/** Asks from now on what became of the orders that were cut off, and brings what was bought. */
export const followOrders = ({ dispatch, getState, subscribe }: AppStore): void => {
  let isSettling = false;
  const settle = async () => {
    if (isSettling || getUnsettledOrders(getState()).length === 0) return;
    isSettling = true;
    await keepTrying(
      async () => isConnected() && dispatch(settleOrders()),
      () => (getUntoldOrders(getState()).length > 0 ? WHILE_UNTOLD : Infinity),
    );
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
