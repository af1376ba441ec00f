import { screen } from '@testing-library/react-native';

import { openPage } from '#/components/page/pageForTest';
import { makeLeg } from '#/models/trips/fixtures';

import { LegRoute } from '.';

test('a screen reader hears on which day a flight leaves, and that it arrives on the next', async () => {
  const leg = makeLeg({}, [
    {
      departureAirport: 'TIJ',
      arrivalAirport: 'CUN',
      departureDateTime: '2026-03-07T22:10:00',
      arrivalDateTime: '2026-03-08T05:05:00',
    },
  ]);
  await openPage(LegRoute, { leg });
  expect(
    screen.getByLabelText(/^Sat, Mar 7\. Leaves .+ at 22:10\. Arrives in .+ at 05:05, \+1 day\.$/),
  ).toBeOnTheScreen();
});
