import { connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import texts from '#/static/texts/en';
import { type AppStore, isFailure } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

const form = {
  firstName: 'Nora',
  lastName: 'Paz',
  dateOfBirth: '1990-05-06',
  email: 'nora@example.com',
  password: 'Norvane2027',
  confirmPassword: 'Norvane2027',
};

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let store: AppStore;
let createAccount: typeof import('./createAccount').createAccount;

beforeAll(async () => {
  airline = await connectToAirline();
  const { createAppStore } = await import('#/store/createAppStore');
  ({ createAccount } = await import('./createAccount'));
  store = await createAppStore({ reset: true });
});
afterAll(() => airline.close());

test('registering again after a lost response returns the member that the server has already created', async () => {
  const track = jest.spyOn(TrackingActions, 'trackEventRegisterProfile');
  const register = (changes?: object) => store.dispatch(createAccount({ ...form, ...changes }));
  const { signInUserProfile } = await import('#/store/api/signInActions');

  expect(await register({ email: 'ana.rivera@example.com' })).toMatchObject({
    title: texts.NATIVE_REGISTER_EXISTS,
  });
  airline.loseResponse('profile/account');
  const noResponse = { title: texts.NATIVE_REGISTER_UNANSWERED };
  expect(await register()).toMatchObject(noResponse);
  expect(await register()).toMatchObject(noResponse);
  airline.setFault();
  airline.requests.length = 0;
  expect(await register({ password: 'Norvane2028' })).toMatchObject({
    title: texts.NATIVE_REGISTER_EXISTS,
  });
  expect(track).not.toHaveBeenCalled();

  expect(await register()).toBeUndefined();
  expect(track).toHaveBeenCalledTimes(1);
  expect(airline.getRequestsTo('profile/account')).toEqual([]);
  const { registeredProfile, savedLogInData } = store.getState().profile;
  const number = String(registeredProfile?.rivididazoID);
  expect(savedLogInData).toMatchObject({ accountNumber: number, userName: 'Nora' });
  const { password } = form;
  const session = await store.dispatch(
    signInUserProfile({ ...createCredentials(number), password }),
  );
  expect(isFailure(session)).toBe(false);
});
