import type { CartPNR } from '#/models/cart/CartPNR';
import { getSeatUIModelFromSeatmapUIModel } from '#/models/cart/seatHelpers';
import { saveNewCart } from '#/reducers/shoppingCart';
import { respondWith, connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import { type AppStore, isFailure } from '#/store/asyncActions';
import { createCardEntry } from './paymentFixtures';

jest.mock('#/platform/dialog', () => ({ showDialog: jest.fn() }));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

const TRIP = { pnrCode: 'SEMANA', lastName: 'Rivera', flightItineraryType: '' };

const openCheckIn = async ({ dispatch, getState }: AppStore, code: string) => {
  const { ApiActions } = await import('#/store/api/ApiActions');
  const { getPNRUIModelByPNRCode } = await import('#/store/trips/reservationSelectors');
  const lookup = { lastName: 'Rivera', ticketNumber: code };
  await dispatch(ApiActions.retrievePNR('mx', 'TICKET', lookup, 'CHECKIN'));
  const pnrUIModel = getPNRUIModelByPNRCode(getState(), code)!;
  const cart = pnrUIModel.getCartForLeg(pnrUIModel.getAllLegs()[0]!.legCode)!;
  dispatch(saveNewCart(cart));
  return { cart, pnrUIModel };
};

test('a member whose points were spent elsewhere sees the new balance', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { updateLQPoints } = await import('#/store/profile/profileActions');
  const { getMember } = await import('#/store/sessionSelectors');
  const { NavigationService } = await import('#/config/NavigationService');
  const { payCart } = await import('./payCart');
  jest.spyOn(NavigationService, 'showErrorOverlay').mockResolvedValue('');
  const store = await createAppStore({ reset: true });
  const { dispatch, getState } = store;
  await dispatch(signInUserProfile(createCredentials('100200302')));
  const { cart, pnrUIModel } = await openCheckIn(store, 'PAGADO');
  dispatch(updateLQPoints(99_000));
  airline.setFault(({ path }) =>
    path.includes('purchase-order')
      ? respondWith('{"code":"22111311","actionable":"FIX"}', 409)
      : undefined,
  );
  await dispatch(payCart({ cart, pnrUIModel }));
  await airline.waitForResponses();
  expect(getMember(getState())?.account.balance).toBe(34_800);
});

test('a check-in that lacks details is saved again, because another phone may have replaced them', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { NavigationService } = await import('#/config/NavigationService');
  const { payCart } = await import('./payCart');
  jest.spyOn(NavigationService, 'showErrorOverlay').mockResolvedValue('');
  const store = await createAppStore({ reset: true });
  const { cart, pnrUIModel } = await openCheckIn(store, 'PAGADO');
  airline.setFault(({ path }) =>
    path.includes('purchase-order')
      ? respondWith('{"code":"22111320","actionable":"FIX"}', 409)
      : undefined,
  );
  airline.requests.length = 0;
  const result = await store.dispatch(payCart({ cart, pnrUIModel }));
  expect(result).toMatchObject({ kind: 'failed', failure: { incident: { code: '22111320' } } });
  expect(airline.requests.at(-1)).toMatchObject({ method: 'PUT' });
  airline.setFault();
});

test.each([
  ['a free check-in that is refused like a declined card', undefined, '22111310'],
  ['a payment for a trip that was not completed', createCardEntry(), '11333802'],
])('%s shows the message of the airline', async (_order, entry, code) => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { NavigationService } = await import('#/config/NavigationService');
  const { payCart } = await import('./payCart');
  jest.spyOn(NavigationService, 'showErrorOverlay').mockResolvedValue('');
  const store = await createAppStore({ reset: true });
  const { cart, pnrUIModel } = await openCheckIn(store, 'PAGADO');
  airline.setFault(({ path }) =>
    path.includes('purchase-order')
      ? respondWith(JSON.stringify({ code, actionable: 'FIX' }), 402)
      : undefined,
  );
  expect(await store.dispatch(payCart({ cart, pnrUIModel, entry }))).toHaveProperty(
    'kind',
    'failed',
  );
  expect(store.getState().errorHandling.incident).toMatchObject({ code });
  airline.setFault();
});

