import AsyncStorage from '@react-native-async-storage/async-storage';

import { BaseModel } from '#/models/base/BaseModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import { files } from '#/platform/storage/fileSystemTestUtils';
import { respondWith, connectToAirline } from '#/services/airlineTestUtils';
import { isFailure } from '#/store/asyncActions';
import { flushPersistedState } from '#/store/persistence/storeWriter';
import { createCardEntry } from '#/store/payment/paymentFixtures';

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let minutesLater = 0;
const readClock = Date.now;
/**
 * The tests search flights by day and advance the clock by a few minutes, so they must not start in
 * the last hour of a day.
 */
const hoursBack = new Date().getUTCHours() === 23 ? 1 : 0;
beforeAll(async () => {
  const getNow = () => readClock() + (minutesLater - hoursBack * 60) * 60_000;
  jest.spyOn(Date, 'now').mockImplementation(getNow);
  airline = await connectToAirline({ now: () => new Date(Date.now()) });
  const { NavigationService } = await import('#/config/NavigationService');
  jest.spyOn(NavigationService, 'showErrorOverlay').mockResolvedValue('');
});
beforeEach(async () => {
  minutesLater = 0;
  await airline.restart();
  // Writes of the previous test must not reach this one.
  await flushPersistedState();
});
afterAll(() => airline.close());

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

const readDevice = async () => ({
  entries: (await AsyncStorage.multiGet([...(await AsyncStorage.getAllKeys())])) as [
    string,
    string,
  ][],
  files: new Map(files),
});

/** Returns what is stored when the next order is sent, before its response can arrive. */
const readDeviceAsOrdered = () =>
  new Promise<Awaited<ReturnType<typeof readDevice>>>((resolve) => {
    airline.setFault(({ path }) => {
      if (!path.includes('purchase-order')) return undefined;
      airline.setFault();
      resolve(readDevice());
      return undefined;
    });
  });

const restoreDevice = async (device: Awaited<ReturnType<typeof readDevice>>) => {
  await AsyncStorage.clear();
  await AsyncStorage.multiSet(device.entries);
  files.clear();
  for (const [path, text] of device.files) files.set(path, text);
};

test('the boarding passes are loaded after a restart, at whatever moment of the check-in the app has ended', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { ApiActions } = await import('#/store/api/ApiActions');
  const { payCart } = await import('#/store/payment/payCart');
  const { getPNRUIModelByPNRCode } = await import('#/store/trips/reservationSelectors');
  const { reconcileOrders } = await import('./reconcileOrders');
  const pnrCode = 'PAGADO';

  const store = await createAppStore({ reset: true });
  const lookup = { lastName: 'Rivera', ticketNumber: pnrCode };
  await store.dispatch(ApiActions.retrievePNR('mx', 'TICKET', lookup, 'CHECKIN'));
  const pnr = getPNRUIModelByPNRCode(store.getState(), pnrCode)!;
  const { legCode } = pnr.getAllLegs()[0]!;
  await flushPersistedState();

  const snapshots: Awaited<ReturnType<typeof readDevice>>[] = [];
  let isOver = false;
  airline.requests.length = 0;
  const watch = async () => {
    while (!isOver) {
      if (airline.getRequestsTo('purchase-order').length > 0) snapshots.push(await readDevice());
      await wait(3);
    }
  };
  const watching = watch();
  await store.dispatch(payCart({ cart: pnr.getCartForLeg(legCode)!, pnrUIModel: pnr }));
  await airline.waitForResponses();
  await flushPersistedState();
  isOver = true;
  await watching;

  const someSnapshots = snapshots.filter(
    (_, index) => index % Math.ceil(snapshots.length / 12) === 0,
  );
  expect(someSnapshots.length).toBeGreaterThan(3);
  for (const device of someSnapshots) {
    await restoreDevice(device);
    const next = await createAppStore();
    await next.dispatch(reconcileOrders());
    const passes = next.getState().boardingPasses.find((pass) => pass.legCode === legCode);
    expect(passes?.items).toHaveLength(2);
  }
}, 60_000);

