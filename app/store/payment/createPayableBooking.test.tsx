import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import type { FlightSearch } from '#/reducers/bookingState';
import { initialize } from '#/reducers/form';
import { connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import { type AppStore, isFailure } from '#/store/asyncActions';

import type { PaymentEntry } from './paymentEntry';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

const clock = { now: Date.now() };
let airline: Awaited<ReturnType<typeof connectToAirline>>;
let store: AppStore;

beforeAll(async () => {
  airline = await connectToAirline({ now: () => new Date(clock.now) });
  const { createAppStore } = await import('#/store/createAppStore');
  store = await createAppStore({ reset: true });
});
beforeEach(() => {
  airline.requests.length = 0;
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
  shouldSaveCard: false,
} as never;

const getCart = ({ getState } = store) => getState().booking.bookingShoppingCart!;

const book = async (options: object, { dispatch } = store) => {
  const { prepareBooking, defaultBookingOptions } =
    await import('#/pages/developer/shared/prepareBooking');
  await dispatch(prepareBooking({ ...defaultBookingOptions, ...options }));
};

const pay = async (tab = store, entry: PaymentEntry = byCard) => {
  const { createPayableBooking } = await import('./createPayableBooking');
  const { getBookingAmountDue } = await import('#/store/booking/bookingSelectors');
  const { readPaidBooking } = await import('#/models/booking/paidBooking');
  const booking = createPayableBooking(getCart(tab), getBookingAmountDue(tab.getState()));
  const result = await tab.dispatch(booking.submit(entry));
  const bought = 'paid' in result ? readPaidBooking(result.paid) : null;
  return { result, travelers: bought?.cart.getTravelersCollection() };
};

test.each([
  ['holds a fare', 8, true],
  ['pays one', 14, false],
])(
  'a user who %s after the price has changed sees the new price before anything is charged',
  async (_what, days, isHeld) => {
    const { getBookingAmountDue } = await import('#/store/booking/bookingSelectors');
    const { saveBookingCart } = await import('#/store/booking/bookingCart');
    const { updateFareLock } = await import('#/store/api/bookingActions');
    const { dispatch, getState } = store;
    const options = { departsInDays: 20, returnsInDays: 27 };
    await book(options);
    const { departureDateTime } = getCart().fareChoices!.getSegment(0, 0)!;
    // From this many days before the flight, the fare costs more or can't be held.
    clock.now = Date.parse(`${departureDateTime}-06:00`) - days * DAY - 5 * MINUTE;
    await book(options);
    // The airline keeps a price for an hour, and a cart for twenty minutes.
    for (let step = 0; step < 4; step += 1) {
      clock.now += 14 * MINUTE;
      await dispatch(saveBookingCart(getCart()));
    }
    if (isHeld) dispatch(updateFareLock(getCart().setFareLockOfferSelect(true)));
    const seen = getBookingAmountDue(getState()).money;
    clock.now += 14 * MINUTE;
    expect((await pay()).result).toEqual({ kind: 'refused', rejectionReason: 'price-changed' });
    expect(airline.getRequestsTo('purchase-order')).toEqual([]);
    expect(getBookingAmountDue(getState()).money).toBeGreaterThan(seen);
  },
);

test('a user buys what they see, even if another tab has changed the cart', async () => {
  const { ApiService } = await import('#/services/ApiService');
  clock.now = Date.now();
  // Fares can't be held so shortly before the flight.
  await book({ departsInDays: 3, returnsInDays: 5 });
  const cart = getCart();
  const [ana, ...others] = cart.getTravelersCollection()!;
  const changed = cart.setTravelers([ana!.set('firstName', 'Eva'), ...others]);
  await ApiService.updateBookingShoppingCart(store.getState().storefront.storefront, 'es', changed);
  const { travelers } = await pay();
  expect(travelers?.[0]?.firstName).toBe('Ana');
});

test('a traveler who is corrected in the profile before the payment is booked with the corrected data', async () => {
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { saveBookingCart } = await import('#/store/booking/bookingCart');
  const { getTravelersForSlot, assignTravelerToSlot } =
    await import('#/store/booking/bookingTravelers');
  const { savePerson } = await import('#/store/profile/savePerson');
  const { createAppStore } = await import('#/store/createAppStore');
  const tab = await createAppStore({ reset: true });
  const { dispatch, getState } = tab;
  await dispatch(signInUserProfile(createCredentials('100200300')));
  await book({ passengers: { ADULT: 2, CHILD: 0, INFANT: 0 } }, tab);
  const { traveler } = getTravelersForSlot(getState(), 0)[0]!;
  await dispatch(assignTravelerToSlot({ slot: 0, traveler }));
  const [, other] = getCart(tab).getTravelersCollection()!;
  await dispatch(saveBookingCart(getCart(tab).setTravelers([traveler, other!])));
  // This traveler was selected since the last save.
  const [, father] = getTravelersForSlot(getState(), 1);
  await dispatch(assignTravelerToSlot({ slot: 1, traveler: father!.traveler }));
  const values = { lastName: 'Luna Gil' };
  await dispatch(savePerson({ owner: 'member', values, fields: ['lastName'] }));
  expect((await pay(tab)).travelers).toMatchObject([
    values,
    { firstName: other!.firstName, lastName: other!.lastName },
  ]);
});

test('of the cards that a member enters to be saved, the wallet gets the one that pays', async () => {
  const { usePaymentSelection } = await import('#/pages/booking/payment/usePaymentSelection');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { createAppStore } = await import('#/store/createAppStore');
  const { getMember } = await import('#/store/sessionSelectors');
  const tab = await createAppStore({ reset: true });
  await tab.dispatch(signInUserProfile(createCredentials('100200300')));
  await book({ departsInDays: 70, returnsInDays: 72 }, tab);
  const getWallet = () =>
    getMember(tab.getState())!.personalCreditCards.items.map((card) => card.maskedCreditCard);
  const walletBefore = getWallet();
  const { result } = renderHook(usePaymentSelection, {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={tab}>{children}</Provider>,
  });
  const [declined, paying, last] = ['4000000000000002', '5555555555554444', '4012888888881881'];
  for (const ccNumber of [declined, paying, last]) {
    const card = {
      ccNumber,
      cardType: ccNumber === paying ? 'MASTER' : 'VISA',
      expiryDate: '09-35',
      cvc: '987',
      cardHolderName: 'Eva',
      email: 'eva@example.com',
      billingAddress: { country: 'MX' },
      phone: {},
    };
    act(() => result.current.saveEnteredCard({ kind: 'new-card', shouldSaveCard: true, card }));
  }
  for (const [index, outcome] of [
    [-3, 'refused'],
    [-2, 'paid'],
  ] as const) {
    act(() => result.current.selectCard(result.current.cards.length + index));
    await act(async () => expect((await pay(tab, result.current.entry)).result.kind).toBe(outcome));
  }
  await airline.waitForResponses();
  expect(getWallet()).toEqual([...walletBefore, 'XXXXXXXXXXXX4444']);
  expect(JSON.stringify(tab.getState())).not.toMatch(
    new RegExp([declined, paying, last].join('|')),
  );
});

test('after a lost connection a booking is saved once more before it is paid', async () => {
  await book({ departsInDays: 60, returnsInDays: 65 });
  airline.requests.length = 0;
  airline.setFault(({ method }) => {
    if (method !== 'PUT') return undefined;
    airline.setFault();
    return Promise.reject(new TypeError('The connection was lost'));
  });
  expect((await pay()).result).toHaveProperty('paid');
  expect(airline.getRequestsTo('purchase-order')).toHaveLength(1);
});

test.each([
  ['opens', 50],
  ['searches flights', 51],
  ['saves', 52],
] as const)(
  'a second tab gets a new cart after the first one has paid for their common cart, and it %s',
  async (what, departsInDays) => {
    const { createAppStore } = await import('#/store/createAppStore');
    const { flushPersistedState } = await import('#/store/persistence/storeWriter');
    const { searchFlights } = await import('#/pages/booking/results/searchFlights');
    const { startBooking } = await import('#/flows/actions/startBooking');
    const { getOrCreateBookingCart, saveBookingCart } = await import('#/store/booking/bookingCart');
    const { restrictDispatch } = await import('#/store/restrictDispatch');
    const { getSearchForm } = await import('#/store/booking/bookingSearch');
    // The return flight differs from that of the other cases, which count as paid for.
    const options = { departsInDays, returnsInDays: departsInDays + 30 };
    // Writes of the previous case must not reach this one.
    await flushPersistedState();
    store = await createAppStore({ reset: true });
    await book(options);
    const search = getSearchForm(store.getState()) as FlightSearch;
    store.dispatch(startBooking(search));
    await book(options);
    await flushPersistedState();
    const cart = getCart();

    const otherTab = await createAppStore();
    const dispatch = restrictDispatch(otherTab.dispatch, { showsFailure: false });
    dispatch(initialize('bookAFlight', search));
    const repeatSearch = () => {
      dispatch(startBooking(search));
      return dispatch(searchFlights({ legIndex: 0, travelers: cart.travelersCode! }));
    };
    if (what !== 'opens') await dispatch(getOrCreateBookingCart());
    expect((await pay()).result).toHaveProperty('paid');
    const attempts = {
      opens: repeatSearch,
      'searches flights': repeatSearch,
      saves: () => dispatch(saveBookingCart(cart)),
    };
    const first = await attempts[what]();
    expect(isFailure(first) && first.incident.code).toBe(what === 'opens' ? false : 'CART_PAID');
    expect(await repeatSearch()).toHaveProperty('collection');
    expect(getCart(otherTab).getCartId()).not.toBe(cart.getCartId());
  },
);

test('a booking that was paid without the app knowing is found, and not paid again', async () => {
  const { ApiService } = await import('#/services/ApiService');
  const { createCardPayment } = await import('#/services/api/bookingFixtures');
  await book({ departsInDays: 66, returnsInDays: 69 });
  const { pnr } = await ApiService.submitBookingPayment('mx', 'es', createCardPayment(getCart()));
  airline.requests.length = 0;
  expect((await pay()).result).toMatchObject({ kind: 'paid', paid: { pnr } });
  expect(airline.getRequestsTo('purchase-order').filter(({ method }) => method === 'POST')).toEqual(
    [],
  );
});
