import { createSelector } from 'reselect';

import type { AirportsMapUIModel, AirportUIModel } from '#/models/trips/AirportsMapUIModel';
import type { RootState } from '#/store/asyncActions';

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

/** The airport nearest to the device, once that is known. */
export const closestAirportSelector = createSelector(
  [getAirports, ({ user }: RootState) => user.closestAirportCode],
  (airports, code) => (code ? airports.getAirportByCode(code) : null),
);
