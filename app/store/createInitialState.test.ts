import { DeviceUtils } from '#/config/DeviceUtils';
import TranslateManager from '#/config/TranslateManager';
import { storage } from '#/platform/storage';
import { rootReducer } from '#/reducers/rootReducer';

import { setStartsForFirstTime } from './appActions';
import { completeStore } from './completeStore';
import { createAppStore } from './createAppStore';
import { createInitialState } from './createInitialState';
import { flushPersistedState } from './persistence/storeWriter';

const createFreshState = async (locale: string) => {
  jest.spyOn(DeviceUtils, 'getDeviceLocale').mockReturnValue(locale);
  return (await createAppStore({ reset: true })).getState();
};

it.each([
  ['es-MX', 'mx', 'es'],
  ['en-US', 'us', 'en'],
  ['de-DE', 'eu', 'en'],
  ['es-ES', 'eu', 'es'],
  ['zh-Hans-CN', 'eu', 'en'],
  ['fr-MQ', 'mx', 'es'],
  // Android adds what the user has selected under regional preferences, here degrees Celsius.
  ['en-US-u-mu-celsius', 'us', 'en'],
  ['es', 'mx', 'es'],
  ['en', 'mx', 'en'],
])('a fresh install on a phone set to %s is in market %s in %s', async (locale, ...market) => {
  const { storefront, language, country, airport, kx } = await createFreshState(locale);
  expect([storefront.storefront, language.language]).toEqual(market);
  expect(country.countryContent.slice(0, 2).map(({ value }) => value)).toEqual(['MX', 'US']);
  expect(airport.airportsMapModel.getAirportByCode('MEX')?.fliesTo).toContain('CUN');
  expect(airport.requestSuccessful).toBe(false);
  expect(kx.airportImages).toContainEqual(
    expect.objectContaining({ airportCode: 'GDL', results: 2, media: expect.any(Object) }),
  );
  expect(Object.keys(language.bundles)).toContain('NATIVE');
});

it('keeps the stored market, texts and airports', async () => {
  const first = await createFreshState('en-US');
  const { storefront, language, airport } = first;
  const state = createInitialState(rootReducer, {
    ...first,
    storefront: { ...storefront, storefront: 'mx' },
    language: { ...language, language: 'en' },
  });
  expect([state.storefront.storefront, state.language.language]).toEqual(['mx', 'en']);
  expect(state.language.bundles).toBe(language.bundles);
  expect(state.airport).toBe(airport);
});

it('a fresh install starts with the data of its first screen; completeStore adds the rest, and keeps changes made meanwhile', async () => {
  await storage.setMany(Object.fromEntries((await storage.getAllKeys()).map((key) => [key, null])));
  const store = await createAppStore({ needsAllData: false });
  const hasText = (key: string) => TranslateManager.find(key) !== undefined;
  expect(
    ['NATIVE_SELECT_YOUR_LANGUAGE', 'NATIVE_PRIVACY_POLICY_VERSION', 'NATIVE_GUEST'].map(hasText),
  ).toEqual([true, true, false]);
  expect(store.getState().tripsCollection).toBeUndefined();
  store.dispatch(setStartsForFirstTime());
  await Promise.all([completeStore(store), completeStore(store)]);
  expect(hasText('NATIVE_GUEST')).toBe(true);
  expect(store.getState().tripsCollection).toEqual([]);
  await flushPersistedState();
  expect((await createAppStore()).getState().kx.app.isFirstStart).toBe(false);
});
