import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { cartRecord, readCart, travelerRecord } from '#/models/cart/cartFixtures';

import { PaidInsuranceCard } from './PaidInsuranceCard';

test('names only the travelers whose insurance is paid', async () => {
  const createTraveler = (index: number, itemClass: string) =>
    travelerRecord(index, [], {
      ancillaries: { _collection: [{ _meta: { class: itemClass }, type: 'SVI', quantity: 1 }] },
    });
  const cart = readCart(
    cartRecord([
      createTraveler(0, 'PaidTravelerAncillary'),
      createTraveler(1, 'TravelerAncillary'),
    ]),
  );
  await renderPage(PaidInsuranceCard, { cart });
  expect(screen.getByText(cart.travelerInfo.get(0)!.getTravelerName())).toBeVisible();
  screen.getByText('Paid');
});
