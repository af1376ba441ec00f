import { createAirportsMap } from '#/reducers/airportsMap';
import { makeState } from '#/reducers/stateFixtures';

import { change } from '#/reducers/form';
import { rootReducer } from '#/reducers/rootReducer';

import { getNearbyAirports, getPopularDestinations } from './airportSelectors';

test('nearby airports keep their order, and no answer is always the same one', () => {
  const empty = makeState();
  const airportsMapModel = createAirportsMap([{ code: 'MEX' }, { code: 'CUN' }, { code: 'GDL' }]);
  const nearbyAirports = ['GDL', 'XXX', 'MEX'];
  const airport = { ...empty.airport, airportsMapModel, nearbyAirports };
  expect(getNearbyAirports(makeState({ airport })).map(({ code }) => code)).toEqual(['GDL', 'MEX']);
  expect(getNearbyAirports(empty)).toBe(getNearbyAirports(makeState()));
});

test('the favourite destinations begin with the capital, and leave out where one is', () => {
  const empty = makeState();
  const airportsMapModel = createAirportsMap([{ code: 'MEX' }, { code: 'CUN' }, { code: 'GDL' }]);
  const config = { mx: { es: { popularDestinations: 'CUN,XXX,GDL' } } };
  const state = makeState({
    airport: { ...empty.airport, airportsMapModel },
    storefront: { ...empty.storefront, storefront: 'mx', storefrontConfig: config as never },
    language: { ...empty.language, language: 'es' },
  });
  const codesOf = (one: typeof state) => getPopularDestinations(one).map(({ code }) => code);
  expect(codesOf(state)).toEqual(['MEX', 'CUN', 'GDL']);
  const fromCancun = change('bookAFlight', 'origin', { code: 'CUN' });
  expect(codesOf(rootReducer(state, fromCancun))).toEqual(['MEX', 'GDL']);
  expect(getPopularDestinations(empty)).toEqual([]);
});
