import { act, waitFor } from '@testing-library/react-native';

import type { CartPNR } from '#/models/cart/CartPNR';
import type { StartableFlow } from '#/pages/developer/page-list/startFlow';
import { Navigation } from '#/platform/navigation';

import { saveNewCart } from '#/reducers/shoppingCart';
import { respondWith } from '#/services/airlineTestUtils';
import { saveNewManageCart } from '#/store/cart/manageCartActions';

import { createTestApp } from './flowTestUtils';

let host: Awaited<ReturnType<typeof createTestApp>>;
let startFlow: typeof import('#/pages/developer/page-list/startFlow').startFlow;

beforeAll(async () => {
  host = await createTestApp();
  startFlow = (await import('#/pages/developer/page-list/startFlow')).startFlow;
});
beforeEach(async () => {
  await host.airline.restart();
  await host.reset();
});
afterAll(() => host.airline.close());

const start = (name: StartableFlow) =>
  act(() => host.store.dispatch(startFlow(name, host.getCallingScreen())));

const UPGRADE = 'MY_TRIPS_UPGRADE';
const DETAILS = 'MY_TRIPS_CHECK_IN_PASSENGER_DETAILS';
const MATERIALS = 'MY_TRIPS_CHECK_IN_HAZARDOUS_MATERIALS';
const INFO = 'MY_TRIPS_CHECK_IN_PASSENGER_INFO';
const SEATS = 'MY_TRIPS_CHECK_IN_SEAT_SELECTION';
const BAGS = 'MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE';
const EXTRAS = 'MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS';
const CHECKOUT = 'MY_TRIPS_CHECK_IN_CHECKOUT';
const CONFIRMATION = 'MY_TRIPS_CHECK_IN_CHECKOUT_PAYMENT_CONFIRMATION';

test.each<[StartableFlow, string[]]>([
  [
    'BOOKING',
    [
      'BOOKING_FLIGHT_SEARCH_RESULT',
      'BOOKING_PASSENGER_SELECTION',
      'BOOKING_SEAT_SELECTION',
      'BOOKING_ANCILLARIES',
      'BOOKING_PAYMENT',
      'BOOKING_CONFIRMATION',
    ],
  ],
  ['CHECKIN', [UPGRADE, DETAILS, MATERIALS, INFO, SEATS, BAGS, EXTRAS, CHECKOUT, CONFIRMATION]],
  ['CHECKIN_SEAT', [SEATS, EXTRAS, 'HOME']],
  ['CHECKIN_BAGGAGE', [BAGS, EXTRAS, 'HOME']],
  ['CHECKIN_BAGGAGE_FROM_BOOKING', [BAGS, CONFIRMATION]],
  ['CHECKIN_EXTRAS_FROM_BOOKING', [EXTRAS, CONFIRMATION]],
  [
    'SKYTEAM_CHECKIN',
    [DETAILS, MATERIALS, INFO, 'MY_TRIPS_CHECK_IN_SKY_TEAM_SUMMARY', CONFIRMATION],
  ],
  ['PURCHASE_EXTRA', [EXTRAS, CONFIRMATION]],
  ['UPGRADE', ['UPGRADE_CONFIRMATION', CHECKOUT, 'UPGRADE_PAYMENT_CONFIRMATION']],
  ['FREQUENT_FLYER_NUMBER', ['FREQUENT_FLYER_NUMBER']],
  ['SPECIAL_SERVICES', ['SPECIAL_SERVICES']],
  ['MANAGE_BOOKING', [UPGRADE, DETAILS, INFO, SEATS, BAGS, EXTRAS, CONFIRMATION]],
  ['MANAGE_BOOKING_BAGGAGE', [UPGRADE, BAGS, EXTRAS, CONFIRMATION]],
  ['MANAGE_BOOKING_SEAT', [UPGRADE, SEATS, EXTRAS, CONFIRMATION]],
  ['MANAGE_BAGGAGE_FROM_BOOKING', [BAGS, CONFIRMATION]],
  ['MANAGE_EXTRAS_FROM_BOOKING', [EXTRAS, CONFIRMATION]],
  ['MANAGE_FREQUENT_FLYER_NUMBER', ['FREQUENT_FLYER_NUMBER']],
  ['MYB_PAYMENT_ON_HOLD', [CHECKOUT, CONFIRMATION]],
])(
  '%s continues, goes back and continues again, one page at a time',
  async (name, [first, ...others]) => {
    await start(name);
    await host.waitForScreen(first!);
    for (const page of others) {
      const previousId = host.getTopScreenId();
      await host.pressContinue();
      await host.waitForScreen(page);
      if (!Navigation.isOpen(previousId)) continue;
      await host.goBack();
      expect(host.getTopScreenId()).toBe(previousId);
      await host.pressContinue();
      await host.waitForScreen(page);
    }
    const opened = host
      .getScreenNames()
      .filter((page) => page !== 'HOME' && page !== 'LOADING_PAGE');
    expect(new Set(opened)).toEqual(new Set([first, ...others].filter((page) => page !== 'HOME')));
  },
);

test.each<[StartableFlow, string]>([
  ['CHECKIN_SEAT', 'checkin/pnr'],
  ['CHECKIN_SEAT', 'checkin/carts'],
  ['SPECIAL_SERVICES', 'checkin/carts'],
  ['MANAGE_FREQUENT_FLYER_NUMBER', 'manage/pnr'],
])('%s closes its loading screen and shows one error when "%s" fails', async (name, path) => {
  host.airline.setFault((request) => {
    const isLoading = host.getScreenNames().includes('LOADING_PAGE');
    return isLoading && request.path.includes(path) ? respondWith('{}', 500) : undefined;
  });
  await start(name);
  await waitFor(() =>
    expect(host.getScreenNames()).toEqual(['LOADING_PAGE', 'HOME', 'ERROR_OVERLAY']),
  );
});

