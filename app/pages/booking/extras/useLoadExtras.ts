import { useSelector } from 'react-redux';

import { type LoadState, useLoad } from '#/components/page/useLoad';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import {
  retrieveBookingAncillaries,
  retrieveBookingShoppingCart,
} from '#/store/api/bookingActions';
import { isFailure, type RootState } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

/**
 * Identifies what the extras on sale depend on. Better fares and members include bags, and the
 * extra bags are numbered after these.
 */
const getOffersKey = (cart: BookingShoppingCartUIModel | null): string =>
  [
    ...(cart?.fareChoices?.collection.map(({ legFare }) => legFare?.fareType) ?? []),
    cart?.getMinimumCheckedBaggageAllowanceForNonInfant(),
  ].join();

/** Loads the extras on sale, and then the cart again, which may already contain some. */
export const useLoadExtras = (
  cart: BookingShoppingCartUIModel | null,
): Pick<LoadState<true>, 'isLoading' | 'reload'> & { hasFailed: boolean } => {
  const { language, storefront } = useConfig();
  const cartId = cart?.getCartId() ?? '';
  // Extras without texts have no box.
  const hasTexts = useSelector(({ booking }: RootState) => booking.cmsAncillaries !== undefined);
  const { isLoading, failure, reload } = useLoad(
    `${cartId}/${language}/${getOffersKey(cart)}`,
    async (dispatch) => {
      if (!cart) return true;
      const offers = await dispatch(retrieveBookingAncillaries(storefront, cartId, language));
      const updatedCart = await dispatch(retrieveBookingShoppingCart(storefront, language, cart));
      return [offers, updatedCart].find(isFailure) ?? true;
    },
  );
  return { isLoading, hasFailed: !isLoading && (failure !== undefined || !hasTexts), reload };
};
