import { screen } from '@testing-library/react-native';

import { openPage } from '#/components/page/pageForTest';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';

import { PreviousTrip } from './PreviousTrip';

test('a trip whose flight has landed early is over, and does not end in half an hour', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const leg = makeLegIn(-1.5, { segment: { flightStatus: 'ARRIVED' } });
  await openPage(PreviousTrip, { pnr: makeTrip({ legs: [leg] }), onRemove: jest.fn() });
  expect(screen.getByText(/ ago$/)).toBeOnTheScreen();
});
