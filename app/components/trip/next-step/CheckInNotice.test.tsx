import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { setClock } from '#/platform/clock';
import { makeState } from '#/reducers/stateFixtures';

import { CheckInNotice } from './CheckInNotice';

test('after check-in, travelers with a wheelchair still see when to be at the counter', async () => {
  setClock('2026-12-24T12:00:00Z');
  const leg = makeLegIn(5);
  const ana = { firstName: 'Ana', checkinStatus: true, ssrRemarks: { ssrCodes: ['WCHR'] } };
  const pnr = makeTrip({ legs: [leg], travelers: [ana] });
  await renderPage(CheckInNotice, { pnr, leg }, makeState({ trips: [pnr] }));
  expect(screen.getByText(/^Be at the counter by 08:00/)).toBeOnTheScreen();
});
