import { setClock } from '#/platform/clock';

import { clearPastDates } from './clearPastDates';

afterEach(() => setClock());

test.each([
  ['2027-01-09', '2027-01-16', '', ''],
  ['2027-01-12', '2027-01-11', '2027-01-12', ''],
  // A trip that leaves today may return today.
  ['2027-01-10', '2027-01-10', '2027-01-10', '2027-01-10'],
  [undefined, undefined, undefined, undefined],
])(
  'on January 10, the dates %s and %s become %s and %s',
  (departing, returning, expectedDeparting, expectedReturning) => {
    setClock('2027-01-10T23:30:00');
    expect(clearPastDates({ departing, returning })).toEqual({
      departing: expectedDeparting,
      returning: expectedReturning,
    });
  },
);
