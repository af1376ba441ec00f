import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { createTestApp } from '#/flows/flowTestUtils';
import { CurrencyValueUIModel } from '#/models/base/CurrencyValueUIModel';
import type { StartableFlow } from '#/pages/developer/page-list/startFlow';
import { Navigation } from '#/platform/navigation';
import { respondWith, createCredentials } from '#/services/airlineTestUtils';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));

const BAGS = 'MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE';

let host: Awaited<ReturnType<typeof createTestApp>>;

beforeAll(async () => {
  host = await createTestApp(BAGS, 'LOGIN_OVERLAY');
});
beforeEach(() => host.reset());
afterAll(() => host.airline.close());

const start = async (flow: StartableFlow) => {
  const { startFlow } = await import('#/pages/developer/page-list/startFlow');
  await act(() => host.store.dispatch(startFlow(flow, host.caller())));
  await host.reach(BAGS);
  await screen.findAllByText(/^2nd bag/);
};

test('nothing opens, and nothing fails, for somebody who leaves while the bags are saved', async () => {
  await start('CHECKIN_BAGGAGE');
  await act(async () => {
    fireEvent.press(screen.getAllByText('Continue').at(-1)!);
    Navigation.goBack();
  });
  await waitFor(() => expect(host.store.getState().shoppingCart.updating).toBe(false));
  await host.reach('HOME');
  expect(host.names().slice(-2)).toEqual([BAGS, 'HOME']);
});

test('whoever lays the phone aside on the way here, until the cart has expired, still finds bags to buy', async () => {
  const { startFlow } = await import('#/pages/developer/page-list/startFlow');
  const { airline, store } = host;
  await act(() => store.dispatch(startFlow('CHECKIN', host.caller())));
  await host.reach('MY_TRIPS_UPGRADE');
  for (const page of [
    'PASSENGER_DETAILS',
    'HAZARDOUS_MATERIALS',
    'PASSENGER_INFO',
    'SEAT_SELECTION',
  ]) {
    await host.goOn();
    await host.reach(`MY_TRIPS_CHECK_IN_${page}`);
  }
  const expired = store.getState().shoppingCart.cartModel.id!;
  airline.setFault((request) =>
    JSON.stringify(request).includes(expired)
      ? respondWith('{"code":"CART_EXPIRATION_ERROR"}', 404)
      : undefined,
  );
  await host.goOn();
  await host.reach(BAGS);
  await act(() => airline.whenQuiet());
  expect(screen.queryAllByText(/^2nd bag/)).not.toHaveLength(0);
  airline.setFault();
});

test('bags that end a purchase are ordered at once when they cost nothing', async () => {
  // Where the insurer sells, its question comes first.
  host.airline.setFault(({ path }) => (path.includes('chubb') ? respondWith('[]') : undefined));
  await start('MANAGE_BAGGAGE_FROM_BOOKING');
  fireEvent.press(screen.getAllByText('Continue').at(-1)!);
  await host.reach('MY_TRIPS_CHECK_IN_CHECKOUT_PAYMENT_CONFIRMATION');
  expect(host.airline.sentTo('manage/purchase-order')).toHaveLength(1);
  host.airline.setFault();
});

test('a held trip that was paid on another phone owes no flights any more, and keeps what is chosen meanwhile', async () => {
  await start('MANAGE_BAGGAGE_FROM_BOOKING');
  await host.goBack();
  await host.reach('HOME');

  const { setResevationStatusMyTrips } = await import('#/store/api/profileActions');
  const { saveNewManageCart } = await import('#/store/api/manageCartActions');
  const { default: flow } = await import('#/flows/manageBaggageFromBookingFlow');
  const { dispatch, getState } = host.store;
  const readTrip = () => {
    const record = getState().manageCarts.pnrs[0]!;
    return { pnrCode: record.pnrCode, cart: record.cart };
  };
  const { pnrCode, cart } = readTrip();
  const flights = new CurrencyValueUIModel({ ...cart.currencyTotal, total: 4350 });
  await act(async () => {
    dispatch(setResevationStatusMyTrips(pnrCode, 'ON_HOLD'));
    dispatch(saveNewManageCart(pnrCode, cart.set('currencyTotal', flights)));
  });
  const lookups = host.airline.sentTo('manage/pnr').length;
  const answer = host.airline.holdBack('manage/pnr');
  await act(async () => void flow.next(host.caller(), { pnrCode, legCode: cart.legCode }));
  await host.reach(BAGS);
  await waitFor(() => expect(host.airline.sentTo('manage/pnr')).toHaveLength(lookups + 1));
  // Whoever does not wait for the answer chooses on the next page already.
  const { setStepCart } = await import('#/flows/stepCart');
  const offers = getState().ancillary.ancillaryCollection.getNonBaggageAncillaries();
  const { ancillary } = offers.find((offer) => offer.ancillary.type === 'CO2')!;
  const chosen = readTrip().cart.setTravelerAncillary(0, ancillary, true, '', 1);
  act(() => dispatch(setStepCart({ flowObject: flow, pnrCode, cart: chosen })));
  await act(async () => {
    answer();
    await host.airline.whenQuiet();
  });
  await screen.findAllByText(/^2nd bag/);
  expect(readTrip().cart.getAmountDue()).toBe(ancillary.currency.total);
});

test('whoever signs in to pay the bags of a trip with their points goes on with it, though another member has left it here', async () => {
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { signOutLocally } = await import('#/store/signOut');
  const { refreshMemberTrips } = await import('#/store/trips/tripActions');
  const { dispatch, getState } = host.store;
  await act(() => dispatch(signInUserProfile(createCredentials('100200302'))));
  await act(() => dispatch(refreshMemberTrips()));
  await start('MANAGE_BAGGAGE_FROM_BOOKING');
  await act(() => dispatch(signOutLocally('inUse')));
  fireEvent.press(await screen.findByText('Sign in'));
  fireEvent.changeText(await screen.findByLabelText(/^Norvane Rewards/), '100200301');
  fireEvent.changeText(screen.getByLabelText('Password'), 'Norvane2026');
  await waitFor(() => expect(screen.getAllByText('Sign in').at(-1)).toBeEnabled());
  fireEvent.press(screen.getAllByText('Sign in').at(-1)!);
  await screen.findByText('Diego Marín');
  await act(() => host.airline.whenQuiet());
  expect(screen.queryAllByText(/^2nd bag/)).not.toEqual([]);
  expect(getState().tripsCollection).toHaveLength(1);
});
