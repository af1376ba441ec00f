import type { DetailedFaresUIModel } from '#/models/booking/DetailedFaresUIModel';
import { searchDetailedFares } from '#/store/api/bookingActions';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';
import { restoreExpiredCart, getOrCreateBookingCart } from '#/store/booking/bookingCart';
import { getBookingItinerary } from '#/store/booking/bookingResults';
import { getSearchForm } from '#/store/booking/bookingSearch';
import { getCartWithSelection } from '#/store/booking/bookingStatus';
import { getStorefront } from '#/store/sessionSelectors';

export interface LegSearch {
  legIndex: number;
  travelers: string;
}

export const searchFlights =
  ({ legIndex, travelers }: LegSearch): AppThunk<Promise<DetailedFaresUIModel | Failure>> =>
  async (dispatch, getState) => {
    const cart = await dispatch(getOrCreateBookingCart());
    if (isFailure(cart)) return cart;
    const state = getState();
    // The fares on sale depend on the fare that was selected for the previous leg.
    const previousFare =
      legIndex > 0 ? getCartWithSelection(state)?.getLegFareByIndex(legIndex - 1) : null;
    const fares = await dispatch(
      searchDetailedFares({
        multiCity: false,
        cityPairDateCodes: getBookingItinerary(state),
        travelersCode: travelers,
        storeCode: getStorefront(state),
        couponCode: getSearchForm(state).passengers?.promoCode,
        discountCode: null,
        cartId: cart.getCartId() ?? '',
        fareId: previousFare?.fareId,
        fareType: previousFare?.fareType,
        leg: legIndex + 1,
      }),
    );
    const failure = isFailure(fares) ? fares : await dispatch(restoreExpiredCart());
    return failure ?? fares;
  };
