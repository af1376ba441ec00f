import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { replaceSeats, toSelectedSeats } from '#/models/booking/selectedSeats';
import { selectFare } from '#/models/booking/selectFare';
import { setClock } from '#/platform/clock';
import { respondWith, connectToAirline } from '#/services/airlineTestUtils';
import type { AppStore } from '#/store/asyncActions';
import { getFlightOptions } from '#/store/booking/bookingResults';

type Cart = BookingShoppingCartUIModel;

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let store: AppStore;
let actions: typeof import('#/store/api/bookingActions');
let openBooking: () => Promise<Cart>;
beforeAll(async () => {
  airline = await connectToAirline();
  store = await (await import('#/store/createAppStore')).createAppStore({ reset: true });
  actions = await import('#/store/api/bookingActions');
  const { setStorefrontAndLanguage } = await import('#/store/content/languageActions');
  await store.dispatch(
    setStorefrontAndLanguage({ storefront: 'mx', language: 'es', isChoice: true }),
  );
  const { prepareBooking } = await import('#/pages/developer/shared/prepareBooking');
  openBooking = () => store.dispatch(prepareBooking()) as Promise<Cart>;
});
afterAll(() => airline.close());

const getCart = () => store.getState().booking.bookingShoppingCart;
const getFirstName = (cart: Cart | null) => cart?.getTravelersCollection()?.[0]?.firstName;
const getSeats = (cart: Cart) => toSelectedSeats(cart.getTravelersCollection()!);
const renameTraveler = (cart: Cart, firstName: string) =>
  cart.setTravelers(
    cart
      .getTravelersCollection()!
      .map((traveler, index) => (index ? traveler : traveler.change({ firstName }))) as never,
  );

const requests = {
  create: () => actions.createBookingShoppingCart('mx'),
  read: (cart: Cart) => actions.retrieveBookingShoppingCart('mx', 'es', cart),
  save: (cart: Cart) =>
    actions.updateBookingShoppingCart('mx', 'es', renameTraveler(cart, 'Older')),
};
const names = Object.keys(requests) as (keyof typeof requests)[];
const OF_CART = '/booking/cart';

test.each(names.flatMap((name) => [[name, 'request'] as const, [name, 'response'] as const]))(
  'a request to %s a cart does not undo a newer save if its %s is delayed',
  async (name, delayedPart) => {
    const cart = await openBooking();
    const release = airline.delayResponse(OF_CART, delayedPart);
    const slowRequest = store.dispatch(requests[name](cart) as never);
    await airline.waitForResponses();
    const newerSave = actions.updateBookingShoppingCart('mx', 'es', renameTraveler(cart, 'Newer'));
    const newerRequest = store.dispatch(newerSave);
    await airline.waitForResponses();
    release();
    await Promise.all([slowRequest, newerRequest]);
    expect(getFirstName(getCart())).toBe('Newer');
    const { ApiService } = await import('#/services/ApiService');
    expect(getFirstName(await ApiService.retrieveBookingShoppingCart('mx', 'es', cart))).toBe(
      'Newer',
    );
  },
);

test.each([true, false])(
  'fetching the cart keeps the latest selection of the fare lock: %s',
  async (isSelected) => {
    const saved = (await openBooking()).setFareLockOfferSelect(!isSelected);
    await store.dispatch(actions.updateBookingShoppingCart('mx', 'es', saved));
    store.dispatch(actions.updateFareLock(getCart()!.setFareLockOfferSelect(isSelected)));
    await store.dispatch(requests.read(getCart()!));
    expect(getCart()!.isFareLockOfferSelected).toBe(isSelected);
  },
);

test.each(names)('a late response to %s does not change the next booking', async (name) => {
  const { resetBooking } = await import('./bookingFlowActions');
  const cart = await openBooking();
  const release = airline.delayResponse(OF_CART);
  const slowRequest = store.dispatch(requests[name](cart) as never);
  await airline.waitForResponses();
  store.dispatch(resetBooking());
  const next = await openBooking();
  release();
  await slowRequest;
  expect(getCart()).toBe(next);
});

