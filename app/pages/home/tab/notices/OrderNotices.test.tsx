import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { setClock } from '#/platform/clock';
import BookingTravelerSimplifiedModel from '#/models/booking/BookingTravelerSimplifiedModel';
import type { FlightSearch } from '#/reducers/bookingState';
import { change } from '#/reducers/form';
import type { SentOrder } from '#/models/purchases/order';
import { makeState } from '#/reducers/stateFixtures';
import { getSearchForm } from '#/store/booking/bookingSearch';
import { getBookingStatus, shouldKeepTravelers } from '#/store/booking/bookingStatus';
import { getTravelersBySlot } from '#/store/booking/bookingTravelers';

import { OrderNotices } from './OrderNotices';

const order = (cartId: string, pnrCode: string): SentOrder => ({
  cartId,
  pnrCode,
  subject: pnrCode,
  flow: 'MYB',
  lastName: 'Rivera',
  email: '',
  isPayment: true,
  sentAt: 0,
  state: 'paid',
  isTold: false,
  isSettled: false,
});

test('two payments in doubt are two notices that name them, and closing one leaves the other', async () => {
  const bag = { money: 450, points: 0, currencyCode: 'MXN' };
  const seat = { money: 0, points: 900 };
  const orders = [
    { ...order('1', 'ABIERT'), state: 'unresolved', price: bag } as const,
    { ...order('2', 'ABIERT'), state: 'unresolved', price: seat } as const,
  ];
  const { store } = await renderPage(OrderNotices, {}, makeState({ orders }));
  expect(screen.getByText(/\$450.*MXN for your trip ABIERT/)).toBeOnTheScreen();
  fireEvent.press(screen.getAllByRole('button', { name: /^Close/ })[0]!);
  expect(store.getState().orders).toMatchObject([{ cartId: '2' }]);
  expect(screen.getByText(/900 points for your trip ABIERT/)).toBeOnTheScreen();
});

test('closing the notice of a paid booking discards its cart and its coupon', async () => {
  const { booking } = makeState();
  const earlierCart = { cartId: '1', lastUpdate: Date.now() };
  const paid = { ...order('1', 'ABIERT'), flow: 'BOOKING', isSettled: true };
  const state = makeState({
    orders: [paid as SentOrder],
    booking: { ...booking, earlierCart, recentSearches: [{} as FlightSearch] },
  });
  const { store } = await renderPage(OrderNotices, {}, state);
  store.dispatch(change('bookAFlight', 'passengers.promoCode', 'NORTE10'));
  fireEvent.press(screen.getByRole('button'));
  expect(store.getState().orders).toEqual([]);
  expect(getBookingStatus(store.getState())).toBe('none');
  expect(getSearchForm(store.getState()).passengers).toMatchObject({ promoCode: null });
});

test('closing the notice of an unresolved booking discards its cart, but keeps the travelers', async () => {
  const { booking } = makeState();
  const unresolvedOrder = { ...order('1', ''), flow: 'BOOKING', state: 'unresolved' } as const;
  const selectedPassengers = [new BookingTravelerSimplifiedModel({ firstName: 'Ana' })];
  const earlierCart = { cartId: '1', lastUpdate: Date.now() };
  const state = makeState({
    orders: [unresolvedOrder],
    booking: { ...booking, earlierCart, selectedPassengers },
  });
  const { store } = await renderPage(OrderNotices, {}, state);
  fireEvent.press(screen.getByRole('button', { name: /^Close/ }));
  expect(store.getState().orders).toEqual([]);
  expect(getBookingStatus(store.getState())).toBe('none');
  expect(getTravelersBySlot(store.getState())).toEqual(selectedPassengers);
  expect(shouldKeepTravelers(store.getState())).toBe(true);
});

