import type { AirportUIModel } from '#/models/trips/AirportsMapUIModel';

import { normalizeString } from './normalizeString';

/** What counts first when several airports match: their code or their city. */
export type AirportOrder = 'iataFirst' | 'cityFirst';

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

/**
 * How many letters have to be put right until the word begins with the text: one more, one less,
 * another one, or two that changed places.
 */
export const countSlips = (text: string, word: string): number => {
  let [beforeLast, last]: number[][] = [[], Array.from({ length: word.length + 1 }, (_, at) => at)];
  for (let row = 1; row <= text.length; row += 1) {
    const next = [row];
    for (let at = 1; at <= word.length; at += 1) {
      const isSame = text[row - 1] === word[at - 1];
      const hasSwapped = text[row - 1] === word[at - 2] && text[row - 2] === word[at - 1];
      next[at] = Math.min(
        last![at]! + 1,
        next[at - 1]! + 1,
        last![at - 1]! + (isSame ? 0 : 1),
        hasSwapped ? beforeLast![at - 2]! + 1 : Infinity,
      );
    }
    [beforeLast, last] = [last!, next];
  }
  return Math.min(...last!);
};

/** Short texts would match everything. */
const slipsAllowed = ({ length }: string): number => (length < 4 ? 0 : length < 7 ? 1 : 2);

const wordsFrom = (city: string): string[] =>
  [...city.matchAll(/ /g)].map(({ index }) => city.slice(index + 1));

const findSimilar = (text: string, airports: readonly SearchableAirport[]) => {
  const allowed = slipsAllowed(text);
  if (allowed === 0) return [];
  return airports
    .map(({ airport, city, others }) => ({
      airport,
      slips: Math.min(
        ...[...wordsFrom(city), ...wordsFrom(others)].map((words) =>
          countSlips(text, words.slice(0, text.length + allowed)),
        ),
      ),
    }))
    .filter(({ slips }) => slips <= allowed)
    .sort((one, other) => one.slips - other.slips);
};

/**
 * The airports that a typed text may mean, the likeliest first; equally good ones keep their order.
 * Where no city, code or other name begins like it, up to `mostSimilar` that nearly do.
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
  const matches =
    found.length > 0 ? found : findSimilar(text.trim(), airports).slice(0, mostSimilar);
  return matches.map(({ airport }) => airport);
};
