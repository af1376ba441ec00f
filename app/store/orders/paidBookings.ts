import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { haveSomebodyTwice, isForSamePeople } from '#/models/booking/paidBooking';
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
 * app has ended meanwhile, and they begin anew. 'unclear' while the airline cannot tell it again, or where only some of the
 * people are the same, or are called otherwise by now: what they have bought is not what they are about to pay.
 */
export const findUnseenPurchase =
  (cart: BookingShoppingCartUIModel): AppThunk<Promise<BookingPurchase | 'unclear' | undefined>> =>
  async (dispatch, getState) => {
    const subject = getBookingSubject(cart);
    const list = () =>
      getState().orders.filter(
        (order) => order.state === 'paid' && !order.isTold && order.subject === subject,
      );
    if (list().length === 0) return undefined;
    await dispatch(settleOrders());
    const paid = list().map(({ pnrCode }) => getState().purchases[pnrCode]);
    const isUnclear = paid.some((purchase) => !purchase || haveSomebodyTwice(purchase, cart));
    return (
      paid.find((purchase) => purchase && isForSamePeople(purchase, cart)) ??
      (isUnclear ? 'unclear' : undefined)
    );
  };
