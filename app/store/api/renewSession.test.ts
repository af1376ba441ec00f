import { now, setClock } from '#/platform/clock';
import { showDialog } from '#/platform/dialog';
import { respondWith, connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import { type AppStore, isFailure } from '#/store/asyncActions';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));
jest.mock('#/platform/dialog', () => ({ showDialog: jest.fn() }));
jest.mock('#/config/NavigationService', () => ({
  NavigationService: { showErrorOverlay: jest.fn() },
}));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let store: AppStore;
let actions: typeof import('./ApiActions').ApiActions;

const getToken = () => store.getState().profile.profileData.userToken ?? '';
const readTrips = () => store.dispatch(actions.retrieveUserProfileMyTrips(getToken(), 'mx'));
const getShownFailures = async () => {
  const { NavigationService } = await import('#/config/NavigationService');
  return jest.mocked(NavigationService.showErrorOverlay).mock.calls.length;
};

beforeAll(async () => {
  airline = await connectToAirline();
  actions = (await import('./ApiActions')).ApiActions;
});
beforeEach(async () => {
  await airline.renew();
  const { createAppStore } = await import('../createAppStore');
  const { ApiService } = await import('#/services/ApiService');
  store = await createAppStore(true);
  await store.dispatch(actions.signInUserProfile(createCredentials('100200302')));
  await readTrips();
  // The airline forgets the session, the app does not know.
  await ApiService.signOutUserProfile('mx', getToken());
});
afterAll(() => airline.close());

it('goes on by itself, with one new sign-in for all who were refused', async () => {
  const former = getToken();
  const answers = await Promise.all([readTrips(), readTrips()]);
  expect(answers.some(isFailure)).toBe(false);
  expect(getToken()).not.toBe(former);
  expect(airline.sentTo('sign-in').length).toBe(2);
  expect(await getShownFailures()).toBe(0);
});

it('ends with a word of its own where the password no longer holds, and leaves the trips', async () => {
  const getCodes = () =>
    store.getState().tripsCollection.map((trip) => trip.getPNRByIndex(0)?.pnrCode);
  const codes = getCodes();
  expect(codes.length).toBeGreaterThan(0);
  const { setStoredFormPayment } = await import('../appActions');
  const bill = { ccNumber: '4111111111111111', email: 'ana@example.com' };
  store.dispatch(setStoredFormPayment(bill));
  airline.setFault(({ path }) =>
    path.includes('sign-in') ? respondWith('{"code":"500010"}', 401) : undefined,
  );
  expect(isFailure(await readTrips())).toBe(true);
  expect(store.getState().profile).toMatchObject({
    profileData: { userProfile: null },
    savedLogInData: { password: null },
    loadingMyTrips: false,
  });
  expect(getCodes()).toEqual(codes);
  expect(store.getState().kx.storedForm.payment).toEqual({});
  expect(showDialog).toHaveBeenCalledTimes(1);
  expect(await getShownFailures()).toBe(0);
});

it('stays when the network fails meanwhile, which is told as that', async () => {
  airline.setFault(({ path }) =>
    path.includes('sign-in') ? Promise.reject(new TypeError('Network request failed')) : undefined,
  );
  const answer = await readTrips();
  expect(isFailure(answer) && answer.incident.code).toBe('UNKNOWN_API_ERROR');
  expect(getToken()).toBeTruthy();
  expect(showDialog).not.toHaveBeenCalled();
  expect(await getShownFailures()).toBe(1);
});

it('reads an old profile anew, once for all who look at it', async () => {
  const { refreshStaleProfile } = await import('../refreshStaleProfile');
  const look = () => Promise.all([1, 2].map(() => store.dispatch(refreshStaleProfile())));
  const before = airline.sentTo('sign-in').length;
  await look();
  setClock(new Date(now().getTime() + 11 * 60_000));
  await look();
  await look();
  setClock();
  expect(airline.sentTo('sign-in')).toHaveLength(before + 1);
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
  'leaves whoever has signed in last where the %s of somebody else was slower',
  async (path, askSlowly) => {
    const getName = () => store.getState().profile.profileData.userProfile?.passengerData.firstName;
    const { signOut } = await import('#/store/signOut');
    await store.dispatch(signOut());
    const answer = airline.holdBack(path);
    const slower = askSlowly();
    await store.dispatch(actions.signInUserProfile(createCredentials('100200301')));
    answer();
    expect(isFailure(await slower)).toBe(path === 'sign-in');
    expect(getName()).toBe('Diego');
    expect(store.getState().profile.savedLogInData.accountNumber).toBe('100200301');
  },
);
