import { clearCookies } from '#/platform/web-page/clearCookies';
import { answerWith, connectToAirline } from '#/services/connectForTest';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));
jest.mock('#/platform/network', () => ({ isConnected: () => true, onConnectionChange: jest.fn() }));

let airline: Awaited<ReturnType<typeof connectToAirline>>;

beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

test('a remembered member whom the airline refuses at the start is not signed in again and again', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { resumeSession } = await import('./session');
  const store = await createAppStore(true);
  await store.dispatch(
    signInUserProfile({
      storefront: 'mx',
      riviDidazoNumber: '100200302',
      password: 'Norvane2026',
      remember: true,
    }),
  );
  airline.setFault(({ path }) =>
    path.includes('sign-in') ? answerWith('{"code":"15340701"}', 403) : undefined,
  );
  const before = airline.sentTo('sign-in').length;
  // It settles at once; to try again it would wait.
  await store.dispatch(resumeSession(false));
  expect(airline.sentTo('sign-in')).toHaveLength(before + 1);
});

test('who signs out leaves no session on the web pages inside the app', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { signOut } = await import('#/store/signOut');
  airline.setFault();
  const store = await createAppStore(true);
  await store.dispatch(
    signInUserProfile({
      storefront: 'mx',
      riviDidazoNumber: '100200302',
      password: 'Norvane2026',
      remember: true,
    }),
  );
  expect(clearCookies).not.toHaveBeenCalled();
  await store.dispatch(signOut());
  expect(clearCookies).toHaveBeenCalledTimes(1);
});
