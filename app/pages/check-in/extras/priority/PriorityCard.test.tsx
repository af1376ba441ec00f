import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { cartRecord, readCart, getSegmentCode, travelerRecord } from '#/models/cart/cartFixtures';

import { PriorityCard } from './PriorityCard';
import { offer, createPaidPriority, trip } from './priorityFixtures';

test('a traveler who has paid for one of two flights does not read that the other one was added', async () => {
  await renderPage(PriorityCard, {
    cart: readCart(cartRecord([travelerRecord(0, [], createPaidPriority(getSegmentCode(0)))])),
    pnr: trip,
    product: offer,
    onSave: () => Promise.resolve(undefined),
  });
  expect(screen.getByText('Add priority boarding to all your flights')).toBeVisible();
  expect(screen.getByText('Change')).toBeVisible();
  expect(screen.queryByText('Added')).toBeNull();
});
