import { connectToAirline } from '#/services/airlineTestUtils';

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

test('managing a trip updates its flights for marketing', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { findTrips } = await import('#/store/trips/tripActions');
  const { loadManageBookingCart } = await import('./manageLeg');
  const { dispatch, getState } = await createAppStore({ reset: true });
  await dispatch(findTrips({ lastName: 'Rivera', code: 'SEMANA' }));
  dispatch({ type: 'ENGAGEMENT_REMOVE_SEGMENTS' });
  await dispatch(loadManageBookingCart({ componentId: '', pnrCode: 'SEMANA' }));
  const flights = getState()
    .tripsCollection[0]!.getAllLegs()
    .flatMap((leg) => leg.segments);
  expect(getState().engagement.engagementSegments).toMatchObject(
    flights.map(({ segmentCode }) => ({ segmentCode })),
  );
});
