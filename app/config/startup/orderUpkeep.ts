import type { AppStore } from '#/store/asyncActions';
import { getUnsettledOrders } from '#/store/orders/orderSelectors';
import { settleOrders } from '#/store/orders/settleOrders';

const FIRST_PAUSE = 15_000;
const LONGEST_PAUSE = 30 * 60_000;

/**
 * Asks from now on what became of the orders that were cut off, and brings what was bought: at once with each new
 * connection, and then ever more slowly.
 */
export const followOrders = ({ dispatch, getState, subscribe }: AppStore): void => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let pause = FIRST_PAUSE;
  let former: { orders?: unknown; isConnected?: boolean } = {};

  const settle = async () => {
    clearTimeout(timer);
    timer = undefined;
    if (await dispatch(settleOrders())) return;
    timer ??= setTimeout(settle, pause);
    pause = Math.min(pause * 2, LONGEST_PAUSE);
  };

  const follow = () => {
    const { orders, network } = getState();
    const { isConnected } = network;
    if (orders === former.orders && isConnected === former.isConnected) return;
    const isNewConnection = isConnected && !former.isConnected;
    former = { orders, isConnected };
    if (isNewConnection) pause = FIRST_PAUSE;
    const isWaiting = timer !== undefined && !isNewConnection;
    if (isConnected && !isWaiting && getUnsettledOrders(getState()).length > 0) void settle();
  };
  follow();
  subscribe(follow);
};
