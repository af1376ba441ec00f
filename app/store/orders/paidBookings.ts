import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { mayShareTravelers, includesAllTravelers } from '#/models/booking/paidBooking';
import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import { isPaymentFor } from '#/reducers/orders';
import { getBookingSubject } from '#/store/api/bookingActions';
import type { AppThunk } from '#/store/asyncActions';
import { fetchPurchaseStatus } from '#/store/purchases/fetchPurchaseStatus';

import { orderAcknowledged } from './orderActions';
import { reconcileOrders } from './reconcileOrders';

/** The confirmation of a new booking was closed: nobody is told of its payment again. */
export const acknowledgeBooking =
  (pnrCode: string): AppThunk =>
  (dispatch, getState) => {
    for (const order of getState().orders) {
      if (order.flow === 'BOOKING' && order.pnrCode === pnrCode) dispatch(orderAcknowledged(order));
    }
  };

/**
 * What the airline answered to an earlier payment for the same flights and people, of which they do not know yet: they
 * have left it, or the app has ended, and they begin anew. 'already-booked' while the airline cannot tell it again, and
 * where somebody would fly twice on one flight, as they have changed the rest of the trip, their party or a name meanwhile.
 */
export const findEarlierPurchase =
  (
    cart: BookingShoppingCartUIModel,
  ): AppThunk<Promise<BookingPurchase | 'already-booked' | undefined>> =>
  async (dispatch, getState) => {
    const subject = getBookingSubject(cart);
    const list = () =>
      getState()
        .orders.filter(isPaymentFor(subject))
        .filter(({ state, isTold }) => state === 'paid' && !isTold);
    if (list().length === 0) return undefined;
    await dispatch(reconcileOrders());
    for (const order of list()) {
      const isAgain = mayShareTravelers(order, cart);
      const status = isAgain && (await dispatch(fetchPurchaseStatus(order.pnrCode)));
      // Nobody has paid for its places in time: they are free again.
      if (status === 'lapsed') dispatch(orderAcknowledged(order));
    }
    const same = list()
      .filter((order) => order.subject === subject && includesAllTravelers(order, cart))
      .map(({ purchase }) => purchase)
      .find(Boolean);
    const isBooked = list().some((order) => mayShareTravelers(order, cart));
    return same ?? (isBooked ? 'already-booked' : undefined);
  };
