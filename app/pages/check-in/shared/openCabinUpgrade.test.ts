import { act } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import { isBusy } from '#/flows/engine/busyScreens';
import { createTestApp } from '#/flows/flowTestUtils';
import { Navigation } from '#/platform/navigation';
import { respondWith } from '#/services/airlineTestUtils';

import { openCheckInStep } from './checkInAppTestUtils';

let host: Awaited<ReturnType<typeof createTestApp>>;
beforeAll(async () => {
  host = await createTestApp();
});
afterAll(() => host.airline.close());

test.each([
  ['waits for its new cart', false],
  ['that was closed gets no new cart', true],
])('after a cabin upgrade, a check-in %s', async (_name, isClosed) => {
  const { getStepCart } = await import('#/flows/stepCart');
  const { openCabinUpgrade } = await import('./openCabinUpgrade');
  const { dispatch, getState } = host.store;
  const { trip, step } = await openCheckInStep(host);
  const before = getStepCart(getState(), trip)!.id!;

  const showModal = jest.spyOn(NavigationService, 'showModal');
  await act(async () => dispatch(openCabinUpgrade(step, { travelerIds: [] })));
  await host.waitForScreen('UPGRADE_CONFIRMATION');
  const { onUpgradeSuccess } = showModal.mock.lastCall![0].passProps as {
    onUpgradeSuccess: () => void;
  };
  const releaseResponse = host.airline.delayResponse('checkin/pnr');
  await act(async () => {
    onUpgradeSuccess();
    await host.airline.waitForResponses();
  });
  expect(isBusy(step.componentId)).toBe(true);
  if (isClosed) await act(() => Navigation.dismissAllModals());
  await act(async () => {
    releaseResponse();
    await host.airline.waitForResponses();
  });
  expect(isBusy(step.componentId)).toBe(false);
  expect(getStepCart(getState(), trip)!.id === before).toBe(isClosed);
});

test('a user who has left manage booking after a cabin upgrade sees no error about its new cart', async () => {
  const { openCabinUpgrade } = await import('./openCabinUpgrade');
  const { default: flowObject } = await import('#/flows/manageBookingFlow');
  const { dispatch } = host.store;
  const { airline } = host;
  const { step } = await openCheckInStep(host);
  const showModal = jest.spyOn(NavigationService, 'showModal');
  await act(async () => dispatch(openCabinUpgrade({ ...step, flowObject }, {})));
  const { onUpgradeSuccess } = showModal.mock.lastCall![0].passProps as {
    onUpgradeSuccess: () => void;
  };
  const releaseResponse = airline.delayResponse('manage/pnr');
  airline.setFault(({ path }) =>
    path.includes('manage/pnr') ? respondWith('{}', 500) : undefined,
  );
  await act(async () => {
    onUpgradeSuccess();
    await airline.waitForResponses();
  });
  await act(() => Navigation.dismissAllModals());
  await act(async () => {
    releaseResponse();
    await airline.waitForResponses();
  });
  airline.setFault();
  expect(host.getScreenNames()).not.toContain('ERROR_OVERLAY');
});
