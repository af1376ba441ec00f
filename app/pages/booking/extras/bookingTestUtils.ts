import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { SampleBookingOptions } from '#/pages/developer/shared/prepareBooking';
import { connectToAirline } from '#/services/airlineTestUtils';
import { getAuthHeaderForTicket } from '#/services/headers';
import { isFailure } from '#/store/asyncActions';
import type { NewCard } from '#/store/payment/paymentEntry';

export const setUpBookingTests = () => {
  let airline: Awaited<ReturnType<typeof connectToAirline>>;
  let store: Awaited<ReturnType<(typeof import('#/store/createAppStore'))['createAppStore']>>;
  beforeAll(async () => {
    airline = await connectToAirline();
    const { createAppStore } = await import('#/store/createAppStore');
    store = await createAppStore({ reset: true });
    const { setStorefrontAndLanguage } = await import('#/store/content/languageActions');
    await store.dispatch(
      setStorefrontAndLanguage({ storefront: 'mx', language: 'es', isChoice: true }),
    );
  });
  afterAll(() => airline.close());

  const readOffers = async (cart: BookingShoppingCartUIModel) => {
    const { retrieveBookingAncillaries } = await import('#/store/api/bookingActions');
    await store.dispatch(retrieveBookingAncillaries('mx', cart.getCartId() ?? '', 'es'));
    return store.getState().booking.ancillaries!;
  };

  return {
    getStore: () => store,
    pay: async (cardNumber = '4111111111111111') => {
      const { createPayableBooking } = await import('#/store/payment/createPayableBooking');
      const { getBookingAmountDue } = await import('#/store/booking/bookingSelectors');
      const card = {
        ccNumber: cardNumber,
        cardType: 'VISA',
        expiryDate: '09-35',
        cvc: '987',
        phone: {},
      };
      const cart = store.getState().booking.bookingShoppingCart!;
      const { submit } = createPayableBooking(cart, getBookingAmountDue(store.getState()));
      return store.dispatch(
        submit({ kind: 'new-card', card: card as NewCard, shouldSaveCard: false }),
      );
    },
    /**
     * Sells a seat of the cart to another customer. Returns false if the cart has none. Skips the
     * premium cabin, where too few seats could be left for the travelers.
     */
    sellSeatToOther: async (cart: BookingShoppingCartUIModel): Promise<boolean> => {
      const { ApiService: api } = await import('#/services/ApiService');
      const { createCardPayment, testTravelers } = await import('#/services/api/bookingFixtures');
      const legs = cart.fareChoices!.collection.toArray();
      const economyLegs = legs.filter(({ legFare }) => !legFare?.fareType?.startsWith('FIRST'));
      const [seatInCart] = economyLegs.flatMap((leg) =>
        leg.segments!.collection.flatMap(({ segmentCode }) =>
          cart
            .getTravelersCollection()!
            .filter((traveler) => traveler.hasSeatChoiceForSegment(segmentCode ?? ''))
            .map(({ segmentChoices }) => ({ leg, segmentChoices })),
        ),
      );
      if (!seatInCart) return false;
      const send = (changed: BookingShoppingCartUIModel) =>
        api.updateBookingShoppingCart('mx', 'es', changed);
      const empty = await api.createBookingShoppingCart('mx');
      const otherCart = await send(
        empty
          .setTravelersCodeAndFareChoice('A1_C0_I0_PH0_PC0', seatInCart.leg)
          .setTravelers([testTravelers[0]!]),
      );
      const [otherCustomer] = otherCart.getTravelersCollection()!;
      const seated = otherCustomer!.change({ segmentChoices: seatInCart.segmentChoices });
      await api.submitBookingPayment(
        'mx',
        'es',
        createCardPayment(await send(otherCart.copySeatsFrom([seated]))),
      );
      return true;
    },
    findTrip: async (pnrCode: string, lastName: string) => {
      const { ApiService } = await import('#/services/ApiService');
      const header = getAuthHeaderForTicket(pnrCode, lastName);
      const found = await ApiService.getPNR('mx', lastName, 'CHECKIN', header);
      return found.getPNRByIndex(0)!;
    },
    restart: async () => {
      const { createAppStore } = await import('#/store/createAppStore');
      const { flushPersistedState } = await import('#/store/persistence/storeWriter');
      const { getOrCreateBookingCart } = await import('#/store/booking/bookingCart');
      await flushPersistedState();
      store = await createAppStore();
      const cart = await store.dispatch(getOrCreateBookingCart());
      if (isFailure(cart)) throw new Error('No booking');
      return { cart, offers: await readOffers(cart) };
    },
    open: async (options: Partial<SampleBookingOptions> = {}) => {
      const { prepareBooking, defaultBookingOptions } =
        await import('#/pages/developer/shared/prepareBooking');
      const cart = await store.dispatch(prepareBooking({ ...defaultBookingOptions, ...options }));
      if (isFailure(cart)) throw new Error('No booking');
      return { cart, offers: await readOffers(cart) };
    },
    readCabins: async (cart: BookingShoppingCartUIModel) => {
      const { retrieveSeatmap } = await import('#/store/api/cartActions');
      const maps = await store.dispatch(retrieveSeatmap('mx', cart.getCartId() ?? '', 'BOOK'));
      if (isFailure(maps)) throw new Error('No cabins');
      return maps;
    },
    readOffers,
    save: async (changed: BookingShoppingCartUIModel) => {
      const { saveBookingCart } = await import('#/store/booking/bookingCart');
      const before = store.getState().booking.bookingShoppingCart!;
      const cart = await store.dispatch(saveBookingCart(changed));
      if (isFailure(cart))
        throw new Error(`Refused: ${cart.incident.code} ${cart.incident.errorMsg}`);
      const getTotal = (someCart: BookingShoppingCartUIModel) =>
        someCart.meta?.total?.currency?.total ?? 0;
      return { cart, more: getTotal(cart) - getTotal(before) };
    },
  };
};
