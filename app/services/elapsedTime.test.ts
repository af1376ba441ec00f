import { setClock } from '#/platform/clock';

import {
  getMillisecondsSinceDate,
  getMinutesSinceDate,
  getMonthsSinceDate,
  isPastDate,
  isSameDate,
} from './elapsedTime';

beforeEach(() => setClock('2026-12-22T10:00:00Z'));
afterEach(() => setClock());

it('counts from a date to now', () => {
  expect(getMinutesSinceDate('2026-12-22T09:58:30Z')).toBe(1.5);
  expect(getMillisecondsSinceDate(new Date('2026-12-22T10:00:01Z'))).toBe(-1000);
  expect(getMonthsSinceDate('2026-10-22T10:00:00Z')).toBeCloseTo(2);
  expect(isPastDate('2026-12-22T10:00:00Z')).toBe(false);
  expect(isPastDate('2026-12-22T09:59:59.999Z')).toBe(true);
  expect(isSameDate('2026-12-22T10:00:00.000Z', '2026-12-22T10:00:00.001Z')).toBe(false);
});

it.each([null, undefined, ''])('answers an empty date (%j) itself', (date) => {
  expect(getMinutesSinceDate(date)).toBe(date);
  expect(isPastDate(date)).toBe(date);
  expect(isSameDate(new Date(), date)).toBe(date);
});
