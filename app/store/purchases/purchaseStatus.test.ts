import { waitFor } from '@testing-library/react-native';

import { toDate } from '#/config/dates/dateLibrary';
import type { CartPNR } from '#/models/cart/CartPNR';
import { now, setClock } from '#/platform/clock';
import { notifications } from '#/platform/notifications';
import type { Payment } from '#/pages/developer/shared/prepareBooking';
import { respondWith, connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import { type AppStore, isFailure } from '#/store/asyncActions';
import { flushPersistedState } from '#/store/persistence/storeWriter';
import { createCardEntry } from '#/store/payment/paymentFixtures';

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
  ...(await import('#/store/booking/bookingSelectors')),
  ...(await import('#/store/createAppStore')),
  ...(await import('#/pages/developer/shared/prepareBooking')),
  ...(await import('#/flows/retrieveManageCart')),
  ...(await import('#/flows/saveCartWithAllTravelers')),
  ...(await import('#/store/orders/orderActions')),
  ...(await import('#/store/orders/reconcileOrders')),
  ...(await import('#/store/payment/createPayableBooking')),
  ...(await import('#/store/payment/createPayableCart')),
  ...(await import('#/store/trips/refreshTripAfterPurchase')),
  ...(await import('#/store/trips/legTimes')),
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

const book = async (payment: Payment) => {
  const store = await app.createAppStore({ reset: true });
  // Shops accept only pesos.
  store.dispatch({ type: 'SET_STOREFRONT_AND_LANGUAGE', storefront: 'mx', language: 'en' });
  await store.dispatch(app.payBooking({ ...app.defaultBookingOptions, payment }));
  const { pnrCode, lastName } = store.getState().orders[0]!;
  const getStatus = ({ getState }: AppStore) => app.getPurchaseStatus(getState(), pnrCode);
  return { store, pnrCode, lastName, getStatus };
};

const payInApp = async (store: AppStore, pnrUIModel: { pnrCode: string; lastName: string }) => {
  const cart = (await store.dispatch(app.retrieveManageCart(pnrUIModel))) as CartPNR;
  const savedCart = await app.saveCartWithAllTravelers(store, cart, pnrUIModel.pnrCode);
  return store.dispatch(
    app.createPayableCart({ cart: savedCart as CartPNR, pnrUIModel }).submit(createCardEntry()),
  );
};

const openSite = async ({ pnrCode, lastName }: { pnrCode: string; lastName: string }) => {
  const address = `${process.env.EXPO_PUBLIC_AIRLINE_URL}/mx/en/payment?pnr=${pnrCode}&lastName=${lastName}`;
  return { address, page: await (await fetch(address, { headers: {} })).text() };
};

const payOnSite = async (trip: { pnrCode: string; lastName: string }) => {
  const { address, page } = await openSite(trip);
  const getValue = (name: string) => page.match(`name="${name}" value="([^"]+)"`)![1]!;
  const form = new URLSearchParams({
    payment: getValue('payment'),
    price: getValue('price'),
    ccNumber: '4111111111111111',
    expiryDate: '2099-01',
    securityCode: '123',
  });
  await fetch(`${address}&${form.toString()}`, { method: 'POST', headers: {} });
};

/** Replaces the status of the reservation, and the hours until its hold ends, in the next responses. */
const sendStatus = (reservationStatus?: string, hoursToExpire?: number) =>
  airline.setFault((request) =>
    request.path.includes('/pnr')
      ? airline.forwardRequest(request).then(async (response) => {
          const setStatus = (_: string, value: object | null) =>
            value && 'reservationStatus' in Object(value)
              ? { ...value, reservationStatus, ...(hoursToExpire && { hoursToExpire }) }
              : value;
          return respondWith(JSON.stringify(JSON.parse(await response.text(), setStatus)));
        })
      : undefined,
  );

const hasReminder = async (store: AppStore) => {
  const schedule = jest.spyOn(notifications, 'schedule').mockClear();
  await store.dispatch(app.updateReminders());
  return schedule.mock.calls.length > 0;
};

const PAYMENTS = [
  ['fare lock', 'fare-lock'],
  ['in cash', 'cash'],
  ['declined card', 'declined-card'],
] as const;

test.each(PAYMENTS)(
  'an unpaid booking (%s) can be paid for until the deadline',
  async (payment, reason) => {
    const { store, getStatus } = await book(payment);
    const status = { ...getStatus(store), hoursLeft: expect.any(Number) };
    expect(status).toMatchObject({ kind: 'held', reason, until: expect.any(Number) });
    const restarted = await restartOffline();
    expect(getStatus(restarted)).toEqual(status);

    airline.setFault();
    expect(await restarted.dispatch(app.reconcileOrders())).toBe(true);
    expect(getStatus(restarted)).toEqual(status);
    expect(await hasReminder(restarted)).toBe(false);
    const { until = 0 } = status as { until?: number };
    setClock(new Date(until - 1000));
    expect(getStatus(restarted).kind).toBe('held');
    setClock(new Date(until + MINUTE));
    expect(getStatus(restarted)).toEqual({ kind: 'overdue', reason });
    await restarted.dispatch(app.refreshStaleTrips());
    expect(getStatus(restarted)).toEqual({ kind: 'expired', reason });
    // The shop may still report a payment.
    expect(app.getHomeLegs(restarted.getState())).toHaveLength(reason === 'cash' ? 1 : 0);
  },
);

test.each(PAYMENTS)(
  'a booking (%s) is shown as paid after a payment in the app or elsewhere',
  async (payment, reason) => {
    const inApp = await book(payment);
    await inApp.store.dispatch(app.reconcileOrders());
    expect(await payInApp(inApp.store, inApp)).toMatchObject({ paid: {} });
    expect(inApp.getStatus(inApp.store).kind).toBe('paid');
    await airline.waitForResponses();
    expect(await hasReminder(inApp.store)).toBe(true);
    expect(inApp.getStatus(await restartOffline()).kind).toBe('paid');

    airline.setFault();
    const onSite = await book(payment);
    await onSite.store.dispatch(app.reconcileOrders());
    const { until = 0 } = onSite.getStatus(onSite.store) as { until?: number };
    setClock(new Date(until - HOUR / 2));
    await onSite.store.dispatch(app.refreshStaleTrips());
    await payOnSite(onSite);
    expect(onSite.getStatus(onSite.store).kind).toBe('held');
    setClock(new Date(until + MINUTE));
    expect(onSite.getStatus(onSite.store).kind).toBe('overdue');
    await onSite.store.dispatch(app.refreshStaleTrips());
    expect(onSite.getStatus(onSite.store).kind).toBe('paid');
    // Home says once that the money has arrived from the shop.
    onSite.store
      .getState()
      .orders.forEach((order) => onSite.store.dispatch(app.orderAcknowledged(order)));
    const received = app.getReceivedCashPayments(onSite.store.getState());
    expect(received).toHaveLength(reason === 'cash' ? 1 : 0);
  },
);

test.each([
  ['records the payment', () => airline.setFault(), 'paid'],
  ['ends the hold', () => sendStatus('ON_HOLD', -1), 'expired'],
])('a hold that was paid for in the app stays paid until the airline %s', async (_, end, kind) => {
  const { store, getStatus, ...trip } = await book('declined card');
  await store.dispatch(app.reconcileOrders());
  sendStatus('ON_HOLD', 5);
  await payInApp(store, trip);
  expect(await store.dispatch(app.reconcileOrders())).toBe(false);
  store.getState().orders.forEach((order) => store.dispatch(app.orderAcknowledged(order)));
  expect(getStatus(store).kind).toBe('paid');
  end();
  expect(await store.dispatch(app.reconcileOrders())).toBe(true);
  expect(store.getState().orders).toEqual([]);
  expect(getStatus(store).kind).toBe(kind);
});

test.each([
  ['cancels the trip', 'CANCELLED'],
  ['sends no status', undefined],
])('a hold that was paid for stays paid if the airline later %s', async (_, status) => {
  const { store, getStatus, ...trip } = await book('in cash');
  await store.dispatch(app.reconcileOrders());
  await payOnSite(trip);
  for (const sendNextStatus of [() => airline.setFault(), () => sendStatus(status)]) {
    sendNextStatus();
    await store.dispatch(app.refreshTripAfterPurchase(trip.pnrCode));
    expect(getStatus(store).kind).toBe('paid');
  }
});

test.each([
  ['canceled', 'CANCELLED', 'expired'],
  ['without a status', undefined, 'held'],
])(
  'a hold that the app first reads %s is unpaid, also after its confirmation is closed',
  async (_, status, kind) => {
    const { store, getStatus } = await book('declined card');
    sendStatus(status);
    await store.dispatch(app.reconcileOrders());
    expect(getStatus(store).kind).toBe(kind);
    store.getState().orders.forEach((order) => store.dispatch(app.orderAcknowledged(order)));
    expect(store.getState().orders).toEqual([]);
    expect(getStatus(store).kind).toBe(kind);
  },
);

test('a user who has paid for a second booking after a declined card is told about the duplicate, until it is canceled', async () => {
  const { setResevationStatusMyTrips } = await import('#/store/profile/profileActions');
  const { findPaidDuplicateTrip } = await import('./findPaidDuplicateTrip');
  // Remove the bookings of other tests, whose travelers have the same names.
  await airline.restart();
  const { store, pnrCode, lastName } = await book('declined card');
  await store.dispatch(app.reconcileOrders());
  expect(findPaidDuplicateTrip(store.getState(), pnrCode)).toBeUndefined();
  const warning = 'You already have this flight';
  expect((await openSite({ pnrCode, lastName })).page).not.toContain(warning);
  await store.dispatch(app.payBooking({ ...app.defaultBookingOptions, payment: 'by card' }));
  await store.dispatch(app.reconcileOrders());
  const secondCode = store.getState().orders.at(-1)!.pnrCode;
  expect(secondCode).not.toBe(pnrCode);
  expect(findPaidDuplicateTrip(store.getState(), pnrCode)).toBe(secondCode);
  expect(findPaidDuplicateTrip(store.getState(), secondCode)).toBeUndefined();
  expect((await openSite({ pnrCode, lastName })).page).toContain(warning);
  store.dispatch(setResevationStatusMyTrips(secondCode, 'CANCELLED'));
  expect(findPaidDuplicateTrip(store.getState(), pnrCode)).toBeUndefined();
});

test('every device shows the reference numbers of a trip that is paid for in a shop', async () => {
  const { findTrips } = await import('#/store/trips/tripActions');
  const { findCashPayment } = await import('./purchaseStatus');
  const { store, pnrCode, lastName } = await book('in cash');
  const payment = findCashPayment(store.getState(), pnrCode);
  expect(payment?.references).toHaveLength(2);
  const anotherPhone = await app.createAppStore({ reset: true });
  await anotherPhone.dispatch(findTrips({ lastName, code: pnrCode }));
  expect(findCashPayment(anotherPhone.getState(), pnrCode)).toEqual({
    ...payment,
    pnrCode: undefined,
  });
  expect((await openSite({ pnrCode, lastName })).page).toContain(payment?.references[0]?.number);
});

test.each([
  ['the same flights', 0],
  ['one of its flights', 2],
])(
  'a user whose hold has expired can book %s again before they have read that it expired',
  async (_flights, daysLater) => {
    const { store, getStatus } = await book('declined card');
    const { departsInDays, returnsInDays = 0 } = app.defaultBookingOptions;
    const bookedOn = toDate().startOf('day');
    const { until = 0 } = getStatus(store) as { until?: number };
    setClock(new Date(until + MINUTE));
    const days = toDate().startOf('day').diff(bookedOn, 'day');
    const dates = {
      departsInDays: departsInDays - days,
      returnsInDays: returnsInDays - days + daysLater,
    };
    const cart = await store.dispatch(
      app.prepareBooking({ ...app.defaultBookingOptions, ...dates }),
    );
    if (isFailure(cart)) throw new Error(String(cart.incident.code));
    const booking = app.createPayableBooking(cart, app.getBookingAmountDue(store.getState()));
    expect(await store.dispatch(booking.submit(createCardEntry()))).toHaveProperty('paid');
    expect(store.getState().orders).toMatchObject([{ cartId: booking.id }]);
  },
);

test('an interrupted payment is not offered again until its result is known', async () => {
  const { store, getStatus, ...trip } = await book('fare lock');
  await store.dispatch(app.reconcileOrders());
  const { until = 0 } = getStatus(store) as { until?: number };
  const sendResponse = airline.delayResponse('purchase-order');
  const paying = payInApp(store, trip);
  await waitFor(() => expect(getStatus(store).kind).toBe('being-paid'));
  const restarted = await restartOffline();
  expect(getStatus(restarted).kind).toBe('being-paid');
  setClock(new Date(until + HOUR));
  expect(getStatus(restarted).kind).toBe('unresolved');

  setClock();
  airline.setFault();
  sendResponse();
  await paying;
  expect(await restarted.dispatch(app.reconcileOrders())).toBe(true);
  expect(getStatus(restarted).kind).toBe('paid');
});

test('a trip that was paid for on the website is shown as paid despite an earlier uncertain payment', async () => {
  const { store, ...trip } = await book('fare lock');
  await store.dispatch(app.reconcileOrders());
  const unknown = '{"code":"22111322","actionable":"ABORT"}';
  airline.setFault(({ path }) =>
    path.includes('purchase-order') ? respondWith(unknown, 502) : undefined,
  );
  await payInApp(store, trip);
  const getKind = () =>
    app.getOrderPurchaseStatus(store.getState(), store.getState().orders.at(-1)!).kind;
  expect(getKind()).toBe('unresolved');
  await payOnSite(trip);
  await store.dispatch(app.refreshTripAfterPurchase(trip.pnrCode));
  expect(getKind()).toBe('paid');
});

test('a user who pays for a hold that was just paid for elsewhere reads that the trip is paid, without an error', async () => {
  const { NavigationService } = await import('#/config/NavigationService');
  const showError = jest.spyOn(NavigationService, 'showErrorOverlay').mockResolvedValue('');
  const { store, getStatus, ...trip } = await book('declined card');
  await store.dispatch(app.reconcileOrders());
  const cart = (await store.dispatch(app.retrieveManageCart(trip))) as CartPNR;
  const savedCart = (await app.saveCartWithAllTravelers(store, cart, trip.pnrCode)) as CartPNR;
  await payOnSite(trip);
  const { submit } = app.createPayableCart({ cart: savedCart, pnrUIModel: trip });
  expect(await store.dispatch(submit(createCardEntry()))).not.toHaveProperty('paid');
  expect(getStatus(store).kind).toBe('paid');
  expect(showError).not.toHaveBeenCalled();
});

test('a trip that was paid for on the website after a refusal is shown as paid', async () => {
  const { store, ...trip } = await book('fare lock');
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
  await waitFor(() => expect(trip.getStatus(store).kind).toBe('being-paid'));
  store.dispatch(app.movePaymentToBackground(store.getState().orders.at(-1)!.cartId));
  refuse();
  await paying;
  const getKind = () =>
    app.getOrderPurchaseStatus(store.getState(), store.getState().orders.at(-1)!).kind;
  expect(getKind()).toBe('refused');
  airline.setFault();
  await payOnSite(trip);
  await store.dispatch(app.refreshTripAfterPurchase(trip.pnrCode));
  expect(getKind()).toBe('paid');
});

test('a hold that the member has just paid for stays paid when an older list of trips arrives', async () => {
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { refreshMemberTrips } = await import('#/store/trips/tripActions');
  const store = await app.createAppStore({ reset: true });
  await store.dispatch(signInUserProfile(createCredentials('100200302')));
  await store.dispatch(refreshMemberTrips());
  const getKind = () => app.getPurchaseStatus(store.getState(), 'APARTA').kind;
  expect(getKind()).toBe('held');

  const sendResponse = airline.delayResponse('my-trips');
  const refreshing = store.dispatch(refreshMemberTrips());
  await airline.waitForResponses();
  await payInApp(store, { pnrCode: 'APARTA', lastName: 'Rivera' });
  await airline.waitForResponses();
  expect(getKind()).toBe('paid');
  sendResponse();
  await refreshing;
  expect(getKind()).toBe('paid');
});
