import { clearCookies } from '#/platform/web-page/clearCookies';
import { respondWith, connectToAirline, createCredentials } from '#/services/airlineTestUtils';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));

const FLIGHTS = 'MEX_CUN_QV_2027-02-05_0700';

let airline: Awaited<ReturnType<typeof connectToAirline>>;

beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

test('a remembered member whom the airline refuses at the start is not signed in again and again', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { resumeSession } = await import('./resumeSession');
  const store = await createAppStore(true);
  await store.dispatch(signInUserProfile(createCredentials('100200302', true)));
  airline.setFault(({ path }) =>
    path.includes('sign-in') ? respondWith('{"code":"15340701"}', 403) : undefined,
  );
  const before = airline.sentTo('sign-in').length;
  // It settles at once; to try again it would wait.
  await store.dispatch(resumeSession(false));
  expect(airline.sentTo('sign-in')).toHaveLength(before + 1);
});

test('who signs out, or is signed out, leaves no session on the web pages inside the app', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { signOut } = await import('#/store/signOut');
  const { endSession } = await import('#/store/api/endSession');
  airline.setFault();
  const store = await createAppStore(true);
  await store.dispatch(signInUserProfile(createCredentials('100200302', true)));
  expect(clearCookies).not.toHaveBeenCalled();
  await store.dispatch(signOut());
  expect(clearCookies).toHaveBeenCalledTimes(1);
  await store.dispatch(signInUserProfile(createCredentials('100200302', true)));
  store.dispatch(endSession());
  expect(clearCookies).toHaveBeenCalledTimes(2);
});

test('a booking that a member has left unasked goes on for nobody but them, and at no later start', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { flushPersistedState } = await import('#/store/persistence/storeWriter');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { updateSelectedPassengers } = await import('#/store/bookingFlowActions');
  const { signOutLocally } = await import('#/store/signOut');
  airline.setFault();
  const store = await createAppStore(true);
  const signIn = (riviDidazoNumber: string) =>
    store.dispatch(signInUserProfile(createCredentials(riviDidazoNumber)));
  const namesInBooking = ({ getState } = store) =>
    getState().booking.selectedPassengers?.map(({ firstName }) => firstName);

  await signIn('100200302');
  store.dispatch(updateSelectedPassengers(0, { firstName: 'Ana' }));
  await store.dispatch(signOutLocally('inUse'));
  await signIn('100200302');
  expect(namesInBooking()).toEqual(['Ana']);
  store.dispatch(signOutLocally('inUse'));
  await flushPersistedState();
  expect(namesInBooking()).toEqual(['Ana']);
  expect(namesInBooking(await createAppStore())).toBeUndefined();
  await signIn('100200300');
  expect(namesInBooking()).toBeUndefined();
});

test('whoever is at a step of a booking as they sign in keeps it, though another member had begun it', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { refreshProfile } = await import('#/store/api/renewSession');
  const { saveFlightSearch, updateFlowController, updateSelectedPassengers } =
    await import('#/store/bookingFlowActions');
  const { signOutLocally } = await import('#/store/signOut');
  const { dispatch, getState } = await createAppStore(true);
  const search = {
    ...{ origin: { code: 'MEX' }, destination: { code: 'CUN' }, flightType: 'ONE_WAY' },
    ...{ passengers: { ADULT: 1, CHILD: 0, INFANT: 0 }, departing: '2031-05-06' },
  };
  await dispatch(signInUserProfile(createCredentials('100200302')));
  dispatch(updateSelectedPassengers(0, { firstName: 'Ana' }));
  dispatch(updateSelectedPassengers(1, { firstName: 'Luis', id: '7', nickname: 'Papá' }));
  dispatch(saveFlightSearch(search));
  await dispatch(signOutLocally('inUse'));
  dispatch(updateFlowController(3));
  dispatch(updateSelectedPassengers(0, { firstName: 'Diego', lastName: 'Marín' }));
  await dispatch(signInUserProfile(createCredentials('100200301', true)));
  dispatch(updateFlowController(3, -1));
  // Somebody else flies in their place.
  dispatch(updateSelectedPassengers(0, { firstName: 'Luz' }));
  // As at each start, and when the profile is old.
  await dispatch(refreshProfile());
  const { recentSearches, selectedPassengers } = getState().booking;
  // The next member's father is somebody else.
  const father = { firstName: 'Luis', id: null, nickname: null };
  expect(selectedPassengers).toMatchObject([{ firstName: 'Luz' }, father]);
  expect(recentSearches).toMatchObject([search]);
});

test.each([
  ['has been paid', 'signs out', { pnr: 'SEMANA' }, 'asked', [0, 0]],
  ['has been paid', 'is signed out', { pnr: 'SEMANA' }, 'inUse', [0, 0]],
  ['may be charged', 'signs out', undefined, 'asked', [0, 1]],
  ['may be charged', 'is signed out', undefined, 'inUse', [0, 1]],
] as const)(
  'what %s when a member %s is told to nobody else, and keeps nobody else from paying',
  async (_what, _how, result, end, told) => {
    const { createAppStore } = await import('#/store/createAppStore');
    const { signInUserProfile } = await import('#/store/api/signInActions');
    const { ActionTypes } = await import('#/reducers/asyncActionTypes');
    const { getUnacknowledgedOrders, hasPendingOrder } =
      await import('#/store/orders/orderSelectors');
    const { signOutLocally, signOut } = await import('#/store/signOut');
    const incident = { code: '22111322', actionable: 'ABORT' };
    airline.setFault();
    const store = await createAppStore(true);
    const signIn = (riviDidazoNumber: string) =>
      store.dispatch(
        signInUserProfile({
          storefront: 'mx',
          riviDidazoNumber,
          password: 'Norvane2026',
          remember: false,
        }),
      );
    const countUntold = () => getUnacknowledgedOrders(store.getState()).length;
    const isShutOut = () => hasPendingOrder(store.getState(), FLIGHTS);
    await signIn('100200302');
    const { START, SUCCESS, FAIL } = ActionTypes.SUBMIT_BOOKING_PAYMENT;
    const what = { cartId: '1', subject: FLIGHTS, flow: 'BOOKING' };
    const order = { ...what, isPayment: true, sentAt: Date.now() };
    store.dispatch({ type: START, order });
    store.dispatch(result ? { type: SUCCESS, order, result } : { type: FAIL, order, incident });
    expect(countUntold()).toBe(1);
    store.dispatch(signOutLocally(end));
    await signIn('100200300');
    expect(countUntold()).toBe(told[0]);
    expect(isShutOut()).toBe(false);
    await store.dispatch(signOut());
    await signIn('100200302');
    expect(countUntold()).toBe(told[1]);
    expect(isShutOut()).toBe(told[1] === 1);
  },
);
