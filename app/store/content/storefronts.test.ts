import { rootReducer, type RootState } from '#/reducers/rootReducer';
import type { StorefrontConfig } from '#/reducers/storefront';
import { createInitialState } from '#/store/createInitialState';

import { getAvailableLanguages, resolveStorefrontAndLanguage } from './storefronts';

const createConfig = (offer: Record<string, string[]>) =>
  Object.fromEntries(
    Object.entries(offer).map(([code, languages]) => [
      code,
      Object.fromEntries(
        languages.map((languageCode) => [
          languageCode,
          { code, languageCode, name: code, languageName: languageCode },
        ]),
      ),
    ]),
  ) as StorefrontConfig;

const config = createConfig({
  us: ['en', 'es'],
  pe: ['es'],
  mx: ['es', 'en'],
  eu: ['en'],
  zz: ['en'],
});

it.each([
  ['US', 'ES', 'us-es'],
  ['us', 'fr', 'us-en'],
  ['pe', 'en', 'pe-es'],
  ['zz', 'en', 'mx-es'],
  ['', 'en', 'mx-es'],
])('market %s in %s becomes %s', (storefront, language, expected) => {
  const market = resolveStorefrontAndLanguage(config, storefront, language);
  expect(`${market.storefront}-${market.language}`).toBe(expected);
});

it('pickers list Mexico, then Europe, then the others', () => {
  const state = rootReducer(undefined, { type: '' });
  const rows = getAvailableLanguages({
    ...state,
    language: { ...state.language, language: 'en' },
    storefront: { ...state.storefront, storefront: 'us', storefrontConfig: config },
  } as RootState);
  expect(rows.map(({ key }) => key)).toEqual([
    'mx-es',
    'mx-en',
    'eu-en',
    'us-es',
    'us-en',
    'pe-es',
  ]);
  expect(rows.filter(({ isCurrentLanguage }) => isCurrentLanguage)).toMatchObject([
    { text: 'us - en', image: 'US' },
  ]);
});

it('every market that the pickers offer is still selected after a restart', () => {
  const state = createInitialState(rootReducer);
  const rows = getAvailableLanguages(state);
  expect(rows.length).toBeGreaterThan(0);
  const restarted = rows.map(({ code, languageCode }) => {
    const { storefrontConfig } = state.storefront;
    const { storefront, language } = resolveStorefrontAndLanguage(
      storefrontConfig,
      code,
      languageCode,
    );
    return `${storefront}-${language}`;
  });
  expect(restarted).toEqual(rows.map(({ key }) => key));
});
