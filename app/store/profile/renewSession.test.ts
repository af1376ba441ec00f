import { now, setClock } from '#/platform/clock';
import { showDialog } from '#/platform/dialog';
import { respondWith, connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import { type AppStore, isFailure } from '#/store/asyncActions';

jest.mock('#/platform/dialog', () => ({ showDialog: jest.fn() }));
jest.mock('#/config/NavigationService', () => ({
  NavigationService: { showErrorOverlay: jest.fn() },
}));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let store: AppStore;
let actions: typeof import('#/store/api/ApiActions').ApiActions;

const getToken = () => store.getState().profile.profileData.userToken ?? '';
const fetchTrips = () =>
  store.dispatch(actions.retrieveUserProfileMyTrips({ token: getToken(), storefront: 'mx' }));
const countErrorOverlays = async () => {
  const { NavigationService } = await import('#/config/NavigationService');
  return jest.mocked(NavigationService.showErrorOverlay).mock.calls.length;
};

beforeAll(async () => {
  airline = await connectToAirline();
  actions = (await import('#/store/api/ApiActions')).ApiActions;
});
beforeEach(async () => {
  await airline.restart();
  const { createAppStore } = await import('#/store/createAppStore');
  const { ApiService } = await import('#/services/ApiService');
  store = await createAppStore({ reset: true });
  await store.dispatch(actions.signInUserProfile(createCredentials('100200302')));
  await fetchTrips();
  // The session ends at the server, but the app does not know it.
  await ApiService.signOutUserProfile('mx', getToken());
});
afterAll(() => airline.close());

it('renews an expired session with one sign-in for all rejected requests', async () => {
  const previousToken = getToken();
  const results = await Promise.all([fetchTrips(), fetchTrips()]);
  expect(results.some(isFailure)).toBe(false);
  expect(getToken()).not.toBe(previousToken);
  expect(airline.getRequestsTo('sign-in').length).toBe(2);
  expect(await countErrorOverlays()).toBe(0);
});

it('ends the session with an alert when the saved password is rejected, and keeps the trips', async () => {
  const getCodes = () =>
    store.getState().tripsCollection.map((trip) => trip.getPNRByIndex(0)?.pnrCode);
  const codes = getCodes();
  expect(codes.length).toBeGreaterThan(0);
  const { setStoredFormPayment } = await import('#/store/appActions');
  const cardForm = { ccNumber: '4111111111111111', email: 'ana@example.com' };
  store.dispatch(setStoredFormPayment(cardForm));
  airline.setFault(({ path }) =>
    path.includes('sign-in') ? respondWith('{"code":"500010"}', 401) : undefined,
  );
  expect(isFailure(await fetchTrips())).toBe(true);
  expect(store.getState().profile).toMatchObject({
    profileData: { userProfile: null },
    savedLogInData: { password: null },
    loadingMyTrips: false,
  });
  expect(getCodes()).toEqual(codes);
  expect(store.getState().kx.storedForm.payment).toEqual({});
  expect(showDialog).toHaveBeenCalledTimes(1);
  expect(await countErrorOverlays()).toBe(0);
});

it('keeps the session when the network fails during the renewal, and shows that error', async () => {
  airline.setFault(({ path }) =>
    path.includes('sign-in') ? Promise.reject(new TypeError('Network request failed')) : undefined,
  );
  const result = await fetchTrips();
  expect(isFailure(result) && result.incident.code).toBe('UNKNOWN_API_ERROR');
  expect(getToken()).toBeTruthy();
  expect(showDialog).not.toHaveBeenCalled();
  expect(await countErrorOverlays()).toBe(1);
});

it('refreshes an old profile once for parallel calls', async () => {
  const { refreshStaleProfile } = await import('./refreshStaleProfile');
  const refreshTwice = () => Promise.all([1, 2].map(() => store.dispatch(refreshStaleProfile())));
  const previousSignIns = airline.getRequestsTo('sign-in').length;
  await refreshTwice();
  setClock(new Date(now().getTime() + 11 * 60_000));
  await refreshTwice();
  await refreshTwice();
  setClock();
  expect(airline.getRequestsTo('sign-in')).toHaveLength(previousSignIns + 1);
});

it.each([
  ['sign-in', () => store.dispatch(actions.signInUserProfile(createCredentials('100200302')))],
  [
    'profile/account',
    () =>
      store.dispatch(
        actions.signUpUserProfile('mx', {
          firstName: 'Nora',
          lastName: 'Paz',
          dateOfBirth: '1990-05-06',
          email: 'nora@example.com',
          password: 'Norvane2027',
          confirmPassword: 'Norvane2027',
        }),
      ),
  ],
])(
  'keeps the member who has signed in last when a slower %s of another member ends',
  async (path, sendSlowRequest) => {
    const getName = () => store.getState().profile.profileData.userProfile?.passengerData.firstName;
    const { signOut } = await import('./signOut');
    await store.dispatch(signOut());
    const respond = airline.delayResponse(path);
    const slowRequest = sendSlowRequest();
    await store.dispatch(actions.signInUserProfile(createCredentials('100200301')));
    respond();
    expect(isFailure(await slowRequest)).toBe(path === 'sign-in');
    expect(getName()).toBe('Diego');
    expect(store.getState().profile.savedLogInData.accountNumber).toBe('100200301');
  },
);
