import { createSelector } from 'reselect';

import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import type { Leg } from '#/models/booking/Leg';
import { filterByFareFamily, sortAsRecommended, sortLegs } from '#/models/booking/legOrder';
import { TripTypes } from '#/models/booking/tripTypes';
import { NON_STOP } from '#/models/cart/carriers';
import type { FlightFilters, FlightSearch } from '#/reducers/booking';
import { getFormValues } from '#/reducers/form';
import type { RootState } from '#/store/asyncActions';

type State = Pick<RootState, 'booking' | 'form'>;
type OfLeg = [state: State, legIndex: number];

const NO_LEGS: readonly Leg[] = [];

/** What the search form says. A link may have filled only a part of it. */
export const getSearch = (state: State) =>
  getFormValues(state, BOOK_A_FLIGHT_FORM_ID) as Partial<FlightSearch>;

// The days that are searched: those of the form, until others are chosen on the results

export const getBookingDepartingDate = (state: State): string | null =>
  state.booking.newDepartingDate ?? getSearch(state).departing ?? null;

export const getBookingReturningDate = (state: State): string | null =>
  state.booking.newReturningDate ?? getSearch(state).returning ?? null;

/** The search as the airline reads it: MEX_CUN_2026-05-01.CUN_MEX_2026-05-08 */
export const getBookingItinerary = (state: State): string => {
  const { origin, destination, flightType } = getSearch(state);
  const [from, to] = [origin?.code, destination?.code];
  const outward = [from, to, getBookingDepartingDate(state)];
  const homeward = [to, from, getBookingReturningDate(state)];
  const legs = flightType === TripTypes.ROUND_TRIP ? [outward, homeward] : [outward];
  return legs.map((leg) => leg.join('_')).join('.');
};

// What the airline has found

const getOffer = ({ booking }: State, legIndex: number) =>
  booking.detailedFares?.collection?.[legIndex];

export const getBookingNumberOfLegs = ({ booking }: State): number =>
  booking.detailedFares?.collection?.length ?? 0;

/** The airport fee of one passenger on a leg, where there is one. */
export const getBookingTUAPricebyLegToSelect = (...asked: OfLeg): number | null => {
  const { enabledTUA, priceTaxTUA } = getOffer(...asked) ?? {};
  return enabledTUA ? (Object.values(priceTaxTUA ?? {})[0] ?? null) : null;
};

// The list of a leg

export const getBookingFilters = (
  { booking }: State,
  legIndex: number,
): FlightFilters | undefined => booking.filters?.[legIndex];

export const countFilters = (filters: FlightFilters = {}): number =>
  Object.values(filters).filter((value) => value && value !== 'recommended').length;

export const getBookingFiltersCount = (...asked: OfLeg): number =>
  countFilters(getBookingFilters(...asked));

/** All flights of a leg, the best ones first. */
const getLegs = createSelector(
  [
    (...asked: OfLeg) => getOffer(...asked)?.collection ?? NO_LEGS,
    ({ booking }: State) => booking.detailedFares?.isSortingFlight,
  ],
  (legs, isSorted): readonly Leg[] => (isSorted ? legs : sortAsRecommended(legs)),
);

const isNonStop = ({ segments }: Leg): boolean => segments?.legType === NON_STOP;

export const getNonStopLegs = createSelector([getLegs], (legs) => legs.filter(isNonStop));

/** The flights that the airline flies itself, all the way. */
export const getQVLegs = createSelector([getLegs], (legs) =>
  legs.filter((leg) => leg.isSolelyOperatedByQV()),
);

/** The flights of a leg as they are shown: filtered, and in the chosen order. */
export const getBookingLegsCollectionsFiltered = createSelector(
  [getLegs, getBookingFilters],
  (legs, filters): readonly Leg[] => {
    const { nonStop, QVLeg, fareFamily, sortBy } = filters ?? {};
    const shown = (fareFamily ? filterByFareFamily(legs, fareFamily) : legs).filter(
      (leg) => (!nonStop || isNonStop(leg)) && (!QVLeg || leg.isSolelyOperatedByQV()),
    );
    return sortBy && sortBy !== 'recommended' ? sortLegs(shown, sortBy) : shown;
  },
);
