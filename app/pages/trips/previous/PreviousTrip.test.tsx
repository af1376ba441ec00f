import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';

import { PreviousTrip } from './PreviousTrip';

test('a trip whose flight has landed early ended in the past, not in the future', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const leg = makeLegIn(-1.5, { segment: { flightStatus: 'ARRIVED' } });
  await renderPage(PreviousTrip, { pnr: makeTrip({ legs: [leg] }), onRemove: jest.fn() });
  expect(screen.getByText(/ ago$/)).toBeOnTheScreen();
});