test.each([
  ['was to be paid in cash', 'cash', 'ON_HOLD', /^Already paid\? Don't pay again/],
  [
    'was booked and paid for again',
    'declined-card',
    'PAID',
    /for your trip APARTA\. It's paid for in your booking PAGADA/,
  ],
] as const)(
  'a user whose unpaid booking %s is not asked to pay for it',
  async (_case, reason, reservationStatus, text) => {
    const shared = { legs: [makeLegIn(72)], travelers: [{ firstName: 'Ana', lastName: 'Rivera' }] };
    const trips = [
      makeTrip({ pnrCode: 'APARTA', ...shared, reservationStatus: 'ON_HOLD' }),
      makeTrip({ pnrCode: 'PAGADA', ...shared, reservationStatus }),
    ];
    const until = new Date(Date.now() + 3_600_000).toISOString();
    const price = { money: 450, points: 0, currencyCode: 'MXN' };
    const booking = { flow: 'BOOKING', subject: 'A1', price, hold: { reason, until } } as const;
    const orders = [{ ...order('1', 'APARTA'), ...booking }];
    await renderPage(OrderNotices, {}, makeState({ orders, trips }));
    expect(screen.getByText(text)).toBeOnTheScreen();
  },
);

test.each([
  ['for a locked fare', 'fare-lock', false, 'What you bought is in your trip APARTA.'],
  ['by card instead of in a shop', 'cash', false, 'What you bought is in your trip APARTA.'],
  ['in a shop', 'cash', true, /^\$249.* for your trip APARTA/],
] as const)(
  'a user who has paid %s reads no amount that was not charged',
  async (_case, reason, isPaidInShop, text) => {
    const price = { money: 249, points: 0, currencyCode: 'MXN' };
    const shop = {
      pnrCode: 'APARTA',
      payUntil: '',
      references: [],
      total: 249,
      currencyCode: 'MXN',
    };
    const booking = { flow: 'BOOKING', price, hold: { reason } } as const;
    const trips = [makeTrip({ pnrCode: 'APARTA', reservationStatus: 'PAID' })];
    const orders = [{ ...order('1', 'APARTA'), ...booking }];
    const cashPayments = isPaidInShop ? [shop] : [];
    await renderPage(OrderNotices, {}, makeState({ orders, trips, cashPayments }));
    expect(screen.getByText(text)).toBeOnTheScreen();
  },
);

test('a user whose booking in cash was refused reads that there is no booking, not that they can pay again', async () => {
  const refused = { ...order('1', ''), flow: 'BOOKING', state: 'refused', isCash: true } as const;
  await renderPage(OrderNotices, {}, makeState({ orders: [refused] }));
  expect(screen.getByText("Your booking didn't go through")).toBeOnTheScreen();
});

test('a user who may have been charged is asked to wait, and after a day to call', async () => {
  const open = { ...order('1', 'ABIERT'), state: 'open', sentAt: Date.now() } as const;
  await renderPage(OrderNotices, {}, makeState({ orders: [open] }));
  expect(screen.getByText(/Don't pay again: we'll tell you here/)).toBeOnTheScreen();
  act(() => setClock(new Date(Date.now() + 25 * 60 * 60_000)));
  expect(screen.getByText(/Call us before you pay again/)).toBeOnTheScreen();
  act(() => setClock());
});

test('a received payment is shown until closed, and once check-in has opened, until the user leaves Home', async () => {
  const trips = [23, 25].map((hours) =>
    makeTrip({ pnrCode: `${hours}`, legs: [makeLegIn(hours, { marketFlight: 'INTERNATIONAL' })] }),
  );
  const orders = [order('1', '23'), order('2', '25')];
  const { store, unmount } = await renderPage(OrderNotices, {}, makeState({ orders, trips }));
  expect(screen.getAllByText('We received your payment')).toHaveLength(2);
  unmount();
  expect(store.getState().orders).toMatchObject([{ isTold: true }, { isTold: false }]);
});

test.each([
  ['PAID', 1],
  ['CANCELLED', 0],
])(
  'a user who was to pay in a shop reads that the money has arrived only if the airline says so: %s',
  async (reservationStatus, count) => {
    const trips = [makeTrip({ pnrCode: 'APARTA', legs: [makeLegIn(72)], reservationStatus })];
    const price = { total: 450, currencyCode: 'MXN' };
    const cashPayments = [{ pnrCode: 'APARTA', payUntil: '', references: [], ...price }];
    await renderPage(OrderNotices, {}, makeState({ trips, cashPayments }));
    expect(screen.queryAllByText('We received your payment')).toHaveLength(count);
  },
);

test.each([
  ['a user who has paid for a booking in a shop closes one notice, not two', 'BOOKING', 0],
  ['a user who closes the notice of a bag still reads that the shop was paid', 'MYB', 1],
] as const)('%s', async (_, flow, count) => {
  const trips = [makeTrip({ pnrCode: 'APARTA', legs: [makeLegIn(72)], reservationStatus: 'PAID' })];
  const payment = { payUntil: '', references: [], total: 450, currencyCode: 'MXN' };
  const orders = [{ ...order('1', 'APARTA'), flow, isSettled: true }];
  const cashPayments = [{ pnrCode: 'APARTA', ...payment }];
  await renderPage(OrderNotices, {}, makeState({ trips, cashPayments, orders }));
  fireEvent.press(screen.getByRole('button', { name: /^Close/ }));
  expect(screen.queryAllByText('We received your payment')).toHaveLength(count);
});
