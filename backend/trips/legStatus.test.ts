/*
 * Checks that five minutes before departure a leg is closed for check-in, while one handled by a
 * partner airline reports that partner instead, since getCheckinStatus looks at the handling
 * before the doors.
 */
import { MINUTE } from '../network/clock';
import { Timetable } from '../network/timetable';
import { getCheckinStatus } from './legStatus';
import type { Leg } from './types';

test('check-in closes with the doors, unless a partner airline handles it', () => {
  const flight = { ...new Timetable().onRoute('MEX', 'CUN', '2027-02-01')[0]!, plan: 'as-planned' };
  const statusOf = (changes: Partial<Leg>) => {
    const leg = { code: flight.code, flights: [flight], fareType: 'COACH_CL', ...changes } as Leg;
    return getCheckinStatus(leg, flight.departsAt - 5 * MINUTE);
  };
  expect(statusOf({})).toBe('CLOSED');
  expect(statusOf({ handledBy: 'DL' })).toBe('CLOSED_GROUND_HANDLING_BY_DL');
});