test('a loading screen after the first step also closes after a failure', async () => {
  host.airline.setFault(({ path }) =>
    path.includes('ancillaries') ? respondWith('{}', 500) : undefined,
  );
  await start('MANAGE_BOOKING_BAGGAGE');
  await continueThrough(UPGRADE);
  await waitFor(() => expect(host.getScreenNames().at(-1)).toBe('ERROR_OVERLAY'));
  expect(host.getScreenNames()).toContain('LOADING_PAGE');
  await host.waitForScreen('HOME');
});

test('going back from the first step after a loading screen closes the flow', async () => {
  await start('CHECKIN_SEAT');
  await host.waitForScreen(SEATS);
  await host.goBack();
  await host.waitForScreen('HOME');
  expect(Navigation.getDepth()).toBe(0);
});

const requirePayment = () => {
  const { dispatch, getState } = host.store;
  const { shoppingCart, manageCarts } = getState();
  const toUnpaid = (cart: CartPNR) => cart.set('isRequiringPayment', true);
  dispatch(saveNewCart(toUnpaid(shoppingCart.cartModel)));
  for (const { pnrCode, cart } of manageCarts.pnrs) {
    dispatch(saveNewManageCart(pnrCode, toUnpaid(cart)));
  }
};

const continueThrough = async (...pages: string[]) => {
  for (const page of pages) {
    await host.waitForScreen(page);
    await host.pressContinue();
  }
};

const countRequests = (path: string) => host.airline.getRequestsTo(path).length;

const STANDBY = 'MY_TRIPS_WAITING_LIST_INTERSTITIAL';

test.each<[StartableFlow, string[]]>([
  ['CHECKIN_SEAT', [SEATS]],
  ['PURCHASE_EXTRA', []],
  ['MANAGE_BOOKING', [UPGRADE, DETAILS, INFO, SEATS, BAGS]],
  ['WAITING_LIST', [STANDBY, DETAILS, MATERIALS, INFO]],
])('%s opens the checkout if there is something to pay', async (name, pages) => {
  const orders = countRequests('purchase-order');
  await start(name);
  await continueThrough(...pages);
  await host.waitForScreen(EXTRAS);
  act(requirePayment);
  await continueThrough(EXTRAS, CHECKOUT);
  await host.waitForScreen(CONFIRMATION);
  // The checkout sends the order, but it is a placeholder here.
  expect(countRequests('purchase-order')).toBe(orders);
});

test('a standby traveler sees the confirmation only after a successful check-in', async () => {
  const { watchInterruptedOrders } = await import('#/start/watchInterruptedOrders');
  watchInterruptedOrders(host.store);
  host.airline.setFault(({ path }) =>
    path.includes('purchase-order') ? respondWith('{}', 422) : undefined,
  );
  await start('WAITING_LIST');
  await continueThrough(STANDBY, DETAILS, MATERIALS, INFO, EXTRAS);
  await waitFor(() => expect(host.getScreenNames()).toContain('ERROR_OVERLAY'));
  await host.closeErrors();
  await host.waitForScreen(EXTRAS);
  host.airline.setFault();
  const lookups = countRequests('checkin/pnr');
  await continueThrough(EXTRAS);
  await host.waitForScreen(CONFIRMATION);
  await waitFor(() => expect(countRequests('checkin/pnr')).toBe(lookups + 1));
});

test('a standby traveler can check in without an extra that could not be saved', async () => {
  const { ApiService } = await import('#/services/ApiService');
  const { saveShoppingCart } = await import('#/store/api/cartActions');
  const { dispatch, getState } = host.store;
  await start('WAITING_LIST');
  await continueThrough(STANDBY, DETAILS, MATERIALS, INFO);
  await host.waitForScreen(EXTRAS);
  const { cartModel } = getState().shoppingCart;
  const offers = await ApiService.getAncillaries('mx', cartModel.id!, 'CHECKIN', 'es');
  const offer = offers.getNonBaggageAncillaries().find(({ ancillary }) => ancillary.type === 'CO2');
  const cartWithExtra = cartModel.setTravelerAncillary(0, offer!.ancillary, {
    legCode: '',
    quantity: 1,
  });
  const originalFetch = globalThis.fetch;
  globalThis.fetch = async (...request) => {
    await originalFetch(...request);
    throw new TypeError('The connection is lost');
  };
  await act(() =>
    dispatch(
      saveShoppingCart({
        language: 'es',
        storefront: 'mx',
        cart: cartWithExtra,
        pnrCode: 'ESPERA',
      }),
    ),
  );
  globalThis.fetch = originalFetch;
  await host.closeErrors();
  await continueThrough(EXTRAS);
  await host.waitForScreen(CONFIRMATION);
  await act(() => host.airline.waitForResponses());
  expect(getState().orders).toEqual([]);
});

test('stored offers are used only for their own cart', async () => {
  await start('MANAGE_BOOKING');
  const requestCount = countRequests('ancillaries');
  await continueThrough(UPGRADE, DETAILS, INFO, SEATS);
  await host.waitForScreen(BAGS);
  await host.goBack();
  await continueThrough(SEATS);
  await host.waitForScreen(BAGS);
  expect(countRequests('ancillaries')).toBe(requestCount + 1);

  await host.reset();
  await start('MANAGE_BOOKING');
  await continueThrough(UPGRADE, DETAILS, INFO, SEATS);
  await host.waitForScreen(BAGS);
  expect(countRequests('ancillaries')).toBe(requestCount + 2);
});
