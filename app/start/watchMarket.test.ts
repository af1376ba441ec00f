import { respondWith, connectToAirline } from '#/services/airlineTestUtils';
import type { AppStore } from '#/store/asyncActions';

const mockStore = { version: '0.0.1' };

jest.mock('#/config/appVersion', () => ({
  ...jest.requireActual('#/config/appVersion'),
  getVersions: async () => ({ versionApp: '0.0.1', versionStore: mockStore.version }),
}));

jest.mock('#/platform/network/waitForConnection', () => ({
  waitForConnection: jest.fn(() => new Promise(() => {})),
}));

const LOAD_TIMEOUT_MS = 30_000;

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let daysLater = 0;
let modules: typeof import('#/store/createAppStore') &
  typeof import('#/store/content/languageActions') &
  typeof import('./watchMarket');

beforeAll(async () => {
  airline = await connectToAirline({ now: () => new Date(Date.now() + daysLater * 86_400_000) });
  modules = {
    ...(await import('#/store/createAppStore')),
    ...(await import('#/store/content/languageActions')),
    ...(await import('./watchMarket')),
  };
}, LOAD_TIMEOUT_MS);
afterAll(() => airline.close());

const open = async () => {
  const store = await modules.createAppStore({ reset: true });
  modules.watchMarket(store);
  return store;
};

const selectMarket = (store: AppStore, storefront: string) =>
  store.dispatch(modules.setStorefrontAndLanguage({ storefront, language: 'es' }));

const reconnect = async (store: AppStore) => {
  const { connectionChange } = await import('#/reducers/network');
  [false, true].forEach((isConnected) => store.dispatch(connectionChange(isConnected)));
  await airline.waitForResponses();
};

it('loads the texts of a market once when the user selects it, and after a reconnect only changed ones', async () => {
  const store = await open();
  await selectMarket(store, 'us');
  await airline.waitForResponses();

  const countLoads = () => airline.getRequestsTo('bundle=NATIVE').length;
  const before = countLoads();
  await selectMarket(store, 'mx');
  await airline.waitForResponses();
  expect(countLoads()).toBe(before + 1);

  await reconnect(store);
  expect(countLoads()).toBe(before + 2);
  await reconnect(store);
  expect(countLoads()).toBe(before + 2);
});

it('loads the prices of offers again on the next day', async () => {
  const store = await open();
  await selectMarket(store, 'us');
  await reconnect(store);
  const countLoads = () => airline.getRequestsTo('subqueue_id=499').length;
  const before = countLoads();
  daysLater = 1;
  await reconnect(store);
  expect(countLoads()).toBe(before + 1);
});

it('shows the price of a personal offer in the current market, not in the previous one', async () => {
  const { retrieveISEvents } = await import('#/store/api/personalizationActions');
  const { InteractionStudioEventNames } = await import('#/services/interactionStudioEvents');
  const store = await open();
  await selectMarket(store, 'us');
  await airline.waitForResponses();
  const readOffers = () => store.getState().interactStudioPromotions.promotions;
  const before = readOffers();
  await selectMarket(store, 'mx');
  await store.dispatch(retrieveISEvents({ action: InteractionStudioEventNames.HOMEPAGE }));
  await selectMarket(store, 'us');
  await airline.waitForResponses();
  expect(readOffers()).toEqual(before);

  await selectMarket(store, 'mx');
  const respond = airline.delayResponse('/authevent/');
  const request = store.dispatch(
    retrieveISEvents({ action: InteractionStudioEventNames.HOMEPAGE }),
  );
  await airline.waitForResponses();
  await selectMarket(store, 'us');
  await airline.waitForResponses();
  respond();
  await request;
  expect(store.getState().IS.promotionAttributes).toEqual({});
});

it('shows the price of a cabin upgrade in the current market, not in the previous one', async () => {
  const { findTrips } = await import('#/store/trips/tripActions');
  const { getAllPNRFromTripCollection } = await import('#/store/trips/reservationSelectors');
  const store = await open();
  await selectMarket(store, 'us');
  await store.dispatch(findTrips({ lastName: 'Rivera', code: 'LIGERA' }));
  await selectMarket(store, 'mx');
  await airline.waitForResponses();
  const [trip] = getAllPNRFromTripCollection(store.getState());
  const [cart] = trip!.carts!.getAllCarts();
  expect(cart!.getUpsellOffers()[0]!.currency!.currencyCode).toBe('MXN');
});

