import { clearCookies } from '#/platform/web-page/clearCookies';
import { respondWith, connectToAirline, createCredentials } from '#/services/airlineTestUtils';

const FLIGHTS = 'MEX_CUN_QV_2027-02-05_0700';

let airline: Awaited<ReturnType<typeof connectToAirline>>;

beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

test('the sign-in of a remembered member is not repeated after the server has rejected it', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { resumeSession } = await import('./resumeSession');
  const store = await createAppStore({ reset: true });
  await store.dispatch(signInUserProfile(createCredentials('100200302', true)));
  airline.setFault(({ path }) =>
    path.includes('sign-in') ? respondWith('{"code":"15340701"}', 403) : undefined,
  );
  const before = airline.getRequestsTo('sign-in').length;
  // This would not resolve if the sign-in were repeated.
  await store.dispatch(resumeSession(false));
  expect(airline.getRequestsTo('sign-in')).toHaveLength(before + 1);
});

test('a sign-in that is repeated until the server responds counts as one failed sign-in', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { TrackingActions } = await import('#/store/tracking/TrackingActions');
  const { resumeSession } = await import('./resumeSession');
  const connection = await import('#/platform/network/waitForConnection');
  const wait = jest.spyOn(connection, 'waitForConnection');
  const events = [
    jest.spyOn(TrackingActions, 'trackEventLoginError'),
    jest.spyOn(TrackingActions, 'trackEventLQConnectionFailed'),
  ];
  airline.setFault();
  const store = await createAppStore({ reset: true });
  await store.dispatch(signInUserProfile(createCredentials('100200302', true)));
  let failureCount = 0;
  airline.setFault(({ path }) => {
    if (!path.includes('sign-in') || failureCount === 3) return undefined;
    failureCount += 1;
    wait.mockResolvedValueOnce(true);
    return respondWith('{"code":"500300"}', 503);
  });
  await store.dispatch(resumeSession(false));
  expect(failureCount).toBe(3);
  for (const event of events) expect(event).toHaveBeenCalledTimes(1);
});

test('the end of a session also signs the member out of web pages inside the app', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { signOut } = await import('#/store/profile/signOut');
  const { endSession } = await import('#/store/profile/endSession');
  airline.setFault();
  const store = await createAppStore({ reset: true });
  await store.dispatch(signInUserProfile(createCredentials('100200302', true)));
  expect(clearCookies).not.toHaveBeenCalled();
  await store.dispatch(signOut());
  expect(clearCookies).toHaveBeenCalledTimes(1);
  await store.dispatch(signInUserProfile(createCredentials('100200302', true)));
  store.dispatch(endSession());
  expect(clearCookies).toHaveBeenCalledTimes(2);
});

test('an unfinished booking of an expired session returns for the same member only, and not after a restart', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { flushPersistedState } = await import('#/store/persistence/storeWriter');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { updateSelectedPassengers } = await import('#/store/booking/bookingFlowActions');
  const { signOutLocally } = await import('#/store/profile/signOut');
  airline.setFault();
  const store = await createAppStore({ reset: true });
  const signIn = (riviDidazoNumber: string) =>
    store.dispatch(signInUserProfile(createCredentials(riviDidazoNumber)));
  const namesInBooking = ({ getState } = store) =>
    getState().booking.selectedPassengers?.map(({ firstName }) => firstName);

  await signIn('100200302');
  store.dispatch(updateSelectedPassengers(0, { firstName: 'Ana' }));
  await store.dispatch(signOutLocally('expiredInUse'));
  await signIn('100200302');
  expect(namesInBooking()).toEqual(['Ana']);
  store.dispatch(signOutLocally('expiredInUse'));
  await flushPersistedState();
  expect(namesInBooking()).toEqual(['Ana']);
  expect(namesInBooking(await createAppStore())).toBeUndefined();
  await signIn('100200300');
  expect(namesInBooking()).toBeUndefined();
});

