import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { createTestApp } from '#/flows/flowTestUtils';
import { CurrencyValueUIModel } from '#/models/base/CurrencyValueUIModel';
import type { StartableFlow } from '#/pages/developer/page-list/startFlow';
import { setClock } from '#/platform/clock';
import { Navigation } from '#/platform/navigation';
import { respondWith, createCredentials } from '#/services/airlineTestUtils';

const BAGS = 'MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE';

let host: Awaited<ReturnType<typeof createTestApp>>;

beforeAll(async () => {
  host = await createTestApp(BAGS, 'LOGIN_OVERLAY');
});
beforeEach(() => host.reset());
afterAll(() => host.airline.close());

const start = async (flow: StartableFlow) => {
  const { startFlow } = await import('#/pages/developer/page-list/startFlow');
  await act(() => host.store.dispatch(startFlow(flow, host.getCallingScreen())));
  await host.waitForScreen(BAGS);
  await screen.findAllByText(/^2nd bag/);
};

test('opens nothing and shows no error if the user leaves while the bags are being saved', async () => {
  await start('CHECKIN_BAGGAGE');
  await act(async () => {
    fireEvent.press(screen.getAllByText('Continue').at(-1)!);
    Navigation.goBack();
  });
  await waitFor(() => expect(host.store.getState().shoppingCart.updating).toBe(false));
  await host.waitForScreen('HOME');
  expect(host.getScreenNames().slice(-2)).toEqual([BAGS, 'HOME']);
});

test('a second press on the last bag removes all bags that were added', async () => {
  await start('CHECKIN_BAGGAGE');
  const countSelected = () =>
    screen.queryAllByRole('checkbox', { name: /bag/, checked: true }).length;
  const pressThird = () => fireEvent.press(screen.getAllByText(/^3rd bag/)[0]!);
  pressThird();
  fireEvent.press(await screen.findByText('Not now'));
  await waitFor(() => expect(countSelected()).toBe(2));
  pressThird();
  await waitFor(() => expect(countSelected()).toBe(0));
});