test('a free check-in without a response shows no warning about a charge, and its boarding passes are loaded later', async () => {
  await airline.restart();
  const { createAppStore } = await import('#/store/createAppStore');
  const { ActionTypes } = await import('#/reducers/asyncActionTypes');
  const { movePaymentToBackground } = await import('#/store/orders/orderActions');
  const { reconcileOrders } = await import('#/store/orders/reconcileOrders');
  const { NavigationService } = await import('#/config/NavigationService');
  const { createPayableCart } = await import('./createPayableCart');
  jest.spyOn(NavigationService, 'showErrorOverlay').mockResolvedValue('');
  const store = await createAppStore({ reset: true });
  const { dispatch, getState } = store;
  const { cart, pnrUIModel } = await openCheckIn(store, 'PAGADO');
  const order = { cartId: 'of the bag', subject: 'PAGADO', isPayment: true };
  dispatch({ type: ActionTypes.SUBMIT_PAYMENT.START, order });
  dispatch(movePaymentToBackground(order.cartId));

  const clock = jest.spyOn(performance, 'now');
  const originalFetch = globalThis.fetch;
  globalThis.fetch = async (address, init) => {
    const response = await originalFetch(address, init);
    if (!String(address).includes('purchase-order')) return response;
    clock.mockReturnValue(Number.MAX_SAFE_INTEGER);
    return respondWith('', 502);
  };
  const outcome = await dispatch(createPayableCart({ cart, pnrUIModel }).submit());
  expect(outcome.kind).toBe('failed');
  globalThis.fetch = originalFetch;
  clock.mockRestore();
  expect(getState().errorHandling.incident).toMatchObject({ code: 'UNKNOWN_API_ERROR' });
  await dispatch(reconcileOrders());
  expect(getState().boardingPasses).toHaveLength(1);
  expect(getState().orders).toMatchObject([order]);
});

test('a seat that is lost in a check-in that the user has left does not change the check-in of another trip', async () => {
  await airline.restart();
  const { createAppStore } = await import('#/store/createAppStore');
  const { payCart } = await import('./payCart');
  const store = await createAppStore({ reset: true });
  const first = await openCheckIn(store, 'PAGADO');
  airline.setFault(({ path }) =>
    path.includes('purchase-order')
      ? respondWith('{"code":"SEAT_TAKEN","actionable":"FIX"}', 409)
      : undefined,
  );
  const respond = airline.delayResponse('purchase-order');
  const checkingIn = store.dispatch(payCart(first));
  await airline.waitForResponses();
  const { cart } = await openCheckIn(store, 'LIGERA');
  respond();
  await checkingIn;
  expect(store.getState().shoppingCart.cartModel.id).toBe(cart.id);
});

const chooseSeat = async (
  { dispatch }: AppStore,
  person: number,
  code = '9A',
  isForPoints = false,
) => {
  const { ApiService } = await import('#/services/ApiService');
  const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
  const { saveShoppingCart } = await import('#/store/api/cartActions');
  const { pnrCode, lastName } = TRIP;
  const opened = (await dispatch(retrieveManageCart({ pnrCode, lastName }))) as CartPNR;
  const [map] = (await ApiService.getSeatmap('mx', opened.id!, 'MANAGE')).getSeatmapsByLeg([
    opened.getUpsellOffers()[0]!.segmentCode!,
  ]);
  const seat = getSeatUIModelFromSeatmapUIModel(code, map)!;
  const { segmentCode = '' } = map!.segment;
  const traveler = opened.getTravelerArray()[person]!;
  const seated = opened.copySeatsFrom([
    traveler.addSegmentChoice(seat, null, segmentCode, isForPoints),
  ]);
  return (await dispatch(
    saveShoppingCart({ language: 'es', storefront: 'mx', cart: seated, pnrCode }),
  )) as CartPNR;
};

test('a guest who signs in before paying for a seat that is free for their tier reads that it is free', async () => {
  await airline.restart();
  const { createAppStore } = await import('#/store/createAppStore');
  const { setFFNAssociation } = await import('#/flows/actions/ffnAssociation');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { getPnrManageCartByPNR } = await import('#/store/cart/manageCartSelectors');
  const { findTrips } = await import('#/store/trips/tripActions');
  const { payCart } = await import('./payCart');
  const store = await createAppStore({ reset: true });
  const { dispatch, getState } = store;
  await dispatch(findTrips({ lastName: 'Rivera', code: TRIP.pnrCode }));
  const cart = await chooseSeat(store, 0);
  expect(cart.getCartTotal()).toBeGreaterThan(0);

  await dispatch(signInUserProfile(createCredentials('100200302')));
  await dispatch(setFFNAssociation({ ...TRIP, frequentFlyerNumber: '100200302' }));
  const entry = createCardEntry();
  expect(await dispatch(payCart({ cart, pnrUIModel: TRIP, entry }))).toMatchObject({
    failure: { incident: { code: 'PRICE_CHANGED' } },
  });
  expect(getPnrManageCartByPNR(getState(), TRIP.pnrCode)?.getCartTotal()).toBe(0);
});

