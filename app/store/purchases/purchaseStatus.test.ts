import { waitFor } from '@testing-library/react-native';

import { toDate } from '#/config/dates/dateLibrary';
import type { CartPNR } from '#/models/cart/CartPNR';
import { now, setClock } from '#/platform/clock';
import { notifications } from '#/platform/notifications';
import type { Payment } from '#/pages/developer/shared/prepareBooking';
import { respondWith, connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import { type AppStore, isFailure } from '#/store/asyncActions';
import { flushPersistedState } from '#/store/persistence/storeWriter';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline({ now });
});
afterEach(async () => {
  airline.setFault();
  setClock();
  await airline.waitForResponses();
  // Each store of a test writes its last change a moment later.
  await new Promise((resolve) => setTimeout(resolve, 150));
});
afterAll(() => airline.close());

const load = async () => ({
  ...(await import('#/store/bookingSelectors')),
  ...(await import('#/store/createAppStore')),
  ...(await import('#/pages/developer/shared/prepareBooking')),
  ...(await import('#/flows/retrieveManageCart')),
  ...(await import('#/flows/saveCartWithAllTravelers')),
  ...(await import('#/store/orders/orderActions')),
  ...(await import('#/store/orders/reconcileOrders')),
  ...(await import('#/store/payment/createPayableBooking')),
  ...(await import('#/store/payment/createPayableCart')),
  ...(await import('#/store/trips/refreshTripAfterPurchase')),
  ...(await import('#/store/trips/refreshStaleTrips')),
  ...(await import('#/store/trips/reminders')),
  ...(await import('./purchaseStatus')),
});
let app: Awaited<ReturnType<typeof load>>;
beforeAll(async () => {
  app = await load();
});

const goOffline = () => airline.setFault(() => Promise.reject(new TypeError('No connection')));

const restartOffline = async () => {
  await flushPersistedState();
  goOffline();
  return app.createAppStore();
};

const CARD = {
  kind: 'new-card',
  shouldSaveCard: false,
  card: {
    ...{ ccNumber: '4111111111111111', cvc: '123', expiryDate: '09-35', cardType: 'VISA' },
    ...{ cardHolderName: 'Ana Rivera', email: 'ana@example.com', billingAddress: {}, phone: {} },
  },
} as const;

const book = async (payment: Payment) => {
  const store = await app.createAppStore(true);
  // Shops accept only pesos.
  store.dispatch({ type: 'SET_STOREFRONT_AND_LANGUAGE', storefront: 'mx', language: 'en' });
  await store.dispatch(app.payBooking({ ...app.defaultBookingOptions, payment }));
  const { pnrCode, lastName } = store.getState().orders[0]!;
  const statusIn = ({ getState }: AppStore) => app.getPurchaseStatus(getState(), pnrCode);
  return { store, pnrCode, lastName, statusIn };
};

const payInApp = async (store: AppStore, pnrUIModel: { pnrCode: string; lastName: string }) => {
  const cart = (await store.dispatch(app.retrieveManageCart(pnrUIModel))) as CartPNR;
  const whole = await app.saveCartWithAllTravelers(store, cart, pnrUIModel.pnrCode);
  return store.dispatch(app.createPayableCart({ cart: whole as CartPNR, pnrUIModel }).submit(CARD));
};

const openSite = async ({ pnrCode, lastName }: { pnrCode: string; lastName: string }) => {
  const address = `${process.env.EXPO_PUBLIC_AIRLINE_URL}/mx/en/payment?pnr=${pnrCode}&lastName=${lastName}`;
  return { address, page: await (await fetch(address, { headers: {} })).text() };
};

const payOnSite = async (trip: { pnrCode: string; lastName: string }) => {
  const { address, page } = await openSite(trip);
  const valueOf = (name: string) => page.match(`name="${name}" value="([^"]+)"`)![1]!;
  const form = new URLSearchParams({
    ...{ payment: valueOf('payment'), price: valueOf('price') },
    ...{ ccNumber: '4111111111111111', expiryDate: '2099-01', securityCode: '123' },
  });
  await fetch(`${address}&${form.toString()}`, { method: 'POST', headers: {} });
};

const isReminded = async (store: AppStore) => {
  const schedule = jest.spyOn(notifications, 'schedule').mockClear();
  await store.dispatch(app.updateReminders());
  return schedule.mock.calls.length > 0;
};

const HELD = [
  ['held', 'fare-lock'],
  ['in cash', 'cash'],
  ['refused', 'declined-card'],
] as const;

