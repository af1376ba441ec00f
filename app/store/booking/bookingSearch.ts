import { createSelector } from 'reselect';

import { recordNonFatalError } from '#/config/recordNonFatalError';
import TranslateManager from '#/config/TranslateManager';
import { keyMirror } from '#/models/base/keyMirror';
import { getFareFamilyOffers } from '#/models/booking/fareFamilyOffers';
import type { FareType } from '#/models/booking/fareTypes';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import type { SearchForm } from '#/models/booking/searchForm';
import { getFormValues } from '#/reducers/form';
import type { RootState } from '#/store/asyncActions';

export const getSearchForm = (state: Pick<RootState, 'form'>): SearchForm =>
  getFormValues(state, BOOK_A_FLIGHT_FORM_ID);

const createSearchAirportSelector = (endpoint: 'origin' | 'destination') => (state: RootState) => {
  const airport = getSearchForm(state)[endpoint];
  return airport ? airport.code : undefined;
};
const getSearchOrigin = createSearchAirportSelector('origin');
const getSearchDestination = createSearchAirportSelector('destination');

export const getAvailableFaresByFamilyForBookingLeg = createSelector(
  [
    ({ airport }: RootState) => airport.airportsMapModel,
    getSearchOrigin,
    getSearchDestination,
    // The translated names depend on the loaded texts.
    ({ language }: RootState) => language.bundles,
  ],
  (airports, originCode, destinationCode) => {
    if (!originCode || !destinationCode) return [];
    const origin = airports.getAirportByCode(originCode);
    const destination = airports.getAirportByCode(destinationCode);
    if (!origin) recordNonFatalError('No originAirport', originCode);
    if (!destination) recordNonFatalError('No destinationAirport', destinationCode);
    if (!origin || !destination) return [];
    return getFareFamilyOffers(origin.region, destination.region).map((family) => ({
      ...family,
      name: TranslateManager.get(family.name),
      description: TranslateManager.get(family.description),
    }));
  },
);

export const getPreferredFares = (state: RootState): readonly FareType[] | undefined => {
  const preferredFamily = getSearchForm(state).fareFamily?.code;
  return getAvailableFaresByFamilyForBookingLeg(state).find(({ code }) => code === preferredFamily)
    ?.availableFares;
};

export type FareFamilyOffer = ReturnType<typeof getAvailableFaresByFamilyForBookingLeg>[number];

export const DestinationInfoSituation = keyMirror(
  'NO_AIRPORT',
  'INFO_FOR_AIRPORT',
  'NO_INFO_FOR_AIRPORT',
);

type DestinationInfo =
  | { situation: 'NO_AIRPORT' }
  | { situation: 'INFO_FOR_AIRPORT'; image: string | null }
  | { situation: 'NO_INFO_FOR_AIRPORT'; airport: string };

export const getBookingDestinationInfoSituation = createSelector(
  [getSearchDestination, ({ destinations }: RootState) => destinations.destinationInfo],
  (airport, infoByAirport): DestinationInfo => {
    if (!airport) return { situation: DestinationInfoSituation.NO_AIRPORT };
    const info = infoByAirport[airport];
    return info
      ? { situation: DestinationInfoSituation.INFO_FOR_AIRPORT, image: info.secondaryImage || null }
      : { situation: DestinationInfoSituation.NO_INFO_FOR_AIRPORT, airport };
  },
);
