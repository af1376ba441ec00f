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

it('reads what a first start needs', async () => {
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

it('does without the entries of a list that are empty', async () => {
  const mexico = { cca2: 'MX', telephoneCode: '52', copy: 'México' };
  const countries = [{ country: null }, null, { country: mexico }];
  airline.setFault(() => respondWith(JSON.stringify({ countries })));
  expect(await cms.getCountries('es')).toEqual([{ value: 'MX', code: '52', name: 'México' }]);

  // The introduction would draw them, and nobody would come past it.
  const promos = [{ promo: { onboardingimages: [null, { image: 'a.png' }] } }];
  airline.setFault(() => respondWith(JSON.stringify({ promos })));
  expect(await cms.getBannersOnboarding('es', 'mx')).toEqual({
    promos: [{ promo: { onboardingimages: [{ image: 'a.png' }] } }],
  });
});

it('takes the country that the service saw when the device tells none', async () => {
  const { geoInfo } = await cms.getStorefrontConfig();
  expect(geoInfo.country).toBe('MX');
});

it('fetches the storefronts once for those who ask with and without a country', async () => {
  await Promise.all([cms.getStorefrontConfig(), cms.getStorefrontConfig('US')]);
  expect(airline.requests).toHaveLength(1);
});

it('fills the missing "NATIVE" texts with its own', async () => {
  const { setBuiltInTextsLoader } = await import('./content/builtInTexts');
  setBuiltInTextsLoader(async () => ({ HELLO: 'Hola', BYE: 'Adiós' }));
  const answer = { translations: [{ translation: { code: 'HELLO', copy: 'Qué tal' } }] };
  airline.setFault(() => respondWith(JSON.stringify(answer)));
  const { translations } = await cms.getLanguageBundle('NATIVE', 'es');
  expect(translations?.map(({ translation }) => translation.copy)).toEqual(['Qué tal', 'Adiós']);
});

it('asks once for the words of an error that several screens show', async () => {
  const answers = await Promise.all([1, 2, 3].map(() => cms.getErrorMessage('500010', 'en')));
  expect(new Set(answers).size).toBe(1);
  expect(airline.requests).toHaveLength(1);
});

describe.each([
  ['an error', () => respondWith('{"code":"X"}', 500)],
  ['a web page', () => respondWith('<html>Down for maintenance</html>')],
  ['no answer', () => Promise.reject(new TypeError('Network request failed'))],
])('when the service gives %s', (_, fault) => {
  beforeEach(() => airline.setFault(fault));

  it('answers an incident or a mark of failure', async () => {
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

it('gives a silent service up after a while', async () => {
  jest.useFakeTimers();
  airline.setFault((_, signal) => neverRespond(signal));
  const answer = cms.getControlPanelSettings();
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await answer).toMatchObject({ code: '27220903' });
  jest.useRealTimers();
});
