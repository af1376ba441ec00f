import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeLegIn } from '#/models/trips/fixtures';
import { makeState } from '#/reducers/stateFixtures';

import { BoardingProcess } from './BoardingProcess';

test.each([
  ['the gate if it accepts passes on a phone', true, /^Go to the gate now\./],
  ['the counter if it requires printed ones', false, /^If you don't have your boarding pass yet/],
])('an airport sends late travelers to %s', async (_name, mobileCheckin, advice) => {
  const state = makeState({ airports: [{ code: 'HAV', mobileCheckin }] });
  await renderPage(BoardingProcess, { leg: makeLegIn(1.5, { from: 'HAV' }) }, state);
  expect(screen.getByText(advice)).toBeVisible();
});
