import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { cartRecord, readCart, travelerRecord } from '#/models/cart/cartFixtures';

import { PaidInsuranceCard } from './PaidInsuranceCard';

test('names the travelers whose insurance is paid, and the basic one by its own name', async () => {
  const createTraveler = (index: number, itemClass: string, type = 'SVI') =>
    travelerRecord(index, [], {
      ancillaries: { _collection: [{ _meta: { class: itemClass }, type, quantity: 1 }] },
    });
  const cart = readCart(
    cartRecord([
      createTraveler(0, 'PaidTravelerAncillary'),
      createTraveler(1, 'TravelerAncillary'),
      createTraveler(2, 'PaidTravelerAncillary', 'QVS'),
    ]),
  );
  await renderPage(PaidInsuranceCard, { cart });
  const names = cart.travelerInfo.toArray().map((traveler) => traveler.getTravelerName());
  const titlesAndNames = screen.getAllByText(new RegExp(`insurance$|${names.join('|')}`));
  expect(titlesAndNames.map(({ props }) => props.children)).toEqual([
    'Travel insurance',
    names[0],
    'Basic insurance',
    names[2],
  ]);
});
