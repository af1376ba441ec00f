import { NavigationService } from '#/config/NavigationService';
import { mayShareTravelers } from '#/models/booking/paidBooking';
import type { Order } from '#/models/purchases/order';
import { getBookingSubject } from '#/store/api/bookingActions';
import type { AppThunk } from '#/store/asyncActions';
import { resetBooking } from '#/store/booking/bookingFlowActions';
import { getBookingCartId } from '#/store/booking/bookingStatus';
import { acknowledgeBooking } from '#/store/orders/orderActions';

export const discardBooking = (): AppThunk<Promise<void>> => async (dispatch) => {
  await NavigationService.dismissAllModals();
  dispatch(resetBooking());
};

/**
 * Resets the booking when the confirmation of its payment is closed, also if the user has begun to
 * book the same flights for the same travelers again. Any other new booking stays.
 */
export const clearPaidBooking =
  (pnrCode: string): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const { bookingShoppingCart: cart } = state.booking;
    const paid = state.orders.find((order) => order.pnrCode === pnrCode);
    const hasSameTravelers = cart && mayShareTravelers(paid ?? {}, cart);
    const isForCurrentBooking = ({ cartId, subject }: Order) =>
      cartId === getBookingCartId(state) ||
      (hasSameTravelers && subject === getBookingSubject(cart));
    if (state.orders.some((order) => order.pnrCode === pnrCode && isForCurrentBooking(order)))
      dispatch(resetBooking());
    dispatch(acknowledgeBooking(pnrCode));
  };
