import type { FlightSearch } from '#/reducers/booking';
import { initialize } from '#/reducers/form';
import { connectToAirline, credentialsOf } from '#/services/connectForTest';
import { type AppStore, isFailure } from '#/store/asyncActions';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

const clock = { now: Date.now() };
let airline: Awaited<ReturnType<typeof connectToAirline>>;
let store: AppStore;

beforeAll(async () => {
  airline = await connectToAirline({ now: () => new Date(clock.now) });
  const { createAppStore } = await import('#/store/createAppStore');
  store = await createAppStore(true);
});
afterAll(() => airline.close());

const byCard = {
  kind: 'new-card',
  card: {
    ccNumber: '4111111111111111',
    cardType: 'VISA',
    expiryDate: '09-35',
    cvc: '987',
    phone: {},
  },
  isToBeKept: false,
} as never;

test.each([
  ['holds a fare', 8, true],
  ['pays one', 14, false],
])(
  'whoever %s after the price has changed reads the new one before anything is charged',
  async (_what, days, isHeld) => {
    const { prepareBooking, usualWish } = await import('#/pages/developer/shared/prepareBooking');
    const { payableBooking } = await import('./payableBooking');
    const { getBookingDue } = await import('#/store/bookingSelectors');
    const { saveBookingCart } = await import('#/store/bookingCart');
    const { updateFareLock } = await import('#/store/api/bookingActions');
    const { dispatch, getState } = store;
    const getCart = () => getState().booking.bookingShoppingCart!;
    const wish = { ...usualWish, leavesIn: 20, returnsIn: 27 };
    await dispatch(prepareBooking(wish));
    const { departureDateTime } = getCart().fareChoices!.getSegment(0, 0)!;
    // So many days before the flight it costs more, or is no longer held.
    clock.now = Date.parse(`${departureDateTime}-06:00`) - days * DAY - 5 * MINUTE;
    await dispatch(prepareBooking(wish));
    // The airline keeps a price for an hour, and a cart for twenty minutes.
    for (let step = 0; step < 4; step += 1) {
      clock.now += 14 * MINUTE;
      await dispatch(saveBookingCart(getCart()));
    }
    if (isHeld) dispatch(updateFareLock(getCart().setFareLockOfferSelect(true)));
    const seen = getBookingDue(getState()).money;
    clock.now += 14 * MINUTE;
    const answer = await dispatch(
      payableBooking(getCart(), getBookingDue(getState())).submit(byCard),
    );
    expect(answer).toEqual({ refusal: 'price-changed' });
    expect(airline.sentTo('purchase-order')).toEqual([]);
    expect(getBookingDue(getState()).money).toBeGreaterThan(seen);
  },
);

test('whoever pays buys what they see, whatever another tab has put into the same cart meanwhile', async () => {
  const { prepareBooking, usualWish } = await import('#/pages/developer/shared/prepareBooking');
  const { payableBooking } = await import('./payableBooking');
  const { getBookingDue } = await import('#/store/bookingSelectors');
  const { readPaidBooking } = await import('#/models/booking/paidBooking');
  const { ApiService } = await import('#/services/ApiService');
  const { dispatch, getState } = store;
  clock.now = Date.now();
  // So near a flight no fare is held.
  await dispatch(prepareBooking({ ...usualWish, leavesIn: 3, returnsIn: 5 }));
  const cart = getState().booking.bookingShoppingCart!;
  const [ana, ...others] = cart.getTravelersCollection()!;
  const changed = cart.setTravelers([ana!.set('firstName', 'Eva'), ...others]);
  await ApiService.updateBookingShoppingCart(getState().storefront.storefront, 'es', changed);
  const answer = await dispatch(payableBooking(cart, getBookingDue(getState())).submit(byCard));
  const bought = 'paid' in answer ? readPaidBooking(answer.paid) : null;
  expect(bought?.cart.getTravelerInfoByIndex(0)?.firstName).toBe('Ana');
});

