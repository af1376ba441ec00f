import { connectToAirline } from '#/services/connectForTest';
import type { AppStore } from '#/store/asyncActions';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

/** Time for the code to load on a busy machine. */
const LOADING = 30_000;

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let modules: typeof import('#/store/createAppStore') &
  typeof import('#/store/languageActions') &
  typeof import('./marketUpkeep');

beforeAll(async () => {
  airline = await connectToAirline();
  modules = {
    ...(await import('#/store/createAppStore')),
    ...(await import('#/store/languageActions')),
    ...(await import('./marketUpkeep')),
  };
}, LOADING);
afterAll(() => airline.close());

const open = async () => {
  const store = await modules.createAppStore(true);
  modules.followMarket(store);
  return store;
};

const enter = (store: AppStore, storefront: string) =>
  store.dispatch(modules.setStorefrontAndLanguage(storefront, 'es'));

it('loads the texts of a market once on entering it, and after a new connection only what has changed', async () => {
  const { connectionChange } = await import('#/reducers/network');
  const store = await open();
  await enter(store, 'us');
  await airline.whenQuiet();

  const countLoads = () => airline.sentTo('bundle=NATIVE').length;
  const before = countLoads();
  await enter(store, 'mx');
  await airline.whenQuiet();
  expect(countLoads()).toBe(before + 1);

  const reconnect = () =>
    [false, true].forEach((isConnected) => store.dispatch(connectionChange(isConnected)));
  reconnect();
  await airline.whenQuiet();
  expect(countLoads()).toBe(before + 2);
  reconnect();
  await airline.whenQuiet();
  expect(countLoads()).toBe(before + 2);
});
