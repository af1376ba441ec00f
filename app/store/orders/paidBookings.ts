import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { mayShareTravelers, includesAllTravelers } from '#/models/booking/paidBooking';
import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import { isPaymentFor } from '#/reducers/orders';
import { getBookingSubject } from '#/store/api/bookingActions';
import type { AppThunk } from '#/store/asyncActions';
import { fetchPurchaseStatus } from '#/store/purchases/fetchPurchaseStatus';

import { orderAcknowledged } from './orderActions';
import { reconcileOrders } from './reconcileOrders';

/** Marks the confirmation of a new booking as seen. */
export const acknowledgeBooking =
  (pnrCode: string): AppThunk =>
  (dispatch, getState) => {
    for (const order of getState().orders) {
      if (order.flow === 'BOOKING' && order.pnrCode === pnrCode) dispatch(orderAcknowledged(order));
    }
  };

/**
 * Finds an earlier payment for the same flights and travelers whose result the user hasn't seen, so
 * that nothing is paid for twice. Returns its purchase. Returns 'already-booked' if the purchase
 * can't be loaded, or if a traveler already has a booking for one of the flights.
 */
export const findEarlierPurchase =
  (
    cart: BookingShoppingCartUIModel,
  ): AppThunk<Promise<BookingPurchase | 'already-booked' | undefined>> =>
  async (dispatch, getState) => {
    const subject = getBookingSubject(cart);
    const getUnseenOrders = () =>
      getState()
        .orders.filter(isPaymentFor(subject))
        .filter(({ state, isTold }) => state === 'paid' && !isTold);
    if (getUnseenOrders().length === 0) return undefined;
    await dispatch(reconcileOrders());
    for (const order of getUnseenOrders()) {
      const hasSameTraveler = mayShareTravelers(order, cart);
      const status = hasSameTraveler && (await dispatch(fetchPurchaseStatus(order.pnrCode)));
      // The hold has expired, so the flights can be booked again.
      if (status === 'lapsed') dispatch(orderAcknowledged(order));
    }
    const unseenPurchase = getUnseenOrders()
      .filter((order) => order.subject === subject && includesAllTravelers(order, cart))
      .map(({ purchase }) => purchase)
      .find(Boolean);
    const isBooked = getUnseenOrders().some((order) => mayShareTravelers(order, cart));
    return unseenPurchase ?? (isBooked ? 'already-booked' : undefined);
  };
