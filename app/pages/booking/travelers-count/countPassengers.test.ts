import type { PassengerType } from '#/models/booking/passengerTypes';

import { countPassengers, getMaxCounts } from './countPassengers';

const toCounts = (text: string) => {
  const [ADULT = 0, CHILD = 0, INFANT = 0] = text.split(' ').map(Number);
  return { ADULT, CHILD, INFANT };
};

// The numbers in a text are those of adults, children and infants.
test.each<[string, PassengerType, number, string, string | undefined]>([
  ['1 0 0', 'ADULT', 0, '1 0 0', 'CHILDREN'],
  ['3 0 2', 'ADULT', 1, '1 0 1', undefined],
  ['2 0 2', 'ADULT', 0, '1 0 1', 'CHILDREN'],
  ['3 4 0', 'INFANT', 1, '3 4 0', 'LIMIT'],
  ['3 3 1', 'CHILD', 4, '3 3 1', 'LIMIT'],
  ['2 1 1', 'ADULT', 5, '5 1 1', undefined],
])('%s, after the number of %s is set to %i', (before, type, newCount, after, warning) => {
  const changed = countPassengers(toCounts(before), type, newCount, 7);
  expect(changed).toEqual({ counts: toCounts(after), warning });
});

test('there are never more infants than adults, and the other counters go one above the limit, which shows the warning', () => {
  expect(getMaxCounts(toCounts('3 4 0'), 7)).toEqual(toCounts('4 5 1'));
  expect(getMaxCounts(toCounts('1 0 1'), 7)).toEqual(toCounts('7 6 1'));
});
