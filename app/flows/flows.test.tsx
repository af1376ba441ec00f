import { act, waitFor } from '@testing-library/react-native';

import type { CartPNR } from '#/models/cart/CartPNR';
import type { StartableFlow } from '#/pages/developer/page-list/startFlow';
import { Navigation } from '#/platform/navigation';

import { saveNewCart } from '#/reducers/shoppingCart';
import { saveNewManageCart } from '#/store/api/manageCartActions';
import { respondWith } from '#/services/airlineTestUtils';

import { createTestApp } from './flowTestUtils';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));

let host: Awaited<ReturnType<typeof createTestApp>>;
let startFlow: typeof import('#/pages/developer/page-list/startFlow').startFlow;

beforeAll(async () => {
  host = await createTestApp();
  startFlow = (await import('#/pages/developer/page-list/startFlow')).startFlow;
});
beforeEach(async () => {
  await host.airline.renew();
  await host.reset();
});
afterAll(() => host.airline.close());

const start = (name: StartableFlow) =>
  act(() => host.store.dispatch(startFlow(name, host.caller())));

const UPGRADE = 'MY_TRIPS_UPGRADE';
const DETAILS = 'MY_TRIPS_CHECK_IN_PASSENGER_DETAILS';
const MATERIALS = 'MY_TRIPS_CHECK_IN_HAZARDOUS_MATERIALS';
const INFO = 'MY_TRIPS_CHECK_IN_PASSENGER_INFO';
const SEATS = 'MY_TRIPS_CHECK_IN_SEAT_SELECTION';
const BAGS = 'MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE';
const EXTRAS = 'MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS';
const CHECKOUT = 'MY_TRIPS_CHECK_IN_CHECKOUT';
const CONFIRMATION = 'MY_TRIPS_CHECK_IN_CHECKOUT_PAYMENT_CONFIRMATION';

// Each flow with nothing to pay, from its first page to its end.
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
])('%s leads on, back and on again, one page at a time', async (name, [first, ...others]) => {
  await start(name);
  await host.reach(first!);
  for (const page of others) {
    const former = host.topId();
    await host.goOn();
    await host.reach(page);
    if (!Navigation.isOpen(former)) continue;
    await host.goBack();
    expect(host.topId()).toBe(former);
    await host.goOn();
    await host.reach(page);
  }
  const opened = host.names().filter((page) => page !== 'HOME' && page !== 'LOADING_PAGE');
  expect(new Set(opened)).toEqual(new Set([first, ...others].filter((page) => page !== 'HOME')));
});

test.each<[StartableFlow, string]>([
  ['CHECKIN_SEAT', 'checkin/pnr'],
  ['CHECKIN_SEAT', 'checkin/carts'],
  ['SPECIAL_SERVICES', 'checkin/carts'],
  ['MANAGE_FREQUENT_FLYER_NUMBER', 'manage/pnr'],
])('%s closes its loading screen and shows one error when "%s" fails', async (name, path) => {
  host.airline.setFault((request) => {
    const isLoading = host.names().includes('LOADING_PAGE');
    return isLoading && request.path.includes(path) ? respondWith('{}', 500) : undefined;
  });
  await start(name);
  await waitFor(() => expect(host.names()).toEqual(['LOADING_PAGE', 'HOME', 'ERROR_OVERLAY']));
});

test('a loading screen behind the first step closes too when its work fails', async () => {
  host.airline.setFault(({ path }) =>
    path.includes('ancillaries') ? respondWith('{}', 500) : undefined,
  );
  await start('MANAGE_BOOKING_BAGGAGE');
  await walk(UPGRADE);
  await waitFor(() => expect(host.names().at(-1)).toBe('ERROR_OVERLAY'));
  expect(host.names()).toContain('LOADING_PAGE');
  await host.reach('HOME');
});

test('Back from the first step behind a loading screen closes the flow', async () => {
  await start('CHECKIN_SEAT');
  await host.reach(SEATS);
  await host.goBack();
  await host.reach('HOME');
  expect(Navigation.getDepth()).toBe(0);
});

