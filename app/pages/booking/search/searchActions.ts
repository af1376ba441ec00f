import { isRouteClosed } from '#/models/booking/airportFilters';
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
import { hasBegunBooking } from '#/store/bookingStatus';

import { renewDates } from '../shared/renewDates';
import { ONE_ADULT } from '../shared/chooseParty';

/** Writes what differs. */
const write =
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
export const forgetCoupon = (): AppThunk => (dispatch, getState) => {
  const { passengers } = getSearchForm(getState());
  if (passengers?.promoCode && !hasBegunBooking(getState())) {
    dispatch(write({ passengers: { ...passengers, promoCode: null } }));
  }
};

/** Fills in what is known before anybody has said anything: a round trip for one, from the nearest airport. */
export const beginSearch = (): AppThunk => (dispatch, getState) => {
  const { flightType, passengers, origin, destination } = getSearchForm(getState());
  const nearest = closestAirportSelector(getState());
  const airports = getState().airport.airportsMapModel.getAllAirports();
  const isClosed =
    nearest && destination && isRouteClosed(airports, nearest.code, destination.code);
  dispatch(
    write({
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
export const takeOverChosenDays = (): AppThunk => (dispatch, getState) => {
  const { newDepartingDate, newReturningDate, recentSearches } = getState().booking;
  if (!newDepartingDate && !newReturningDate) return;
  const days = {
    ...(newDepartingDate && { departing: newDepartingDate }),
    ...(newReturningDate && { returning: newReturningDate }),
  };
  dispatch(write(days));
  dispatch(setNewDepartingDate(null));
  dispatch(setNewReturningDate(null));
  const [searched] = recentSearches;
  if (searched) dispatch(saveFlightSearch({ ...searched, ...days }));
};

/** The tab stays open for days: what has gone by meanwhile cannot be searched for. */
export const renewSearchDates = (): AppThunk => (dispatch, getState) =>
  dispatch(write(renewDates(getSearchForm(getState()))));

export const chooseTripType =
  (flightType: TripType): AppThunk =>
  (dispatch, getState) => {
    if (getSearchForm(getState()).flightType === flightType) return;
    // The way back has no part in the fare any more.
    if (flightType === TripTypes.ONE_WAY) dispatch(write({ fareFamily: null }));
    dispatch(write({ flightType }));
  };

/** There and back change places. The fare family was chosen for the other way. */
export const swapEnds = (): AppThunk => (dispatch, getState) => {
  const { origin = '', destination = '' } = getSearchForm(getState());
  dispatch(write({ origin: destination, destination: origin, fareFamily: null }));
};

/** Brings back all that an earlier search was made of. */
export const repeatSearch =
  ({ origin, destination, departing, returning, passengers, ...search }: FlightSearch): AppThunk =>
  (dispatch) =>
    dispatch(
      write({
        flightType: search.flightType as TripType,
        origin,
        destination,
        ...renewDates({ departing, returning: returning ?? '' }),
        passengers,
        fareFamily: (search as SearchForm).fareFamily ?? null,
      }),
    );
