import type { SentOrder } from '#/models/purchases/order';
import { makeState } from '#/reducers/stateFixtures';
import type { AppStore } from '#/store/asyncActions';

import { watchInterruptedOrders } from './watchInterruptedOrders';

const makeOrder = (order: Partial<SentOrder>): SentOrder => ({
  cartId: 'earlier',
  flow: 'MYB',
  subject: 'ABORDA',
  pnrCode: 'ABORDA',
  lastName: 'Rivera',
  email: '',
  isPayment: true,
  sentAt: Date.now(),
  state: 'paid',
  isTold: true,
  isSettled: false,
  ...order,
});

test('an interrupted payment is checked soon after its member has signed in again, even if another order stays unresolved', async () => {
  jest.useFakeTimers();
  const orders = [makeOrder({})];
  let state = makeState({ orders });
  let notifyStore = () => {};
  const store = {
    getState: () => state,
    dispatch: jest.fn().mockResolvedValue(false),
    subscribe: (listener: () => void) => {
      notifyStore = listener;
    },
  };
  watchInterruptedOrders(store as unknown as AppStore);
  await jest.advanceTimersByTimeAsync(5 * 60 * 60_000);
  const interrupted = {
    cartId: 'later',
    state: 'open',
    isTold: false,
    sentAt: Date.now(),
  } as const;
  orders.push(makeOrder({ ...interrupted, leftBy: '100200302' }));
  await jest.advanceTimersByTimeAsync(60_000);

  store.dispatch.mockClear();
  state = makeState({ orders, member: { ffNumber: 100200302 } });
  notifyStore();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(store.dispatch.mock.calls.length).toBeGreaterThan(1);
  jest.useRealTimers();
});
