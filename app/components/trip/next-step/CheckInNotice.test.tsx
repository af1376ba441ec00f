import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { setClock } from '#/platform/clock';
import { makeState } from '#/reducers/stateFixtures';

import { CheckInNotice } from './CheckInNotice';

test.each([
  ['for a wheelchair', { ssrRemarks: { ssrCodes: ['WCHR'] } }, {}, /^Be at the counter by 08:00/],
  ['for their passes', {}, { tsaRequired: true }, 'Get your boarding pass at the counter'],
])(
  'after check-in, travelers still see that they must go to the counter %s',
  async (_reason, traveler, trip, text) => {
    setClock('2026-12-24T12:00:00Z');
    const leg = makeLegIn(5);
    const ana = { firstName: 'Ana', checkinStatus: true, ...traveler };
    const pnr = makeTrip({ legs: [leg], travelers: [ana], ...trip });
    await renderPage(CheckInNotice, { pnr, leg }, makeState({ trips: [pnr] }));
    expect(screen.getByText(text)).toBeOnTheScreen();
  },
);
