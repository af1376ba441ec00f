import { useSelector } from 'react-redux';

import { type LoadState, useLoad } from '#/components/page/useLoad';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import {
  retrieveBookingAncillaries,
  retrieveBookingShoppingCart,
} from '#/store/api/bookingActions';
import { isFailure, type RootState } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

/** Better fares, and members among the travellers, bring free bags: those on sale begin after them. */
const getOffersKey = (cart: BookingShoppingCartUIModel | null): string =>
  [
    ...(cart?.fareChoices?.collection.map(({ legFare }) => legFare?.fareType) ?? []),
    cart?.getMinimumCheckedBaggageAllowanceForNonInfant(),
  ].join();

/** Loads what the booking can have beside its flights, and then the cart anew, which may hold some of it. */
export const useLoadExtras = (
  cart: BookingShoppingCartUIModel | null,
): Pick<LoadState<true>, 'isLoading' | 'reload'> & { hasFailed: boolean } => {
  const { language, storefront } = useConfig();
  const cartId = cart?.getCartId() ?? '';
  // Without words no extra has a box.
  const hasTexts = useSelector(({ booking }: RootState) => booking.cmsAncillaries !== undefined);
  const { isLoading, failure, reload } = useLoad(
    `${cartId}/${language}/${getOffersKey(cart)}`,
    async (dispatch) => {
      if (!cart) return true;
      const offers = await dispatch(retrieveBookingAncillaries(storefront, cartId, language));
      const read = await dispatch(retrieveBookingShoppingCart(storefront, language, cart));
      return [offers, read].find(isFailure) ?? true;
    },
  );
  return { isLoading, hasFailed: !isLoading && (failure !== undefined || !hasTexts), reload };
};
