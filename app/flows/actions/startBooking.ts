import type BookingTravelerSimplifiedModel from '#/models/booking/BookingTravelerSimplifiedModel';
import { listPassengerTypes } from '#/models/booking/searchCodes';
import { dateOfBirth } from '#/models/forms/dateOfBirth';
import { getSearchKey, type FlightSearch } from '#/reducers/bookingState';
import type { AppThunk, RootState } from '#/store/asyncActions';
import { leaveCart, saveFlightSearch } from '#/store/bookingFlowActions';
import { getTravelersBySlot } from '#/store/bookingTravelers';
import { hasBookingInProgress, shouldKeepTravelers } from '#/store/bookingStatus';
import { fullyResetSeatmap } from '#/store/seatmapActions';

/** Whether a search is the one whose cart is still held, or whose flights are chosen again in a new one. */
const canContinueCart = (state: RootState, search: FlightSearch): boolean => {
  const [last] = state.booking.recentSearches;
  return (
    hasBookingInProgress(state) &&
    last !== undefined &&
    getSearchKey(last) === getSearchKey(search) &&
    (last.passengers.promoCode || '') === (search.passengers.promoCode || '')
  );
};

type Person = BookingTravelerSimplifiedModel;

/** Everybody takes a place of their age on the day of the flight, or else one of the kind that they had. */
const assignTravelerSlots = (people: readonly Person[], search: FlightSearch): Person[] => {
  const left = [...people];
  const take = (fits: (person: Person) => boolean): Person | undefined => {
    const index = left.findIndex(fits);
    return index < 0 ? undefined : left.splice(index, 1)[0];
  };
  const places = listPassengerTypes(search.passengers);
  const taken = places.map((paxType, passengerIndex) => {
    const place = { paxType, departureDate: search.departing };
    return take((person) => !dateOfBirth(person.dateOfBirth, place, { passengerIndex }));
  });
  const placed: Person[] = [];
  for (const [index, type] of places.entries()) {
    const person = taken[index] ?? take(({ paxType }) => paxType === type);
    if (person) placed[index] = person;
  }
  return placed;
};

/**
 * Forgets the booking but for the people: who looks for another day need not type them again, and who uses the same phone
 * later finds nobody.
 */
const resetBookingExceptTravelers =
  (search: FlightSearch): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const known = getTravelersBySlot(state).filter((person) => person !== undefined);
    dispatch(
      leaveCart(shouldKeepTravelers(state) ? assignTravelerSlots(known, search) : undefined),
    );
    dispatch(fullyResetSeatmap());
  };

/** Begins to book what was searched. The same search goes on with its cart, or with what that held. */
export const startBooking =
  (search: FlightSearch): AppThunk =>
  (dispatch, getState) => {
    if (!canContinueCart(getState(), search)) dispatch(resetBookingExceptTravelers(search));
    dispatch(saveFlightSearch(search));
  };
