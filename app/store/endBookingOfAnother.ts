import { isBookingOpen } from '#/models/booking/isBookingOpen';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { isPerson } from '#/models/person/findKnownPerson';
import { isLeftByAnother } from '#/reducers/leaving';
import type { AppThunk } from '#/store/asyncActions';
import { forgetSearches, resetBooking } from '#/store/bookingFlowActions';

/**
 * A booking that somebody has left here unasked waits for them: it knows who travels. It stays for whoever flies with it
 * themselves, as they may have begun it anew as a guest. One that is open is gone on with at this moment.
 */
export const endBookingOfAnother =
  (member?: Pick<UserProfileUIModel, 'ffNumber' | 'passengerData'> | null): AppThunk =>
  (dispatch, getState) => {
    const { booking } = getState();
    if (!isLeftByAnother(booking, String(member?.ffNumber)) || isBookingOpen(booking)) return;
    if (member && booking.selectedPassengers?.some(isPerson(member.passengerData))) return;
    dispatch(resetBooking());
    dispatch(forgetSearches());
  };