it('offers an update once, however often the device reconnects', async () => {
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

it('shows airport names in the selected language, even if the app was closed before they had loaded', async () => {
  const { flushPersistedState } = await import('#/store/persistence/storeWriter');
  const store = await open();
  await airline.waitForResponses();
  const respond = airline.delayResponse('airports?language=es');
  await selectMarket(store, 'mx');
  await airline.waitForResponses();
  await flushPersistedState();

  const next = await modules.createAppStore();
  modules.watchMarket(next);
  await airline.waitForResponses();
  respond();
  const { airportsMapModel } = next.getState().airport;
  expect(airportsMapModel.getAirportCityByCode('JFK')).toBe('Nueva York');
});

it('a user who selects another market and returns at once sees the same content, even if responses are late', async () => {
  const store = await open();
  await selectMarket(store, 'mx');
  await airline.waitForResponses();
  const getContent = () => {
    const { promotions, interactStudioPromotions, country, airport } = store.getState();
    return JSON.stringify([
      promotions.homePromotions,
      interactStudioPromotions.promotions,
      country.countryContent,
      airport.airportsMapModel.getAllAirports().map(({ code, city }) => [code, city]),
    ]);
  };
  const before = getContent();
  const visit = (...delayedPaths: string[]) => {
    const responses = delayedPaths.map((part) => airline.delayResponse(part));
    const entered = store.dispatch(
      modules.setStorefrontAndLanguage({ storefront: 'us', language: 'en' }),
    );
    return { entered, respond: () => responses.forEach((respond) => respond()) };
  };
  const quick = visit('/countries');
  await selectMarket(store, 'mx');
  quick.respond();
  await airline.waitForResponses();
  expect(getContent()).toBe(before);

  const queues = [497, 448, 499].map((id) => `subqueue_id=${id}`);
  const visited = visit('v1/airports', 'home_marketing_cloud', ...queues);
  await visited.entered;
  await airline.waitForResponses();
  await selectMarket(store, 'mx');
  await airline.waitForResponses();
  visited.respond();
  await airline.waitForResponses();
  expect(getContent()).toBe(before);
});

it('loads airports and countries again after a failure', async () => {
  const store = await open();
  await selectMarket(store, 'mx');
  await airline.waitForResponses();
  const getNames = () => {
    const { airport, country } = store.getState();
    return [
      airport.airportsMapModel.getAirportByCode('MEX')?.city,
      country.countryContent.find(({ value }) => value === 'US')?.name,
    ];
  };
  expect(getNames()).toEqual(['Ciudad de México', 'Estados Unidos']);
  airline.setFault(({ path }) =>
    /v1\/airports|\/countries/.test(path) ? respondWith('', 500) : undefined,
  );
  const { waitForConnection } = await import('#/platform/network/waitForConnection');
  let resolveConnection = (_hasNewConnection: boolean) => {};
  const connection = new Promise<boolean>((resolve) => (resolveConnection = resolve));
  jest.mocked(waitForConnection).mockReturnValueOnce(connection).mockReturnValueOnce(connection);
  await store.dispatch(modules.setStorefrontAndLanguage({ storefront: 'us', language: 'en' }));
  await airline.waitForResponses();
  airline.setFault();
  resolveConnection(true);
  await airline.waitForResponses();
  expect(getNames()).toEqual(['Mexico City', 'United States']);
});

it('shows countries in the language selected at the first start, even if they failed to load then', async () => {
  const store = await modules.createAppStore({ reset: true });
  airline.setFault(({ path }) => (path.includes('/countries') ? respondWith('', 500) : undefined));
  await selectMarket(store, 'mx');
  await airline.waitForResponses();
  airline.setFault();
  modules.watchMarket(store);
  await airline.waitForResponses();
  const { countryContent } = store.getState().country;
  expect(countryContent.find(({ value }) => value === 'US')?.name).toBe('Estados Unidos');
});

it('requests countries once, even if the response is slow', async () => {
  const store = await open();
  await selectMarket(store, 'mx');
  await airline.waitForResponses();
  const countRequests = () => airline.getRequestsTo('countries?language=en').length;
  const before = countRequests();
  const respond = airline.delayResponse('countries?language=en');
  await store.dispatch(modules.setStorefrontAndLanguage({ storefront: 'us', language: 'en' }));
  await airline.waitForResponses();
  respond();
  await airline.waitForResponses();
  expect(countRequests()).toBe(before + 1);
});

it('shows countries in the language selected last, even if those of the previous one are requested again meanwhile', async () => {
  const { waitForConnection } = await import('#/platform/network/waitForConnection');
  let resolveConnection = (_hasNewConnection: boolean) => {};
  const connection = new Promise<boolean>((resolve) => (resolveConnection = resolve));
  const store = await open();
  await store.dispatch(modules.setStorefrontAndLanguage({ storefront: 'mx', language: 'en' }));
  await airline.waitForResponses();
  jest.mocked(waitForConnection).mockReturnValueOnce(connection);
  airline.setFault(({ path }) => (path.includes('/countries') ? respondWith('', 500) : undefined));
  await selectMarket(store, 'mx');
  await airline.waitForResponses();
  airline.setFault();
  const [texts, countries] = ['bundle=NATIVE', 'countries?language=es'].map((path) =>
    airline.delayResponse(path),
  );
  const selection = store.dispatch(
    modules.setStorefrontAndLanguage({ storefront: 'mx', language: 'en' }),
  );
  resolveConnection(true);
  await airline.waitForResponses();
  texts!();
  await selection;
  countries!();
  await airline.waitForResponses();
  const { countryContent } = store.getState().country;
  expect(countryContent.find(({ value }) => value === 'US')?.name).toBe('United States');
});