const chooseExtra = async ({ dispatch }: AppStore, type: string) => {
  const { ApiService } = await import('#/services/ApiService');
  const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
  const { saveShoppingCart } = await import('#/store/api/cartActions');
  const opened = (await dispatch(retrieveManageCart(TRIP))) as CartPNR;
  const offers = await ApiService.getAncillaries('mx', opened.id!, 'MANAGE', 'es');
  const offer = offers.getNonBaggageAncillaries().find(({ ancillary }) => ancillary.type === type)!;
  const chosen = opened.setTravelerAncillary(0, offer.ancillary, { legCode: '', quantity: 1 });
  return (await dispatch(
    saveShoppingCart({ language: 'es', storefront: 'mx', cart: chosen, pnrCode: TRIP.pnrCode }),
  )) as CartPNR;
};

const seatFor = (person: number) => (store: AppStore) => chooseSeat(store, person);
const extra = (type: string) => (store: AppStore) => chooseExtra(store, type);
const missingItemNotice = [{ state: 'refused', isTold: false }];

test.each([
  ['a seat', 'buys it again', seatFor(0), seatFor(0), []],
  ['a seat', 'buys it for another traveler', seatFor(0), seatFor(1), missingItemNotice],
  ['an extra', 'buys it again', extra('QVK'), extra('QVK'), []],
  ['an extra', 'buys another one', extra('QVK'), extra('CO2'), missingItemNotice],
])(
  'if a payment for %s is refused in the background and the user then %s, Home shows a notice only for an item that is still missing',
  async (_what, _next, chooseFirst, chooseNext, expectedNotices) => {
    await airline.restart();
    const { createAppStore } = await import('#/store/createAppStore');
    const { movePaymentToBackground } = await import('#/store/orders/orderActions');
    const { payCart } = await import('./payCart');
    const store = await createAppStore({ reset: true });
    const { dispatch, getState } = store;
    const pay = (cart: CartPNR, ccNumber?: string) =>
      dispatch(payCart({ cart, pnrUIModel: TRIP, entry: createCardEntry(ccNumber) }));
    const left = await chooseFirst(store);
    const respond = airline.delayResponse('purchase-order');
    const paying = pay(left, '4000000000000002');
    await airline.waitForResponses();
    dispatch(movePaymentToBackground(left.id!));
    respond();
    await paying;
    await pay(await chooseNext(store));
    await airline.waitForResponses();
    expect(getState().orders).toMatchObject(expectedNotices);
  },
);

test.each([
  ['a seat', seatFor(0), { reason: 'SEAT_TAKEN', code: '9A' }],
  ['an extra', extra('QVK'), { reason: 'UNAVAILABLE', code: 'QVK' }],
])(
  'a user who pays for %s that the airline has silently left out of the cart reads what is gone',
  async (_what, choose, lostItem) => {
    await airline.restart();
    const { createAppStore } = await import('#/store/createAppStore');
    const { findTrips } = await import('#/store/trips/tripActions');
    const { payCart } = await import('./payCart');
    const store = await createAppStore({ reset: true });
    await store.dispatch(findTrips({ lastName: 'Rivera', code: TRIP.pnrCode }));
    const cart = await choose(store);
    expect(cart.lostItems).toEqual([]);
    airline.setFault((request) => {
      if (request.method === 'PUT') return airline.saveWithoutItems(request);
      return request.path.includes('purchase-order')
        ? respondWith('{"code":"PRICE_CHANGED","actionable":"FIX"}', 409)
        : undefined;
    });
    const entry = createCardEntry();
    const result = await store.dispatch(payCart({ cart, pnrUIModel: TRIP, entry }));
    airline.setFault();
    expect(result).toMatchObject({ rejectionReason: 'items-lost', lostItems: [lostItem] });
  },
);

