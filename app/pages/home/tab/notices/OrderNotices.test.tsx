import { fireEvent, screen } from '@testing-library/react-native';

import { openPage } from '#/components/page/pageForTest';
import type { SentOrder } from '#/reducers/orders';
import { makeState } from '#/reducers/stateForTest';

import { OrderNotices } from './OrderNotices';

const order = (cartId: string, pnrCode: string): SentOrder => ({
  ...{ cartId, pnrCode, subject: pnrCode, flow: 'MYB', lastName: 'Rivera', email: '' },
  ...{ isPayment: true, sentAt: 0, state: 'paid', isTold: false, isSettled: false },
});

test('what is the same of two payments is told once, and closed at once', async () => {
  const orders = [order('1', 'ABIERT'), order('2', 'VAYVEN'), order('3', 'ABIERT')];
  const { store } = await openPage(OrderNotices, {}, makeState({ orders }));
  const crosses = screen.getAllByRole('button');
  expect(crosses).toHaveLength(2);
  fireEvent.press(crosses[0]!);
  const left = store.getState().orders.filter(({ isTold }) => !isTold);
  expect(left.map(({ pnrCode }) => pnrCode)).toEqual(['VAYVEN']);
});
