import { useDispatch, useSelector } from 'react-redux';

import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { saveAside } from '#/store/bookingCart';
import { tellOfLostSeat } from '#/store/lostSeat';

import { type Saving, useSaving } from './useSaving';

interface BookingCart extends Saving<BookingShoppingCartUIModel> {
  /** As the airline answered it last. */
  cart: BookingShoppingCartUIModel | null;
}

/** The cart of the new booking, for screens that are no step of it, such as those of an extra. */
export const useBookingCart = (): BookingCart => {
  const dispatch = useDispatch<AppDispatch>();
  const cart = useSelector(({ booking }: RootState) => booking.bookingShoppingCart);
  const { save } = useSaving(cart?.getCartId(), (changed: BookingShoppingCartUIModel) =>
    dispatch(saveAside(changed)),
  );
  return {
    cart,
    save: async (...changed) => {
      const saved = await save(...changed);
      dispatch(tellOfLostSeat(saved));
      return saved;
    },
  };
};
