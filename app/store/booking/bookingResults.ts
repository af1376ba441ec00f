import { createSelector } from 'reselect';

import { toDate } from '#/config/dates/dateLibrary';
import { filterByFareFamily, type Leg } from '#/models/booking/Leg';
import { sortAsRecommended, sortLegs } from '#/models/booking/sortLegs';
import { parseItinerary } from '#/models/booking/searchCodes';
import { TripTypes } from '#/models/booking/tripTypes';
import { NON_STOP } from '#/models/cart/carriers';
import type { FlightFilters } from '#/reducers/bookingState';
import type { RootState } from '#/store/asyncActions';

import { getSearchForm } from './bookingSearch';

type State = Pick<RootState, 'booking' | 'form'>;
type LegArgs = [state: State, legIndex: number];

const NO_LEGS: readonly Leg[] = [];

export const getBookingDepartingDate = (state: State): string =>
  state.booking.newDepartingDate ?? getSearchForm(state).departing ?? '';

export const getBookingReturningDate = (state: State): string =>
  state.booking.newReturningDate ?? getSearchForm(state).returning ?? '';

export const isSearchDateInPast = (state: State): boolean => {
  const day = getBookingDepartingDate(state);
  return day !== '' && day < toDate().format('YYYY-MM-DD');
};

export const getSearchedRoute = (state: State) => {
  const { origin, destination } = getSearchForm(state);
  return { origin: origin || null, destination: destination || null };
};

export const isRoundTripSearched = (state: State): boolean =>
  getSearchForm(state).flightType === TripTypes.ROUND_TRIP;

/** The search in the API's format: MEX_CUN_2026-05-01.CUN_MEX_2026-05-08 */
export const getBookingItinerary = createSelector(
  [getSearchForm, getBookingDepartingDate, getBookingReturningDate],
  ({ origin, destination, flightType }, departing, returning): string => {
    const from = origin ? origin.code : '';
    const to = destination ? destination.code : '';
    const outbound = { departure: from, arrival: to, date: departing };
    const inbound = { departure: to, arrival: from, date: returning };
    const isRoundTrip = flightType === TripTypes.ROUND_TRIP;
    return parseItinerary(isRoundTrip ? [outbound, inbound] : [outbound]);
  },
);

/**
 * Changes when the offers for the next leg have to be fetched again: they depend on the whole trip,
 * and on fares that a selected premium seat has upgraded.
 */
export const getNextLegSearchKey = createSelector(
  [getBookingItinerary, ({ booking }: State) => booking.faresBeforeSeats],
  (itinerary, fares = []): string =>
    [itinerary, ...fares.map(({ legCode, upgradedTo }) => legCode + upgradedTo)].join(),
);

/**
 * True if the outbound flight lands on the day of the return flight, or later. Some return flights
 * of that day have then already left.
 */
export const isLandingOnReturnDate = (state: State): boolean => {
  const landing =
    state.booking.bookingShoppingCart?.fareChoices?.getLastSegment(0)?.arrivalDateTime;
  return Boolean(landing && landing >= getBookingReturningDate(state));
};

const getLegOffer = ({ booking }: State, legIndex: number) =>
  booking.detailedFares?.collection?.[legIndex];

export const getBookingTUAPricebyLegToSelect = (...legArgs: LegArgs): number | null => {
  const { enabledTUA, priceTaxTUA } = getLegOffer(...legArgs) ?? {};
  return enabledTUA ? (Object.values(priceTaxTUA ?? {})[0] ?? null) : null;
};

export const getBookingFilters = (
  { booking }: State,
  legIndex: number,
): FlightFilters | undefined => booking.filters?.[legIndex];

export const countActiveFilters = (filters: FlightFilters = {}): number =>
  Object.values(filters).filter((value) => value && value !== 'recommended').length;

export const getBookingFiltersCount = (...legArgs: LegArgs): number =>
  countActiveFilters(getBookingFilters(...legArgs));

export const getFlightOptions = createSelector(
  [
    (...legArgs: LegArgs) => getLegOffer(...legArgs)?.collection ?? NO_LEGS,
    ({ booking }: State) => booking.detailedFares?.isSortingFlight,
  ],
  (legs, isSorted): readonly Leg[] => (isSorted ? legs : sortAsRecommended(legs)),
);

const getFlightOptionsInFamily = createSelector(
  [getFlightOptions, (...legArgs: LegArgs) => getBookingFilters(...legArgs)?.fareFamily],
  (legs, family) => (family ? filterByFareFamily(legs, family) : legs),
);

const isNonStop = ({ segments }: Leg): boolean => segments?.legType === NON_STOP;

export const getNonStopLegs = createSelector([getFlightOptionsInFamily], (legs) =>
  legs.filter(isNonStop),
);

export const getQVLegs = createSelector([getFlightOptionsInFamily], (legs) =>
  legs.filter((leg) => leg.isSolelyOperatedByQV()),
);

export const getBookingLegsCollectionsFiltered = createSelector(
  [getFlightOptionsInFamily, getBookingFilters],
  (legs, filters): readonly Leg[] => {
    const { nonStop, QVLeg, sortBy } = filters ?? {};
    const filteredLegs = legs.filter(
      (leg) => (!nonStop || isNonStop(leg)) && (!QVLeg || leg.isSolelyOperatedByQV()),
    );
    return sortBy && sortBy !== 'recommended' ? sortLegs(filteredLegs, sortBy) : filteredLegs;
  },
);
