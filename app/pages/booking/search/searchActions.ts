import { isRouteUnavailable } from '#/models/booking/airportFilters';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import type { SearchForm } from '#/models/booking/searchForm';
import { type TripType, TripTypes } from '#/models/booking/tripTypes';
import type { FlightSearch } from '#/reducers/bookingState';
import { change } from '#/reducers/form';
import { closestAirportSelector } from '#/store/airportSelectors';
import type { AppThunk } from '#/store/asyncActions';
import {
  saveFlightSearch,
  setNewDepartingDate,
  setNewReturningDate,
} from '#/store/bookingFlowActions';
import { getSearchForm } from '#/store/bookingSearch';
import { hasBookingInProgress } from '#/store/bookingStatus';

import { replacePastDates } from '../shared/replacePastDates';
import { ONE_ADULT } from '../shared/openPassengerPicker';

/** Writes what differs. */
const updateSearchForm =
  (values: Partial<SearchForm>): AppThunk =>
  (dispatch, getState) => {
    const current = getSearchForm(getState());
    for (const field of Object.keys(values) as (keyof SearchForm)[]) {
      if (values[field] !== current[field]) {
        dispatch(change(BOOK_A_FLIGHT_FORM_ID, field, values[field]));
      }
    }
  };

/** A coupon that was typed before the app was closed has no part in another booking. */
export const clearStaleCoupon = (): AppThunk => (dispatch, getState) => {
  const { passengers } = getSearchForm(getState());
  if (passengers?.promoCode && !hasBookingInProgress(getState())) {
    dispatch(updateSearchForm({ passengers: { ...passengers, promoCode: null } }));
  }
};

/** Fills in what is known before anybody has said anything: a round trip for one, from the nearest airport. */
export const prefillSearch = (): AppThunk => (dispatch, getState) => {
  const { flightType, passengers, origin, destination } = getSearchForm(getState());
  const nearest = closestAirportSelector(getState());
  const airports = getState().airport.airportsMapModel.getAllAirports();
  const isClosed =
    nearest && destination && isRouteUnavailable(airports, nearest.code, destination.code);
  dispatch(
    updateSearchForm({
      flightType: flightType ?? TripTypes.ROUND_TRIP,
      // A coupon that was forgotten leaves a record without anybody in it.
      passengers: passengers?.ADULT ? passengers : ONE_ADULT,
      ...(!origin &&
        nearest?.city &&
        !isClosed && { origin: { code: nearest.code, city: nearest.city } }),
    }),
  );
};

/**
 * Who chose another day among the flights comes back to that day: the form says what the next search looks for,
 * and that search goes on with the same booking. A link may have filled in another trip by then, which has no part in it.
 */
export const applySelectedDays = (): AppThunk => (dispatch, getState) => {
  const { newDepartingDate, newReturningDate, recentSearches } = getState().booking;
  if (!newDepartingDate && !newReturningDate) return;
  const days = {
    ...(newDepartingDate && { departing: newDepartingDate }),
    ...(newReturningDate && { returning: newReturningDate }),
  };
  dispatch(updateSearchForm(days));
  dispatch(setNewDepartingDate(null));
  dispatch(setNewReturningDate(null));
  const [searched] = recentSearches;
  if (searched) dispatch(saveFlightSearch({ ...searched, ...days }));
};

/** The tab stays open for days: what has gone by meanwhile cannot be searched for. */
export const replacePastSearchDates = (): AppThunk => (dispatch, getState) =>
  dispatch(updateSearchForm(replacePastDates(getSearchForm(getState()))));

export const selectTripType =
  (flightType: TripType): AppThunk =>
  (dispatch, getState) => {
    if (getSearchForm(getState()).flightType === flightType) return;
    // The way back has no part in the fare any more.
    if (flightType === TripTypes.ONE_WAY) dispatch(updateSearchForm({ fareFamily: null }));
    dispatch(updateSearchForm({ flightType }));
  };

/** There and back change places. The fare family was chosen for the other way. */
export const swapAirports = (): AppThunk => (dispatch, getState) => {
  const { origin = '', destination = '' } = getSearchForm(getState());
  dispatch(updateSearchForm({ origin: destination, destination: origin, fareFamily: null }));
};

/** Brings back all that an earlier search was made of. */
export const restoreSearch =
  ({ origin, destination, departing, returning, passengers, ...search }: FlightSearch): AppThunk =>
  (dispatch) =>
    dispatch(
      updateSearchForm({
        flightType: search.flightType as TripType,
        origin,
        destination,
        ...replacePastDates({ departing, returning: returning ?? '' }),
        passengers,
        fareFamily: (search as SearchForm).fareFamily ?? null,
      }),
    );
