import { screen } from '@testing-library/react-native';

import { openPage } from '#/components/page/pageForTest';
import { cartRecord, readCart, segmentCodeOf, travelerRecord } from '#/models/cart/cart.fixture';

import { PriorityCard } from './PriorityCard';
import { offer, paidFor, trip } from './priorityForTest';

test('who has paid for one of two flights does not read that the other one is added', async () => {
  await openPage(PriorityCard, {
    cart: readCart(cartRecord([travelerRecord(0, [], paidFor(segmentCodeOf(0)))])),
    pnr: trip,
    product: offer,
    onSave: () => Promise.resolve(undefined),
  });
  expect(screen.getByText('Take your priority boarding to all your flights')).toBeVisible();
  expect(screen.getByText('Change')).toBeVisible();
  expect(screen.queryByText('Added')).toBeNull();
});
