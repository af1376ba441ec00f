import { isBookingOpen } from '#/models/booking/isBookingOpen';
import { isLeftByAnother } from '#/reducers/leaving';
import type { AppThunk } from '#/store/asyncActions';
import { forgetSearches, resetBooking } from '#/store/bookingFlowActions';

/**
 * A booking that somebody has left here unasked waits for them alone: it knows who travels. One that is open is gone
 * on with at this moment.
 */
export const endBookingOfAnother =
  (member?: string | number): AppThunk =>
  (dispatch, getState) => {
    const { booking } = getState();
    if (!isLeftByAnother(booking, String(member)) || isBookingOpen(booking)) return;
    dispatch(resetBooking());
    dispatch(forgetSearches());
  };
