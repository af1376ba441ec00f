import { createSelector } from 'reselect';

import { toDate } from '#/config/dates/dateLibrary';
import { filterByFareFamily, type Leg } from '#/models/booking/Leg';
import { sortAsRecommended, sortLegs } from '#/models/booking/sortLegs';
import { parseItinerary } from '#/models/booking/searchCodes';
import { TripTypes } from '#/models/booking/tripTypes';
import { NON_STOP } from '#/models/cart/carriers';
import type { FlightFilters } from '#/reducers/bookingState';
import type { RootState } from '#/store/asyncActions';
import { getSearchForm } from '#/store/bookingSearch';

type State = Pick<RootState, 'booking' | 'form'>;
type LegArgs = [state: State, legIndex: number];

const NO_LEGS: readonly Leg[] = [];

// The days that are searched: those of the form, until others are chosen on the results

export const getBookingDepartingDate = (state: State): string =>
  state.booking.newDepartingDate ?? getSearchForm(state).departing ?? '';

export const getBookingReturningDate = (state: State): string =>
  state.booking.newReturningDate ?? getSearchForm(state).returning ?? '';

export const isSearchDateInPast = (state: State): boolean => {
  const day = getBookingDepartingDate(state);
  return day !== '' && day < toDate().format('YYYY-MM-DD');
};

/** The airports of the search. */
export const getSearchedRoute = (state: State) => {
  const { origin, destination } = getSearchForm(state);
  return { origin: origin || null, destination: destination || null };
};

export const isRoundTripSearched = (state: State): boolean =>
  getSearchForm(state).flightType === TripTypes.ROUND_TRIP;

/** The search as the airline reads it: MEX_CUN_2026-05-01.CUN_MEX_2026-05-08 */
export const getBookingItinerary = createSelector(
  [getSearchForm, getBookingDepartingDate, getBookingReturningDate],
  ({ origin, destination, flightType }, departing, returning): string => {
    const from = origin ? origin.code : '';
    const to = destination ? destination.code : '';
    const outward = { departure: from, arrival: to, date: departing };
    const homeward = { departure: to, arrival: from, date: returning };
    const isRoundTrip = flightType === TripTypes.ROUND_TRIP;
    return parseItinerary(isRoundTrip ? [outward, homeward] : [outward]);
  },
);

/** What is on sale for a further leg follows the whole trip, and the fares that seats in front have brought to it. */
export const getNextLegSearchKey = createSelector(
  [getBookingItinerary, ({ booking }: State) => booking.faresBeforeSeats],
  (itinerary, fares = []): string =>
    [itinerary, ...fares.map(({ legCode, upgradedTo }) => legCode + upgradedTo)].join(),
);

/** Whether the chosen way out lands only on the day of the way back: some flights of that day have left by then. */
export const isLandingOnReturnDate = (state: State): boolean => {
  const landing =
    state.booking.bookingShoppingCart?.fareChoices?.getLastSegment(0)?.arrivalDateTime;
  return Boolean(landing && landing >= getBookingReturningDate(state));
};

// What the airline has found

const getLegOffer = ({ booking }: State, legIndex: number) =>
  booking.detailedFares?.collection?.[legIndex];

/** The airport fee of one passenger on a leg, where there is one. */
export const getBookingTUAPricebyLegToSelect = (...asked: LegArgs): number | null => {
  const { enabledTUA, priceTaxTUA } = getLegOffer(...asked) ?? {};
  return enabledTUA ? (Object.values(priceTaxTUA ?? {})[0] ?? null) : null;
};

// The list of a leg

export const getBookingFilters = (
  { booking }: State,
  legIndex: number,
): FlightFilters | undefined => booking.filters?.[legIndex];

export const countActiveFilters = (filters: FlightFilters = {}): number =>
  Object.values(filters).filter((value) => value && value !== 'recommended').length;

export const getBookingFiltersCount = (...asked: LegArgs): number =>
  countActiveFilters(getBookingFilters(...asked));

/** All flights of a leg, the best ones first. */
export const getFlightOptions = createSelector(
  [
    (...asked: LegArgs) => getLegOffer(...asked)?.collection ?? NO_LEGS,
    ({ booking }: State) => booking.detailedFares?.isSortingFlight,
  ],
  (legs, isSorted): readonly Leg[] => (isSorted ? legs : sortAsRecommended(legs)),
);

/** Those of them that have a fare of the filtered family. */
const getFlightOptionsInFamily = createSelector(
  [getFlightOptions, (...asked: LegArgs) => getBookingFilters(...asked)?.fareFamily],
  (legs, family) => (family ? filterByFareFamily(legs, family) : legs),
);

const isNonStop = ({ segments }: Leg): boolean => segments?.legType === NON_STOP;

export const getNonStopLegs = createSelector([getFlightOptionsInFamily], (legs) =>
  legs.filter(isNonStop),
);

/** The flights that the airline flies itself, all the way. */
export const getQVLegs = createSelector([getFlightOptionsInFamily], (legs) =>
  legs.filter((leg) => leg.isSolelyOperatedByQV()),
);

/** The flights of a leg as they are shown: filtered, and in the chosen order. */
export const getBookingLegsCollectionsFiltered = createSelector(
  [getFlightOptionsInFamily, getBookingFilters],
  (legs, filters): readonly Leg[] => {
    const { nonStop, QVLeg, sortBy } = filters ?? {};
    const shown = legs.filter(
      (leg) => (!nonStop || isNonStop(leg)) && (!QVLeg || leg.isSolelyOperatedByQV()),
    );
    return sortBy && sortBy !== 'recommended' ? sortLegs(shown, sortBy) : shown;
  },
);
