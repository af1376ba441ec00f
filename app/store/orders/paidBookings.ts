import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { mayShareTravelers } from '#/models/booking/paidBooking';
import { isPaymentFor } from '#/reducers/orders';
import { getBookingSubject } from '#/store/api/bookingActions';
import type { AppThunk } from '#/store/asyncActions';
import { fetchPurchaseStatus } from '#/store/purchases/fetchPurchaseStatus';

import { orderAcknowledged } from './orderActions';
import { reconcileOrders } from './reconcileOrders';

export const acknowledgeBooking =
  (pnrCode: string): AppThunk =>
  (dispatch, getState) => {
    for (const order of getState().orders) {
      if (order.flow === 'BOOKING' && order.pnrCode === pnrCode) dispatch(orderAcknowledged(order));
    }
  };

/**
 * True if a traveler of the cart already has a paid booking for one of its flights, and the user
 * hasn't seen that yet.
 */
export const isAlreadyBooked =
  (cart: BookingShoppingCartUIModel): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const getUnseenOrders = () =>
      getState()
        .orders.filter(isPaymentFor(getBookingSubject(cart)))
        .filter((order) => order.state === 'paid' && !order.isTold)
        .filter((order) => mayShareTravelers(order, cart));
    if (getUnseenOrders().length > 0) await dispatch(reconcileOrders());
    for (const order of getUnseenOrders()) {
      // The hold has expired, so the flights can be booked again.
      if ((await dispatch(fetchPurchaseStatus(order.pnrCode))) === 'lapsed')
        dispatch(orderAcknowledged(order));
    }
    return getUnseenOrders().length > 0;
  };
