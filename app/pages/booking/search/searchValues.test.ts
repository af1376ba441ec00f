import { setClock } from '#/platform/clock';

import { formIsValid, ONE_ADULT, renewDates } from './searchValues';

afterEach(() => setClock());

test.each([
  ['2027-01-09', '2027-01-16', '2027-01-11', '2027-01-16'],
  ['2027-01-02', '2027-01-05', '2027-01-11', '2027-01-11'],
  // Whoever flies today returns today.
  ['2027-01-10', '2027-01-10', '2027-01-10', '2027-01-10'],
  ['2027-01-09', '', '2027-01-11', ''],
  [undefined, undefined, undefined, undefined],
])('on 10 January, %s to %s', (departing, returning, out, back) => {
  setClock('2027-01-10T23:30:00');
  expect(renewDates({ departing, returning })).toEqual({ departing: out, returning: back });
});

test('only a round trip needs the day of the return', () => {
  const search = {
    origin: { code: 'MEX' },
    destination: { code: 'CUN' },
    departing: '2027-01-10',
    passengers: ONE_ADULT,
  };
  expect(formIsValid({ ...search, flightType: 'ONE_WAY' })).toBe(true);
  expect(formIsValid({ ...search, flightType: 'ROUND_TRIP' })).toBe(false);
  expect(formIsValid({ ...search, flightType: 'ONE_WAY', destination: '' })).toBe(false);
});
