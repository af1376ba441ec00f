import { createAirportsMap } from '#/reducers/airportsMap';
import { makeState } from '#/reducers/stateForTest';

import { getNearbyAirports } from './airportSelectors';

test('nearby airports keep their order, and no answer is always the same one', () => {
  const empty = makeState();
  const airportsMapModel = createAirportsMap([{ code: 'MEX' }, { code: 'CUN' }, { code: 'GDL' }]);
  const nearbyAirports = ['GDL', 'XXX', 'MEX'];
  const airport = { ...empty.airport, airportsMapModel, nearbyAirports };
  expect(getNearbyAirports(makeState({ airport })).map(({ code }) => code)).toEqual(['GDL', 'MEX']);
  expect(getNearbyAirports(empty)).toBe(getNearbyAirports(makeState()));
});
