import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import TranslateManager from '#/config/TranslateManager';
import { createTestApp } from '#/flows/flowTestUtils';
import { respondWith } from '#/services/airlineTestUtils';
import type { StartableFlow } from '#/pages/developer/page-list/startFlow';
import { showDialog } from '#/platform/dialog';
import { Navigation } from '#/platform/navigation';

jest.mock('#/platform/dialog', () => ({ showDialog: jest.fn() }));

const BAGS = 'MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE';
const PASSENGERS = 'BOOKING_PASSENGER_SELECTION';
const SEATS = 'MY_TRIPS_CHECK_IN_SEAT_SELECTION';
const EXTRAS = 'MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS';

let host: Awaited<ReturnType<typeof createTestApp>>;

beforeAll(async () => {
  host = await createTestApp();
  const { registerComponent } = await import('#/start/registerComponent');
  registerComponent(BAGS, () => import('./stepFixtures'), host.store, Provider);
  const loadBookingStep = async () => ({
    default: (await import('./stepFixtures')).TestBookingStep,
  });
  registerComponent(PASSENGERS, loadBookingStep, host.store, Provider);
});
beforeEach(() => host.reset());
afterEach(() => host.airline.setFault());
afterAll(() => host.airline.close());

const start = async (name: StartableFlow, first = BAGS) => {
  const { startFlow } = await import('#/pages/developer/page-list/startFlow');
  await act(() => host.store.dispatch(startFlow(name, host.getCallingScreen())));
  await host.waitForScreen(first);
};

const save = () => fireEvent.press(screen.getAllByText('Save').at(-1)!);
const selectSeat = async (code: string, price = 340) => {
  const { upsellSeat } = await import('#/models/cart/cartFixtures');
  const { saveNewCart } = await import('#/reducers/shoppingCart');
  const { cartModel: cart } = host.store.getState().shoppingCart;
  const seated = cart.changeTraveler(0, (traveler) =>
    traveler.addSegmentChoice(upsellSeat(code, price), undefined, cart.legCode ?? ''),
  );
  expect(seated.getAmountDue()).toBe(cart.getAmountDue() + price);
  await act(async () => void host.store.dispatch(saveNewCart(seated)));
};
const countSaves = () =>
  host.airline.getRequestsTo('carts').filter(({ method }) => method === 'PUT').length;

test('saves the cart and opens the next step only once when the user presses Save twice', async () => {
  const { TrackingActions } = await import('#/store/tracking/TrackingActions');
  const reached = jest.spyOn(TrackingActions, 'trackEventCheckinStep');
  await start('CHECKIN_BAGGAGE');
  expect(reached.mock.calls).toEqual([[expect.objectContaining({ stepCheckin: 'baggage-cki' })]]);
  expect(screen.getByText(/3\/5/)).toBeOnTheScreen();

  const saves = countSaves();
  await act(async () => {
    save();
    save();
  });
  await host.waitForScreen(EXTRAS);
  expect(countSaves()).toBe(saves + 1);
  expect(host.store.getState().shoppingCart.cartModel.type).toBe('CHECKIN_BAGGAGE');
});

test('a step after the seats leads back to them if another user has taken the selected seat', async () => {
  const { registerComponent } = await import('#/start/registerComponent');
  [SEATS, EXTRAS].forEach((name) =>
    registerComponent(name, () => import('./stepFixtures'), host.store, Provider),
  );
  await start('CHECKIN_SEAT', SEATS);
  await act(async () => save());
  await host.waitForScreen(EXTRAS);
  await selectSeat('20D');
  await act(async () => save());
  fireEvent.press(await screen.findByText(TranslateManager.get('TRANSACT_SEATMAP_CHOOSE_NEW')));
  await host.waitForScreen(SEATS);
  const notice = TranslateManager.get('NATIVE_SEATS_WARNING_NOT_AVAILABLE');
  expect(screen.queryByText(notice)).toBeNull();
});

test('shows an error, keeps the last saved cart and enables the button again when a save fails', async () => {
  await start('CHECKIN_BAGGAGE');
  const cart = host.store.getState().shoppingCart.cartModel;
  host.airline.setFault(({ method }) => (method === 'PUT' ? respondWith('{}', 500) : undefined));
  await act(async () => save());
  await waitFor(() => expect(host.getScreenNames()).toContain('ERROR_OVERLAY'));
  expect(host.store.getState().shoppingCart.cartModel).toBe(cart);

  host.airline.setFault();
  await host.closeErrors();
  await act(async () => save());
  await host.waitForScreen(EXTRAS);
});

test('says in the step that the trip was changed on another device, without an error overlay', async () => {
  await start('CHECKIN_BAGGAGE');
  const outdated = '{"code":"CART_EXPIRATION_ERROR","actionable":"ABORT"}';
  host.airline.setFault(({ method }) =>
    method === 'PUT' ? respondWith(outdated, 404) : undefined,
  );
  await act(async () => save());
  const title = TranslateManager.get('NATIVE_STEP_GONE_TRIP_TITLE');
  expect(await screen.findByText(title)).toBeOnTheScreen();
  expect(host.getScreenNames()).not.toContain('ERROR_OVERLAY');
});

test.each([
  ['succeeds', undefined],
  ['fails', '{}'],
])('opens nothing if the user has left the step before its save %s', async (_what, failure) => {
  await start('CHECKIN_BAGGAGE');
  const saves = countSaves();
  host.airline.setFault(({ method }) =>
    method === 'PUT' && failure ? respondWith(failure, 500) : undefined,
  );
  await act(async () => {
    save();
    Navigation.goBack();
  });
  await waitFor(() => expect(host.store.getState().shoppingCart.updating).toBe(false));
  expect(countSaves()).toBe(saves + 1);
  await host.waitForScreen('HOME');
  expect(host.getScreenNames()).not.toContain(EXTRAS);
  expect(host.getScreenNames()).not.toContain('ERROR_OVERLAY');
});