const openHeldTrip = async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { createPayableCart } = await import('#/store/payment/createPayableCart');
  const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
  const { findTrips } = await import('#/store/trips/tripActions');
  const store = await createAppStore({ reset: true });
  const pnrUIModel = { pnrCode: 'APARTA', lastName: 'Rivera' };
  await store.dispatch(findTrips({ code: 'APARTA', lastName: 'Rivera' }));
  const open = async ({ dispatch }: typeof store) =>
    createPayableCart({
      cart: (await dispatch(retrieveManageCart(pnrUIModel))) as CartPNR,
      pnrUIModel,
    });
  return { store, open, restart: () => createAppStore() };
};

const receipts = () => airline.getRequestsTo('email-receipt');

test('a payment that may have been charged blocks another one, even after a restart', async () => {
  const { orderAcknowledged } = await import('./orderActions');
  const { reconcileOrders } = await import('./reconcileOrders');
  const { store, open, restart } = await openHeldTrip();
  const payable = await open(store);
  const refused = { kind: 'ended', blockReason: 'perhaps-charged' };
  expect(await store.dispatch(payable.submit(createCardEntry('4000000000000119')))).toEqual(
    refused,
  );
  await flushPersistedState();

  const next = await restart();
  expect(next.getState().orders).toMatchObject([{ state: 'unresolved', isTold: false }]);
  airline.requests.length = 0;
  const secondPayment = await open(next);
  expect(await next.dispatch(secondPayment.submit(createCardEntry()))).toMatchObject(refused);
  expect(JSON.stringify(airline.requests)).not.toContain('4111111111111111');

  // The bank may have charged although the trip doesn't show it. After the user has called and
  // closed the notice, they can pay again.
  minutesLater = 5;
  expect(await next.dispatch(reconcileOrders())).toBe(false);
  next.getState().orders.forEach((order) => next.dispatch(orderAcknowledged(order)));
  expect(await next.dispatch(secondPayment.submit(createCardEntry()))).toHaveProperty('paid');
});

test('a user whose booking in cash is uncertain does not read that they may have been charged', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { prepareBooking } = await import('#/pages/developer/shared/prepareBooking');
  const { createPayableBooking } = await import('#/store/payment/createPayableBooking');
  const store = await createAppStore({ reset: true });
  store.dispatch({ type: 'SET_STOREFRONT_AND_LANGUAGE', storefront: 'mx', language: 'en' });
  const cart = await store.dispatch(prepareBooking());
  if (isFailure(cart)) throw new Error(String(cart.incident.code));
  const unknown = '{"code":"22111322","actionable":"ABORT"}';
  airline.setFault(({ path }) =>
    path.includes('purchase-order') ? respondWith(unknown, 502) : undefined,
  );
  const payable = createPayableBooking(cart, {
    money: cart.getTotal(),
    points: 0,
    currencyCode: 'MXN',
  });
  const inCash = { kind: 'cash', fee: new BaseModel({}) } as const;
  for (const _try of [1, 2]) {
    expect(await store.dispatch(payable.submit(inCash))).toMatchObject({
      kind: 'ended',
      blockReason: 'perhaps-booked',
    });
  }
  airline.setFault();
});

test.each([
  ['with another return flight, for the same travelers', 49, ['Luis Pardo', 'Ana Rivera'], []],
  [
    'for a brother of one of them',
    47,
    ['Ana Rivera', 'Hugo Pardo'],
    [{ state: 'refused', isTold: false }],
  ],
])(
  'a user who was not charged for a flight, and books it %s, sees a notice only for missing travelers',
  async (_how, returnsInDays, names, notices) => {
    const { createAppStore } = await import('#/store/createAppStore');
    const { prepareBooking, defaultBookingOptions } =
      await import('#/pages/developer/shared/prepareBooking');
    const { saveBookingCart } = await import('#/store/booking/bookingCart');
    const { leaveCart } = await import('#/store/booking/bookingFlowActions');
    const { getBookingAmountDue } = await import('#/store/booking/bookingSelectors');
    const { createPayableBooking } = await import('#/store/payment/createPayableBooking');
    const { dispatch, getState } = await createAppStore({ reset: true });
    const getCart = () => getState().booking.bookingShoppingCart!;
    const pay = (ccNumber: string) =>
      dispatch(
        createPayableBooking(getCart(), getBookingAmountDue(getState())).submit(
          createCardEntry(ccNumber),
        ),
      );
    const options = { ...defaultBookingOptions, passengers: { ADULT: 2, CHILD: 0, INFANT: 0 } };
    await dispatch(prepareBooking(options));
    expect(await pay('4000000000000119')).toEqual({
      kind: 'ended',
      blockReason: 'perhaps-charged',
    });

    minutesLater = 5;
    dispatch(leaveCart());
    await dispatch(prepareBooking({ ...options, returnsInDays }));
    const travelers = getCart()
      .getTravelersCollection()!
      .map((traveler, index) => {
        const [firstName, lastName] = names[index]!.split(' ');
        return traveler.change({ firstName, lastName });
      });
    await dispatch(saveBookingCart(getCart().setTravelers(travelers)));
    expect(await pay('4111111111111111')).toHaveProperty('paid');
    expect(getState().orders).toMatchObject([...notices, { state: 'paid' }]);
  },
);