const askForPayment = () => {
  const { dispatch, getState } = host.store;
  const { shoppingCart, manageCarts } = getState();
  const unpaid = (cart: CartPNR) => cart.set('isRequiringPayment', true);
  dispatch(saveNewCart(unpaid(shoppingCart.cartModel)));
  for (const { pnrCode, cart } of manageCarts.pnrs) {
    dispatch(saveNewManageCart(pnrCode, unpaid(cart)));
  }
};

const walk = async (...pages: string[]) => {
  for (const page of pages) {
    await host.reach(page);
    await host.goOn();
  }
};

const countRequests = (path: string) => host.airline.sentTo(path).length;

const STANDBY = 'MY_TRIPS_WAITING_LIST_INTERSTITIAL';

test.each<[StartableFlow, string[]]>([
  ['CHECKIN_SEAT', [SEATS]],
  ['PURCHASE_EXTRA', []],
  ['MANAGE_BOOKING', [UPGRADE, DETAILS, INFO, SEATS, BAGS]],
  ['WAITING_LIST', [STANDBY, DETAILS, MATERIALS, INFO]],
])('%s leads to the checkout when something has to be paid', async (name, pages) => {
  const orders = countRequests('purchase-order');
  await start(name);
  await walk(...pages);
  await host.reach(EXTRAS);
  act(askForPayment);
  await walk(EXTRAS, CHECKOUT);
  await host.reach(CONFIRMATION);
  // It is the checkout that pays.
  expect(countRequests('purchase-order')).toBe(orders);
});

test('who stands by for a seat sees the confirmation only when check-in has succeeded', async () => {
  const { watchInterruptedOrders } = await import('#/start/watchInterruptedOrders');
  watchInterruptedOrders(host.store);
  host.airline.setFault(({ path }) =>
    path.includes('purchase-order') ? respondWith('{}', 422) : undefined,
  );
  await start('WAITING_LIST');
  await walk(STANDBY, DETAILS, MATERIALS, INFO, EXTRAS);
  await waitFor(() => expect(host.names()).toContain('ERROR_OVERLAY'));
  await host.closeErrors();
  await host.reach(EXTRAS);
  host.airline.setFault();
  const lookups = countRequests('checkin/pnr');
  await walk(EXTRAS);
  await host.reach(CONFIRMATION);
  // The trip now has boarding passes.
  await waitFor(() => expect(countRequests('checkin/pnr')).toBe(lookups + 1));
});

test('who stands by for a seat, and goes on without an extra that could not be saved, can check in', async () => {
  const { ApiService } = await import('#/services/ApiService');
  const { saveShoppingCart } = await import('#/store/api/cartActions');
  const { dispatch, getState } = host.store;
  await start('WAITING_LIST');
  await walk(STANDBY, DETAILS, MATERIALS, INFO);
  await host.reach(EXTRAS);
  const { cartModel } = getState().shoppingCart;
  const offers = await ApiService.getAncillaries('mx', cartModel.id!, 'CHECKIN', 'es');
  const offer = offers.getNonBaggageAncillaries().find(({ ancillary }) => ancillary.type === 'CO2');
  const chosen = cartModel.setTravelerAncillary(0, offer!.ancillary, false, '', 1);
  const reach = globalThis.fetch;
  globalThis.fetch = async (...request) => {
    await reach(...request);
    throw new TypeError('The line was cut');
  };
  await act(() => dispatch(saveShoppingCart('es', 'mx', chosen, null, 'ESPERA')));
  globalThis.fetch = reach;
  await host.closeErrors();
  await walk(EXTRAS);
  await host.reach(CONFIRMATION);
  // What they have got comes to the phone.
  await act(() => host.airline.whenQuiet());
  expect(getState().orders).toEqual([]);
});

test('the offers of a cart serve that cart alone', async () => {
  await start('MANAGE_BOOKING');
  const reads = countRequests('ancillaries');
  await walk(UPGRADE, DETAILS, INFO, SEATS);
  await host.reach(BAGS);
  await host.goBack();
  await walk(SEATS);
  await host.reach(BAGS);
  expect(countRequests('ancillaries')).toBe(reads + 1);

  // Every start gets a cart of its own.
  await host.reset();
  await start('MANAGE_BOOKING');
  await walk(UPGRADE, DETAILS, INFO, SEATS);
  await host.reach(BAGS);
  expect(countRequests('ancillaries')).toBe(reads + 2);
});
