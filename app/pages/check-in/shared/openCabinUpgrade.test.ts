import { act } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import { isBusy } from '#/flows/engine/busyScreens';
import { createTestApp } from '#/flows/flowTestUtils';
import { Navigation } from '#/platform/navigation';
import { respondWith } from '#/services/airlineTestUtils';

import { openCheckInStep } from './checkInAppTestUtils';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));

let host: Awaited<ReturnType<typeof createTestApp>>;
beforeAll(async () => {
  host = await createTestApp();
});
afterAll(() => host.airline.close());

test.each([
  ['waits for its new cart, in which nothing is lost', false],
  ['that is closed by then gets none', true],
])('a check-in over which a better cabin was bought %s', async (_name, isClosed) => {
  const { getStepCart } = await import('#/flows/stepCart');
  const { openCabinUpgrade } = await import('./openCabinUpgrade');
  const { dispatch, getState } = host.store;
  const { trip, step } = await openCheckInStep(host);
  const before = getStepCart(getState(), trip)!.id!;

  const show = jest.spyOn(NavigationService, 'showModal');
  await act(async () => dispatch(openCabinUpgrade(step, { travelerIds: [] })));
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

test('whoever has left a managed booking after buying a better cabin reads no error of its new cart', async () => {
  const { openCabinUpgrade } = await import('./openCabinUpgrade');
  const { default: flowObject } = await import('#/flows/manageBookingFlow');
  const { dispatch } = host.store;
  const { airline } = host;
  const { step } = await openCheckInStep(host);
  const show = jest.spyOn(NavigationService, 'showModal');
  await act(async () => dispatch(openCabinUpgrade({ ...step, flowObject }, {})));
  const { onUpgradeSuccess } = show.mock.lastCall![0].passProps as { onUpgradeSuccess: () => void };
  const answer = airline.holdBack('manage/pnr');
  airline.setFault(({ path }) =>
    path.includes('manage/pnr') ? respondWith('{}', 500) : undefined,
  );
  await act(async () => {
    onUpgradeSuccess();
    await airline.whenQuiet();
  });
  await act(() => Navigation.dismissAllModals());
  await act(async () => {
    answer();
    await airline.whenQuiet();
  });
  airline.setFault();
  expect(host.names()).not.toContain('ERROR_OVERLAY');
});
