import { connectToAirline } from '#/services/airlineTestUtils';
import { isFailure } from '#/store/asyncActions';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

test('whoever has asked for special services still has them after managing the trip again', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { findTrips } = await import('#/store/trips/tripActions');
  const { getStepCart, saveStepCart } = await import('#/flows/stepCart');
  const { openManagedTrip } = await import('#/flows/actions/manageLeg');
  const { default: managing } = await import('#/flows/manageBookingFlow');
  const { default: services } = await import('#/flows/specialServicesFlow');
  const { loadPassengerSelection } = await import('./loadPassengerSelection');
  const { dispatch, getState } = await createAppStore(true);
  const found = await dispatch(findTrips({ lastName: 'Rivera', code: 'SEMANA' }));
  const legCode = isFailure(found) ? '' : found[0]!.getAllLegs()[0]!.legCode;
  const open = async (flowObject: typeof managing) => {
    const step = { flowObject, pnrCode: 'SEMANA', legCode };
    if (flowObject === managing) {
      await dispatch(openManagedTrip({ componentId: '', pnrCode: 'SEMANA' }));
    }
    await dispatch(loadPassengerSelection(step));
    return { ...step, cart: getStepCart(getState(), step)! };
  };
  await open(managing);
  await open(managing);
  const asked = await open(services);
  const values = { specialServiceAvailable: true };
  const cart = asked.cart.updateFFandSpecialServicesTravelerInCart(values, 0);
  await dispatch(saveStepCart({ ...asked, cart }));
  await dispatch(saveStepCart(await open(managing)));
  expect((await open(services)).cart.travelerInfo.first()).toMatchObject(values);
});
