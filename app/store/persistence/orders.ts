import type { SentOrder } from '#/models/purchases/order';
import { isResolved, ACKNOWLEDGED_BY_TRIP } from '#/reducers/orders';

import { persistItemsSeparately, type PersistedSlice } from './PersistedSlice';

/** If the app ended before the response arrived, the user has not seen the result. */
const restoreOrder = (order: SentOrder): SentOrder =>
  order.isPayment
    ? {
        ...order,
        state: isResolved(order) || order.state === 'unresolved' ? order.state : 'open',
        // The user has closed the confirmation of a booking, but may not have read what other
        // screens showed.
        isTold: order.flow === 'BOOKING' && order.isTold,
      }
    : { ...order, ...ACKNOWLEDGED_BY_TRIP };

const persistedItems = persistItemsSeparately<SentOrder>(({ cartId }) => cartId);

export const persistedOrders: PersistedSlice<SentOrder[]> = {
  ...persistedItems,
  serializePart: ({ purchase: _purchase, ...order }: SentOrder) => order,
  deserialize: (storedList: never, storedParts) =>
    persistedItems
      .deserialize(storedList, storedParts)
      .sort((a, b) => a.sentAt - b.sentAt)
      .map(restoreOrder),
};
