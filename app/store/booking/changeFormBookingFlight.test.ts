import { createTestStore } from '#/components/page/pageTestUtils';
import { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import { change } from '#/reducers/form';
import { makeState } from '#/reducers/stateFixtures';

import { getSearchForm } from './bookingSearch';
import { changeFormBookingFlight } from './changeFormBookingFlight';

const COUNTRIES = { MEX: 'México', CUN: 'México', JFK: 'Estados Unidos', LAX: 'Estados Unidos ' };

const airportsMapModel = new AirportsMapUIModel(
  Object.fromEntries(Object.keys(COUNTRIES).map((code) => [code, { airportCode: code }])),
);
airportsMapModel.getAllAirports().forEach((airport) => {
  airport.country = COUNTRIES[airport.code as keyof typeof COUNTRIES];
});

it.each([
  ['origin', 'LAX', { origin: 'LAX', destination: undefined }],
  ['origin', 'CUN', { origin: 'CUN', destination: 'JFK' }],
  ['destination', 'CUN', { origin: 'MEX', destination: 'CUN' }],
  ['origin', 'JFK', { origin: 'JFK', destination: undefined }],
] as const)('with MEX to JFK, the %s %s gives %j', (field, code, expected) => {
  const { airport } = makeState();
  const store = createTestStore(makeState({ airport: { ...airport, airportsMapModel } }));
  store.dispatch(change('bookAFlight', 'origin', { code: 'MEX' }));
  store.dispatch(change('bookAFlight', 'destination', { code: 'JFK' }));
  store.dispatch(change('bookAFlight', 'fareFamily', { code: 'BASIC', name: 'Basic' }));
  store.dispatch(changeFormBookingFlight('bookAFlight', field, { code }));
  const { origin, destination, fareFamily } = getSearchForm(store.getState());
  const getCode = (airport: typeof origin) => (airport ? airport.code : undefined);
  expect({ origin: getCode(origin), destination: getCode(destination) }).toEqual(expected);
  expect(fareFamily).toBeNull();
});
