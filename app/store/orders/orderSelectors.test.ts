import type { SentOrder } from '#/models/purchases/order';
import ordersReducer from '#/reducers/orders';
import { makeState } from '#/reducers/stateFixtures';

import { orderAcknowledged, orderResolved } from './orderActions';
import {
  getOrdersToReconcile,
  getPendingTripCode,
  getUnacknowledgedOrders,
} from './orderSelectors';

test('the notice of a paid booking stays closed when its confirmation has loaded', () => {
  const paid = { cartId: '1', flow: 'BOOKING', state: 'paid', isTold: false } as SentOrder;
  const orders = [orderAcknowledged(paid), orderResolved(paid, 'paid')].reduce(ordersReducer, [
    paid,
  ]);
  expect(orders).toHaveLength(1);
  expect(getUnacknowledgedOrders(makeState({ orders }))).toEqual([]);
});

test.each<[string, string | undefined, string | null, boolean]>([
  ['is signed in again', 'A', null, true],
  ['was signed out because the session expired', undefined, 'A', true],
  ['has signed out', undefined, null, false],
  ['has signed out, and another one has signed in', 'B', null, false],
])('a paid booking of a member who %s is loaded: %s', (_case, ffNumber, leftBy, isLoaded) => {
  const bought = { flow: 'BOOKING', state: 'paid', isTold: true, isSettled: false } as const;
  const orders = [{ ...bought, pnrCode: 'BOOKED', leftBy: 'A' } as SentOrder];
  const state = makeState({ orders, member: ffNumber ? { ffNumber } : undefined });
  const here = { ...state, profile: { ...state.profile, leftBy } };
  expect([getOrdersToReconcile(here).length > 0, getPendingTripCode(here) !== undefined]).toEqual([
    isLoaded,
    isLoaded,
  ]);
});
