import { waitFor } from '@testing-library/react-native';

import { notifications } from '#/platform/notifications';
import { connectToAirline, credentialsOf } from '#/services/connectForTest';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

let airline: Awaited<ReturnType<typeof connectToAirline>>;

beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

test('whoever signs in is reminded of the trips on their list, and not of those that have gone', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { forgetTrip, refreshMemberTrips } = await import('#/store/trips/tripActions');
  const { followReminders } = await import('./reminderUpkeep');
  const store = await createAppStore(true);
  followReminders(store);
  const pending = new Set<string>();
  jest.spyOn(notifications, 'cancelAll').mockImplementation(async () => pending.clear());
  jest
    .spyOn(notifications, 'schedule')
    .mockImplementation(async ({ message }) => void pending.add(message));
  const waitUntil = (hasReminders: boolean) =>
    waitFor(() => expect(pending.size > 0).toBe(hasReminders));
  await store.dispatch(signInUserProfile(credentialsOf('100200302')));
  await store.dispatch(refreshMemberTrips());
  await waitUntil(true);
  for (const trip of store.getState().tripsCollection) {
    trip.getAllPNR().forEach(({ pnrCode }) => store.dispatch(forgetTrip({ pnrCode })));
  }
  await waitUntil(false);
});
