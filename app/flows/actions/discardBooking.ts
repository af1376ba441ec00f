import { NavigationService } from '#/config/NavigationService';
import { mayShareTravelers } from '#/models/booking/paidBooking';
import type { Order } from '#/reducers/orders';
import { getBookingSubject } from '#/store/api/bookingActions';
import type { AppThunk } from '#/store/asyncActions';
import { resetBooking } from '#/store/bookingFlowActions';
import { getBookingCartId } from '#/store/bookingStatus';
import { acknowledgeBooking } from '#/store/orders/paidBookings';

/** Closes all that was opened for the booking, and gives it up. */
export const discardBooking = (): AppThunk<Promise<void>> => async (dispatch) => {
  await NavigationService.dismissAllModals();
  dispatch(resetBooking());
};

/** A booking is paid, and its confirmation closed. Another one that was begun meanwhile stays. */
export const clearPaidBooking =
  (pnrCode: string): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const { bookingShoppingCart: cart } = state.booking;
    const paid = state.orders.find((order) => order.pnrCode === pnrCode);
    const isBegunAnew = cart && mayShareTravelers(paid ?? {}, cart);
    const isOwn = ({ cartId, subject }: Order) =>
      cartId === getBookingCartId(state) || (isBegunAnew && subject === getBookingSubject(cart));
    if (state.orders.some((order) => order.pnrCode === pnrCode && isOwn(order)))
      dispatch(resetBooking());
    dispatch(acknowledgeBooking(pnrCode));
  };
