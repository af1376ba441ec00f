import { connectToAirline } from '#/services/airlineTestUtils';
import { isFailure } from '#/store/asyncActions';

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

test('a trip that was requested before its check-in does not undo the check-in', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { payCart } = await import('#/store/payment/payCart');
  const { findTrips, refreshTrip } = await import('#/store/trips/tripActions');
  const { getPNRUIModelByPNRCode } = await import('./reservationSelectors');
  const { getIsAnyUserCheckedIn } = await import('#/models/trips/travelerCheckin');
  const store = await createAppStore({ reset: true });
  const pnrCode = 'PAGADO';
  const trips = await store.dispatch(findTrips({ lastName: 'Rivera', code: pnrCode }));
  const [pnr] = isFailure(trips) ? [] : trips;
  const { legCode } = pnr!.getAllLegs()[0]!;
  const respond = airline.delayResponse('/pnr');
  const refresh = store.dispatch(refreshTrip({ pnrCode }));
  await airline.waitForResponses();
  await store.dispatch(payCart({ cart: pnr!.getCartForLeg(legCode)!, pnrUIModel: pnr! }));
  await airline.waitForResponses();
  const isCheckedIn = () =>
    getIsAnyUserCheckedIn(getPNRUIModelByPNRCode(store.getState(), pnrCode)!, legCode);
  expect(isCheckedIn()).toBe(true);
  respond();
  await refresh;
  expect(isCheckedIn()).toBe(true);
});