test.each(HELD)('a booking %s can be paid for until the deadline', async (payment, reason) => {
  const { store, statusIn } = await book(payment);
  const held = { ...statusIn(store), hoursLeft: expect.any(Number) };
  expect(held).toMatchObject({ kind: 'held', reason, until: expect.any(Number) });
  const restarted = await restartOffline();
  expect(statusIn(restarted)).toEqual(held);

  airline.setFault();
  expect(await restarted.dispatch(app.reconcileOrders())).toBe(true);
  expect(statusIn(restarted)).toEqual(held);
  expect(await isReminded(restarted)).toBe(false);
  const { until = 0 } = held as { until?: number };
  setClock(new Date(until - 1000));
  expect(statusIn(restarted).kind).toBe('held');
  setClock(new Date(until + MINUTE));
  expect(statusIn(restarted)).toEqual({ kind: 'overdue', reason });
  await restarted.dispatch(app.refreshStaleTrips());
  expect(statusIn(restarted)).toEqual({ kind: 'lapsed', reason });
});

test.each(HELD)(
  'a booking %s is shown as paid, whether in the app or elsewhere',
  async (payment, reason) => {
    const inApp = await book(payment);
    await inApp.store.dispatch(app.reconcileOrders());
    expect(await payInApp(inApp.store, inApp)).toMatchObject({ paid: {} });
    expect(inApp.statusIn(inApp.store).kind).toBe('paid');
    await airline.waitForResponses();
    expect(await isReminded(inApp.store)).toBe(true);
    expect(inApp.statusIn(await restartOffline()).kind).toBe('paid');

    airline.setFault();
    const onSite = await book(payment);
    await onSite.store.dispatch(app.reconcileOrders());
    const { until = 0 } = onSite.statusIn(onSite.store) as { until?: number };
    setClock(new Date(until - HOUR / 2));
    await onSite.store.dispatch(app.refreshStaleTrips());
    await payOnSite(onSite);
    expect(onSite.statusIn(onSite.store).kind).toBe('held');
    setClock(new Date(until + MINUTE));
    expect(onSite.statusIn(onSite.store).kind).toBe('overdue');
    await onSite.store.dispatch(app.refreshStaleTrips());
    expect(onSite.statusIn(onSite.store).kind).toBe('paid');
    // Home says once that the money has arrived from the shop.
    onSite.store
      .getState()
      .orders.forEach((order) => onSite.store.dispatch(app.orderAcknowledged(order)));
    const received = app.getReceivedCashPayments(onSite.store.getState());
    expect(received).toHaveLength(reason === 'cash' ? 1 : 0);
  },
);

test('a user who has paid for a second booking after a declined card is told about the duplicate', async () => {
  const { findPaidDuplicateTrip } = await import('./findPaidDuplicateTrip');
  // Remove the bookings of other tests, whose travelers have the same names.
  await airline.restart();
  const { store, pnrCode, lastName } = await book('refused');
  await store.dispatch(app.reconcileOrders());
  expect(findPaidDuplicateTrip(store.getState(), pnrCode)).toBeUndefined();
  const told = 'You already have this flight';
  expect((await openSite({ pnrCode, lastName })).page).not.toContain(told);
  await store.dispatch(app.payBooking({ ...app.defaultBookingOptions, payment: 'by card' }));
  await store.dispatch(app.reconcileOrders());
  const again = store.getState().orders.at(-1)!.pnrCode;
  expect(again).not.toBe(pnrCode);
  expect(findPaidDuplicateTrip(store.getState(), pnrCode)).toBe(again);
  expect(findPaidDuplicateTrip(store.getState(), again)).toBeUndefined();
  expect((await openSite({ pnrCode, lastName })).page).toContain(told);
});

test('every device shows the reference numbers of a trip that is paid for in a shop', async () => {
  const { findTrips } = await import('#/store/trips/tripActions');
  const { findCashPayment } = await import('./purchaseStatus');
  const { store, pnrCode, lastName } = await book('in cash');
  const told = findCashPayment(store.getState(), pnrCode);
  expect(told?.references).toHaveLength(2);
  const anotherPhone = await app.createAppStore(true);
  await anotherPhone.dispatch(findTrips({ lastName, code: pnrCode }));
  expect(findCashPayment(anotherPhone.getState(), pnrCode)).toEqual({
    ...told,
    pnrCode: undefined,
  });
  expect((await openSite({ pnrCode, lastName })).page).toContain(told?.references[0]?.number);
});

test.each([
  ['the same flights', 0],
  ['one of its flights', 2],
])(
  'a user whose hold has expired can book %s again before they have read so',
  async (_what, later) => {
    const { store, statusIn } = await book('refused');
    const { departsInDays, returnsInDays = 0 } = app.defaultBookingOptions;
    const bookedOn = toDate().startOf('day');
    const { until = 0 } = statusIn(store) as { until?: number };
    setClock(new Date(until + MINUTE));
    const days = toDate().startOf('day').diff(bookedOn, 'day');
    const wish = {
      departsInDays: departsInDays - days,
      returnsInDays: returnsInDays - days + later,
    };
    const cart = await store.dispatch(
      app.prepareBooking({ ...app.defaultBookingOptions, ...wish }),
    );
    if (isFailure(cart)) throw new Error(String(cart.incident.code));
    const booking = app.createPayableBooking(cart, app.getBookingAmountDue(store.getState()));
    expect(await store.dispatch(booking.submit(CARD))).toHaveProperty('paid');
    expect(store.getState().orders).toMatchObject([{ cartId: booking.id }]);
  },
);

