import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider, useSelector } from 'react-redux';

import { respondWith, connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import type { RootState } from '#/store/asyncActions';

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

test("loads all details of a trip from the member's list, and the current status of its flight", async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { refreshMemberTrips } = await import('#/store/trips/tripActions');
  const { getPNRUIModelByPNRCode } = await import('#/store/trips/reservationSelectors');
  const { isFullyLoaded } = await import('#/store/trips/fetchMissingTripDetails');
  const { useLoadFullTrip } = await import('./useLoadFullTrip');
  const store = await createAppStore({ reset: true });
  await store.dispatch(signInUserProfile(createCredentials('100200302')));
  await store.dispatch(refreshMemberTrips());
  const getTrip = (state: RootState) => getPNRUIModelByPNRCode(state, 'ABORDA')!;
  const [flight] = getTrip(store.getState()).getAllLegs()[0]!.segments;
  expect(isFullyLoaded(getTrip(store.getState()))).toBe(false);
  const delayedFlight = { segment: flight, status: 'DELAYED', boardingGate: '99' };
  const status = JSON.stringify({ _collection: [{ _collection: [delayedFlight] }] });
  airline.setFault(({ path }) => (path.includes('flight') ? respondWith(status) : undefined));

  const releaseResponse = airline.delayResponse('flight');
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  renderHook(() => useLoadFullTrip(useSelector(getTrip)), { wrapper });
  await waitFor(() => expect(isFullyLoaded(getTrip(store.getState()))).toBe(true));
  releaseResponse();
  await act(() => airline.waitForResponses());
  const trip = getTrip(store.getState());
  expect(trip.getAllLegs()[0]).toMatchObject({ boardingGate: '99', flightStatus: 'DELAYED' });
});