test('whoever is corrected in the profile while they pay, as a sign-in came late, flies so', async () => {
  const { prepareBooking, usualWish } = await import('#/pages/developer/shared/prepareBooking');
  const { payableBooking } = await import('./payableBooking');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { saveBookingCart } = await import('#/store/bookingCart');
  const { getBookingDue } = await import('#/store/bookingSelectors');
  const { getTravelersFor, takePlace } = await import('#/store/bookingTravelers');
  const { savePerson } = await import('#/store/savePerson');
  const { readPaidBooking } = await import('#/models/booking/paidBooking');
  const { createAppStore } = await import('#/store/createAppStore');
  const { dispatch, getState } = await createAppStore(true);
  await dispatch(signInUserProfile(credentialsOf('100200300')));
  await dispatch(prepareBooking({ ...usualWish, passengers: { ADULT: 2, CHILD: 0, INFANT: 0 } }));
  const getCart = () => getState().booking.bookingShoppingCart!;
  const { traveler } = getTravelersFor(getState(), 0)[0]!;
  await dispatch(takePlace({ slot: 0, traveler }));
  const [, other] = getCart().getTravelersCollection()!;
  await dispatch(saveBookingCart(getCart().setTravelers([traveler, other!])));
  // Chosen since, and not saved.
  const [, father] = getTravelersFor(getState(), 1);
  await dispatch(takePlace({ slot: 1, traveler: father!.traveler }));
  const values = { lastName: 'Luna Gil' };
  await dispatch(savePerson({ owner: 'member', values, shown: ['lastName'] }));
  const answer = await dispatch(
    payableBooking(getCart(), getBookingDue(getState())).submit(byCard),
  );
  const bought = 'paid' in answer ? readPaidBooking(answer.paid) : null;
  expect(bought?.cart.getTravelersCollection()).toMatchObject([
    values,
    { firstName: other!.firstName, lastName: other!.lastName },
  ]);
});

test('on a bad line a booking is saved again before it is paid, once', async () => {
  const { prepareBooking, usualWish } = await import('#/pages/developer/shared/prepareBooking');
  const { payableBooking } = await import('./payableBooking');
  const { getBookingDue } = await import('#/store/bookingSelectors');
  const { dispatch, getState } = store;
  await dispatch(prepareBooking({ ...usualWish, leavesIn: 60, returnsIn: 65 }));
  const cart = getState().booking.bookingShoppingCart!;
  airline.requests.length = 0;
  airline.setFault(({ method }) => {
    if (method !== 'PUT') return undefined;
    airline.setFault();
    return Promise.reject(new TypeError('The connection was lost'));
  });
  const answer = await dispatch(payableBooking(cart, getBookingDue(getState())).submit(byCard));
  expect(answer).toHaveProperty('paid');
  expect(airline.sentTo('purchase-order')).toHaveLength(1);
});

test.each([
  ['opens', 50],
  ['looks for flights', 51],
  ['saves', 52],
] as const)(
  'a second tab gets a new cart once the first one has paid that of both, and it %s',
  async (what, leavesIn) => {
    const { createAppStore } = await import('#/store/createAppStore');
    const { writeStore } = await import('#/store/persistence/writeStore');
    const { prepareBooking, usualWish } = await import('#/pages/developer/shared/prepareBooking');
    const { searchFlights } = await import('#/pages/booking/results/searchFlights');
    const { startBooking } = await import('#/flows/bookingSteps');
    const { openBookingCart, saveBookingCart } = await import('#/store/bookingCart');
    const { shownByScreen } = await import('#/store/shownByScreen');
    const { getBookingDue } = await import('#/store/bookingSelectors');
    const { getSearchForm } = await import('#/store/bookingSearch');
    const { payableBooking } = await import('./payableBooking');
    const getCart = ({ getState }: AppStore) => getState().booking.bookingShoppingCart!;
    const wish = { ...usualWish, leavesIn, returnsIn: 80 };
    // What the tabs of the case before have to keep is kept: nobody writes over that of this one.
    await writeStore();
    store = await createAppStore(true);
    await store.dispatch(prepareBooking(wish));
    const search = getSearchForm(store.getState()) as FlightSearch;
    store.dispatch(startBooking(search));
    await store.dispatch(prepareBooking(wish));
    await writeStore();
    const cart = getCart(store);

    const otherTab = await createAppStore();
    const dispatch = shownByScreen(otherTab.dispatch);
    dispatch(initialize('bookAFlight', search));
    const look = () => {
      dispatch(startBooking(search));
      return dispatch(searchFlights({ legIndex: 0, travelers: cart.travelersCode! }));
    };
    if (what !== 'opens') await dispatch(openBookingCart());
    await store.dispatch(payableBooking(cart, getBookingDue(store.getState())).submit(byCard));
    const tries = {
      opens: look,
      'looks for flights': look,
      saves: () => dispatch(saveBookingCart(cart)),
    };
    const first = await tries[what]();
    expect(isFailure(first) && first.incident.code).toBe(what === 'opens' ? false : 'CART_PAID');
    expect(await look()).toHaveProperty('collection');
    expect(getCart(otherTab).getCartId()).not.toBe(cart.getCartId());
  },
);