test.each([
  ['is told', false],
  ['is not told during the check-in for another trip', true],
])('a user who leaves a step whose save loses a seat %s', async (_name, isElsewhere) => {
  const { CartPNR } = await import('#/models/cart/CartPNR');
  const { saveNewCart } = await import('#/reducers/shoppingCart');
  await start('CHECKIN_BAGGAGE');
  await selectSeat('20D');
  const releaseResponse = host.airline.delayResponse(({ method }) => method === 'PUT');
  await act(async () => {
    save();
    Navigation.goBack();
    await host.airline.waitForResponses();
  });
  if (isElsewhere) host.store.dispatch(saveNewCart(CartPNR.create({ id: 'other' })));
  jest.mocked(showDialog).mockClear();
  await act(async () => {
    releaseResponse();
    await host.airline.waitForResponses();
  });
  expect(showDialog).toHaveBeenCalledTimes(isElsewhere ? 0 : 1);
});

test('a flow that only adds bags shows the same total above and below them, including an unpaid seat', async () => {
  await start('CHECKIN_BAGGAGE');
  await selectSeat('9A');
  const prices = screen.getAllByText(/^\$[\d,.]+\s/).map((text) => text.children[0]);
  expect(prices).toEqual(['$340.00\u00a0', '$340.00\u00a0']);
});

test('tells the user that the trip was removed, and leads back to Home', async () => {
  const { getPNRUIModelByPNRCode } = await import('#/store/trips/reservationSelectors');
  const { removeTrip } = await import('#/store/trips/tripCollectionActions');
  await start('CHECKIN_BAGGAGE');
  const trip = getPNRUIModelByPNRCode(host.store.getState(), 'ABIERT')!;
  await act(async () => host.store.dispatch(removeTrip(trip)));
  const title = TranslateManager.get('NATIVE_STEP_GONE_TRIP_TITLE');
  expect(await screen.findByText(title)).toBeOnTheScreen();
  fireEvent.press(screen.getByText(TranslateManager.get('NATIVE_STEP_GONE_TRIP_CTA')));
  await host.waitForScreen('HOME');
});

test.each([
  ['an unpaid seat', 340],
  ['a free seat', 0],
])('asks for confirmation before the close button discards %s', async (_seat, price) => {
  jest.mocked(showDialog).mockClear();
  await start('CHECKIN_BAGGAGE');
  await selectSeat('9A', price);
  Navigation.pressButton({ buttonId: 'crossWithAlert', componentId: host.getTopScreenId() });
  expect(showDialog).toHaveBeenCalledTimes(1);
  const [{ buttons }] = jest.mocked(showDialog).mock.calls[0]!;
  await host.waitForScreen(BAGS);
  await act(async () => buttons.at(-1)!.onPress?.());
  await host.waitForScreen('HOME');
});

test.each(['CHECKIN_BAGGAGE', 'MANAGE_BAGGAGE_FROM_BOOKING'] as const)(
  'closes %s at once while nothing is selected',
  async (flow) => {
    jest.mocked(showDialog).mockClear();
    await start(flow);
    const { createLargeCart } = await import('#/models/cart/cartFixtures');
    const { initSeatModel } = await import('#/store/cart/seatmapActions');
    // The seat map still has the seats of an earlier trip, whose travelers have the same ids.
    act(() => void host.store.dispatch(initSeatModel(createLargeCart().getAllTravelers())));
    act(() =>
      Navigation.pressButton({ buttonId: 'crossWithAlert', componentId: host.getTopScreenId() }),
    );
    await host.waitForScreen('HOME');
    expect(showDialog).not.toHaveBeenCalled();
  },
);

test('asks for confirmation before the user cancels a booking during a slow save', async () => {
  const { startBusyTask } = await import('#/flows/engine/busyScreens');
  await start('BOOKING', 'BOOKING_FLIGHT_SEARCH_RESULT');
  await host.pressContinue();
  await host.waitForScreen(PASSENGERS);
  jest.useFakeTimers();
  act(() => void startBusyTask(host.getTopScreenId()));
  act(() => jest.advanceTimersByTime(400));
  act(() => jest.advanceTimersByTime(6000));
  fireEvent.press(screen.getByText(TranslateManager.get('NATIVE_BUTTON_CANCEL')));
  jest.useRealTimers();
  await act(async () => host.airline.waitForResponses());
  expect(host.getScreenNames()).toContain(PASSENGERS);
  await act(async () =>
    fireEvent.press(screen.getByText(TranslateManager.get('NATIVE_BOOKING_MODAL_EXIT_CTA'))),
  );
  await host.waitForScreen('HOME');
});

test('a booking counts the open screens of each step', async () => {
  const read = () => host.store.getState().booking;
  await start('BOOKING', 'BOOKING_FLIGHT_SEARCH_RESULT');
  await host.pressContinue();
  await host.waitForScreen(PASSENGERS);
  expect(read()).toMatchObject({ currentBookingFlowIndex: 3, flowController: { 3: 1 } });
  await act(async () => void fireEvent.press(screen.getByText('Go on')));
  await host.waitForScreen('BOOKING_SEAT_SELECTION');
  await host.goBack();
  await host.goBack();
  await host.waitForScreen('BOOKING_FLIGHT_SEARCH_RESULT');
  expect(read().flowController).toEqual({ 3: 0 });
});
