import { useDispatch, useSelector } from 'react-redux';

import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { saveUnlessExpired } from '#/store/booking/bookingCart';

import { type CartSaver, useCartSaver } from './useCartSaver';

interface BookingCart extends CartSaver<BookingShoppingCartUIModel> {
  cart: BookingShoppingCartUIModel | null;
}

export const useBookingCart = (): BookingCart => {
  const dispatch = useDispatch<AppDispatch>();
  const cart = useSelector(({ booking }: RootState) => booking.bookingShoppingCart);
  const saving = useCartSaver(cart?.getCartId(), (changed: BookingShoppingCartUIModel) =>
    dispatch(saveUnlessExpired(changed)),
  );
  return { ...saving, cart };
};
