import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { setClock } from '#/platform/clock';
import { respondWith, connectToAirline } from '#/services/airlineTestUtils';
import type { AppStore } from '#/store/asyncActions';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));

type Cart = BookingShoppingCartUIModel;

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let store: AppStore;
let actions: typeof import('./api/bookingActions');
let openBooking: () => Promise<Cart>;
beforeAll(async () => {
  airline = await connectToAirline();
  store = await (await import('./createAppStore')).createAppStore(true);
  actions = await import('./api/bookingActions');
  const { setStorefrontAndLanguage } = await import('./languageActions');
  await store.dispatch(setStorefrontAndLanguage('mx', 'es', true));
  const { prepareBooking } = await import('#/pages/developer/shared/prepareBooking');
  openBooking = () => store.dispatch(prepareBooking()) as Promise<Cart>;
});
afterAll(() => airline.close());

const held = () => store.getState().booking.bookingShoppingCart;
const nameIn = (cart: Cart | null) => cart?.getTravelersCollection()?.[0]?.firstName;
const rename = (cart: Cart, firstName: string) =>
  cart.setTravelers(
    cart
      .getTravelersCollection()!
      .map((one, place) => (place ? one : one.change({ firstName }))) as never,
  );

/** What is asked first, and answered last. */
const requests = {
  create: () => actions.createBookingShoppingCart('mx'),
  read: (cart: Cart) => actions.retrieveBookingShoppingCart('mx', 'es', cart),
  save: (cart: Cart) => actions.updateBookingShoppingCart('mx', 'es', rename(cart, 'Older')),
  price: (cart: Cart) => actions.priceBookingCart(rename(cart, 'Older')),
};
const names = Object.keys(requests) as (keyof typeof requests)[];
const OF_CART = '/booking/cart';

test.each(names.flatMap((name) => [[name, 'there'] as const, [name, 'back'] as const]))(
  'to %s, late on the way %s, changes nothing of what was saved since',
  async (name, way) => {
    const cart = await openBooking();
    const letGo = airline.holdBack(OF_CART, way);
    const first = store.dispatch(requests[name](cart) as never);
    await airline.whenQuiet();
    const newer = actions.updateBookingShoppingCart('mx', 'es', rename(cart, 'Newer'));
    const second = store.dispatch(newer);
    await airline.whenQuiet();
    letGo();
    await Promise.all([first, second]);
    expect(nameIn(held())).toBe('Newer');
    const { ApiService } = await import('#/services/ApiService');
    expect(nameIn(await ApiService.retrieveBookingShoppingCart('mx', 'es', cart))).toBe('Newer');
  },
);

test.each([true, false])(
  'to hold the fare or not (%s) stays as it was chosen last when the cart is read anew',
  async (isHeld) => {
    const saved = (await openBooking()).setFareLockOfferSelect(!isHeld);
    await store.dispatch(actions.updateBookingShoppingCart('mx', 'es', saved));
    store.dispatch(actions.updateFareLock(held()!.setFareLockOfferSelect(isHeld)));
    await store.dispatch(requests.read(held()!));
    expect(held()!.isFareLockOfferSelected).toBe(isHeld);
  },
);

test.each(names)('a late answer to %s is not taken for the next booking', async (name) => {
  const { resetBooking } = await import('./bookingFlowActions');
  const cart = await openBooking();
  const letGo = airline.holdBack(OF_CART);
  const first = store.dispatch(requests[name](cart) as never);
  await airline.whenQuiet();
  store.dispatch(resetBooking());
  const next = await openBooking();
  letGo();
  await first;
  expect(held()).toBe(next);
});

test('an expired cart makes room for a new one, whatever was chosen for it until that has come', async () => {
  const { restoreExpiredCart, getOrCreateBookingCart, saveUnlessExpired } =
    await import('./bookingCart');
  const expired = await openBooking();
  setClock(new Date(Date.now() + 21 * 60_000));
  const letGo = airline.holdBack(OF_CART);
  const opening = store.dispatch(getOrCreateBookingCart());
  await airline.whenQuiet();
  // An extra that is saved now, or a seat whose page is left, is not lost.
  await store.dispatch(saveUnlessExpired(rename(expired, 'Newer')));
  letGo();
  await opening;
  setClock();
  expect(held()!.getCartId()).not.toBe(expired.getCartId());
  // The device has slept once more before that is chosen in the new one.
  const refusal = JSON.stringify({ code: '11330204', actionable: 'ABORT' });
  airline.setFault(() => respondWith(refusal, 404));
  await store.dispatch(restoreExpiredCart());
  airline.setFault();
  expect(nameIn(store.getState().booking.expiredCart!)).toBe('Newer');
});

test('whoever has paid the booking in another tab begins the next one without its flights', async () => {
  const { getOrCreateBookingCart, saveBookingCart } = await import('./bookingCart');
  const { suppressErrorOverlay } = await import('./suppressErrorOverlay');
  const paid = await openBooking();
  airline.setFault(() =>
    respondWith(JSON.stringify({ code: 'CART_PAID', actionable: 'ABORT' }), 409),
  );
  await suppressErrorOverlay(store.dispatch)(saveBookingCart(paid));
  airline.setFault();
  await store.dispatch(getOrCreateBookingCart());
  expect(held()!.getCartId()).not.toBe(paid.getCartId());
  expect(store.getState().booking.expiredCart).toBeUndefined();
});

test('whoever only looks at another fare loses no seat, whenever the app ends', async () => {
  const { ApiService } = await import('#/services/ApiService');
  const { toSelectedSeats, replaceSeats } = await import('#/models/booking/selectedSeats');
  const { selectFare } = await import('#/models/booking/selectFare');
  const cart = await openBooking();
  const [flight] = cart.getSegmentCodesForSeatmap()!;
  const cabins = await ApiService.getSeatmap('mx', cart.getCartId()!, 'BOOK');
  const code = cabins.getAvailableSeats([flight!], 0).at(-1)!.code!;
  const seated = replaceSeats(cart, [{ travelerId: '1', segmentCode: flight!, code }]);
  await store.dispatch(actions.updateBookingShoppingCart('mx', 'es', seated));

  const { segments, fares } =
    store.getState().booking.detailedFares!.collection![0]!.collection[0]!;
  const legFare = fares!.collection.find(({ fareType }) => fareType === 'COACH_CF')!;
  const { travelersCode } = cart;
  const other = selectFare(held()!, {
    legIndex: 0,
    travelersCode: travelersCode!,
    segments,
    legFare,
  });
  const priced = await store.dispatch(actions.priceBookingCart(other));
  expect((priced as Cart).getTotal()).not.toBe(held()!.getTotal());
  await airline.whenQuiet();
  const kept = await ApiService.retrieveBookingShoppingCart('mx', 'es', cart);
  expect(toSelectedSeats(kept.getTravelersCollection()!)).toHaveLength(1);
  expect(kept.getLegFareType(0)).toBe('COACH_CL');
});
