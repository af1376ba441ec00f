import { act } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import { isBusy } from '#/flows/engine/busyScreens';
import { openHost } from '#/flows/hostForTest';
import { Navigation } from '#/platform/navigation';

import { beginCheckIn } from './hostedCheckInForTest';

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
  const { getStepCart } = await import('#/flows/stepCart');
  const { openBetterCabin } = await import('./openBetterCabin');
  const { dispatch, getState } = host.store;
  const { trip, step } = await beginCheckIn(host);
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
