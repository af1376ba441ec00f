import { act, screen, waitFor } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import { openHost } from '#/flows/hostForTest';
import { Navigation } from '#/platform/navigation';
import { answerWith } from '#/services/connectForTest';
import { isFailure } from '#/store/asyncActions';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

let host: Awaited<ReturnType<typeof openHost>>;
beforeAll(async () => {
  host = await openHost('UPGRADE_CONFIRMATION');
});
afterAll(() => host.airline.close());

test('whoever closes an upgrade whose cart had expired does not find it in their check-in', async () => {
  const { findTrips } = await import('#/store/trips/tripActions');
  const { default: flowObject } = await import('#/flows/checkinFlow');
  const { getStepCart } = await import('#/flows/stepCart');
  const { openPartyCart } = await import('../shared/renewCheckIn');
  const { openBetterCabin } = await import('../shared/openBetterCabin');
  const { dispatch, getState } = host.store;
  await host.reset();
  const found = await act(() => dispatch(findTrips({ lastName: 'Rivera', code: 'LIGERA' })));
  const legCode = isFailure(found) ? '' : found[0]!.getAllLegs()[0]!.legCode;
  const trip = { flowObject, pnrCode: 'LIGERA', legCode };
  await act(() => NavigationService.showModal({ screen: 'FLIGHT_STATUS' }));
  const step = { ...trip, componentId: host.topId(), pageName: 'MY_TRIPS_UPGRADE' };
  await act(() => dispatch(openPartyCart(trip)));
  const below = getStepCart(getState(), trip);

  const travelerIds = below!
    .getAllTravelers()
    .toArray()
    .map(({ id = '' }) => id);
  await act(async () => dispatch(openBetterCabin(step, { travelerIds })));
  await host.reach('UPGRADE_CONFIRMATION');
  await screen.findByRole('checkbox');
  let hasExpired = false;
  host.airline.setFault(({ method }) => {
    if (method !== 'PUT' || hasExpired) return undefined;
    hasExpired = true;
    return answerWith(JSON.stringify({ code: 'CART_EXPIRATION_ERROR' }), 400);
  });
  await host.goOn();
  await host.reach('MY_TRIPS_CHECK_IN_CHECKOUT');
  host.airline.setFault();
  expect(getStepCart(getState(), trip)!.getUnpaidCabinUpgradeAncillaries()).not.toEqual([]);
  await act(async () => void Navigation.dismissModal(host.topId()));
  await waitFor(() => expect(getStepCart(getState(), trip)).toBe(below));
});
