/*
 * Checks how CMS content is prepared for display: page components, storefronts, the closest
 * airport and campaign promotions. The functions are called directly with small literal inputs,
 * without any request. Several inputs contain a near miss, such as a duplicate with another price,
 * so that a step skipped or done in the wrong order changes the result.
 */
import { matchCampaign } from './campaignPromotions';
import { narrowClosestAirports } from './closestAirport';
import { generateJumplinks, parseCmsData, parseMultiField } from './components';
import { normalizeStorefronts } from './storefrontData';

beforeEach(() => {
  // `parseCmsData` warns about the components that it drops, which would clutter the test output.
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});

describe('page components', () => {
  it('omit those that cannot be rendered, and link the header to the others', () => {
    // The button has no `buttonURL` and the last type is unknown, so both are dropped. 'Maletas'
    // is then at position 1, which gives its link the id 'CMSComponent-1'.
    const page = generateJumplinks(
      parseCmsData([
        { component: 'content-header', type: 'textOnly', title: 'Equipaje', twoCol: 'false' },
        { component: 'content-section-header', title: 'Maletas', isInJumpLinks: '1' },
        { component: 'content-cta-button', buttonText: 'Ver' },
        { component: 'unheard-of' },
      ]),
    );
    expect(page).toHaveLength(2);
    expect(page[0]).toMatchObject({
      twoCol: false,
      jumpLinks: [{ text: 'Maletas', id: 'CMSComponent-1' }],
    });
  });

  it('parse structures that are sent as text', () => {
    const table = { component: 'content-table', head: '["a"]', body: '[["1"]]' };
    expect(parseCmsData([table])[0]!.body).toEqual([['1']]);
    expect(parseMultiField(' a\n|||b')).toEqual(['a', 'b']);
    expect(parseMultiField('{"a":1}|||b', true)).toEqual([{ a: 1 }, null]);
  });
});

it('keeps the valid storefronts, by code and language', () => {
  const storefront = { code: 'mx', languageCode: 'es', bannersBaggage20KgAPP: 'CKI MYB' };
  // The third storefront has `staticLinks` that are not valid JSON, and its country is absent from
  // the result.
  const map = normalizeStorefronts([
    { storefront },
    { storefront: { code: 'mx', languageCode: 'en', isExternal: 'true', docScanningApp: 'false' } },
    { storefront: { code: 'us', languageCode: 'en', staticLinks: '{broken' } },
  ]);
  expect(Object.keys(map)).toEqual(['mx']);
  // Fields that were not sent get defaults, and the text 'CKI MYB' is split into one flag for each
  // place: CKI is on and BKN off.
  expect(map.mx!.es).toMatchObject({
    isExternal: false,
    docScanningApp: false,
    contactNumber: '',
    bannerBaggage20KgBKN: false,
    bannerBaggage20KgCKI: true,
  });
  // A `docScanningApp` that was sent keeps its text, whereas `isExternal` becomes a boolean.
  expect(map.mx!.en).toMatchObject({ isExternal: true, docScanningApp: 'false' });
});

describe('the closest airport', () => {
  const createAirport = (airportCode: string, state: string, store: string, city: string) => ({
    airportCode,
    state,
    store,
    city,
  });
  // ZLO shares its state and city with GDL but belongs to another storefront, so it would show up
  // in the first case if the storefront were not compared.
  const airports = [
    createAirport('GDL', 'JAL', 'MX', 'Guadalajara'),
    createAirport('PVR', 'JAL', 'MX', 'Puerto Vallarta'),
    createAirport('ZLO', 'JAL', 'US', 'Guadalajara'),
    createAirport('MTY', 'NLE', 'MX', 'Monterrey'),
  ];
  // For TEQUILA the state leaves GDL, PVR and ZLO, the storefront removes ZLO, and the city
  // matches none, so that step is skipped. For TX no state matches, and the storefront is applied
  // to all four airports.
  it.each([
    ['by state, storefront and city', 'MX', 'JAL', 'GUADALAJARA', ['GDL']],
    ['by state and storefront', 'MX', 'JAL', 'TEQUILA', ['GDL', 'PVR']],
    ['to Mexico City in Mexican states without an airport', 'MX', 'ZAC', '', ['MEX']],
    ['by storefront abroad', 'US', 'TX', '', ['GDL', 'PVR', 'MTY']],
  ])('is narrowed %s', (_, country, state, city, codes) => {
    const found = narrowClosestAirports(airports, { storefront: 'mx', country, state, city });
    expect(found.map(({ airportCode }) => airportCode)).toEqual(codes);
  });
});

describe('promotions of a campaign', () => {
  const card = (iata: string, price = '100') => ({ iata, price });
  // The duplicates cost 999, so the price shows which of two cards for a destination was kept.
  const content = {
    items: [card('CUN'), card('GDL'), card('CUN', '999')],
    optionsForMoreDestinations: {
      moreDestinationsExtra: [card('GDL', '999'), card('MTY'), card('TIJ')],
      moreOptions: { term_and_conditions: '<p>Sujeto a <b>cambios</b></p>' },
    },
  };

  it('are for three different destinations, at the price of the campaign', () => {
    // `priceMin` is deliberately the higher amount: the field decides, not the lower price.
    const attributes = { CUN: { price: '$9,000', priceMin: '$12,400' } };
    const { items, CMSPromosMatchedIS } = matchCampaign(content, false, attributes);
    expect(items.map(({ iata, price }) => [iata, price])).toEqual([
      ['CUN', '12400'],
      ['GDL', '100'],
      ['MTY', '100'],
    ]);
    expect(items[0]!.terms).toBe('Sujeto a cambios');
    // Both CUN items are covered by the campaign, and the codes are collected before duplicates
    // are dropped.
    expect(CMSPromosMatchedIS).toEqual(['CUN', 'CUN']);
  });

  it('are for other destinations at their own price in the control group', () => {
    // MTY has a campaign price of $1 but keeps its own 100, and GDL costs 999 because the control
    // group takes it from the extras.
    const { items } = matchCampaign(content, true, { MTY: { price: '$1' } });
    expect(items.map(({ iata, price }) => [iata, price])).toEqual([
      ['GDL', '999'],
      ['MTY', '100'],
      ['TIJ', '100'],
    ]);
  });
});
