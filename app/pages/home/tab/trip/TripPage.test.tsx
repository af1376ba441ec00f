import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { getLegTimeStatusModel } from '#/models/trips/legTimeStatus';
import { makeState } from '#/reducers/stateFixtures';

import { TripPage } from './TripPage';

jest.mock('#/components/page/usePreloadScreens', () => ({ usePreloadScreens: jest.fn() }));

test('missing travel documents are reported above the bridge pass', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const leg = makeLegIn(5, { to: 'TIJ' });
  const pass = {
    ancillaryClass: 'PaidTravelerAncillary',
    type: '029',
    legCode: leg.legCode,
    quantity: 1,
    qrcode: 'ZIV',
  };
  const traveler = {
    checkinStatus: true,
    ineligibleReasons: ['DOCUMENTS'],
    ancillaries: { items: [pass] },
  };
  const pnr = makeTrip({ legs: [leg], travelers: [traveler] });
  const trip = { pnr, leg, times: getLegTimeStatusModel(pnr, leg) };
  await renderPage(TripPage, { trip, isCurrent: false }, makeState({ trips: [pnr] }));
  const [first, second] = screen.getAllByText(/show their documents|^Bridge pass$/);
  expect(first).toHaveTextContent(/documents/);
  expect(second).toHaveTextContent('Bridge pass');
});
