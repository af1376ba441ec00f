import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import TranslateManager from '#/config/TranslateManager';
import { createTestApp } from '#/flows/flowTestUtils';
import { respondWith } from '#/services/airlineTestUtils';
import type { StartableFlow } from '#/pages/developer/page-list/startFlow';
import { showDialog } from '#/platform/dialog';
import { Navigation } from '#/platform/navigation';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));
jest.mock('#/platform/dialog', () => ({ showDialog: jest.fn() }));

const BAGS = 'MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE';
const PASSENGERS = 'BOOKING_PASSENGER_SELECTION';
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
  await act(() => host.store.dispatch(startFlow(name, host.caller())));
  await host.reach(first);
};

const save = () => fireEvent.press(screen.getByText('Save'));
const countSaves = () =>
  host.airline.sentTo('carts').filter(({ method }) => method === 'PUT').length;

test('saves once however often it is asked, and goes on once', async () => {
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
  await host.reach(EXTRAS);
  expect(countSaves()).toBe(saves + 1);
  expect(host.store.getState().shoppingCart.cartModel.type).toBe('CHECKIN');
});

test('a refused save tells why, leaves the cart as the airline holds it, and frees the button', async () => {
  await start('CHECKIN_BAGGAGE');
  const held = host.store.getState().shoppingCart.cartModel;
  host.airline.setFault(({ method }) => (method === 'PUT' ? respondWith('{}', 500) : undefined));
  await act(async () => save());
  await waitFor(() => expect(host.names()).toContain('ERROR_OVERLAY'));
  expect(host.store.getState().shoppingCart.cartModel).toBe(held);

  host.airline.setFault();
  await host.closeErrors();
  await act(async () => save());
  await host.reach(EXTRAS);
});

test('whose trip was changed on another phone reads so in the step, and nothing of a fault', async () => {
  await start('CHECKIN_BAGGAGE');
  const outdated = '{"code":"CART_EXPIRATION_ERROR","actionable":"ABORT"}';
  host.airline.setFault(({ method }) =>
    method === 'PUT' ? respondWith(outdated, 404) : undefined,
  );
  await act(async () => save());
  const title = TranslateManager.get('NATIVE_STEP_GONE_TRIP_TITLE');
  expect(await screen.findByText(title)).toBeOnTheScreen();
  expect(host.names()).not.toContain('ERROR_OVERLAY');
});

test.each([
  ['', undefined],
  [', and tells them of no failure', '{}'],
])('opens nothing for somebody who has left while the cart was saved%s', async (_what, failure) => {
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
  await host.reach('HOME');
  expect(host.names()).not.toContain(EXTRAS);
  expect(host.names()).not.toContain('ERROR_OVERLAY');
});

test.each([
  ['is told so', false],
  ['is not told so while they check in for another trip', true],
])('whoever leaves a step, and loses a seat as it is saved, %s', async (_name, isElsewhere) => {
  const { CartPNR } = await import('#/models/cart/CartPNR');
  const { upsellSeat } = await import('#/models/cart/cart.fixture');
  const { saveNewCart } = await import('#/reducers/shoppingCart');
  const { dispatch, getState } = host.store;
  await start('CHECKIN_BAGGAGE');
  const { cartModel: cart } = getState().shoppingCart;
  const seated = cart.changeTraveler(0, (one) =>
    one.addSegmentChoice(upsellSeat('20D', 340), undefined, cart.legCode ?? ''),
  );
  await act(async () => void dispatch(saveNewCart(seated)));
  const answer = host.airline.holdBack(({ method }) => method === 'PUT');
  await act(async () => {
    save();
    Navigation.goBack();
    await host.airline.whenQuiet();
  });
  if (isElsewhere) dispatch(saveNewCart(CartPNR.create({ id: 'other' })));
  jest.mocked(showDialog).mockClear();
  await act(async () => {
    answer();
    await host.airline.whenQuiet();
  });
  expect(showDialog).toHaveBeenCalledTimes(isElsewhere ? 0 : 1);
});

