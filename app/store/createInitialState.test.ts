import { DeviceUtils } from '#/config/DeviceUtils';
import TranslateManager from '#/config/TranslateManager';

import { completeStore } from './completeStore';
import { createAppStore } from './createAppStore';
import { createInitialState } from './createInitialState';

const startOn = async (locale: string) => {
  jest.spyOn(DeviceUtils, 'getDeviceLocale').mockReturnValue(locale);
  return (await createAppStore(true)).getState();
};

it.each([
  ['es-MX', 'mx', 'es'],
  ['en-US', 'us', 'en'],
  ['de-DE', 'mx', 'es'],
  ['es', 'mx', 'es'],
])('a fresh install on a phone set to %s is in market %s in %s', async (locale, ...market) => {
  const { storefront, language, country, airport, kx } = await startOn(locale);
  expect([storefront.storefront, language.language]).toEqual(market);
  expect(country.countryContent.slice(0, 2).map(({ value }) => value)).toEqual(['MX', 'US']);
  expect(airport.airportsMapModel.getAirportByCode('MEX')?.fliesTo).toContain('CUN');
  expect(airport.requestSuccessful).toBe(false);
  expect(kx.airportImages).toContainEqual(
    expect.objectContaining({ airportCode: 'MAD', results: 2, media: expect.any(Object) }),
  );
  expect(Object.keys(language.bundles)).toContain('NATIVE');
});

it('keeps the market that was chosen, and the texts and airports in hand', async () => {
  const first = await startOn('en-US');
  const { storefront, language, airport } = first;
  const state = createInitialState({
    ...first,
    storefront: { ...storefront, storefront: 'mx' },
    language: { ...language, language: 'en' },
  });
  expect([state.storefront.storefront, state.language.language]).toEqual(['mx', 'en']);
  expect(state.language.bundles).toBe(language.bundles);
  expect(state.airport).toBe(airport);
});

it('starts with the words of the first screen; all others follow', async () => {
  const store = await createAppStore(true, false);
  const hasWords = (key: string) => TranslateManager.find(key) !== undefined;
  expect(
    ['NATIVE_SELECT_YOUR_LANGUAGE', 'NATIVE_PRIVACY_POLICY_VERSION', 'NATIVE_GUEST'].map(hasWords),
  ).toEqual([true, true, false]);
  await Promise.all([completeStore(store), completeStore(store)]);
  expect(hasWords('NATIVE_GUEST')).toBe(true);
});
