import { respondWith, connectToAirline, neverRespond } from './airlineTestUtils';

type Connection = Awaited<ReturnType<typeof connectToAirline>>;

let airline: Connection;
let cms: typeof import('./CmsService').CmsService;

beforeAll(async () => {
  airline = await connectToAirline();
  cms = (await import('./CmsService')).CmsService;
});
beforeEach(() => {
  airline.requests.length = 0;
  airline.setFault();
});
afterAll(() => airline.close());

it('loads the content for the first start of the app', async () => {
  const [panel, bundle, countries, storefronts, promotions, messages] = await Promise.all([
    cms.getControlPanelSettings(),
    cms.getLanguageBundle('TRANSACT', 'es'),
    cms.getCountries('es'),
    cms.getStorefrontConfig('MX'),
    cms.getAppPromotions(428, 'es'),
    cms.getErrorMessage('500010', 'es'),
  ]);
  expect(panel).toMatchObject({ nodes: [{ node: { isActivePnrLight: 'false' } }] });
  expect(bundle.translations).toBeInstanceOf(Array);
  expect(countries).toContainEqual(expect.objectContaining({ value: 'MX', code: '52' }));
  expect(storefronts.storefronts.mx!.es).toMatchObject({ storefrontId: '1', isExternal: false });
  expect(promotions).toMatchObject({ error_: false, items: { promos: expect.any(Array) } });
  expect(messages).toMatchObject({
    errorMessages: [{ errorMessage: { copy: expect.any(String) } }],
  });
  expect(airline.requests.every(({ headers }) => headers['x-qv-app'])).toBe(true);
});

it('omits null fields, which a search of the airports could not read', async () => {
  const airports = [{ airport: { code: 'NEW', city: null } }];
  airline.setFault(() => respondWith(JSON.stringify({ airports })));
  expect(await cms.getAirports('es')).toEqual({ airports: [{ airport: { code: 'NEW' } }] });
});

it('removes empty entries from lists', async () => {
  const mexico = { cca2: 'MX', telephoneCode: '52', copy: 'México' };
  const countries = [{ country: null }, null, { country: mexico }];
  airline.setFault(() => respondWith(JSON.stringify({ countries })));
  expect(await cms.getCountries('es')).toEqual([{ value: 'MX', code: '52', name: 'México' }]);

  // The introduction would crash on an empty entry.
  const promos = [{ promo: { onboardingimages: [null, { image: 'a.png' }] } }];
  airline.setFault(() => respondWith(JSON.stringify({ promos })));
  expect(await cms.getBannersOnboarding({ storefront: 'mx', language: 'es' })).toEqual({
    promos: [{ promo: { onboardingimages: [{ image: 'a.png' }] } }],
  });
});

it('uses the country from the response header if the position of the device is unknown', async () => {
  const { geoInfo } = await cms.getStorefrontConfig();
  expect(geoInfo.country).toBe('MX');
});

it('loads the storefronts once for parallel calls with and without a country', async () => {
  await Promise.all([cms.getStorefrontConfig(), cms.getStorefrontConfig('US')]);
  expect(airline.requests).toHaveLength(1);
});

it('replaces missing texts by built-in ones', async () => {
  const { setBuiltInTextsLoader } = await import('./content/builtInTexts');
  setBuiltInTextsLoader(async () => ({ HELLO: 'Hola', BYE: 'Adiós' }));
  const bundle = { translations: [{ translation: { code: 'HELLO', copy: 'Qué tal' } }] };
  airline.setFault(() => respondWith(JSON.stringify(bundle)));
  const { translations } = await cms.getLanguageBundle('NATIVE', 'es');
  expect(translations?.map(({ translation }) => translation.copy)).toEqual(['Qué tal', 'Adiós']);
});

it('loads an error message once for several screens', async () => {
  const messages = await Promise.all([1, 2, 3].map(() => cms.getErrorMessage('500010', 'en')));
  expect(new Set(messages).size).toBe(1);
  expect(airline.requests).toHaveLength(1);
});

describe.each([
  ['an error', () => respondWith('{"code":"X"}', 500)],
  ['a web page', () => respondWith('<html>Down for maintenance</html>')],
  ['no response', () => Promise.reject(new TypeError('Network request failed'))],
])('when the content service returns %s', (_, fault) => {
  beforeEach(() => airline.setFault(fault));

  it('resolves with an incident or marks the failure', async () => {
    expect(await cms.getControlPanelSettings()).toMatchObject({
      code: '27220903',
      errorMsg: 'cmsError',
      endPoint: expect.stringMatching(/\/control-panel$/),
    });
    expect(await cms.getAncillaries('es', 'MANAGE')).toMatchObject({ code: 23220901 });
    expect(await cms.getAppPromotions(428, 'es')).toEqual({ items: [], error_: true });
    expect(await cms.getCobrandSpot('es', 'bkn')).toEqual([]);
    await expect(cms.getStorefrontConfig('MX')).rejects.toBeDefined();
  });
});

it('ends the request after a timeout if the service does not respond', async () => {
  jest.useFakeTimers();
  airline.setFault((_, signal) => neverRespond(signal));
  const request = cms.getControlPanelSettings();
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await request).toMatchObject({ code: '27220903' });
  jest.useRealTimers();
});