test('a payment in one browser tab blocks the same payment in another', async () => {
  const { store, open, restart } = await openHeldTrip();
  const otherTab = await restart();
  const payable = await open(store);
  const refused = { kind: 'ended', blockReason: 'perhaps-charged' };
  expect(await store.dispatch(payable.submit(createCardEntry('4000000000000119')))).toEqual(
    refused,
  );
  await wait(200);
  airline.requests.length = 0;
  const secondPayment = await open(otherTab);
  expect(await otherTab.dispatch(secondPayment.submit(createCardEntry()))).toMatchObject(refused);
  expect(JSON.stringify(airline.requests)).not.toContain('4111111111111111');
});

test('a payment that was refused while the app was closed does not block another one', async () => {
  const { reconcileOrders } = await import('./reconcileOrders');
  const { store, open, restart } = await openHeldTrip();
  const payable = await open(store);
  const ordered = readDeviceAsOrdered();
  const paying = store.dispatch(payable.submit(createCardEntry('4000000000000069')));
  const device = await ordered;
  await paying;

  await restoreDevice(device);
  const next = await restart();
  // When the airline was asked, the order could still arrive.
  airline.setFault(() => {
    minutesLater = 5;
    return undefined;
  });
  expect(await next.dispatch(reconcileOrders())).toBe(false);
  airline.setFault();
  expect(await next.dispatch(reconcileOrders())).toBe(true);
  expect(next.getState().orders).toMatchObject([{ state: 'refused', isTold: false }]);

  // A new payment removes the notice of the refused one.
  const secondPayment = await open(next);
  await next.dispatch(secondPayment.submit(createCardEntry('4000000000000002')));
  expect(next.getState().orders).toEqual([]);
});

test('a user whose app ends during a payment sees the result after the restart, and gets a receipt', async () => {
  const { reconcileOrders } = await import('./reconcileOrders');
  const { store, open, restart } = await openHeldTrip();
  const payable = await open(store);
  airline.requests.length = 0;
  const ordered = readDeviceAsOrdered();
  const paying = store.dispatch(payable.submit(createCardEntry()));
  const device = await ordered;
  await paying;
  await airline.waitForResponses();
  expect(receipts()).toHaveLength(1);

  await restoreDevice(device);
  const next = await restart();
  expect(await next.dispatch(reconcileOrders())).toBe(true);
  expect(next.getState().orders).toMatchObject([{ state: 'paid', isTold: false, isSettled: true }]);
  expect(receipts()).toHaveLength(2);
});

