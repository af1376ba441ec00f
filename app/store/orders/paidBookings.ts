import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { isForSamePeople } from '#/models/booking/paidBooking';
import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import { getBookingSubject } from '#/store/api/bookingActions';
import type { AppThunk } from '#/store/asyncActions';

import { orderTold } from './orderActions';
import { settleOrders } from './settleOrders';

/** The confirmation of a new booking was closed: nobody is told of its payment again. */
export const closeConfirmation =
  (pnrCode: string): AppThunk =>
  (dispatch, getState) => {
    for (const order of getState().orders) {
      if (order.flow === 'BOOKING' && order.pnrCode === pnrCode) dispatch(orderTold(order));
    }
  };

/**
 * What the airline answered to an earlier payment for the same flights and people, of which they do not know yet: the
 * app has ended meanwhile, and they begin anew. 'unread' while the airline cannot tell it again.
 */
export const findUnseenPurchase =
  (cart: BookingShoppingCartUIModel): AppThunk<Promise<BookingPurchase | 'unread' | undefined>> =>
  async (dispatch, getState) => {
    const subject = getBookingSubject(cart);
    const list = () =>
      getState().orders.filter(
        (order) => order.state === 'paid' && !order.isTold && order.subject === subject,
      );
    if (list().length === 0) return undefined;
    await dispatch(settleOrders());
    return list()
      .map(({ pnrCode }) => getState().purchases[pnrCode] ?? 'unread')
      .find((purchase) => purchase === 'unread' || isForSamePeople(purchase, cart));
  };
