import { isExpired } from './cards';

test('a card pays until its month has ended everywhere', () => {
  // In Tijuana it is still ten at night on the last of December.
  const now = new Date('2027-01-01T06:00:00Z');
  const months = ['2026-11', '2026-12', '2027-01', ''];
  expect(months.map((month) => isExpired(month, now))).toEqual([true, false, false, true]);
});
