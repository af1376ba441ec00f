import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeState } from '#/reducers/stateFixtures';

import { TipsLoadingIndicator } from './TipsLoadingIndicator';

test('the airline can emphasize words of a title and its tip', async () => {
  const state = makeState();
  const NATIVE = {
    BOOKING_HINTS_LOADER_GUEST_TITLE_1: 'Looking for **your** flights',
    BOOKING_HINTS_LOADER_GUEST_TEXT_1: 'Prices are **better** midweek.',
  };
  const language = { ...state.language, bundles: { NATIVE } };
  await renderPage(TipsLoadingIndicator, { index: 1 }, { ...state, language });
  expect(screen.getByRole('heading')).toHaveTextContent('Looking for your flights');
  expect(screen.getByText(/^Prices/)).toHaveTextContent('Prices are better midweek.');
});
