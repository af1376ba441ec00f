import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingWish } from '#/pages/developer/shared/prepareBooking';
import { connectToAirline } from '#/services/connectForTest';
import { isFailure } from '#/store/asyncActions';

/** Lets the tests of a file book at a local airline of their own. */
export const bookingForTest = () => {
  let airline: Awaited<ReturnType<typeof connectToAirline>>;
  let store: Awaited<ReturnType<(typeof import('#/store/createAppStore'))['createAppStore']>>;
  beforeAll(async () => {
    airline = await connectToAirline();
    const { createAppStore } = await import('#/store/createAppStore');
    store = await createAppStore(true);
    const { setStorefrontAndLanguage } = await import('#/store/languageActions');
    await store.dispatch(setStorefrontAndLanguage('mx', 'es', true));
  });
  afterAll(() => airline.close());

  return {
    getStore: () => store,
    /** A cart with travellers and flights, and what it can have beside them. */
    open: async (wish: Partial<BookingWish> = {}) => {
      const { prepareBooking, usualWish } = await import('#/pages/developer/shared/prepareBooking');
      const { retrieveBookingAncillaries } = await import('#/store/api/bookingActions');
      const cart = await store.dispatch(prepareBooking({ ...usualWish, ...wish }));
      if (isFailure(cart)) throw new Error('No booking');
      await store.dispatch(retrieveBookingAncillaries('mx', cart.getCartId() ?? '', 'es'));
      return { cart, offers: store.getState().booking.ancillaries! };
    },
    /** The cabins as its fares see them. */
    readCabins: async (cart: BookingShoppingCartUIModel) => {
      const { retrieveSeatmap } = await import('#/store/api/cartActions');
      const maps = await store.dispatch(retrieveSeatmap('mx', cart.getCartId() ?? '', 'BOOK'));
      if (isFailure(maps)) throw new Error('No cabins');
      return maps;
    },
    /** What the cart can have by now. */
    readOffers: async (cart: BookingShoppingCartUIModel) => {
      const { retrieveBookingAncillaries } = await import('#/store/api/bookingActions');
      await store.dispatch(retrieveBookingAncillaries('mx', cart.getCartId() ?? '', 'es'));
      return store.getState().booking.ancillaries!;
    },
    /** Answers the cart as the airline holds it then, and what it costs more than before. */
    save: async (changed: BookingShoppingCartUIModel) => {
      const { saveBookingCart } = await import('#/store/bookingCart');
      const before = store.getState().booking.bookingShoppingCart!;
      const cart = await store.dispatch(saveBookingCart(changed));
      if (isFailure(cart)) throw new Error('Refused');
      const totalOf = (one: BookingShoppingCartUIModel) => one.meta?.total?.currency?.total ?? 0;
      return { cart, more: totalOf(cart) - totalOf(before) };
    },
  };
};
