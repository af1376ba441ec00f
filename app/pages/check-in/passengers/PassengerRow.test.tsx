import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeCart, makeLegIn } from '#/models/trips/fixtures';
import { ssrRestrictedCodes } from '#/models/trips/restrictedServices';

import { PassengerRow } from './PassengerRow';

const [restriction] = ssrRestrictedCodes.values();

test.each([
  ['is on standby, and has to go to the counter', { onStandByList: true }, { restriction }, true],
  ['has to go to the counter', { checkinStatus: true }, { restriction }, false],
  ['has checked in', { checkinStatus: true }, {}, true],
  [
    'has checked in, and must still provide data',
    { checkinStatus: true },
    { lacksTravelData: true },
    false,
  ],
])(
  'offers the boarding pass only if it is available to a traveler who %s',
  async (_name, fields, props, hasPass) => {
    const cart = makeCart([{ firstName: 'Ana', lastName: 'Luna', ...fields }]);
    const traveler = cart.getAllTravelers().first();
    await renderPage(PassengerRow, { leg: makeLegIn(20), traveler, ...props });
    expect(screen.queryAllByText('Boarding pass')).toHaveLength(hasPass ? 1 : 0);
  },
);

test('a traveler whom the counter has checked in is not sent there again', async () => {
  const traveler = makeCart([{ firstName: 'Ana', checkinStatus: true }])
    .getAllTravelers()
    .first();
  await renderPage(PassengerRow, { leg: makeLegIn(20), traveler, restriction });
  expect(screen.getByText('Checked in')).toBeVisible();
  expect(screen.queryByText(/^Check in at the counter/)).toBeNull();
});

test('a standby traveler reads how early they can check in', async () => {
  const traveler = makeCart([{ firstName: 'Ana' }])
    .getAllTravelers()
    .first();
  await renderPage(PassengerRow, { leg: makeLegIn(36, { closedForEarlyChk: true }), traveler });
  expect(screen.getByText(/opens 24 hours before the flight/)).toBeVisible();
});

test('a traveler who has checked in and must still provide data can be deselected', async () => {
  const cart = makeCart([{ firstName: 'Ana', checkinStatus: true, isSelectedToCheckin: false }]);
  const traveler = cart.getAllTravelers().first();
  await renderPage(PassengerRow, { leg: makeLegIn(20), traveler, lacksTravelData: true });
  expect(screen.getByRole('checkbox')).not.toBeChecked();
});
