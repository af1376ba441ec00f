import { isResolved, type SentOrder, ACKNOWLEDGED_BY_TRIP } from '#/reducers/orders';

import { persistItemsSeparately, type PersistedSlice } from './PersistedSlice';

/** Who has ended the app before an answer came has been told nothing. */
const restoreOrder = (order: SentOrder): SentOrder =>
  order.isPayment
    ? {
        ...order,
        state: isResolved(order) || order.state === 'unresolved' ? order.state : 'open',
        // A booking's confirmation was closed; what other screens told was perhaps not read.
        isTold: order.flow === 'BOOKING' && order.isTold,
      }
    : { ...order, ...ACKNOWLEDGED_BY_TRIP };

const persistedItems = persistItemsSeparately<SentOrder>(({ cartId }) => cartId);

export const persistedOrders: PersistedSlice<SentOrder[]> = {
  ...persistedItems,
  deserialize: (former: never, read) =>
    persistedItems
      .deserialize(former, read)
      .sort((one, other) => one.sentAt - other.sentAt)
      .map(restoreOrder),
};