test('an interrupted payment is not offered again until its result is known', async () => {
  const { store, statusIn, ...trip } = await book('held');
  await store.dispatch(app.reconcileOrders());
  const { until = 0 } = statusIn(store) as { until?: number };
  const answer = airline.delayResponse('purchase-order');
  const paying = payInApp(store, trip);
  await waitFor(() => expect(statusIn(store).kind).toBe('being-paid'));
  const restarted = await restartOffline();
  expect(statusIn(restarted).kind).toBe('being-paid');
  setClock(new Date(until + HOUR));
  expect(statusIn(restarted).kind).toBe('unresolved');

  setClock();
  airline.setFault();
  answer();
  await paying;
  expect(await restarted.dispatch(app.reconcileOrders())).toBe(true);
  expect(statusIn(restarted).kind).toBe('paid');
});

test('a trip that was paid for on the website is shown as paid despite an earlier uncertain payment', async () => {
  const { store, ...trip } = await book('held');
  await store.dispatch(app.reconcileOrders());
  const unknown = '{"code":"22111322","actionable":"ABORT"}';
  airline.setFault(({ path }) =>
    path.includes('purchase-order') ? respondWith(unknown, 502) : undefined,
  );
  await payInApp(store, trip);
  const tell = () =>
    app.getOrderPurchaseStatus(store.getState(), store.getState().orders.at(-1)!).kind;
  expect(tell()).toBe('unresolved');
  await payOnSite(trip);
  await store.dispatch(app.refreshTripAfterPurchase(trip.pnrCode));
  expect(tell()).toBe('paid');
});

test('a user who pays for a hold that was just paid for elsewhere reads that the trip is paid, without an error', async () => {
  const { NavigationService } = await import('#/config/NavigationService');
  const showError = jest.spyOn(NavigationService, 'showErrorOverlay').mockResolvedValue('');
  const { store, statusIn, ...trip } = await book('refused');
  await store.dispatch(app.reconcileOrders());
  const cart = (await store.dispatch(app.retrieveManageCart(trip))) as CartPNR;
  const whole = (await app.saveCartWithAllTravelers(store, cart, trip.pnrCode)) as CartPNR;
  await payOnSite(trip);
  const { submit } = app.createPayableCart({ cart: whole, pnrUIModel: trip });
  expect(await store.dispatch(submit(CARD))).not.toHaveProperty('paid');
  expect(statusIn(store).kind).toBe('paid');
  expect(showError).not.toHaveBeenCalled();
});

test('a trip that was paid for on the website after a refusal is shown as paid', async () => {
  const { store, ...trip } = await book('held');
  await store.dispatch(app.reconcileOrders());
  let refuse = () => {};
  airline.setFault(({ path }) =>
    path.includes('purchase-order')
      ? new Promise(
          (resolve) =>
            (refuse = () => resolve(respondWith('{"code":"22111310","actionable":"FIX"}', 402))),
        )
      : undefined,
  );
  const paying = payInApp(store, trip);
  await waitFor(() => expect(trip.statusIn(store).kind).toBe('being-paid'));
  store.dispatch(app.movePaymentToBackground(store.getState().orders.at(-1)!.cartId));
  refuse();
  await paying;
  const tell = () =>
    app.getOrderPurchaseStatus(store.getState(), store.getState().orders.at(-1)!).kind;
  expect(tell()).toBe('refused');
  airline.setFault();
  await payOnSite(trip);
  await store.dispatch(app.refreshTripAfterPurchase(trip.pnrCode));
  expect(tell()).toBe('paid');
});

test('a hold that the member has just paid for stays paid when an older list of trips arrives', async () => {
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { refreshMemberTrips } = await import('#/store/trips/tripActions');
  const store = await app.createAppStore(true);
  await store.dispatch(signInUserProfile(createCredentials('100200302')));
  await store.dispatch(refreshMemberTrips());
  const getKind = () => app.getPurchaseStatus(store.getState(), 'APARTA').kind;
  expect(getKind()).toBe('held');

  const answer = airline.delayResponse('my-trips');
  const list = store.dispatch(refreshMemberTrips());
  await airline.waitForResponses();
  await payInApp(store, { pnrCode: 'APARTA', lastName: 'Rivera' });
  await airline.waitForResponses();
  expect(getKind()).toBe('paid');
  answer();
  await list;
  expect(getKind()).toBe('paid');
});
