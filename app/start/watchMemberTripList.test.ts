import { waitFor } from '@testing-library/react-native';

import { connectToAirline, createCredentials } from '#/services/airlineTestUtils';

jest.mock('#/config/NavigationService', () => ({ NavigationService: {} }));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

test('a trip that could not be added to the list is sent again', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { addTripToProfile, findTrips, refreshMemberTrips } =
    await import('#/store/trips/tripActions');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { watchMemberTripList } = await import('./watchMemberTripList');
  const store = await createAppStore({ reset: true });
  watchMemberTripList(store);
  await store.dispatch(signInUserProfile(createCredentials('100200302')));
  await store.dispatch(findTrips({ lastName: 'Rivera', code: 'SEMANA' }));
  airline.setFault(({ path }) =>
    path.includes('my-trips/add') ? Promise.reject(new TypeError('offline')) : undefined,
  );
  await store.dispatch(addTripToProfile({ pnrCode: 'SEMANA' }));
  airline.setFault();
  await store.dispatch(refreshMemberTrips());
  const isListed = () =>
    store.getState().profile.myTrips.some(({ pnrCode }) => pnrCode === 'SEMANA');
  await waitFor(() => expect(isListed()).toBe(true));
});
