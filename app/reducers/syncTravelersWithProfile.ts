import { syncTravelerWithProfile, toPassenger } from '#/models/booking/profileTravelers';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';

import type { BookingState } from './bookingState';

export const syncTravelersWithProfile = (
  booking: BookingState,
  before: UserProfileUIModel,
  after: UserProfileUIModel,
): BookingState => {
  const { bookingShoppingCart, selectedPassengers = [] } = booking;
  const travelers = bookingShoppingCart?.travelerInfo?.collection.toArray().map(toPassenger) ?? [];
  const updatedPassengers = selectedPassengers.slice();
  let hasChanged = false;
  Object.assign(travelers, selectedPassengers).forEach((traveler, slot) => {
    const synced = traveler && syncTravelerWithProfile(traveler, before, after);
    if (!synced || synced === traveler) return;
    updatedPassengers[slot] = synced;
    hasChanged = true;
  });
  return hasChanged ? { ...booking, selectedPassengers: updatedPassengers } : booking;
};
