import type { FormValues } from '#/models/forms/valuePath';
import { getAllPNRFromTripCollection } from '#/store/api/reservationSelectors';
import type { RootState } from '#/store/asyncActions';
import { getTravelerSlots } from '#/store/bookingTravelers';

/**
 * Returns what a guest has entered for the first passenger of a booking, or of the only trip on the
 * device. Several trips may be those of other people.
 */
export const getEnteredDetails = (state: RootState): FormValues => {
  const [trip, ...otherTrips] = getAllPNRFromTripCollection(state);
  const isOwnTrip = trip !== undefined && otherTrips.length === 0;
  const booked = isOwnTrip ? trip.carts.getAllCarts()[0]?.travelerInfo.first() : undefined;
  const { firstName, lastName, gender, email, dateOfBirth } =
    getTravelerSlots(state)[0]?.selectedPassenger ?? booked ?? {};
  return { firstName, lastName, gender, email, dateOfBirth };
};
