import { isKnown, type SentOrder, toldByTrip } from '#/reducers/orders';

import { oneByOne, type PersistedSlice } from './PersistedSlice';

/** Who has ended the app before an answer came has been told nothing. */
const restoreOrder = (order: SentOrder): SentOrder =>
  order.isPayment
    ? {
        ...order,
        state: isKnown(order) || order.state === 'unresolved' ? order.state : 'open',
        // A booking's confirmation was closed; what other screens told was perhaps not read.
        isTold: order.flow === 'BOOKING' && order.isTold,
      }
    : { ...order, ...toldByTrip };

const kept = oneByOne<SentOrder>(({ cartId }) => cartId);

export const persistedOrders: PersistedSlice<SentOrder[]> = {
  ...kept,
  deserialize: (former: never, read) =>
    kept
      .deserialize(former, read)
      .sort((one, other) => one.sentAt - other.sentAt)
      .map(restoreOrder),
};
