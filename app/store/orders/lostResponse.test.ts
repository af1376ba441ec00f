import type { CartPNR } from '#/models/cart/CartPNR';
import { connectToAirline, createCredentials, respondWith } from '#/services/airlineTestUtils';
import type { AppStore } from '#/store/asyncActions';
import { flushPersistedState } from '#/store/persistence/storeWriter';
import { createCardEntry } from '#/store/payment/paymentFixtures';
import { isTripStored } from '#/store/trips/reservationSelectors';

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let minutesLater = 0;
const readClock = Date.now;
beforeAll(async () => {
  jest.spyOn(Date, 'now').mockImplementation(() => readClock() + minutesLater * 60_000);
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

const bookTrip = async ({ dispatch, getState }: AppStore) => {
  const { getBookingAmountDue } = await import('#/store/booking/bookingSelectors');
  const { createPayableBooking } = await import('#/store/payment/createPayableBooking');
  const { prepareBooking } = await import('#/pages/developer/shared/prepareBooking');
  await dispatch(prepareBooking());
  const cart = getState().booking.bookingShoppingCart!;
  return () =>
    dispatch(createPayableBooking(cart, getBookingAmountDue(getState())).submit(createCardEntry()));
};

const buyExtra =
  (operation: 'CHECKIN' | 'MANAGE', pnrCode = 'PAGADO') =>
  async ({ dispatch, getState }: AppStore) => {
    const { ApiService } = await import('#/services/ApiService');
    const { getPNRUIModelByPNRCode } = await import('#/store/trips/reservationSelectors');
    const { saveShoppingCart } = await import('#/store/api/cartActions');
    const { createPayableCart } = await import('#/store/payment/createPayableCart');
    const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
    const { findTrips } = await import('#/store/trips/tripActions');
    const trip = { pnrCode, lastName: 'Rivera' };
    await dispatch(findTrips({ code: trip.pnrCode, lastName: trip.lastName }));
    const pnrUIModel = getPNRUIModelByPNRCode(getState(), trip.pnrCode)!;
    const cart =
      operation === 'MANAGE'
        ? ((await dispatch(retrieveManageCart(trip))) as CartPNR)
        : pnrUIModel.carts.getAllCarts()[0]!.updateType('CHECKIN');
    const offers = await ApiService.getAncillaries('mx', cart.id!, operation, 'es');
    const { ancillary } = offers.getNonBaggageAncillaries()[0]!;
    const chosen = cart.setTravelerAncillary(0, ancillary, { legCode: '', quantity: 1 });
    const save = saveShoppingCart({
      language: 'es',
      storefront: 'mx',
      cart: chosen,
      pnrCode: trip.pnrCode,
    });
    const saved = (await dispatch(save)) as CartPNR;
    return () => dispatch(createPayableCart({ cart: saved, pnrUIModel }).submit(createCardEntry()));
  };

const payForTrip =
  (pnrCode: string, choose = (cart: CartPNR) => cart) =>
  async ({ dispatch }: AppStore) => {
    const { createPayableCart } = await import('#/store/payment/createPayableCart');
    const { saveShoppingCart } = await import('#/store/api/cartActions');
    const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
    const { findTrips } = await import('#/store/trips/tripActions');
    const pnrUIModel = { pnrCode, lastName: 'Rivera' };
    await dispatch(findTrips({ code: pnrCode, lastName: 'Rivera' }));
    const cart = choose((await dispatch(retrieveManageCart(pnrUIModel))) as CartPNR);
    const saved = (await dispatch(
      saveShoppingCart({ language: 'es', storefront: 'mx', cart, pnrCode }),
    )) as CartPNR;
    return () => dispatch(createPayableCart({ cart: saved, pnrUIModel }).submit(createCardEntry()));
  };

const loseOrderResponse = ({ hasStatusEndpoint = true } = {}) =>
  airline.setFault((request) => {
    if (!request.path.includes('purchase-order')) return undefined;
    if (request.method === 'GET') return hasStatusEndpoint ? undefined : respondWith('', 404);
    return airline
      .forwardRequest(request)
      .then(() => Promise.reject(new TypeError('No connection')));
  });

const countOrders = () =>
  airline.getRequestsTo('purchase-order').filter(({ method }) => method === 'POST').length;

test.each([
  ['a new booking', bookTrip],
  ['an extra at check-in', buyExtra('CHECKIN')],
  ['an extra of a managed trip', buyExtra('MANAGE')],
])(
  'a user who loses the response to the payment for %s has paid once, and is told so',
  async (_what, prepare) => {
    const { createAppStore } = await import('#/store/createAppStore');
    const store = await createAppStore({ reset: true });
    const pay = await prepare(store);
    loseOrderResponse();
    expect(await pay()).toHaveProperty('paid');
    expect(countOrders()).toBe(1);
    await airline.waitForResponses();
  },
  60_000,
);

test.each([
  ['a new booking', bookTrip],
  ['an extra at check-in', buyExtra('CHECKIN')],
  ['an extra of a managed trip', buyExtra('MANAGE')],
  ['a hold', payForTrip('APARTA')],
  [
    'an upgrade',
    payForTrip('SEMANA', (cart) =>
      cart.addCabinUpgradeForAllPassengers(cart.getUpsellOffers()[0]!),
    ),
  ],
])(
  'a user whose payment for %s fails can pay again, unless the airline does not know if they were charged',
  async (_what, prepare) => {
    const { createAppStore } = await import('#/store/createAppStore');
    const { orderAcknowledged } = await import('./orderActions');
    const store = await createAppStore({ reset: true });
    const pay = await prepare(store);
    const payWithResponse = (status: number, code: string, actionable?: string) => {
      airline.setFault(({ path, method }) => {
        if (!path.includes('purchase-order') || method !== 'POST') return undefined;
        // After a server failure the airline is asked until the order can no longer arrive.
        if (!actionable) minutesLater += 4;
        return respondWith(JSON.stringify({ code, actionable }), status);
      });
      return pay();
    };
    const declined = { kind: 'refused', rejectionReason: 'declined' };
    expect(await payWithResponse(402, '99999', 'ABORT')).toMatchObject(declined);
    expect(await payWithResponse(409, '204129', 'ABORT')).toMatchObject(declined);
    const unsent = { kind: 'refused', rejectionReason: 'unsent' };
    expect(await payWithResponse(503, '503')).toMatchObject(unsent);
    const uncertain = { kind: 'ended', blockReason: 'perhaps-charged' };
    expect(await payWithResponse(409, '22111323', 'ABORT')).toEqual(uncertain);
    airline.setFault();
    const blocked = await pay();
    expect(blocked).toMatchObject(uncertain);
    if (blocked.kind === 'ended') store.dispatch(orderAcknowledged(blocked.uncertainOrder!));
    expect(await pay()).toHaveProperty('paid');
    await airline.waitForResponses();
  },
  60_000,
);

test('a standby traveler whose paid check-in lost its response still reads that they wait for a seat', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const store = await createAppStore({ reset: true });
  const pay = await buyExtra('CHECKIN', 'ESPERA')(store);
  loseOrderResponse();
  const result = await pay();
  const travelers = result.kind === 'paid' && result.paid.cart.travelerInfo?.toArray();
  expect(travelers).toContainEqual(expect.objectContaining({ id: '1', onStandByList: true }));
}, 60_000);

test('an extra that was paid for after the user has left is not paid for again', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { movePaymentToBackground } = await import('./orderActions');
  const { reconcileOrders } = await import('./reconcileOrders');
  const store = await createAppStore({ reset: true });
  const pay = await buyExtra('CHECKIN')(store);
  loseOrderResponse();
  const paying = pay();
  await airline.waitForResponses();
  store.dispatch(movePaymentToBackground(store.getState().orders[0]!.cartId));
  expect(await paying).toEqual({ kind: 'ended', blockReason: 'perhaps-charged' });
  await store.dispatch(reconcileOrders());
  expect(await pay()).toEqual({ kind: 'ended', blockReason: 'already-paid' });
  expect(countOrders()).toBe(1);
}, 60_000);