test('a new trip is loaded as soon as the airline can be reached again', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { ActionTypes } = await import('#/reducers/asyncActionTypes');
  const { reconcileOrders } = await import('./reconcileOrders');
  const store = await createAppStore({ reset: true });
  const booking = {
    cartId: '1',
    flow: 'BOOKING',
    subject: '1',
    pnrCode: 'APARTA',
    lastName: 'Rivera',
    email: '',
    isPayment: true,
    sentAt: Date.now(),
  };
  store.dispatch({ type: ActionTypes.SUBMIT_BOOKING_PAYMENT.START, order: booking });
  const result = { pnr: 'APARTA' };
  store.dispatch({ type: ActionTypes.SUBMIT_BOOKING_PAYMENT.SUCCESS, order: booking, result });
  airline.setFault(({ path }) =>
    path.includes('/pnr') ? Promise.reject(new Error('gone')) : undefined,
  );
  expect(await store.dispatch(reconcileOrders())).toBe(false);
  await flushPersistedState();
  const device = await readDevice();
  airline.setFault();
  expect(await store.dispatch(reconcileOrders())).toBe(true);
  expect(store.getState().pnr.pnrCollection.getAllPNR()).toHaveLength(1);
  expect(store.getState().orders).toMatchObject([{ isSettled: true }]);

  // The trip is also loaded after a restart, when the airline no longer knows the order.
  await restoreDevice(device);
  const next = await createAppStore();
  expect(next.getState().pnr.pnrCollection.getAllPNR()).toHaveLength(0);
  expect(await next.dispatch(reconcileOrders())).toBe(true);
  expect(next.getState().pnr.pnrCollection.getAllPNR()).toHaveLength(1);
}, 60_000);

test('a purchase for a trip that no longer exists is not loaded again and again', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { ApiActions } = await import('#/store/api/ApiActions');
  const { ActionTypes } = await import('#/reducers/asyncActionTypes');
  const { orderResolved } = await import('./orderActions');
  const { reconcileOrders } = await import('./reconcileOrders');
  const store = await createAppStore({ reset: true });
  const lookup = { lastName: 'Rivera', ticketNumber: 'PAGADO' };
  await store.dispatch(ApiActions.retrievePNR('mx', 'TICKET', lookup, 'CHECKIN'));
  const order = {
    cartId: '1',
    flow: 'MYB',
    subject: 'PAGADO',
    pnrCode: 'PAGADO',
    lastName: 'Rivera',
    email: '',
    isPayment: true,
    sentAt: Date.now(),
  };
  store.dispatch({ type: ActionTypes.SUBMIT_PAYMENT.START, order });
  store.dispatch(orderResolved(store.getState().orders[0]!, 'paid'));
  expect(store.getState().orders).toMatchObject([{ state: 'paid', isSettled: false }]);
  const unknown = JSON.stringify({ code: '12330201', msg: 'Unknown', actionable: 'FIX' });
  airline.setFault(({ path }) => (path.includes('/pnr') ? respondWith(unknown, 404) : undefined));
  expect(await store.dispatch(reconcileOrders())).toBe(true);
  airline.setFault();
});

test('boarding passes are loaded if the user checks in again while the trip is being loaded after a failure', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { ApiActions } = await import('#/store/api/ApiActions');
  const { payCart } = await import('#/store/payment/payCart');
  const { getPNRUIModelByPNRCode } = await import('#/store/trips/reservationSelectors');
  const { reconcileOrders } = await import('./reconcileOrders');
  const { dispatch, getState } = await createAppStore({ reset: true });
  const lookup = { lastName: 'Rivera', ticketNumber: 'PAGADO' };
  await dispatch(ApiActions.retrievePNR('mx', 'TICKET', lookup, 'CHECKIN'));
  const pnrUIModel = getPNRUIModelByPNRCode(getState(), 'PAGADO')!;
  const cart = pnrUIModel.getCartForLeg(pnrUIModel.getAllLegs()[0]!.legCode)!;
  const failed = '{"code":"1","actionable":"FIX"}';
  airline.setFault(({ path }) =>
    path.includes('purchase-order') ? respondWith(failed, 500) : undefined,
  );
  expect(await dispatch(payCart({ cart, pnrUIModel }))).toHaveProperty('failure');
  airline.setFault();

  const sendConfirmation = airline.delayResponse('purchase-order');
  const sendTrip = airline.delayResponse('checkin/pnr');
  const reading = dispatch(reconcileOrders());
  const checkingIn = dispatch(payCart({ cart, pnrUIModel }));
  await airline.waitForResponses();
  sendTrip();
  await reading;
  sendConfirmation();
  await checkingIn;
  await airline.waitForResponses();
  expect(getState().boardingPasses).toHaveLength(1);
});
