import { createAirportsMap } from '#/reducers/airportsMap';
import { makeState } from '#/reducers/stateFixtures';

import { change } from '#/reducers/form';
import { rootReducer } from '#/reducers/rootReducer';

import { getNearbyAirports, getPopularDestinations } from './airportSelectors';

test('nearby airports keep their order, and an empty result is always the same array', () => {
  const empty = makeState();
  const airportsMapModel = createAirportsMap([{ code: 'MEX' }, { code: 'CUN' }, { code: 'GDL' }]);
  const nearbyAirports = ['GDL', 'XXX', 'MEX'];
  const airport = { ...empty.airport, airportsMapModel, nearbyAirports };
  expect(getNearbyAirports(makeState({ airport })).map(({ code }) => code)).toEqual(['GDL', 'MEX']);
  expect(getNearbyAirports(empty)).toBe(getNearbyAirports(makeState()));
});

test('popular destinations begin with the capital, and leave out the origin of the search', () => {
  const empty = makeState();
  const airportsMapModel = createAirportsMap([{ code: 'MEX' }, { code: 'CUN' }, { code: 'GDL' }]);
  const config = { mx: { es: { popularDestinations: 'CUN,XXX,GDL' } } };
  const state = makeState({
    airport: { ...empty.airport, airportsMapModel },
    storefront: { ...empty.storefront, storefront: 'mx', storefrontConfig: config as never },
    language: { ...empty.language, language: 'es' },
  });
  const getCodes = (current: typeof state) =>
    getPopularDestinations(current).map(({ code }) => code);
  expect(getCodes(state)).toEqual(['MEX', 'CUN', 'GDL']);
  const fromCancun = change('bookAFlight', 'origin', { code: 'CUN' });
  expect(getCodes(rootReducer(state, fromCancun))).toEqual(['MEX', 'GDL']);
  expect(getPopularDestinations(empty)).toEqual([]);
});
