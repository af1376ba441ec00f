import { NavigationService } from '#/config/NavigationService';
import { connectToAirline, createCredentials, respondWith } from '#/services/airlineTestUtils';

jest.spyOn(NavigationService, 'showErrorOverlay').mockResolvedValue('');

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

test.each([
  ['', 200],
  ['{"_warnings":null}', 200],
  // The session has expired.
  ['{"code":"27531301","actionable":"FIX"}', 401],
])(
  'a member can sign out if the airline responds with %j and status %i',
  async (response, status) => {
    const { createAppStore } = await import('#/store/createAppStore');
    const { signInUserProfile } = await import('#/store/api/signInActions');
    const { checkIsSignedIn } = await import('#/store/sessionSelectors');
    const { signOut } = await import('./signOut');
    const { dispatch, getState } = await createAppStore({ reset: true });
    await dispatch(signInUserProfile(createCredentials('100200300')));
    expect(checkIsSignedIn(getState())).toBe(true);

    airline.setFault(({ path }) =>
      path.includes('sign-out') ? respondWith(response, status) : undefined,
    );
    await dispatch(signOut());
    expect(checkIsSignedIn(getState())).toBe(false);
  },
);
