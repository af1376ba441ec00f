import { upsellSeat } from '#/models/cart/cartFixtures';
import { clearRecordedCalls, recordedCalls } from '#/platform/external-services';
import { createCardPayment, testTravelers, startBooking } from '#/services/api/bookingFixtures';
import { respondWith, connectToAirline } from '#/services/airlineTestUtils';
import { type AppStore, isFailure } from '#/store/asyncActions';

jest.mock('#/config/NavigationService', () => ({ NavigationService: {} }));
jest.mock('#/config/theme', () => ({ images: {}, colors: {} }));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let store: AppStore;
let actions: typeof import('#/store/api/ApiActions').ApiActions;
let PurchaseOrderUIModel: typeof import('#/models/cart/PurchaseOrderUIModel').PurchaseOrderUIModel;
let track: typeof import('#/store/tracking/TrackingActions').TrackingActions;

const getTrackedEvents = () =>
  recordedCalls('appEvents')
    .filter(({ operation }) => operation === 'logEvent')
    .map(({ arguments: args }) => args as [string, { value: number }]);

const waitForTracking = () => Promise.resolve();

beforeAll(async () => {
  airline = await connectToAirline();
  store = await (await import('#/store/createAppStore')).createAppStore();
  actions = (await import('#/store/api/ApiActions')).ApiActions;
  track = (await import('#/store/tracking/TrackingActions')).TrackingActions;
  ({ PurchaseOrderUIModel } = await import('#/models/cart/PurchaseOrderUIModel'));
  await (await import('./startTracking')).startTracking();
  store.dispatch({ type: 'SAVE_FLIGHT_SEARCH', recentSearch: search });
});
beforeEach(() => airline.restart());
afterEach(() => {
  jest.useRealTimers();
  airline.setFault();
  const faults = recordedCalls('crashReports');
  if (faults.length > 0) throw new Error(JSON.stringify(faults));
});
afterAll(() => airline.close());

const search = {
  flightType: 'ROUND_TRIP',
  origin: { code: 'MEX' },
  destination: { code: 'CUN' },
  departing: '2027-01-31',
  returning: '2027-02-07',
  passengers: { ADULT: 2, CHILD: 0, INFANT: 0 },
};

async function payBooking() {
  const { ApiService } = await import('#/services/ApiService');
  const { cart } = await startBooking(ApiService);
  const save = (model: typeof cart) => ApiService.updateBookingShoppingCart('mx', 'es', model);
  const saved = await save(cart.setTravelers(testTravelers));
  const offers = await ApiService.getBookingAncillaries('mx', saved.getCartId()!, 'es');
  const { extraBags } = offers.collection.find((offer) => 'extraBags' in offer)!;
  const { legCode } = saved.fareChoices!.collection.first()!.segments!;
  const bags = [1, 2].map((index) => ({
    ancillary: extraBags!.collection[index]!,
    quantity: 1,
    legCode,
  }));
  const packed = await save(saved.setMultipleAncillariesToMultipleTravelers({ 1: bags }, false));
  const paid = await store.dispatch(
    actions.submitBookingPayment('mx', 'es', createCardPayment(packed)),
  );
  if (isFailure(paid)) throw new Error('The booking was not paid');
  return paid;
}

it('reports a search, its filters and a shared itinerary', async () => {
  clearRecordedCalls();
  store.dispatch(track.trackEventSearchedRoute(search));
  const filter = { legToSelect: 1, isScale: false, isOperated: 'QVLeg' };
  for (const filterFamily of ['COACH_CL', 'NA']) {
    store.dispatch(track.trackEventQuickFilter({ ...filter, searchFamily: 'NA', filterFamily }));
  }
  store.dispatch(track.trackEventShareItinerary({ screenName: 'bookExtras' }));
  await waitForTracking();
  const trip = { passengers: '2ADT:0CHD:0INF' };
  expect(getTrackedEvents()).toMatchObject([
    ['SiteSearch', { flightType: 'RT', departureDate: '20270131', arrivalDate: '20270207' }],
    ['Quick Filter', { ...trip, flightType: 'RT-VUELTA', isUpsell: true }],
    ['Quick Filter', { isUpsell: false }],
    [
      'shareItinerary',
      { ...trip, PNR: 'NA', date: '20270131:20270207', route: 'MEX-CUN', screenName: 'bookExtras' },
    ],
  ]);
});

it('reports each leg of a booking and then its ancillaries, as they were when it was paid', async () => {
  store.dispatch({ type: 'ADD_FLEXIBILITY', diff: 420 });
  const paid = await payBooking();
  jest.useFakeTimers();
  clearRecordedCalls();
  store.dispatch(track.trackEventPurchaseFlight(paid));
  store.dispatch({ type: 'REMOVE_FLEXIBILITY' });
  await waitForTracking();
  const leg = { pnr: paid.pnr, quantity: '2', passengers: '2ADT:0CHD:0INF', cardName: 'VISA' };
  const outbound = ['purchaseFlightRT', { ...leg, productName: 'RT-IDA', route: 'MEX|CUN' }];
  const inbound = ['purchaseFlightRT', { ...leg, productName: 'RT-VUELTA', route: 'CUN|MEX' }];
  expect(getTrackedEvents()).toMatchObject([outbound]);

  await jest.advanceTimersByTimeAsync(2000);
  const upsell = { flexibleTravel: 'YES', flexiblePrice: '420', newClassTypeUPSELL: 'No Upsell' };
  expect(getTrackedEvents()).toMatchObject([outbound, inbound, ['upsell', upsell]]);

  await jest.advanceTimersByTimeAsync(2000);
  const [bags] = getTrackedEvents().slice(3);
  expect(getTrackedEvents()).toHaveLength(4);
  expect(bags).toMatchObject(['productPurchase', { flujo: 'Booking', emd: 'NA' }]);
  const purchases = recordedCalls('appEvents').filter(({ operation }) => operation !== 'logEvent');
  expect(purchases).toMatchObject([
    { operation: 'logPurchase', arguments: [expect.any(Number), 'MXN', {}] },
    { operation: 'logPurchase' },
  ]);
});

