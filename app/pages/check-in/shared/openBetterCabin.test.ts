import { act } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import { isBusy } from '#/flows/engine/busyScreens';
import { openHost } from '#/flows/hostForTest';
import { Navigation } from '#/platform/navigation';
import { isFailure } from '#/store/asyncActions';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

let host: Awaited<ReturnType<typeof openHost>>;
beforeAll(async () => {
  host = await openHost();
});
afterAll(() => host.airline.close());

test.each([
  ['waits for its new cart, in which nothing is lost', false],
  ['that is closed by then gets none', true],
])('a check-in over which a better cabin was bought %s', async (_name, isClosed) => {
  const { findTrips } = await import('#/store/trips/tripActions');
  const { default: flowObject } = await import('#/flows/checkinFlow');
  const { getStepCart } = await import('#/flows/stepCart');
  const { openPartyCart } = await import('./renewCheckIn');
  const { openBetterCabin } = await import('./openBetterCabin');
  await host.reset();
  const { dispatch, getState } = host.store;
  const found = await act(() => dispatch(findTrips({ lastName: 'Rivera', code: 'LIGERA' })));
  const legCode = isFailure(found) ? '' : found[0]!.getAllLegs()[0]!.legCode;
  const trip = { flowObject, pnrCode: 'LIGERA', legCode };
  await act(() => NavigationService.showModal({ screen: 'FLIGHT_STATUS' }));
  const step = { ...trip, componentId: host.topId(), pageName: 'MY_TRIPS_UPGRADE' };
  await act(() => dispatch(openPartyCart(trip)));
  const before = getStepCart(getState(), trip)!.id!;

  const show = jest.spyOn(NavigationService, 'showModal');
  await act(async () => dispatch(openBetterCabin(step, { travelerIds: [] })));
  await host.reach('UPGRADE_CONFIRMATION');
  const { onUpgradeSuccess } = show.mock.lastCall![0].passProps as { onUpgradeSuccess: () => void };
  const answer = host.airline.holdBack('checkin/pnr');
  await act(async () => {
    onUpgradeSuccess();
    await host.airline.whenQuiet();
  });
  expect(isBusy(step.componentId)).toBe(true);
  if (isClosed) await act(() => Navigation.dismissAllModals());
  await act(async () => {
    answer();
    await host.airline.whenQuiet();
  });
  expect(isBusy(step.componentId)).toBe(false);
  expect(getStepCart(getState(), trip)!.id === before).toBe(isClosed);
});
