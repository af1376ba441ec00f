import { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import type { Incident } from '#/services/incidents';

import { getCobrandOffer } from './profileBenefits';
import { rootReducer, type RootState } from './rootReducer';

type Action = { type: string; [field: string]: unknown };

const initialState = rootReducer(undefined, { type: '' });
const reduce = (state: RootState, ...actions: Action[]): RootState =>
  actions.reduce((next, action) => rootReducer(next, action), state);

describe('the incident in the error overlay', () => {
  beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());
  const incident = (actionable: string, code = actionable) => ({ actionable, code }) as Incident;
  const fail = (actionable: string) => ({
    type: 'RETRIEVE_PNR_FAIL',
    incident: incident(actionable),
  });
  const report = (next: string) => ({ type: 'GLOBAL_ERROR', incident: incident(next, 'new') });

  it.each([
    ['FIX', report('ABORT'), 'new'],
    ['ABORT', report('ABORT'), 'ABORT'],
    ['REDIRECT', report('ABORT'), 'REDIRECT'],
    ['FIX', report('REDIRECT'), 'FIX'],
    ['RETRY', fail('CONTINUE'), 'CONTINUE'],
    ['FIX', { type: 'RETRIEVE_CMS_ERROR_MESSAGE_FAIL' }, 'FIX'],
    ['FIX', { type: 'RETRIEVE_HOME_PROMOTIONS_FAIL' }, 'FIX'],
    ['FIX', { type: 'SAVE_SHOPPING_CART_SUCCESS', result: {} }, 'FIX'],
    ['FIX', { type: 'RESET_ERRORS' }, undefined],
  ])('after %s and %j is %s', (current, action, expected) => {
    const { errorHandling } = reduce(initialState, fail(current), action);
    expect(errorHandling.incident?.code).toBe(expected);
  });

  it('is removed when the cart is saved, if it warned that the cart expires', () => {
    const warning = { ...fail('FIX'), incident: incident('FIX', 'CART_EXPIRATION_WARNING') };
    const saved = { type: 'SAVE_SHOPPING_CART_SUCCESS', result: {} };
    expect(reduce(initialState, warning, saved).errorHandling.incident).toBeNull();
  });
});

test('the onboarding banners are those of the market and language that the user selected last', () => {
  const request = (language: string) => ({
    type: 'RETRIEVE_BANNERS_ONBOARDING',
    storefront: 'mx',
    language,
  });
  const respond = (language: string) => ({
    type: 'RETRIEVE_BANNERS_ONBOARDING_SUCCESS',
    storefront: 'mx',
    language,
    result: { promos: [{ language }] },
  });
  const getBanners = (...actions: Action[]) => reduce(initialState, ...actions).banner.promos;
  expect(getBanners(request('es'), respond('es'), request('en'))).toEqual([]);
  expect(getBanners(request('es'), request('en'), respond('en'), respond('es'))).toEqual([
    { language: 'en' },
  ]);
});

