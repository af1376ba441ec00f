import { externalServices } from '#/platform/external-services';
import { connectToAirline } from '#/services/airlineTestUtils';
import { PnrLightActionTypes } from '#/reducers/pnrlight';
import type { AppDispatch, AppStore } from '#/store/asyncActions';

jest.mock('#/config/NavigationService', () => ({
  NavigationService: { showErrorOverlay: jest.fn() },
}));

const PASSWORD = 'Norvane2026';
const values = { accountNumber: '100200302', password: PASSWORD, remember: true };

const IMPORT_TIMEOUT_MS = 30_000;

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let signIn: typeof import('./submitSignIn');
let createAppStore: (options?: { reset: boolean }) => Promise<AppStore>;
let store: AppStore;
let dispatchedActions: { type?: unknown }[];

const dispatch = ((action: unknown): unknown => {
  if (typeof action === 'function') return action(dispatch, store.getState);
  dispatchedActions.push(action as { type?: unknown });
  return store.dispatch(action as { type: string });
}) as AppDispatch;

const getDispatchedTypes = () => dispatchedActions.map(({ type }) => type);

beforeAll(async () => {
  airline = await connectToAirline();
  signIn = await import('./submitSignIn');
  ({ createAppStore } = await import('#/store/createAppStore'));
}, IMPORT_TIMEOUT_MS);
beforeEach(async () => {
  store = await createAppStore({ reset: true });
  dispatchedActions = [];
  airline.requests.length = 0;
});
afterEach(() => jest.restoreAllMocks());
afterAll(() => airline.close());

it('signs in when external services fail, and puts the password into no action', async () => {
  jest.spyOn(externalServices.marketing, 'getSystemToken').mockRejectedValue(new Error('no token'));
  jest
    .spyOn(externalServices.botManager, 'getSensorData')
    .mockRejectedValue(new Error('no sensor'));
  const onSignedIn = jest.fn();
  const { submitSignIn, signInSources } = signIn;
  await dispatch(submitSignIn(values, signInSources.welcome, { onSignedIn }));

  expect(onSignedIn).toHaveBeenCalledTimes(1);
  expect(store.getState().profile.profileData.userToken).toBeTruthy();
  expect(getDispatchedTypes()).toEqual(
    expect.arrayContaining([PnrLightActionTypes.REMOVE_ALL_PNR_LIGHT, 'LOGIN']),
  );
  expect(JSON.stringify(dispatchedActions)).not.toContain(PASSWORD);
});

it('keeps the reservations that a guest has looked up when the sign-in fails', async () => {
  const { submitSignIn, signInSources } = signIn;
  const wrongValues = { ...values, password: 'not-hers' };
  const failure = await dispatch(submitSignIn(wrongValues, signInSources.profileTab));
  expect(failure?.incident.code).toBe('500010');
  expect(store.getState().profile.error.code).toBe('500010');
  expect(getDispatchedTypes()).not.toContain(PnrLightActionTypes.REMOVE_ALL_PNR_LIGHT);
});

it('does not sign in a member who has to accept new terms, except during a purchase', async () => {
  const { submitSignIn, signInSources } = signIn;
  const valuesWithoutConsent = { ...values, accountNumber: '100200303' };
  const onConsentsRequired = jest.fn();
  const onSignedIn = jest.fn();
  await dispatch(
    submitSignIn(valuesWithoutConsent, signInSources.profileTab, {
      onConsentsRequired,
      onSignedIn,
    }),
  );
  expect(onConsentsRequired).toHaveBeenCalledTimes(1);
  expect(onSignedIn).not.toHaveBeenCalled();
  expect(getDispatchedTypes()).not.toContain('LOGIN');
  expect(airline.getRequestsTo('my-trips')).toHaveLength(0);

  await dispatch(submitSignIn(valuesWithoutConsent, signInSources.purchase));
  expect(getDispatchedTypes()).toContain('LOGIN');
});
