import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { DetailedFaresUIModel } from '#/models/booking/DetailedFaresUIModel';
import { createBookingShoppingCart, searchDetailedFares } from '#/store/api/bookingActions';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';
import { getBookingItinerary, getSearch } from '#/store/bookingResults';
import { getStorefront } from '#/store/sessionSelectors';

/** The cart of this booking; a new one where there is none. */
const openBookingCart =
  (): AppThunk<Promise<BookingShoppingCartUIModel | Failure>> => async (dispatch, getState) =>
    getState().booking.bookingShoppingCart ??
    dispatch(createBookingShoppingCart(getStorefront(getState())));

interface Asked {
  /** From 0. */
  legIndex: number;
  travelers: string;
  /** The cart with what was chosen for the legs before, on which the prices of this one depend. */
  before?: BookingShoppingCartUIModel;
}

/** Looks for the flights of the trip, as they are sold for one of its legs. */
export const searchFlights =
  ({ legIndex, travelers, before }: Asked): AppThunk<Promise<DetailedFaresUIModel | Failure>> =>
  async (dispatch, getState) => {
    const cart = before ?? (await dispatch(openBookingCart()));
    if (isFailure(cart)) return cart;
    const state = getState();
    return dispatch(
      searchDetailedFares(
        false,
        getBookingItinerary(state),
        travelers,
        getStorefront(state),
        getSearch(state).passengers?.promoCode,
        null,
        cart.getCartId() ?? '',
        before?.getLegFareId(legIndex - 1),
        before?.getLegFareType(legIndex - 1),
        legIndex + 1,
      ),
    );
  };
