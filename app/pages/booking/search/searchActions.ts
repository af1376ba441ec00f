import { isRouteUnavailable } from '#/models/booking/airportFilters';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import type { SearchForm } from '#/models/booking/searchForm';
import { type TripType, TripTypes } from '#/models/booking/tripTypes';
import type { FlightSearch } from '#/reducers/bookingState';
import { change } from '#/reducers/form';
import type { AppThunk } from '#/store/asyncActions';
import {
  saveFlightSearch,
  setNewDepartingDate,
  setNewReturningDate,
} from '#/store/booking/bookingFlowActions';
import { getSearchForm } from '#/store/booking/bookingSearch';
import { hasBookingInProgress } from '#/store/booking/bookingStatus';
import { closestAirportSelector } from '#/store/content/airportSelectors';

import { replacePastDates } from '../shared/replacePastDates';
import { ONE_ADULT } from '../shared/openPassengerPicker';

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

/** A coupon from before a restart must not apply to a new booking. */
export const clearStaleCoupon = (): AppThunk => (dispatch, getState) => {
  const { passengers } = getSearchForm(getState());
  if (passengers?.promoCode && !hasBookingInProgress(getState())) {
    dispatch(updateSearchForm({ passengers: { ...passengers, promoCode: null } }));
  }
};

export const prefillSearch = (): AppThunk => (dispatch, getState) => {
  const { flightType, passengers, origin, destination } = getSearchForm(getState());
  const nearest = closestAirportSelector(getState());
  const airports = getState().airport.airportsMapModel.getAllAirports();
  const isRouteClosed =
    nearest && destination && isRouteUnavailable(airports, nearest.code, destination.code);
  dispatch(
    updateSearchForm({
      flightType: flightType ?? TripTypes.ROUND_TRIP,
      // A removed coupon can leave a record without passengers.
      passengers: passengers?.ADULT ? passengers : ONE_ADULT,
      ...(!origin &&
        nearest?.city &&
        !isRouteClosed && { origin: { code: nearest.code, city: nearest.city } }),
    }),
  );
};

/**
 * Copies the dates that the user has selected among the flights to the search form and to the last
 * search, so that the next search continues the same booking. The last search is used because a
 * link may have filled in another trip in the form.
 */
export const applySelectedDays = (): AppThunk => (dispatch, getState) => {
  const { newDepartingDate, newReturningDate, recentSearches } = getState().booking;
  if (!newDepartingDate && !newReturningDate) return;
  const selectedDates = {
    ...(newDepartingDate && { departing: newDepartingDate }),
    ...(newReturningDate && { returning: newReturningDate }),
  };
  dispatch(updateSearchForm(selectedDates));
  dispatch(setNewDepartingDate(null));
  dispatch(setNewReturningDate(null));
  const [lastSearch] = recentSearches;
  if (lastSearch) dispatch(saveFlightSearch({ ...lastSearch, ...selectedDates }));
};

/** The search tab can stay open for days, and past dates cannot be searched for. */
export const replacePastSearchDates = (): AppThunk => (dispatch, getState) =>
  dispatch(updateSearchForm(replacePastDates(getSearchForm(getState()))));

export const selectTripType =
  (flightType: TripType): AppThunk =>
  (dispatch, getState) => {
    if (getSearchForm(getState()).flightType === flightType) return;
    // The fare family was selected for a round trip.
    if (flightType === TripTypes.ONE_WAY) dispatch(updateSearchForm({ fareFamily: null }));
    dispatch(updateSearchForm({ flightType }));
  };

/** The fare family was selected for the opposite direction, so it is reset. */
export const swapAirports = (): AppThunk => (dispatch, getState) => {
  const { origin = '', destination = '' } = getSearchForm(getState());
  dispatch(updateSearchForm({ origin: destination, destination: origin, fareFamily: null }));
};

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
