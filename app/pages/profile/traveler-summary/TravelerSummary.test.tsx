import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeState } from '#/reducers/stateFixtures';
import texts from '#/static/texts/en';

import TravelerSummary from './TravelerSummary';

test('a traveler whose nickname another one has shows what to do, and no button to remove them', async () => {
  const owner = { nickname: 'Leo', id: 11 };
  const travelers = [owner, { nickname: 'Leo', id: 12 }];
  await renderPage(TravelerSummary, { owner }, makeState({ member: { travelers } }));
  expect(screen.getByText(texts.NATIVE_TRAVELER_NICKNAME_SHARED)).toBeTruthy();
  expect(screen.queryByText(texts.NATIVE_REMOVE_PASSENGER)).toBeNull();
});
