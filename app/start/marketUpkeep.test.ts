import { connectToAirline } from '#/services/connectForTest';
import type { AppStore } from '#/store/asyncActions';

const mockStore = { version: '0.0.1' };

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));
jest.mock('#/config/ownVersion', () => ({
  ...jest.requireActual('#/config/ownVersion'),
  getVersions: async () => ({ versionApp: '0.0.1', versionStore: mockStore.version }),
}));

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

const reconnect = async (store: AppStore) => {
  const { connectionChange } = await import('#/reducers/network');
  [false, true].forEach((isConnected) => store.dispatch(connectionChange(isConnected)));
  await airline.whenQuiet();
};

it('loads the texts of a market once on entering it, and after a new connection only what has changed', async () => {
  const store = await open();
  await enter(store, 'us');
  await airline.whenQuiet();

  const countLoads = () => airline.sentTo('bundle=NATIVE').length;
  const before = countLoads();
  await enter(store, 'mx');
  await airline.whenQuiet();
  expect(countLoads()).toBe(before + 1);

  await reconnect(store);
  expect(countLoads()).toBe(before + 2);
  await reconnect(store);
  expect(countLoads()).toBe(before + 2);
});

it('offers a new version once, however often the connection comes back', async () => {
  const { showModal } = await import('#/store/appActions');
  const store = await open();
  const isOffered = () => store.getState().kx.user.showModal;
  mockStore.version = '0.0.2';
  await reconnect(store);
  expect(isOffered()).toBe(true);
  store.dispatch(showModal(false));
  await reconnect(store);
  expect(isOffered()).toBe(false);
});
