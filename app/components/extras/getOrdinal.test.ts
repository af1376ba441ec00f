import { getOrdinal } from './getOrdinal';

test('ordinal numbers of bags end as Spanish and English require', () => {
  const listSuffixes = (language: string) =>
    [1, 2, 3, 4, 7, 8, 9, 10, 11, 21, 22, 23].map((number) => getOrdinal(number, language));
  expect(listSuffixes('es').join(' ')).toBe('era da ra ta ma va na ma ma era da ra');
  expect(listSuffixes('en').join(' ')).toBe('st nd rd th th th th th th st nd rd');
});