test('a user who signs in during a booking keeps it, even if another member has begun it', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { refreshProfile } = await import('#/store/profile/renewSession');
  const { saveFlightSearch, updateFlowController, updateSelectedPassengers } =
    await import('#/store/booking/bookingFlowActions');
  const { signOutLocally } = await import('#/store/profile/signOut');
  const { dispatch, getState } = await createAppStore({ reset: true });
  const search = {
    origin: { code: 'MEX' },
    destination: { code: 'CUN' },
    flightType: 'ONE_WAY',
    passengers: { ADULT: 1, CHILD: 0, INFANT: 0 },
    departing: '2031-05-06',
  };
  await dispatch(signInUserProfile(createCredentials('100200302')));
  dispatch(updateSelectedPassengers(0, { firstName: 'Ana' }));
  dispatch(updateSelectedPassengers(1, { firstName: 'Luis', id: '7', nickname: 'Papá' }));
  dispatch(saveFlightSearch(search));
  await dispatch(signOutLocally('expiredInUse'));
  dispatch(updateFlowController(3));
  dispatch(updateSelectedPassengers(0, { firstName: 'Diego', lastName: 'Marín' }));
  await dispatch(signInUserProfile(createCredentials('100200301', true)));
  dispatch(updateFlowController(3, -1));
  dispatch(updateSelectedPassengers(0, { firstName: 'Luz' }));
  await dispatch(refreshProfile());
  const { recentSearches, selectedPassengers } = getState().booking;
  // The id and the nickname belong to the travelers that the first member has saved.
  const father = { firstName: 'Luis', id: null, nickname: null };
  expect(selectedPassengers).toMatchObject([{ firstName: 'Luz' }, father]);
  expect(recentSearches).toMatchObject([search]);
});

test.each([
  ['has been paid', 'signs out', { pnr: 'SEMANA' }, 'signedOut', [0, 0]],
  ['has been paid', 'is signed out', { pnr: 'SEMANA' }, 'expiredInUse', [0, 0]],
  ['may be charged', 'signs out', undefined, 'signedOut', [0, 1]],
  ['may be charged', 'is signed out', undefined, 'expiredInUse', [0, 1]],
] as const)(
  'an order that %s when its member %s is not shown to another member, and does not block their payment',
  async (_what, _how, result, end, expectedCounts) => {
    const { createAppStore } = await import('#/store/createAppStore');
    const { signInUserProfile } = await import('#/store/api/signInActions');
    const { ActionTypes } = await import('#/reducers/asyncActionTypes');
    const { getUnacknowledgedOrders, hasPendingOrder } =
      await import('#/store/orders/orderSelectors');
    const { signOutLocally, signOut } = await import('#/store/profile/signOut');
    const incident = { code: '22111322', actionable: 'ABORT' };
    airline.setFault();
    const store = await createAppStore({ reset: true });
    const signIn = (riviDidazoNumber: string) =>
      store.dispatch(
        signInUserProfile({
          storefront: 'mx',
          riviDidazoNumber,
          password: 'Norvane2026',
          remember: false,
        }),
      );
    const countUnacknowledged = () => getUnacknowledgedOrders(store.getState()).length;
    const isPaymentBlocked = () => hasPendingOrder(store.getState(), FLIGHTS);
    await signIn('100200302');
    const { START, SUCCESS, FAIL } = ActionTypes.SUBMIT_BOOKING_PAYMENT;
    const details = { cartId: '1', subject: FLIGHTS, flow: 'BOOKING' };
    const order = { ...details, isPayment: true, sentAt: Date.now() };
    store.dispatch({ type: START, order });
    store.dispatch(result ? { type: SUCCESS, order, result } : { type: FAIL, order, incident });
    expect(countUnacknowledged()).toBe(1);
    store.dispatch(signOutLocally(end));
    await signIn('100200300');
    expect(countUnacknowledged()).toBe(expectedCounts[0]);
    expect(isPaymentBlocked()).toBe(false);
    await store.dispatch(signOut());
    await signIn('100200302');
    expect(countUnacknowledged()).toBe(expectedCounts[1]);
    expect(isPaymentBlocked()).toBe(expectedCounts[1] === 1);
  },
);
