import type { AirportUIModel } from '#/models/trips/AirportsMapUIModel';

import { findAirports, type SearchableAirport } from './findAirports';

const CODE_LENGTH = 3;
/** Where no airport matches, this many are offered that nearly do. */
const MAX_FUZZY_RESULTS = 6;

/** Two terminals of one place: who looks for one may want the other. */
const TWINS: Readonly<Record<string, string | undefined>> = { tij: 'tjx', tjx: 'tij' };

/** The airports that a typed text may mean, the likeliest first. */
export const searchAirports = (
  airports: readonly SearchableAirport[],
  typed: string,
): AirportUIModel[] => {
  const order = typed.length === CODE_LENGTH ? 'iataFirst' : 'cityFirst';
  const twin = TWINS[typed.toLowerCase()];
  const texts = twin ? [typed, twin] : [typed];
  return [
    ...new Set(texts.flatMap((text) => findAirports(airports, text, order, MAX_FUZZY_RESULTS))),
  ];
};
