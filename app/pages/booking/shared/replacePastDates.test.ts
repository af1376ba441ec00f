import { setClock } from '#/platform/clock';

import { replacePastDates } from './replacePastDates';

afterEach(() => setClock());

test.each([
  ['2027-01-09', '2027-01-16', '2027-01-11', '2027-01-16'],
  ['2027-01-02', '2027-01-05', '2027-01-11', '2027-01-11'],
  // A trip that leaves today may return today.
  ['2027-01-10', '2027-01-10', '2027-01-10', '2027-01-10'],
  ['2027-01-09', '', '2027-01-11', ''],
  [undefined, undefined, undefined, undefined],
])(
  'on January 10, the dates %s and %s become %s and %s',
  (departing, returning, expectedDeparting, expectedReturning) => {
    setClock('2027-01-10T23:30:00');
    expect(replacePastDates({ departing, returning })).toEqual({
      departing: expectedDeparting,
      returning: expectedReturning,
    });
  },
);