describe('airports', () => {
  const served = (codes: string[]) => ({
    type: 'RETRIEVE_API_AIRPORTS_SUCCESS',
    result: new AirportsMapUIModel(
      Object.fromEntries(codes.map((airportCode) => [airportCode, { airportCode }])),
    ),
  });
  const names = {
    type: 'RETRIEVE_CMS_AIRPORTS_SUCCESS',
    result: {
      airports: [
        { airport: { code: 'BOG', city: 'Bogotá', skyteam: 'TRUE' } },
        { airport: { code: 'AVI', city: 'Ávila', skyteam: 'true', nearbyAirports: 'BOG,MAD' } },
        { airport: { code: 'XXX', city: 'Nowhere' } },
      ],
    },
  };
  const list = ({ airport }: RootState) =>
    airport.airportsMapModel.getAllAirports().map(({ code, label }) => [code, label]);
  const state = reduce(initialState, {
    type: 'RETRIEVE_AIRPORTS_SUCCESS',
    results: [served(['BOG', 'NEW', 'AVI']), names],
  });

  it('are those that the airline serves, with their names, sorted by city', () => {
    expect(list(state)).toEqual([
      ['AVI', 'Ávila AVI'],
      ['BOG', 'Bogotá BOG'],
      ['NEW', undefined],
    ]);
    const { airportsMapModel } = state.airport;
    expect(airportsMapModel.getAirportByCode('AVI')).toMatchObject({
      skyteam: true,
      nearbyAirports: ['BOG', 'MAD'],
    });
    expect(airportsMapModel.getAirportByCode('BOG')?.skyteam).toBe(false);
  });

  it('keep their names if only the routes load, and are requested again', () => {
    const next = reduce(state, {
      type: 'RETRIEVE_AIRPORTS_SUCCESS',
      results: [served(['AVI']), { ...names, result: undefined }],
    });
    expect(list(next)).toEqual([['AVI', 'Ávila AVI']]);
    expect(next.airport).toMatchObject({ requestSuccessful: false, loading: false });
  });
});

it.each([
  [
    ['AR', 'US', 'BR', 'MX'],
    ['MX', 'US', 'AR', 'BR'],
  ],
  [
    ['AR', 'MX'],
    ['MX', 'AR'],
  ],
  [
    ['BR', 'AR'],
    ['BR', 'AR'],
  ],
])('countries %j are listed as %j', (codes, expected) => {
  const result = codes.map((value) => ({ value, name: value, code: '1' }));
  const { country } = reduce(initialState, { type: 'RETRIEVE_CMS_COUNTRIES_SUCCESS', result });
  expect(country.countryContent.map(({ value }) => value)).toEqual(expected);
});

it('texts of a new language replace the old ones, and built-in texts only fill gaps', () => {
  const load = (type: string, texts: Record<string, string>) => ({
    type,
    results: [
      {
        languageBundleCode: 'NATIVE',
        result: {
          translations: Object.entries(texts).map(([code, copy]) => ({
            translation: { code, copy },
          })),
        },
      },
    ],
  });
  const { language } = reduce(
    initialState,
    load('RETRIEVE_MULTIPLE_LANGUAGE_BUNDLES_SUCCESS', { A: 'uno', B: 'dos', C: '' }),
    load('RETRIEVE_MULTIPLE_LANGUAGE_BUNDLES_SUCCESS', { A: 'one' }),
    load('SYNC_OFFLINE_MULTIPLE_BUNDLES_WITH_REHIDRATED_STORE_SUCCESS', { A: 'x', C: 'y', D: 'z' }),
  );
  expect(language.bundles.NATIVE).toEqual({ A: 'one', B: 'dos', C: 'y', D: 'z' });
});

it('the stored info of a destination stays if it cannot be loaded again', () => {
  const CUN = { secondaryImage: '/beach.png' };
  const { destinations } = reduce(
    initialState,
    {
      type: 'RETRIEVE_CMS_MULTIPLE_DESTINATION_INFO_SUCCESS',
      results: [{ airportCode: 'CUN', result: CUN }],
    },
    {
      type: 'RETRIEVE_CMS_MULTIPLE_DESTINATION_INFO_SUCCESS',
      results: [{ airportCode: 'CUN' }, { airportCode: 'MAD', result: {} }],
    },
  );
  expect(destinations.destinationInfo).toEqual({ CUN, MAD: {} });
});

it('a failed page request keeps the pages that are there', () => {
  const { components } = reduce(
    initialState,
    { type: 'RETRIEVE_CMS_CONTENT_COMPONENTS_SUCCESS', result: { legal: { components: [] } } },
    { type: 'RETRIEVE_CMS_CONTENT_COMPONENTS_FAIL' },
  );
  expect(components.componentsData).toHaveProperty('legal');
});