test('an expired cart that may have been paid is not renewed', async () => {
  await airline.restart();
  const { createAppStore } = await import('#/store/createAppStore');
  const { saveShoppingCart } = await import('#/store/api/cartActions');
  const { findTrips } = await import('#/store/trips/tripActions');
  const { payCart } = await import('./payCart');
  const store = await createAppStore({ reset: true });
  const { dispatch, getState } = store;
  await dispatch(findTrips({ lastName: 'Rivera', code: TRIP.pnrCode }));
  const cart = await chooseSeat(store, 0);
  airline.setFault((request) => {
    const isOrder = request.path.includes('purchase-order');
    if (isOrder) return respondWith('{"code":"22111322","actionable":"ABORT"}', 502);
    const isOfCart = JSON.stringify(request).includes(cart.id!);
    return isOfCart ? respondWith('{"code":"CART_EXPIRATION_ERROR"}', 404) : undefined;
  });
  const entry = createCardEntry();
  await dispatch(payCart({ cart, pnrUIModel: TRIP, entry }));
  expect(getState().orders).toMatchObject([{ state: 'unresolved' }]);
  const saved = await dispatch(
    saveShoppingCart({ language: 'es', storefront: 'mx', cart, pnrCode: TRIP.pnrCode }),
  );
  expect(isFailure(saved)).toBe(true);
});

test.each([
  ['paid', '9A'],
  ['free', '16A'],
])(
  'a traveler whose %s seat was changed on another device keeps the new one when an older cart is renewed, and can still choose a free one',
  async (_kind, initialSeat) => {
    await airline.restart();
    const { createAppStore } = await import('#/store/createAppStore');
    const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
    const { saveShoppingCart } = await import('#/store/api/cartActions');
    const { findTrips } = await import('#/store/trips/tripActions');
    const { payCart } = await import('./payCart');
    const [store, anotherPhone] = [
      await createAppStore({ reset: true }),
      await createAppStore({ reset: true }),
    ];
    const entry = createCardEntry();
    const buySeat = async (code: string) => {
      const cart = await chooseSeat(anotherPhone, 0, code);
      const isDue = cart.getCartTotal() > 0;
      const purchase = { cart, pnrUIModel: TRIP, entry: isDue ? entry : undefined };
      return anotherPhone.dispatch(payCart(purchase));
    };
    const renew = async (cart: CartPNR) => {
      const expired = cart.set('id', 'expired');
      const save = saveShoppingCart({
        language: 'es',
        storefront: 'mx',
        cart: expired,
        pnrCode: TRIP.pnrCode,
      });
      return (await store.dispatch(save)) as CartPNR;
    };
    const seatsOf = (cart: CartPNR) =>
      cart.travelerInfo
        .first()!
        .seats()
        .map((choice) => choice.getSeatCode());
    await buySeat(initialSeat);
    await store.dispatch(findTrips({ lastName: 'Rivera', code: TRIP.pnrCode }));
    const before = (await store.dispatch(retrieveManageCart(TRIP))) as CartPNR;
    await buySeat('11A');
    const renewed = await renew(before);
    expect([seatsOf(before), seatsOf(renewed)]).toEqual([[initialSeat], ['11A']]);
    expect(renewed.getCartTotal()).toBe(0);
    expect(seatsOf(await renew(await chooseSeat(store, 0, '23A')))).toEqual(['23A']);
  },
);

test.each([
  ['an extra', (store: AppStore) => chooseExtra(store, 'CO2')],
  ['a seat for points', (store: AppStore) => chooseSeat(store, 0, '9A', true)],
])(
  "a user who continues without %s that couldn't be saved pays nothing for it",
  async (_what, choose) => {
    await airline.restart();
    const { createAppStore } = await import('#/store/createAppStore');
    const { signInUserProfile } = await import('#/store/api/signInActions');
    const { findTrips } = await import('#/store/trips/tripActions');
    const { getPnrManageCartByPNR } = await import('#/store/cart/manageCartSelectors');
    const { NavigationService } = await import('#/config/NavigationService');
    const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
    const { payCart } = await import('./payCart');
    jest.spyOn(NavigationService, 'showErrorOverlay').mockResolvedValue('');
    const store = await createAppStore({ reset: true });
    const { dispatch, getState } = store;
    await dispatch(signInUserProfile(createCredentials('100200302')));
    await dispatch(findTrips({ lastName: 'Rivera', code: TRIP.pnrCode }));
    const originalFetch = globalThis.fetch;
    globalThis.fetch = async (address, init) => {
      const response = await originalFetch(address, init);
      if (init?.method === 'PUT') throw new TypeError('The line was cut');
      return response;
    };
    expect(isFailure(await choose(store))).toBe(true);
    globalThis.fetch = originalFetch;
    const cart = getPnrManageCartByPNR(getState(), TRIP.pnrCode)!;
    expect(await dispatch(payCart({ cart, pnrUIModel: TRIP }))).toHaveProperty('paid');
    const { travelerInfo } = (await dispatch(retrieveManageCart(TRIP))) as CartPNR;
    expect(travelerInfo.first()!.seats()).toEqual([]);
  },
);
