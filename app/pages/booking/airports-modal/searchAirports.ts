import type { AirportUIModel } from '#/models/trips/AirportsMapUIModel';

import { findAirports, type SearchableAirport } from './findAirports';

const CODE_LENGTH = 3;
const MAX_FUZZY_RESULTS = 6;

/** Tijuana's airport and the terminal at its border bridge: a search for one code finds both. */
const PAIRED_CODES: Readonly<Record<string, string | undefined>> = { tij: 'tjx', tjx: 'tij' };

export const searchAirports = (
  airports: readonly SearchableAirport[],
  searchText: string,
): AirportUIModel[] => {
  const order = searchText.length === CODE_LENGTH ? 'iataFirst' : 'cityFirst';
  const pairedCode = PAIRED_CODES[searchText.toLowerCase()];
  const searchTexts = pairedCode ? [searchText, pairedCode] : [searchText];
  return [
    ...new Set(
      searchTexts.flatMap((text) => findAirports(airports, text, order, MAX_FUZZY_RESULTS)),
    ),
  ];
};
