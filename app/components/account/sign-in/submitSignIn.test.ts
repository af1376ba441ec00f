import { externalServices } from '#/platform/external-services';
import { connectToAirline } from '#/services/airlineTestUtils';
import { PnrLightActionTypes } from '#/reducers/pnrlight';
import type { AppDispatch, AppStore } from '#/store/asyncActions';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));
jest.mock('#/config/NavigationService', () => ({
  NavigationService: { showErrorOverlay: jest.fn() },
}));

const PASSWORD = 'Norvane2026';
const values = { accountNumber: '100200302', password: PASSWORD, remember: true };

/** Time for the code to load on a busy machine. */
const LOADING = 30_000;

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let module: typeof import('./submitSignIn');
let createAppStore: (reset?: boolean) => Promise<AppStore>;
let store: AppStore;
let seen: { type?: unknown }[];

/** Runs an action like the store does, and keeps every one that the sign-in dispatches. */
const dispatch = ((action: unknown): unknown => {
  if (typeof action === 'function') return action(dispatch, store.getState);
  seen.push(action as { type?: unknown });
  return store.dispatch(action as { type: string });
}) as AppDispatch;

const types = () => seen.map(({ type }) => type);

beforeAll(async () => {
  airline = await connectToAirline();
  module = await import('./submitSignIn');
  ({ createAppStore } = await import('#/store/createAppStore'));
}, LOADING);
beforeEach(async () => {
  store = await createAppStore(true);
  seen = [];
  airline.requests.length = 0;
});
afterEach(() => jest.restoreAllMocks());
afterAll(() => airline.close());

it('signs in without the outside services, and puts the password into no action', async () => {
  jest.spyOn(externalServices.marketing, 'getSystemToken').mockRejectedValue(new Error('no token'));
  jest
    .spyOn(externalServices.botManager, 'getSensorData')
    .mockRejectedValue(new Error('no sensor'));
  const onSignedIn = jest.fn();
  const { submitSignIn, signInSources } = module;
  await dispatch(submitSignIn(values, signInSources.welcome, { onSignedIn }));

  expect(onSignedIn).toHaveBeenCalledTimes(1);
  expect(store.getState().profile.profileData.userToken).toBeTruthy();
  expect(types()).toEqual(
    expect.arrayContaining([PnrLightActionTypes.REMOVE_ALL_PNR_LIGHT, 'LOGIN']),
  );
  expect(JSON.stringify(seen)).not.toContain(PASSWORD);
});

it('keeps the reservations that were looked up when the sign-in fails', async () => {
  const { submitSignIn, signInSources } = module;
  const wrong = { ...values, password: 'not-hers' };
  const failure = await dispatch(submitSignIn(wrong, signInSources.profileTab));
  expect(failure?.incident.code).toBe('500010');
  expect(store.getState().profile.error.code).toBe('500010');
  expect(types()).not.toContain(PnrLightActionTypes.REMOVE_ALL_PNR_LIGHT);
});

it('goes no further for a member who owes a consent, except in a purchase', async () => {
  const { submitSignIn, signInSources } = module;
  const owing = { ...values, accountNumber: '100200303' };
  const onConsentsRequired = jest.fn();
  const onSignedIn = jest.fn();
  await dispatch(submitSignIn(owing, signInSources.profileTab, { onConsentsRequired, onSignedIn }));
  expect(onConsentsRequired).toHaveBeenCalledTimes(1);
  expect(onSignedIn).not.toHaveBeenCalled();
  expect(types()).not.toContain('LOGIN');
  expect(airline.sentTo('my-trips')).toHaveLength(0);

  await dispatch(submitSignIn(owing, signInSources.purchase));
  expect(types()).toContain('LOGIN');
});
