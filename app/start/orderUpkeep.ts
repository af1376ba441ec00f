import { shallowEqual } from 'react-redux';

import { keepTrying } from '#/config/keepTrying';
import { getDeviceTime } from '#/platform/clock';
import { isConnected } from '#/platform/network';
import type { SentOrder } from '#/reducers/orders';
import type { AppStore, RootState } from '#/store/asyncActions';
import { getUnsettledOrders, getUntoldOrders } from '#/store/orders/orderSelectors';
import { settleOrders } from '#/store/orders/settleOrders';
import { getOwner } from '#/store/sessionSelectors';

import { followState } from './followState';

const SHORTEST_PAUSE = 4_000;

/** While somebody does not know whether they have paid: a tenth of the time that this has taken so far. */
const getPause = ({ sentAt }: SentOrder): number =>
  Math.max((getDeviceTime() - sentAt) / 10, SHORTEST_PAUSE);

/** What the upkeep follows: what a member has left here is asked for once they are back. */
const look = (state: RootState) => ({ orders: state.orders, owner: getOwner(state) });

/** Asks from now on what became of the orders that were cut off, and brings what was bought. */
export const followOrders = (store: AppStore): void => {
  const { dispatch, getState } = store;
  followState(store, look, (now) => {
    void keepTrying(
      async () => {
        // What has come since is asked for with pauses of its own: they grow with each try.
        const isOld = !shallowEqual(look(getState()), now);
        if (isOld || getUnsettledOrders(getState()).length === 0) return true;
        return isConnected() && dispatch(settleOrders());
      },
      () => Math.min(...getUntoldOrders(getState()).map(getPause)),
    );
  });
};
