import type { DetailedFaresUIModel } from '#/models/booking/DetailedFaresUIModel';
import { searchDetailedFares } from '#/store/api/bookingActions';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';
import { restoreExpiredCart, getOrCreateBookingCart } from '#/store/bookingCart';
import { getBookingItinerary } from '#/store/bookingResults';
import { getCartWithSelection } from '#/store/bookingStatus';
import { getSearchForm } from '#/store/bookingSearch';
import { getStorefront } from '#/store/sessionSelectors';

export interface LegSearch {
  /** From 0. */
  legIndex: number;
  travelers: string;
}

/** Looks for the flights of the trip, as they are sold for one of its legs. */
export const searchFlights =
  ({ legIndex, travelers }: LegSearch): AppThunk<Promise<DetailedFaresUIModel | Failure>> =>
  async (dispatch, getState) => {
    const cart = await dispatch(getOrCreateBookingCart());
    if (isFailure(cart)) return cart;
    const state = getState();
    // What is sold for a leg depends on what was chosen for the one before.
    const before =
      legIndex > 0 ? getCartWithSelection(state)?.getLegFareByIndex(legIndex - 1) : null;
    const found = await dispatch(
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
    const failure = isFailure(found) ? found : await dispatch(restoreExpiredCart());
    return failure ?? found;
  };
