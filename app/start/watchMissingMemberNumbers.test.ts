import { waitFor } from '@testing-library/react-native';

import { respondWith, connectToAirline, createCredentials } from '#/services/airlineTestUtils';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));
jest.mock('#/config/NavigationService', () => ({ NavigationService: {} }));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

test("a trip that was added before the member signed in gets the member's number, even if the first request fails", async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { findTrips, refreshTrip } = await import('#/store/trips/tripActions');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { watchMissingMemberNumbers } = await import('./watchMissingMemberNumbers');
  const store = await createAppStore({ reset: true });
  watchMissingMemberNumbers(store);
  await store.dispatch(findTrips({ lastName: 'Rivera', code: 'SEMANA' }));
  const getNumbers = () =>
    store
      .getState()
      .tripsCollection.flatMap((trip) => trip.getAllPNR())
      .find(({ pnrCode }) => pnrCode === 'SEMANA')!
      .carts.getAllCarts()[0]!
      .getAllTravelers()
      .toArray()
      .map(({ firstName, frequentFlyerNumber }) => [firstName, frequentFlyerNumber ?? undefined]);
  expect(getNumbers()[0]).toEqual(['Ana', undefined]);
  airline.setFault(({ path }) =>
    path.includes('ffn-association') ? respondWith('{}', 503) : undefined,
  );
  await store.dispatch(signInUserProfile(createCredentials('100200302')));
  await waitFor(() => expect(airline.getRequestsTo('ffn-association')).toHaveLength(1));
  await airline.waitForResponses();
  airline.setFault();
  await store.dispatch(refreshTrip({ pnrCode: 'SEMANA' }));
  await waitFor(() => expect(getNumbers()[0]).toEqual(['Ana', '100200302']));
  await airline.waitForResponses();
  expect(airline.getRequestsTo('ffn-association')).toHaveLength(2);
});