test('a new cart replaces an expired one, and changes made until then are not lost', async () => {
  const { restoreExpiredCart, getOrCreateBookingCart, saveUnlessExpired } =
    await import('./bookingCart');
  const expired = await openBooking();
  setClock(new Date(Date.now() + 21 * 60_000));
  const release = airline.delayResponse(OF_CART);
  const opening = store.dispatch(getOrCreateBookingCart());
  await airline.waitForResponses();
  await store.dispatch(saveUnlessExpired(renameTraveler(expired, 'Newer')));
  release();
  await opening;
  setClock();
  expect(getCart()!.getCartId()).not.toBe(expired.getCartId());
  // The new cart expires as well before the selection is saved in it.
  const rejection = JSON.stringify({ code: '11330204', actionable: 'ABORT' });
  airline.setFault(() => respondWith(rejection, 404));
  await store.dispatch(restoreExpiredCart());
  airline.setFault();
  expect(getFirstName(store.getState().booking.expiredCart!)).toBe('Newer');
});

test('after a booking was paid in another tab, the next one starts without its flights', async () => {
  const { getOrCreateBookingCart, saveBookingCart } = await import('./bookingCart');
  const { restrictDispatch } = await import('#/store/restrictDispatch');
  const paid = await openBooking();
  airline.setFault(() =>
    respondWith(JSON.stringify({ code: 'CART_PAID', actionable: 'ABORT' }), 409),
  );
  await restrictDispatch(store.dispatch, { showsFailure: false })(saveBookingCart(paid));
  airline.setFault();
  await store.dispatch(getOrCreateBookingCart());
  expect(getCart()!.getCartId()).not.toBe(paid.getCartId());
  expect(store.getState().booking.expiredCart).toBeUndefined();
});

test('after two restarts while the user selects the return flight, the new outbound fare and the fare lock are still selected, without the seat of the previous fare', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { flushPersistedState } = await import('#/store/persistence/storeWriter');
  const { getOrCreateBookingCart, saveBookingCart } = await import('./bookingCart');
  const { ApiService } = await import('#/services/ApiService');
  const cart = await openBooking();
  const [segmentCode] = cart.getSegmentCodes()!;
  const cabins = await ApiService.getSeatmap('mx', cart.getCartId()!, 'BOOK');
  const code = cabins.getAvailableSeats([segmentCode!], 0).at(-1)!.code!;
  const seat = { travelerId: '1', segmentCode: segmentCode!, code };
  const saved = (await store.dispatch(saveBookingCart(replaceSeats(cart, [seat])))) as Cart;
  expect(getSeats(saved)).toEqual([seat]);

  const flight = getFlightOptions(store.getState(), 0).find(
    ({ segments }) => segments?.collection[0]?.segmentCode === segmentCode,
  )!;
  const legFare = flight.getLegFareByFareType('COACH_QV')!;
  const selection = { legIndex: 0, travelersCode: cart.travelersCode!, legFare };
  const changed = selectFare(saved, { ...selection, segments: flight.segments });
  store.dispatch(actions.setBookingCart(changed.setFareLockOfferSelect(true)));
  const restart = async () => {
    await flushPersistedState();
    return (await (await createAppStore()).dispatch(getOrCreateBookingCart())) as Cart;
  };
  await restart();
  const restarted = await restart();
  expect(restarted.getCartId()).toBe(cart.getCartId());
  expect(restarted.getSegmentCodes()).toEqual(getCart()!.getSegmentCodes());
  expect(restarted.getLegFareId(0)).toBe(legFare.fareId);
  expect(restarted.isFareLockOfferSelected).toBe(true);
  expect(getFirstName(restarted)).toBe(getFirstName(cart));
  expect(getSeats(restarted)).toEqual([]);
});
