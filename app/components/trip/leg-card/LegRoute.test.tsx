import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeLeg } from '#/models/trips/fixtures';
import { makeState } from '#/reducers/stateFixtures';

import { LegRoute } from '.';

const state = makeState({
  airports: [
    { code: 'TIJ', city: 'Tijuana' },
    { code: 'TJX', city: 'Tijuana' },
    { code: 'CUN', city: 'Cancún' },
    { code: 'GDL', city: 'Guadalajara' },
  ],
});

test('screen readers announce the day, the terminals, and that the flight arrives on the next day', async () => {
  const leg = makeLeg({}, [
    {
      departureAirport: 'TIJ',
      arrivalAirport: 'CUN',
      departureDateTime: '2026-03-07T22:10:00',
      arrivalDateTime: '2026-03-08T05:05:00',
      boardingTerminal: '2',
      arrivalTerminal: '1',
    },
  ]);
  await renderPage(LegRoute, { leg, showsTerminals: true }, state);
  expect(
    screen.getByLabelText(
      /^Sat, Mar 7\. Leaves Tijuana at 22:10, Terminal 2\. Arrives in Cancún at 05:05, \+1 day, Terminal 1\.$/,
    ),
  ).toBeOnTheScreen();
});

test('a delayed flight also delays the arrival after the walk over the border bridge', async () => {
  const leg = makeLeg({}, [
    {
      departureAirport: 'GDL',
      arrivalAirport: 'TIJ',
      departureDateTime: '2026-03-07T18:00:00',
      arrivalDateTime: '2026-03-07T18:55:00',
      estimatedDepartureTime: '2026-03-07T19:30:00',
      estimatedArrivalTime: '2026-03-07T20:25:00',
      flightStatus: 'DELAYED',
    },
    {
      departureAirport: 'TIJ',
      arrivalAirport: 'TJX',
      departureDateTime: '2026-03-07T19:35:00',
      arrivalDateTime: '2026-03-07T20:05:00',
      estimatedArrivalTime: '2026-03-07T20:05:00',
      flightStatus: 'ON_TIME',
    },
  ]);
  await renderPage(LegRoute, { leg }, state);
  expect(
    screen.getByLabelText(/Leaves Guadalajara at 19:30\. Arrives in Tijuana at 21:35/),
  ).toBeOnTheScreen();
});
