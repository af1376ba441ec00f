import type BookingTravelerSimplifiedModel from '#/models/booking/BookingTravelerSimplifiedModel';
import { listPassengerTypes } from '#/models/booking/searchCodes';
import { dateOfBirth } from '#/models/forms/dateOfBirth';
import { getSearchKey, type FlightSearch } from '#/reducers/bookingState';
import type { AppThunk, RootState } from '#/store/asyncActions';
import { leaveCart, saveFlightSearch } from '#/store/booking/bookingFlowActions';
import { hasBookingInProgress, shouldKeepTravelers } from '#/store/booking/bookingStatus';
import { getTravelersBySlot } from '#/store/booking/bookingTravelers';
import { fullyResetSeatmap } from '#/store/cart/seatmapActions';

const canContinueCart = (state: RootState, search: FlightSearch): boolean => {
  const [latestSearch] = state.booking.recentSearches;
  return (
    hasBookingInProgress(state) &&
    latestSearch !== undefined &&
    getSearchKey(latestSearch) === getSearchKey(search) &&
    (latestSearch.passengers.promoCode || '') === (search.passengers.promoCode || '')
  );
};

type Traveler = BookingTravelerSimplifiedModel;

/**
 * Assigns each traveler to a slot that fits their age on the day of the flight, or else to one of
 * their previous passenger type.
 */
const assignTravelerSlots = (travelers: readonly Traveler[], search: FlightSearch): Traveler[] => {
  const remaining = [...travelers];
  const takeFirst = (predicate: (person: Traveler) => boolean): Traveler | undefined => {
    const index = remaining.findIndex(predicate);
    return index < 0 ? undefined : remaining.splice(index, 1)[0];
  };
  const slotTypes = listPassengerTypes(search.passengers);
  const travelersByAge = slotTypes.map((paxType, passengerIndex) => {
    const slot = { paxType, departureDate: search.departing };
    return takeFirst((person) => !dateOfBirth(person.dateOfBirth, slot, { passengerIndex }));
  });
  const assigned: Traveler[] = [];
  for (const [index, type] of slotTypes.entries()) {
    const person = travelersByAge[index] ?? takeFirst(({ paxType }) => paxType === type);
    if (person) assigned[index] = person;
  }
  return assigned;
};

/**
 * Resets the booking, but keeps its travelers if the user searches for other flights soon. Later,
 * another person may be using the device.
 */
const resetBookingExceptTravelers =
  (search: FlightSearch): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const travelers = getTravelersBySlot(state).filter((traveler) => traveler !== undefined);
    dispatch(
      leaveCart(shouldKeepTravelers(state) ? assignTravelerSlots(travelers, search) : undefined),
    );
    dispatch(fullyResetSeatmap());
  };

/**
 * Begins to book what the user has searched for. The same search continues with its cart, or with
 * the selection of the expired one.
 */
export const startBooking =
  (search: FlightSearch): AppThunk =>
  (dispatch, getState) => {
    if (!canContinueCart(getState(), search)) dispatch(resetBookingExceptTravelers(search));
    dispatch(saveFlightSearch(search));
  };