test('an upgrade that the airline cannot confirm does not block the payment of an extra', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { ActionTypes } = await import('#/reducers/asyncActionTypes');
  const { orderResolved } = await import('./orderActions');
  const store = await createAppStore({ reset: true });
  const pay = await buyExtra('CHECKIN')(store);
  const upgrade = {
    cartId: 'earlier',
    flow: 'WCI',
    subject: 'PAGADO',
    pnrCode: 'PAGADO',
    email: '',
    lastName: 'Rivera',
    things: ['1 upgrade MEX_CUN#1'],
    isPayment: true,
    sentAt: Date.now(),
  };
  store.dispatch({ type: ActionTypes.SUBMIT_PAYMENT.START, order: upgrade });
  store.dispatch(orderResolved(store.getState().orders[0]!, 'unknown'));
  expect(await pay()).toHaveProperty('paid');
  await airline.waitForResponses();
}, 60_000);

test("a guest's booking stays unresolved if the airline doesn't tell the status of orders", async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { reconcileOrders } = await import('./reconcileOrders');
  const store = await createAppStore({ reset: true });
  const pay = await bookTrip(store);
  loseOrderResponse({ hasStatusEndpoint: false });
  expect(await pay()).toEqual({ kind: 'ended', blockReason: 'perhaps-charged' });
  expect(await store.dispatch(reconcileOrders())).toBe(false);
  expect(store.getState().orders).toMatchObject([{ state: 'unresolved', isTold: false }]);
  expect(countOrders()).toBe(1);
}, 60_000);

test("a member's booking is found among their trips if the airline doesn't tell the status of orders", async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const store = await createAppStore({ reset: true });
  await store.dispatch(signInUserProfile(createCredentials('100200302')));
  const pay = await bookTrip(store);
  loseOrderResponse({ hasStatusEndpoint: false });
  expect(await pay()).toEqual({ kind: 'ended', blockReason: 'already-paid' });
  await airline.waitForResponses();
  const [order] = store.getState().orders;
  expect(order).toMatchObject({ state: 'paid', isTold: false, isSettled: true });
  expect(isTripStored(store.getState(), order!.pnrCode)).toBe(true);
  expect(countOrders()).toBe(1);
}, 60_000);

test('the receipt of a hold has the price of the order if the airline sends none', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const store = await createAppStore({ reset: true });
  const pay = await (await payForTrip('APARTA'))(store);
  const { currencyTotal } = store.getState().shoppingCart.cartModel!;
  airline.setFault(({ path }) =>
    path.includes('purchase-order') ? respondWith('{"transactionId":"T1"}') : undefined,
  );
  expect(currencyTotal.total).toBeGreaterThan(0);
  expect(await pay()).toMatchObject({ paid: { cart: { currencyTotal } } });
});
