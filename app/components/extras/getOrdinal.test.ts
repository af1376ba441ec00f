import { getOrdinal } from './getOrdinal';

test('a number that counts bags ends as its language wants it', () => {
  const count = (language: string) =>
    [1, 2, 3, 4, 7, 8, 9, 10, 11, 21, 22, 23].map((number) => getOrdinal(number, language));
  expect(count('es').join(' ')).toBe('era da ra ta ma va na ma ma era da ra');
  expect(count('en').join(' ')).toBe('st nd rd th th th th th th st nd rd');
});