test('a user who continues after the counter has closed reads which bags were not added, and why', async () => {
  const { getDepartureMoment } = await import('#/models/trips/legMoments');
  const { airline, store } = host;
  await start('CHECKIN_BAGGAGE');
  fireEvent.press(screen.getAllByText(/^2nd bag/).at(-1)!);
  fireEvent.press(await screen.findByText('Not now'));
  fireEvent.press(screen.getAllByText(/to your carry-on/).at(-1)!);
  const { cartModel } = store.getState().shoppingCart;
  const legs = store.getState().pnr.pnr.getAllLegs();
  const leg = legs.find(({ legCode }) => legCode === cartModel.legCode)!;
  setClock(getDepartureMoment(leg)!.subtract(59, 'minute').toDate());
  airline.setFault((request) =>
    request.method === 'PUT' ? airline.saveWithoutItems(request) : undefined,
  );
  fireEvent.press(screen.getAllByText('Continue').at(-1)!);
  await screen.findByText('Your cart has changed');
  screen.getByText(/too late to add bags.* Checked bag \(Luis.* More weight for your carry-on /);
  expect(host.getScreenNames().at(-1)).toBe(BAGS);
  airline.setFault();
  setClock();
});

test('still sells bags if the cart has expired before the user reaches this step', async () => {
  const { startFlow } = await import('#/pages/developer/page-list/startFlow');
  const { airline, store } = host;
  await act(() => store.dispatch(startFlow('CHECKIN', host.getCallingScreen())));
  await host.waitForScreen('MY_TRIPS_UPGRADE');
  for (const page of [
    'PASSENGER_DETAILS',
    'HAZARDOUS_MATERIALS',
    'PASSENGER_INFO',
    'SEAT_SELECTION',
  ]) {
    await host.pressContinue();
    await host.waitForScreen(`MY_TRIPS_CHECK_IN_${page}`);
  }
  const expired = store.getState().shoppingCart.cartModel.id!;
  airline.setFault((request) =>
    JSON.stringify(request).includes(expired)
      ? respondWith('{"code":"CART_EXPIRATION_ERROR"}', 404)
      : undefined,
  );
  await host.pressContinue();
  await host.waitForScreen(BAGS);
  await act(() => airline.waitForResponses());
  expect(screen.queryAllByText(/^2nd bag/)).not.toHaveLength(0);
  airline.setFault();
});

test('orders the bags at once if they are the last step and nothing is due', async () => {
  // Otherwise the insurance is offered first.
  host.airline.setFault(({ path }) => (path.includes('chubb') ? respondWith('[]') : undefined));
  await start('MANAGE_BAGGAGE_FROM_BOOKING');
  fireEvent.press(screen.getAllByText('Continue').at(-1)!);
  await host.waitForScreen('MY_TRIPS_CHECK_IN_CHECKOUT_PAYMENT_CONFIRMATION');
  expect(host.airline.getRequestsTo('manage/purchase-order')).toHaveLength(1);
  host.airline.setFault();
});

test('a hold that was paid on another device no longer charges the flights, and keeps new selections', async () => {
  await start('MANAGE_BAGGAGE_FROM_BOOKING');
  await host.goBack();
  await host.waitForScreen('HOME');

  const { setResevationStatusMyTrips } = await import('#/store/profile/profileActions');
  const { saveNewManageCart } = await import('#/store/cart/manageCartActions');
  const { default: flow } = await import('#/flows/manageBaggageFromBookingFlow');
  const { dispatch, getState } = host.store;
  const getTrip = () => {
    const record = getState().manageCarts.pnrs[0]!;
    return { pnrCode: record.pnrCode, cart: record.cart };
  };
  const { pnrCode, cart } = getTrip();
  const flightPrice = new CurrencyValueUIModel({ ...cart.currencyTotal, total: 4350 });
  await act(async () => {
    dispatch(setResevationStatusMyTrips(pnrCode, 'ON_HOLD'));
    dispatch(saveNewManageCart(pnrCode, cart.set('currencyTotal', flightPrice)));
  });
  const lookups = host.airline.getRequestsTo('manage/pnr').length;
  const releaseResponse = host.airline.delayResponse('manage/pnr');
  await act(
    async () => void flow.next(host.getCallingScreen(), { pnrCode, legCode: cart.legCode }),
  );
  await host.waitForScreen(BAGS);
  await waitFor(() => expect(host.airline.getRequestsTo('manage/pnr')).toHaveLength(lookups + 1));
  // A user who does not wait for the response already selects something on the next page.
  const { setStepCart } = await import('#/flows/stepCart');
  const offers = getState().ancillary.ancillaryCollection.getNonBaggageAncillaries();
  const { ancillary } = offers.find((offer) => offer.ancillary.type === 'CO2')!;
  const changedCart = getTrip().cart.setTravelerAncillary(0, ancillary, {
    legCode: '',
    quantity: 1,
  });
  act(() => dispatch(setStepCart({ flowObject: flow, pnrCode, cart: changedCart })));
  await act(async () => {
    releaseResponse();
    await host.airline.waitForResponses();
  });
  await screen.findAllByText(/^2nd bag/);
  expect(getTrip().cart.getAmountDue()).toBe(ancillary.currency.total);
});

test('a member who signs in to pay with points continues with the trip, even if another member has left it on the device', async () => {
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { signOutLocally } = await import('#/store/profile/signOut');
  const { refreshMemberTrips } = await import('#/store/trips/tripActions');
  const { dispatch, getState } = host.store;
  await act(() => dispatch(signInUserProfile(createCredentials('100200302'))));
  await act(() => dispatch(refreshMemberTrips()));
  await start('MANAGE_BAGGAGE_FROM_BOOKING');
  await act(() => dispatch(signOutLocally('expiredInUse')));
  fireEvent.press(await screen.findByText('Sign in'));
  fireEvent.changeText(await screen.findByLabelText(/^Norvane Rewards/), '100200301');
  fireEvent.changeText(screen.getByLabelText('Password'), 'Norvane2026');
  await waitFor(() => expect(screen.getAllByText('Sign in').at(-1)).toBeEnabled());
  fireEvent.press(screen.getAllByText('Sign in').at(-1)!);
  await screen.findByText('Diego Marín');
  await act(() => host.airline.waitForResponses());
  expect(screen.queryAllByText(/^2nd bag/)).not.toEqual([]);
  expect(getState().tripsCollection).toHaveLength(1);
});
