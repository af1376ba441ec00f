/*
 * Checks that `useCountries` requests the countries again only if their language differs from the
 * session's. The stored name is "España" in both cases, so "Spain" can only come from the mocked
 * service. The case "en" expects no request, which relies on "en" being the session language in
 * `makeState`.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { createTestStore } from '#/components/page/pageForTest';
import { makeState } from '#/reducers/stateForTest';
import { CmsService } from '#/services/CmsService';

import { useCountries } from './useCountries';

test.each([
  ['es', ['Spain']],
  ['en', ['España']],
])('countries that are named in %s', async (language, names) => {
  const answer = [{ code: '34', name: 'Spain', value: 'ES' }];
  const read = jest.spyOn(CmsService, 'getCountries').mockResolvedValue(answer);
  const countryContent = [{ code: '34', name: 'España', value: 'ES' }];
  const store = createTestStore(
    makeState({ country: { loading: false, countryContent, language } }),
  );
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  const { result } = renderHook(useCountries, { wrapper });
  // The new name arrives only after the request resolves, so the check must wait.
  await waitFor(() => expect(result.current.map(({ name }) => name)).toEqual(names));
  expect(read).toHaveBeenCalledTimes(language === 'en' ? 0 : 1);
  read.mockRestore();
});
