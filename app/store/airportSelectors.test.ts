import { createAirportsMap } from '#/reducers/airportsMap';
import { rootReducer, type RootState } from '#/reducers/rootReducer';
import type { StorefrontData } from '#/reducers/storefront';

import { getNearbyAirports, getPopularDestinations } from './airportSelectors';

const empty = rootReducer(undefined, { type: '' });
const airportsMapModel = createAirportsMap([{ code: 'MEX' }, { code: 'CUN' }, { code: 'GDL' }]);

const withDestinations = (popularDestinations: string, origin?: string): RootState => ({
  ...empty,
  airport: { ...empty.airport, airportsMapModel, nearbyAirports: ['GDL', 'XXX', 'MEX'] },
  booking: { ...empty.booking, originAirport: origin ? { code: origin } : null },
  language: { ...empty.language, language: 'es' },
  storefront: {
    ...empty.storefront,
    storefront: 'mx',
    storefrontConfig: { mx: { es: { popularDestinations } as StorefrontData } },
  },
});

const codesOf = (airports: readonly { code: string }[]) => airports.map(({ code }) => code);

test.each([
  ['CUN,GDL', undefined, ['MEX', 'CUN', 'GDL']],
  ['GDL,MEX', undefined, ['GDL', 'MEX']],
  ['CUN, GDL', undefined, ['MEX', 'CUN']],
  ['', undefined, ['MEX']],
  ['CUN', 'MEX', ['CUN']],
])('popular destinations "%s" from %s', (setting, origin, codes) => {
  expect(codesOf(getPopularDestinations(withDestinations(setting, origin)))).toEqual(codes);
});

test('nearby airports keep their order, and no answer is always the same one', () => {
  expect(codesOf(getNearbyAirports(withDestinations('')))).toEqual(['GDL', 'MEX']);
  expect(getNearbyAirports(empty)).toBe(getPopularDestinations(empty));
});