const owner = { lastName: 'Rivera', ticketNumber: 'ABIERT' };

async function fillCart() {
  const found = await store.dispatch(actions.retrieveManagePNR('mx', 'TICKET', owner));
  if (isFailure(found)) throw new Error('The demo trip is gone');
  const { cart, legs } = found.getAllPNR()[0]!;
  const leg = legs.getAllLegs()[0]!;
  const segmentCode = leg.getSegmentCodes()[0]!;
  await store.dispatch(actions.retrievePNR('mx', 'TICKET', owner, 'CHECKIN'));
  await store.dispatch(actions.retrieveAncillaries('mx', cart.id ?? '', 'MANAGE', 'es'));
  const bag = store.getState().ancillary.ancillaryCollection.getExtraBaggageAncillaries()[2]!;
  const packed = cart
    .setTravelerAncillary(0, bag, { legCode: leg.legCode, quantity: 1 })
    .changeTraveler(0, (traveler) =>
      traveler.addSegmentChoice(upsellSeat('9A', 190), null, segmentCode),
    );
  const saved = await store.dispatch(
    actions.saveShoppingCart({ language: 'es', storefront: 'mx', cart: packed }),
  );
  if (isFailure(saved)) throw new Error('The cart was not saved');
  store.dispatch({ type: 'SET_LEG', payload: leg });
  clearRecordedCalls();
  return saved;
}

const pay = (shoppingCartModel: Awaited<ReturnType<typeof fillCart>>) => {
  const card = { cardNumber: '4111111111111111', cvc: '987', expirationDate: '2099-01' };
  const order = new PurchaseOrderUIModel({
    shoppingCartModel,
    operation: 'MANAGE',
    pnrCode: 'ABIERT',
    paymentInfo: {
      paymentType: 'CREDIT',
      creditCardSource: 'NEW',
      creditCardInfo: { ...card, cardType: 'VISA' },
    },
  });
  return store.dispatch(actions.submitPaymentManage('mx', 'es', order));
};

it('reports the checkout, and then each seat and ancillary with its price', async () => {
  const cart = await fillCart();
  store.dispatch(
    track.trackEventCheckoutProcess({
      url_value: '/reserva/confirmacion',
      service_class: 'N/A',
      origin: 'MEX',
      destination: 'CUN',
      flow: 'MYB',
      pnrCode: 'ABIERT',
      travelDates: 'travelDates',
      storefront: 'mx',
    }),
  );
  await pay(cart);
  const order = { pnr: 'ABIERT', cardName: 'VISA', affiliation: 'MYB', route: 'MEX|CUN' };
  const [checkout, seat, bag] = getTrackedEvents();
  expect(getTrackedEvents()).toHaveLength(3);
  expect(seat).toMatchObject(['productPurchase', { ...order, productName: 'PREFERRED_UPGRADE' }]);
  expect(bag).toMatchObject(['productPurchase', { ...order, emd: expect.any(String) }]);
  expect(seat![1].value + bag![1].value).toBe(cart.getCartTotal());
  expect(checkout).toMatchObject(['checkout', { quantity: 1, value: bag![1].value }]);
});

it('reports no purchase while the bank is still verifying the payment', async () => {
  const cart = await fillCart();
  const deferral = { _meta: { class: 'ThreeDSPurchaseOrderDeferral' }, cartId: 'c1' };
  airline.setFault(({ path }) =>
    path.includes('purchase-order') ? respondWith(JSON.stringify(deferral)) : undefined,
  );
  await pay(cart);
  expect(getTrackedEvents()).toEqual([]);
});

it.each([
  ['as a whole', 3],
  ['in parts', 1],
])('reports a kit that is bought %s with the charged price', async (_case, count) => {
  const { ApiService } = await import('#/services/ApiService');
  const { createAncilliaries } = await import('./createAncilliaries');
  const { readPurchasedCart } = await import('./purchasedCart');
  const { getCartAncillaries } = await import('./cartEvents');
  const { cart } = await startBooking(ApiService);
  const save = (model: typeof cart) => ApiService.updateBookingShoppingCart('mx', 'es', model);
  const plain = await save(cart.setTravelers(testTravelers));
  const { ancillary: kit, options } = plain
    .getTravelersCollection()![1]!
    .getAncillaries()
    .find((extra) => extra.options?.length)!;
  const parts = options!.slice(0, count).map(({ ancillary }) => ancillary);
  const packed = await save(
    plain.setOptionTravelerAncillaryToMultipleTravelers(kit!, { 1: parts }, {}),
  );
  const price = packed.getTotal() - plain.getTotal();
  expect(getCartAncillaries(packed)).toHaveLength(1);
  const paid = await store.dispatch(
    actions.submitBookingPayment('mx', 'es', createCardPayment(packed)),
  );
  if (isFailure(paid)) throw new Error('The booking was not paid');
  const { travelers } = readPurchasedCart(paid);
  const purchases = createAncilliaries({ travelers, ancillaries: null });
  expect(purchases.map(({ totalRevenue }) => Number(totalRevenue))).toEqual([price]);
});
