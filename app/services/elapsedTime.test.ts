import { setClock } from '#/platform/clock';

import { getMinutesSinceDate, getMonthsSinceDate } from './elapsedTime';

beforeEach(() => setClock('2026-12-22T10:00:00Z'));
afterEach(() => setClock());

it('returns the time from a date until now', () => {
  expect(getMinutesSinceDate('2026-12-22T09:58:30Z')).toBe(1.5);
  expect(getMonthsSinceDate('2026-10-22T10:00:00Z')).toBeCloseTo(2);
});

it.each([null, undefined, ''])('returns an empty date (%j) unchanged', (date) => {
  expect(getMinutesSinceDate(date)).toBe(date);
});
