import type { AirportUIModel } from '#/models/trips/AirportsMapUIModel';

import { normalizeString } from './normalizeString';

/** What counts first when several airports match: their code or their city. */
type AirportOrder = 'iataFirst' | 'cityFirst';

export interface SearchableAirport {
  airport: AirportUIModel;
  // Folded, and with a blank before each word.
  code: string;
  city: string;
  others: string;
}

const fold = (text = ''): string =>
  ` ${normalizeString(text)
    .toLowerCase()
    .replace(/[^\p{L}\p{N}]+/gu, ' ')
    .trim()}`;

/** Folds the texts of all airports once, so that no key press has to. */
export const toSearchable = (airports: readonly AirportUIModel[]): SearchableAirport[] =>
  airports.map((airport) => ({
    airport,
    code: fold(airport.code),
    city: fold(airport.city),
    others: fold([airport.alias, airport.airportName, airport.country].join(' ')),
  }));

/** The rank of a match, the best is 0. The text begins with a blank, so that it begins a word. */
const rank = (text: string, order: AirportOrder, { code, city, others }: SearchableAirport) => {
  const matches = [city.startsWith(text), city.includes(text), code.startsWith(text)];
  if (order === 'iataFirst') matches.unshift(code === text);
  return [...matches, others.includes(text)].indexOf(true);
};

/** Those of whose names each typed word begins one: "México DF" is a city and its alias, "Cancún (CUN)" has its code. */
const findByWords = (text: string, airports: readonly SearchableAirport[]): AirportUIModel[] => {
  const words = text.split(/(?= )/);
  return airports
    .filter(({ city, code, others }) =>
      words.every((word) => [city, code, others].some((names) => names.includes(word))),
    )
    .map(({ airport }) => airport);
};

/**
 * Whether a word of the names begins with the text once so many letters are put right: another one,
 * one too many, one missing, or two that changed places.
 */
const isFuzzyPrefix = (
  text: string,
  names: string,
  slips: number,
  wordAt: number,
  from = 0,
): boolean => {
  let [at, nameAt] = [from, wordAt];
  while (at < text.length && text[at] === names[nameAt]) {
    at += 1;
    nameAt += 1;
  }
  if (at === text.length) return true;
  if (slips === 0) return false;
  const isSwapped = text[at] === names[nameAt + 1] && text[at + 1] === names[nameAt];
  return (
    isFuzzyPrefix(text, names, slips - 1, nameAt + 1, at + 1) ||
    isFuzzyPrefix(text, names, slips - 1, nameAt, at + 1) ||
    isFuzzyPrefix(text, names, slips - 1, nameAt + 1, at) ||
    (isSwapped && isFuzzyPrefix(text, names, slips - 1, nameAt + 2, at + 2))
  );
};

const hasFuzzyWord = (text: string, names: string, slips: number): boolean => {
  for (let blank = 0; blank >= 0; blank = names.indexOf(' ', blank + 1)) {
    if (isFuzzyPrefix(text, names, slips, blank + 1)) return true;
  }
  return false;
};

/** Short texts would match everything. */
const getMaxTypos = ({ length }: string): number => (length < 4 ? 0 : length < 7 ? 1 : 2);

/** With few slips before many, and by the city before the other names. */
const findFuzzyMatches = (
  text: string,
  airports: readonly SearchableAirport[],
): AirportUIModel[] => {
  const found = new Set<AirportUIModel>();
  for (let slips = 1; slips <= getMaxTypos(text); slips += 1) {
    for (const names of ['city', 'others'] as const) {
      for (const entry of airports) {
        if (!found.has(entry.airport) && hasFuzzyWord(text, entry[names], slips)) {
          found.add(entry.airport);
        }
      }
    }
  }
  return [...found];
};

/**
 * The airports that a typed text may mean, the likeliest first; equally good ones keep their order.
 * Where no city, code or other name begins like it, its words are looked for one by one, and then up to `mostSimilar`
 * names that nearly do.
 */
export const findAirports = (
  airports: readonly SearchableAirport[],
  typed: string,
  order: AirportOrder,
  mostSimilar: number,
): AirportUIModel[] => {
  const text = fold(typed);
  const found = airports
    .map((entry) => ({ airport: entry.airport, rank: rank(text, order, entry) }))
    .filter((match) => match.rank >= 0)
    .sort((one, other) => one.rank - other.rank);
  if (found.length > 0) return found.map(({ airport }) => airport);
  const byWords = findByWords(text, airports);
  return byWords.length > 0
    ? byWords
    : findFuzzyMatches(text.trim(), airports).slice(0, mostSimilar);
};
