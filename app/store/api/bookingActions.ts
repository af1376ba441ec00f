import { BookingRequestTypes, CLEAR_BOOKING_ERROR } from '#/reducers/bookingActionTypes';
import { ApiService } from '#/services/ApiService';
import type { RootState } from '#/store/asyncActions';

import { retryable } from './asyncHelpers';

/** The rules of the fares in the cart, in the app's language. */
export const getFareRules = retryable(
  (storefront: string, bookingCart: { meta: { cartId: string } }) => ({
    type: BookingRequestTypes.RETRIEVE_FARE_RULES,
    storefront,
    getPromise: ({ language }: RootState) =>
      ApiService.getFareRules(storefront, bookingCart.meta.cartId, language.language),
  }),
);

export const clearBookingError = () => ({ type: CLEAR_BOOKING_ERROR }) as const;
