import { syncTravelerWithProfile, toPassenger } from '#/models/booking/profileTravelers';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';

import type { BookingState } from './bookingState';

/** The booking with its travellers as the member's profile has them now. */
export const syncTravelersWithProfile = (
  booking: BookingState,
  before: UserProfileUIModel,
  now: UserProfileUIModel,
): BookingState => {
  const { bookingShoppingCart, selectedPassengers = [] } = booking;
  const written = bookingShoppingCart?.travelerInfo?.collection.toArray().map(toPassenger) ?? [];
  const corrected = selectedPassengers.slice();
  let isNews = false;
  Object.assign(written, selectedPassengers).forEach((traveler, slot) => {
    const followed = traveler && syncTravelerWithProfile(traveler, before, now);
    if (!followed || followed === traveler) return;
    corrected[slot] = followed;
    isNews = true;
  });
  return isNews ? { ...booking, selectedPassengers: corrected } : booking;
};
