import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeState } from '#/reducers/stateFixtures';
import type { SentOrder } from '#/models/purchases/order';

import { PaymentInProgress } from './PaymentInProgress';

test("a user who checks in for free can leave, too, while the airline doesn't respond", async () => {
  jest.useFakeTimers();
  const onLeave = jest.fn();
  const order = { cartId: '1', flow: 'WCI', isPayment: false, state: 'sent' } as SentOrder;
  await renderPage(PaymentInProgress, { kind: 'free', onLeave }, makeState({ orders: [order] }));
  expect(screen.queryByRole('button')).toBeNull();
  act(() => jest.advanceTimersByTime(10_000));
  expect(screen.queryByText(/charge/)).toBeNull();
  fireEvent.press(screen.getByRole('button'));
  expect(onLeave).toHaveBeenCalled();
  jest.useRealTimers();
});
