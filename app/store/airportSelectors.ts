import { createSelector } from 'reselect';

import type { AirportsMapUIModel, AirportUIModel } from '#/models/trips/AirportsMapUIModel';
import type { RootState } from '#/store/asyncActions';

import { getSearchForm } from './bookingSearch';
import { getStorefrontData } from './sessionSelectors';

/** One list for every empty answer, so that nobody takes it for a change. */
const NONE: readonly AirportUIModel[] = [];

const toAirports = (
  codes: readonly string[],
  airports: AirportsMapUIModel,
): readonly AirportUIModel[] =>
  codes.flatMap((code) => {
    const airport = airports.getAirportByCode(code);
    return airport ? [airport] : [];
  });

const getAirports = ({ airport }: RootState) => airport.airportsMapModel;

/** The airports of the last nearby look-up, in its order. */
export const getNearbyAirports = createSelector(
  [getAirports, ({ airport }: RootState) => airport.nearbyAirports],
  (airports, codes) => (codes.length > 0 ? toAirports(codes, airports) : NONE),
);

const MEXICO_CITY = 'MEX';

/** The favourite destinations of the market, without the origin of the search. */
export const getPopularDestinations = createSelector(
  [
    getAirports,
    (state: RootState) => getStorefrontData(state)?.popularDestinations,
    (state: RootState) => getSearchForm(state).origin || null,
  ],
  (airports, popular, origin) => {
    if (popular === undefined) return NONE;
    const codes = popular.split(',');
    const withCapital = codes.includes(MEXICO_CITY) ? codes : [MEXICO_CITY, ...codes];
    return toAirports(withCapital, airports).filter(({ code }) => code !== origin?.code);
  },
);

/** The airport nearest to the device, once that is known. */
export const closestAirportSelector = createSelector(
  [getAirports, ({ user }: RootState) => user.closestAirportCode],
  (airports, code) => (code ? airports.getAirportByCode(code) : null),
);

/** The two letters of the country where an airport lies: of itself it knows only the name. */
export const getCountryOfAirport = (
  { airport, country }: RootState,
  code = '',
): string | undefined => {
  const name = airport.airportsMapModel.getAirportByCode(code)?.country?.trim();
  return country.countryContent.find((each) => each.name === name)?.value;
};