test('whoever adds bags alone reads the same total above and below them, with an unpaid seat', async () => {
  const { upsellSeat } = await import('#/models/cart/cart.fixture');
  const { saveNewCart } = await import('#/reducers/shoppingCart');
  await start('CHECKIN_BAGGAGE');
  const { cartModel: cart } = host.store.getState().shoppingCart;
  const seated = cart.changeTraveler(0, (one) =>
    one.addSegmentChoice(upsellSeat('9A', 340), undefined, cart.legCode ?? ''),
  );
  expect(seated.getAmountDue()).toBeGreaterThan(cart.getAmountDue());
  await act(async () => void host.store.dispatch(saveNewCart(seated)));
  const prices = screen.getAllByText(/^\$[\d,.]+\s/).map((one) => one.children[0]);
  expect(prices).toEqual(['$340.00\u00a0', '$340.00\u00a0']);
});

test('whoever has removed the trip meanwhile reads so, and is led back', async () => {
  const { getPNRUIModelByPNRCode } = await import('#/store/api/reservationSelectors');
  const { removeTrip } = await import('#/store/api/tripCollectionActions');
  await start('CHECKIN_BAGGAGE');
  const trip = getPNRUIModelByPNRCode(host.store.getState(), 'ABIERT')!;
  await act(async () => host.store.dispatch(removeTrip(trip)));
  const title = TranslateManager.get('NATIVE_STEP_GONE_TRIP_TITLE');
  expect(await screen.findByText(title)).toBeOnTheScreen();
  fireEvent.press(screen.getByText(TranslateManager.get('NATIVE_STEP_GONE_TRIP_CTA')));
  await host.reach('HOME');
});

test('asks before its cross closes it', async () => {
  await start('CHECKIN_BAGGAGE');
  Navigation.pressButton({ buttonId: 'crossWithAlert', componentId: host.topId() });
  expect(showDialog).toHaveBeenCalledTimes(1);
  const [{ buttons }] = jest.mocked(showDialog).mock.calls[0]!;
  await host.reach(BAGS);
  await act(async () => buttons.at(-1)!.onPress?.());
  await host.reach('HOME');
});

test('asks whoever gives up waiting for a slow save before their booking ends', async () => {
  const { startBusyTask } = await import('#/flows/engine/busyScreens');
  await start('BOOKING', 'BOOKING_FLIGHT_SEARCH_RESULT');
  await host.goOn();
  await host.reach(PASSENGERS);
  jest.useFakeTimers();
  act(() => void startBusyTask(host.topId()));
  act(() => jest.advanceTimersByTime(400));
  act(() => jest.advanceTimersByTime(6000));
  fireEvent.press(screen.getByText(TranslateManager.get('NATIVE_BUTTON_CANCEL')));
  jest.useRealTimers();
  await act(async () => host.airline.whenQuiet());
  expect(host.names()).toContain(PASSENGERS);
  await act(async () =>
    fireEvent.press(screen.getByText(TranslateManager.get('NATIVE_BOOKING_MODAL_EXIT_CTA'))),
  );
  await host.reach('HOME');
});

test('a booking knows how many screens of each step are open', async () => {
  const read = () => host.store.getState().booking;
  await start('BOOKING', 'BOOKING_FLIGHT_SEARCH_RESULT');
  await host.goOn();
  await host.reach(PASSENGERS);
  expect(read()).toMatchObject({ currentBookingFlowIndex: 3, flowController: { 3: 1 } });
  await act(async () => void fireEvent.press(screen.getByText('Go on')));
  await host.reach('BOOKING_SEAT_SELECTION');
  await host.goBack();
  await host.goBack();
  await host.reach('BOOKING_FLIGHT_SEARCH_RESULT');
  expect(read().flowController).toEqual({ 3: 0 });
});
