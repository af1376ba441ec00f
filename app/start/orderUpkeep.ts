import { keepTrying } from '#/config/keepTrying';
import { getDeviceTime } from '#/platform/clock';
import { isConnected } from '#/platform/network';
import type { SentOrder } from '#/reducers/orders';
import type { AppStore } from '#/store/asyncActions';
import { getUnsettledOrders, getUntoldOrders } from '#/store/orders/orderSelectors';
import { settleOrders } from '#/store/orders/settleOrders';

const SHORTEST_PAUSE = 4_000;

/** While somebody does not know whether they have paid: a tenth of the time that this has taken so far. */
const getPause = ({ sentAt }: SentOrder): number =>
  Math.max((getDeviceTime() - sentAt) / 10, SHORTEST_PAUSE);

/** Asks from now on what became of the orders that were cut off, and brings what was bought. */
export const followOrders = ({ dispatch, getState, subscribe }: AppStore): void => {
  let { orders } = getState();
  const settle = () => {
    const known = orders;
    void keepTrying(
      async () => {
        // What has come since is asked for with pauses of its own: they grow with each try.
        if (orders !== known || getUnsettledOrders(getState()).length === 0) return true;
        return isConnected() && dispatch(settleOrders());
      },
      () => Math.min(...getUntoldOrders(getState()).map(getPause)),
    );
  };

  settle();
  subscribe(() => {
    const former = orders;
    ({ orders } = getState());
    if (orders !== former) settle();
  });
};
