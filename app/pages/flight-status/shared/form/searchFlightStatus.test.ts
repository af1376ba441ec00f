import TranslateManager from '#/config/TranslateManager';
import { setClock } from '#/platform/clock';
import { rootReducer, type RootState } from '#/reducers/rootReducer';
import type { AppDispatch } from '#/store/asyncActions';

import { formConfig } from './formConfig';
import { searchFlightStatus } from './searchFlightStatus';
import { getInitialValues, type SearchValues } from './searchValues';

const cancun = { code: 'CUN', city: 'Cancún', country: 'México' };
const values: SearchValues = {
  lookupType: 'AIRPORTS',
  origin: { ...cancun, code: 'MEX' },
  destination: cancun,
  flightNumber: '412',
  dayOfSearch: 'TOMORROW',
};

beforeAll(() => {
  TranslateManager.getInstance().setStore({
    getState: () => ({ language: { language: 'es', bundles: {} } }),
  });
  setClock('2026-12-31T18:00:00');
});
afterAll(() => setClock());

test.each([
  ['AIRPORTS', { origin: 'MEX', destination: 'CUN' }, 'MEX | CUN'],
  ['FLIGHT_NUMBER', { flightNumber: '412' }, '412'],
] as const)('a search by %s sends only its own fields', (lookupType, fields, searchBy) => {
  const sent: { type: unknown }[] = [];
  const dispatch = ((action: { type: unknown }) => sent.push(action)) as unknown as AppDispatch;
  const getState = (): RootState => rootReducer(undefined, { type: '' });
  searchFlightStatus({ ...values, lookupType })(dispatch, getState);
  expect(sent).toMatchObject([
    { date: '2027-01-01', search: { ...fields, date: '2027-01-01' } },
    { payload: { searchBy, dateSearched: 'NATIVE_FLIGHTSTATUS_TOMORROW' } },
    { payload: { lookupType, timestamp: '2026-12-31' } },
    { date: '2027-01-01' },
  ]);
  expect(Object.keys((sent[0] as unknown as { search: object }).search)).toHaveLength(
    Object.keys(fields).length + 1,
  );
});

test.each([
  ['2026-12-31', true],
  ['2026-12-30', true],
  ['2026-12-29', false],
  ['', true],
])('offers a search of "%s" again: %s', (timestamp, isOffered) => {
  const restored = { ...values, dayOfSearch: 'TODAY' };
  expect(getInitialValues({ ...values, timestamp })).toEqual(
    isOffered ? restored : formConfig.defaultValues,
  );
});
