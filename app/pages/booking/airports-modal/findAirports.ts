import type { AirportUIModel } from '#/models/trips/AirportsMapUIModel';

import { normalizeString } from './normalizeString';

type AirportOrder = 'iataFirst' | 'cityFirst';

export interface SearchableAirport {
  airport: AirportUIModel;
  // Normalized text with a space before each word, so that `includes(' x')` finds words that begin
  // with x.
  code: string;
  city: string;
  others: string;
}

const normalizeWords = (text = ''): string =>
  ` ${normalizeString(text)
    .toLowerCase()
    .replace(/[^\p{L}\p{N}]+/gu, ' ')
    .trim()}`;

export const toSearchable = (airports: readonly AirportUIModel[]): SearchableAirport[] =>
  airports.map((airport) => ({
    airport,
    code: normalizeWords(airport.code),
    city: normalizeWords(airport.city),
    others: normalizeWords([airport.alias, airport.airportName, airport.country].join(' ')),
  }));

/**
 * Returns the rank of a match: 0 is the best, -1 is none. `text` must begin with a space, so that
 * it matches the start of a word.
 */
const rank = (text: string, order: AirportOrder, { code, city, others }: SearchableAirport) => {
  const matches = [city.startsWith(text), city.includes(text), code.startsWith(text)];
  if (order === 'iataFirst') matches.unshift(code === text);
  return [...matches, others.includes(text)].indexOf(true);
};

/**
 * Matches words that begin with `word`, or that it abbreviates, as "Gto" does "Guanajuato". Two
 * letters would abbreviate too many words.
 */
const createWordPattern = (word: string): RegExp =>
  new RegExp(word.length < 3 ? ` ${word}` : ` (${word}|${[...word].join('[^ ]*')}( |$))`);

/**
 * Returns the airports whose names match each of the searched words: "México DF" matches a city and
 * its alias, "Cancún (CUN)" a city and its code.
 */
const findByWords = (text: string, airports: readonly SearchableAirport[]): AirportUIModel[] => {
  const patterns = text.trim().split(' ').map(createWordPattern);
  return airports
    .filter(({ city, code, others }) =>
      patterns.every((pattern) => pattern.test(`${city}${code}${others}`)),
    )
    .map(({ airport }) => airport);
};

/**
 * True if a word of `names` begins with `text` after at most `typos` corrections. A correction
 * replaces, inserts or deletes a letter, or swaps two neighbors.
 */
const isFuzzyPrefix = (
  text: string,
  names: string,
  typos: number,
  nameStart: number,
  textStart = 0,
): boolean => {
  let [textIndex, nameIndex] = [textStart, nameStart];
  while (textIndex < text.length && text[textIndex] === names[nameIndex]) {
    textIndex += 1;
    nameIndex += 1;
  }
  if (textIndex === text.length) return true;
  if (typos === 0) return false;
  const isSwapped =
    text[textIndex] === names[nameIndex + 1] && text[textIndex + 1] === names[nameIndex];
  return (
    isFuzzyPrefix(text, names, typos - 1, nameIndex + 1, textIndex + 1) ||
    isFuzzyPrefix(text, names, typos - 1, nameIndex, textIndex + 1) ||
    isFuzzyPrefix(text, names, typos - 1, nameIndex + 1, textIndex) ||
    (isSwapped && isFuzzyPrefix(text, names, typos - 1, nameIndex + 2, textIndex + 2))
  );
};

const hasFuzzyWord = (text: string, names: string, typos: number): boolean => {
  for (let spaceIndex = 0; spaceIndex >= 0; spaceIndex = names.indexOf(' ', spaceIndex + 1)) {
    if (isFuzzyPrefix(text, names, typos, spaceIndex + 1)) return true;
  }
  return false;
};

/** Short texts allow no typos, as they would match every airport. */
const getMaxTypos = ({ length }: string): number => (length < 4 ? 0 : length < 7 ? 1 : 2);

const findFuzzyMatches = (
  text: string,
  airports: readonly SearchableAirport[],
): AirportUIModel[] => {
  const found = new Set<AirportUIModel>();
  for (let typos = 1; typos <= getMaxTypos(text); typos += 1) {
    for (const names of ['city', 'others'] as const) {
      for (const entry of airports) {
        if (!found.has(entry.airport) && hasFuzzyWord(text, entry[names], typos)) {
          found.add(entry.airport);
        }
      }
    }
  }
  return [...found];
};

/**
 * Returns the airports that match the search text, the best match first. If no code, city or other
 * name begins with it, it searches for its words one by one, and then for up to `maxFuzzyMatches`
 * names with typos.
 */
export const findAirports = (
  airports: readonly SearchableAirport[],
  searchText: string,
  order: AirportOrder,
  maxFuzzyMatches: number,
): AirportUIModel[] => {
  const text = normalizeWords(searchText);
  const found = airports
    .map((entry) => ({ airport: entry.airport, rank: rank(text, order, entry) }))
    .filter((match) => match.rank >= 0)
    .sort((a, b) => a.rank - b.rank);
  if (found.length > 0) return found.map(({ airport }) => airport);
  const byWords = findByWords(text, airports);
  return byWords.length > 0
    ? byWords
    : findFuzzyMatches(text.trim(), airports).slice(0, maxFuzzyMatches);
};
