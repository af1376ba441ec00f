import { connectToAirline } from '#/services/airlineTestUtils';
import { isFailure } from '#/store/asyncActions';

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

test('requested special services are still there after the user has opened manage booking again', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { findTrips } = await import('#/store/trips/tripActions');
  const { getStepCart, saveStepCart } = await import('#/flows/stepCart');
  const { loadManageBookingCart } = await import('#/flows/actions/manageLeg');
  const { default: manageFlow } = await import('#/flows/manageBookingFlow');
  const { default: servicesFlow } = await import('#/flows/specialServicesFlow');
  const { loadPassengerSelection } = await import('./loadPassengerSelection');
  const { dispatch, getState } = await createAppStore({ reset: true });
  const found = await dispatch(findTrips({ lastName: 'Rivera', code: 'SEMANA' }));
  const legCode = isFailure(found) ? '' : found[0]!.getAllLegs()[0]!.legCode;
  const open = async (flowObject: typeof manageFlow) => {
    const step = { flowObject, pnrCode: 'SEMANA', legCode };
    if (flowObject === manageFlow) {
      await dispatch(loadManageBookingCart({ componentId: '', pnrCode: 'SEMANA' }));
    }
    await dispatch(loadPassengerSelection(step));
    return { ...step, cart: getStepCart(getState(), step)! };
  };
  await open(manageFlow);
  await open(manageFlow);
  const servicesStep = await open(servicesFlow);
  const values = { specialServiceAvailable: true };
  const cart = servicesStep.cart.updateFFandSpecialServicesTravelerInCart(values, 0);
  await dispatch(saveStepCart({ ...servicesStep, cart }));
  await dispatch(saveStepCart(await open(manageFlow)));
  expect((await open(servicesFlow)).cart.travelerInfo.first()).toMatchObject(values);
});
