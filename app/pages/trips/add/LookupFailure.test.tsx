import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { getIncidentFromAPI } from '#/services/incidents';

import { LookupFailure } from './LookupFailure';

test('a user who has misspelled a name is not asked to wait if the text of the airline is missing', async () => {
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
  const failure = getIncidentFromAPI({ code: '22111303', responseStatus: 404 });
  await renderPage(LookupFailure, { code: 'ABCDEF', failure, language: 'en' });
  expect(await screen.findByText(/Check the number and the last name/)).toBeOnTheScreen();
});
