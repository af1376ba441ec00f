import { createSelector } from 'reselect';

import type { AirportsMapUIModel, AirportUIModel } from '#/models/trips/AirportsMapUIModel';
import type { RootState } from '#/store/asyncActions';
import { getSearchForm } from '#/store/booking/bookingSearch';
import { getStorefrontData } from '#/store/sessionSelectors';

/** One array for all empty results, so that `===` finds no change. */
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

export const getNearbyAirports = createSelector(
  [getAirports, ({ airport }: RootState) => airport.nearbyAirports],
  (airports, codes) => (codes.length > 0 ? toAirports(codes, airports) : NONE),
);

const MEXICO_CITY = 'MEX';

/**
 * The market's popular destinations without the origin of the search. Mexico City is always one of
 * them.
 */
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

export const closestAirportSelector = createSelector(
  [getAirports, ({ user }: RootState) => user.closestAirportCode],
  (airports, code) => (code ? airports.getAirportByCode(code) : null),
);

export const getCountryOfAirport = (
  { airport, country }: RootState,
  code = '',
): string | undefined => {
  const name = airport.airportsMapModel.getAirportByCode(code)?.country?.trim();
  return country.countryContent.find((entry) => entry.name === name)?.value;
};
