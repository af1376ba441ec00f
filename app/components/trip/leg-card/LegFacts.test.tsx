import { screen } from '@testing-library/react-native';

import { openPage } from '#/components/page/pageForTest';
import { makeLeg, makeTrip } from '#/models/trips/fixtures';
import { getLegTimeStatusModel } from '#/models/trips/legTimeStatus';
import { setClock } from '#/platform/clock';

import { LegFacts } from '.';

afterEach(() => setClock());

test.each([
  ['11:30', '30 min connection · MEX'],
  ['11:55', undefined],
])(
  'whose flight lands late, at %s, reads how long they have for the next',
  async (lands, words) => {
    setClock('2026-12-24T13:00:00Z');
    const leg = makeLeg({}, [
      {
        departureAirport: 'GDL',
        arrivalAirport: 'MEX',
        flightStatus: 'DELAYED',
        estimatedArrivalTime: `2026-12-24T${lands}:00`,
        layoverToNextSegmentsInMinutes: 120,
      },
      {
        arrivalAirport: 'CUN',
        departureDateTime: '2026-12-24T12:00:00',
        arrivalDateTime: '2026-12-24T14:00:00',
      },
    ]);
    const pnr = makeTrip({ legs: [leg] });
    const times = getLegTimeStatusModel(pnr, leg);
    await openPage(LegFacts, { pnr, leg, times, status: times.status });
    expect(screen.getByText(/GDL → MEX/)).toBeOnTheScreen();
    expect(screen.queryByText(/connection/)?.props.children).toBe(words);
  },
);
