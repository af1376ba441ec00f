import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider, useSelector } from 'react-redux';

import { respondWith, connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import type { RootState } from '#/store/asyncActions';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

test("a trip of the member's list comes whole, and with how its flight stands by now", async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { refreshMemberTrips } = await import('#/store/trips/tripActions');
  const { getPNRUIModelByPNRCode } = await import('#/store/api/reservationSelectors');
  const { isFullyLoaded } = await import('#/store/trips/fetchMissingTripDetails');
  const { useLoadFullTrip } = await import('./useLoadFullTrip');
  const store = await createAppStore(true);
  await store.dispatch(signInUserProfile(createCredentials('100200302')));
  await store.dispatch(refreshMemberTrips());
  const read = (state: RootState) => getPNRUIModelByPNRCode(state, 'ABORDA')!;
  const [flight] = read(store.getState()).getAllLegs()[0]!.segments;
  expect(isFullyLoaded(read(store.getState()))).toBe(false);
  const late = { segment: flight, status: 'DELAYED', boardingGate: '99' };
  const status = JSON.stringify({ _collection: [{ _collection: [late] }] });
  airline.setFault(({ path }) => (path.includes('flight') ? respondWith(status) : undefined));

  const answer = airline.holdBack('flight');
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  renderHook(() => useLoadFullTrip(useSelector(read)), { wrapper });
  // The page is drawn as soon as the trip is there, before the flight's status comes.
  await waitFor(() => expect(isFullyLoaded(read(store.getState()))).toBe(true));
  answer();
  await act(() => airline.whenQuiet());
  const trip = read(store.getState());
  expect(trip.getAllLegs()[0]).toMatchObject({ boardingGate: '99', flightStatus: 'DELAYED' });
});
