import { waitFor } from '@testing-library/react-native';

import { notifications } from '#/platform/notifications';
import { connectToAirline, createCredentials } from '#/services/airlineTestUtils';

let airline: Awaited<ReturnType<typeof connectToAirline>>;

beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

test('a member gets reminders of the trips on their list, and none of removed trips', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { removeTripFromDevice, refreshMemberTrips } = await import('#/store/trips/tripActions');
  const { watchTripsForReminders } = await import('./watchTripsForReminders');
  const store = await createAppStore({ reset: true });
  watchTripsForReminders(store);
  const pending = new Set<string>();
  jest.spyOn(notifications, 'cancelAll').mockImplementation(async () => pending.clear());
  jest
    .spyOn(notifications, 'schedule')
    .mockImplementation(async ({ message }) => void pending.add(message));
  const waitUntil = (hasReminders: boolean) =>
    waitFor(() => expect(pending.size > 0).toBe(hasReminders));
  await store.dispatch(signInUserProfile(createCredentials('100200302')));
  await store.dispatch(refreshMemberTrips());
  await waitUntil(true);
  for (const trip of store.getState().tripsCollection) {
    trip.getAllPNR().forEach(({ pnrCode }) => store.dispatch(removeTripFromDevice({ pnrCode })));
  }
  await waitUntil(false);
});
