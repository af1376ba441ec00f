import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { updateBookingShoppingCart } from '#/store/api/bookingActions';
import type { AppThunk, Failure } from '#/store/asyncActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';

/** Sends the cart of the new booking to the airline, and answers it as the airline holds it then. */
export const saveBookingCart =
  (cart: BookingShoppingCartUIModel): AppThunk<Promise<BookingShoppingCartUIModel | Failure>> =>
  (dispatch, getState) => {
    const state = getState();
    return dispatch(updateBookingShoppingCart(getStorefront(state), getLanguage(state), cart));
  };
