import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { DetailedFaresUIModel } from '#/models/booking/DetailedFaresUIModel';
import { createBookingShoppingCart, searchDetailedFares } from '#/store/api/bookingActions';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';
import { getBookingItinerary } from '#/store/bookingResults';
import { getSearchForm } from '#/store/bookingSearch';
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
}

/** Looks for the flights of the trip, as they are sold for one of its legs. */
export const searchFlights =
  ({ legIndex, travelers }: Asked): AppThunk<Promise<DetailedFaresUIModel | Failure>> =>
  async (dispatch, getState) => {
    const cart = await dispatch(openBookingCart());
    if (isFailure(cart)) return cart;
    const state = getState();
    // What is sold for a leg depends on what was chosen for the one before.
    const before = legIndex > 0 ? cart.getLegFareByIndex(legIndex - 1) : null;
    return dispatch(
      searchDetailedFares(
        false,
        getBookingItinerary(state),
        travelers,
        getStorefront(state),
        getSearchForm(state).passengers?.promoCode,
        null,
        cart.getCartId() ?? '',
        before?.fareId,
        before?.fareType,
        legIndex + 1,
      ),
    );
  };
