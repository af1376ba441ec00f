import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeCart } from '#/models/trips/fixtures';
import { ssrRestrictedCodes } from '#/models/trips/restrictedServices';

import { PassengerRow } from './PassengerRow';

const [restriction] = ssrRestrictedCodes.values();

test.each([
  ['stands by, and has to go to the counter', { onStandByList: true }, { restriction }, true],
  ['has to go to the counter', { checkinStatus: true }, { restriction }, false],
  ['is checked in', { checkinStatus: true }, {}, true],
  ['is checked in, and still owes data', { checkinStatus: true }, { lacksTravelData: true }, false],
])('who %s', async (_who, fields, props, hasPass) => {
  const cart = makeCart([{ firstName: 'Ana', lastName: 'Luna', ...fields }]);
  const traveler = cart.getAllTravelers().first();
  await renderPage(PassengerRow, { traveler, ...props });
  expect(screen.queryAllByText('Boarding pass')).toHaveLength(hasPass ? 1 : 0);
});

test('who stands by for a seat reads how early they can check in: the list goes by the hour', async () => {
  const traveler = makeCart([{ firstName: 'Ana' }])
    .getAllTravelers()
    .first();
  await renderPage(PassengerRow, { traveler, isTooEarly: true });
  expect(screen.getByText(/opens 24 hours before the flight/)).toBeVisible();
});

test('who is checked in and still owes data can be left out', async () => {
  const cart = makeCart([{ firstName: 'Ana', checkinStatus: true, isSelectedToCheckin: false }]);
  const traveler = cart.getAllTravelers().first();
  await renderPage(PassengerRow, { traveler, lacksTravelData: true });
  expect(screen.getByRole('checkbox')).not.toBeChecked();
});