it('promotions are grouped by layout, and a group whose request fails keeps them unless the market has changed', () => {
  const queue = (type: string, ...promos: object[]) => ({
    type: `${type}_SUCCESS`,
    result: { promos: promos.map((promo) => ({ promo })) },
  });
  const personalized = { type: 'promotion-flights-is' };
  const results = [
    queue('RETRIEVE_HOME_PROMOTIONS', { type: 'A1-large-global' }, { type: 'AP3-small-promo' }),
    queue('RETRIEVE_LIST_PROMOTIONS', { Type: 'AP3-small-promo' }, personalized),
    queue('RETRIEVE_LOYALTY_CARDS'),
  ];
  const full = reduce(initialState, { type: 'RETRIEVE_PROMOTIONS_SUCCESS', results });
  expect(full.promotions).toMatchObject({
    homePromotions: [{ type: 'A1-large-global' }],
    sliderPromotions: [personalized],
    listPromotions: [{ Type: 'AP3-small-promo' }, personalized],
    indexInteractStudioPromotions: -1,
    requestSuccessful: true,
  });
  const failed = { type: 'RETRIEVE_PROMOTIONS_SUCCESS', results: results.slice(1) };
  const { promotions } = reduce(full, failed);
  expect(promotions.homePromotions).toHaveLength(1);
  expect(promotions.requestSuccessful).toBe(false);
  const abroad = { storefront: 'us', language: 'en' };
  const { promotions: remaining } = reduce(
    full,
    { type: 'RETRIEVE_PROMOTIONS', ...abroad },
    { type: 'RETRIEVE_PROMOTIONS_FAIL', ...abroad },
  );
  expect(remaining).toMatchObject({ homePromotions: [], listPromotions: [], loyalty: [] });
});

it('the campaign of the Home screen stays while other events are sent', () => {
  const offer = (destination: string, price: string) => ({
    attributes: { destination: { value: destination }, price: { value: price } },
  });
  const promotions = [offer('CUN', '1'), offer('CUN', '2'), offer('GDL', '3')];
  const { IS } = reduce(
    initialState,
    {
      type: 'INTERACTION_STUDIO_EVENTS_SUCCESS',
      event: 'Vista Homepage',
      results: { campaignResponses: [{ userGroup: 'Control', payload: { promotions } }] },
    },
    { type: 'INTERACTION_STUDIO_EVENTS' },
    { type: 'INTERACTION_STUDIO_EVENTS_SUCCESS', results: {} },
  );
  expect(IS).toMatchObject({
    iatas: ['CUN', 'CUN', 'GDL'],
    control: true,
    activeCampaign: true,
    isFetching: false,
    isHomeViewFetching: false,
  });
  expect(IS.promotionAttributes.CUN?.price).toBe('1');
});

it('the co-brand offer uses the first component of each kind and needs all five texts', () => {
  const body = { component: 'content-subsection-body', headline: 'Card', text: 'Fly' };
  const images = ['a', 'b'].map((image) => ({ component: 'content-image', image }));
  const button = { component: 'content-cta-button', buttonText: 'Go', buttonURL: 'https://x' };
  expect(getCobrandOffer([body, ...images, button])).toMatchObject({
    imageUrl: 'a',
    ctaLabel: 'Go',
  });
  expect(getCobrandOffer([body, ...images])).toBeNull();
});

it('rental cars are removed when the language changes', () => {
  const found = {
    type: 'RETRIEVE_CAR_RENTAL_OPTIONS_SUCCESS',
    pnrCode: 'ABIERT',
    result: { options: { _collection: [{ name: 'Compacto' }] } },
  };
  const market = { storefront: 'mx', language: 'en' };
  const switchToEnglish = { type: 'SET_STOREFRONT_AND_LANGUAGE_AND_DATA_SUCCESS', result: market };
  const getCar = ({ carRentals }: RootState) =>
    carRentals.carOptionsCollection.getCarOptionsByPnrCode('ABIERT');
  const before = reduce(initialState, found);
  expect(getCar(before)?.name).toBe('Compacto');
  expect(getCar(reduce(before, switchToEnglish))).toBeNull();
});
