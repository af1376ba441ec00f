import { act, screen, waitFor } from '@testing-library/react-native';

import TranslateManager from '#/config/TranslateManager';
import { createTestApp } from '#/flows/flowTestUtils';
import { Navigation } from '#/platform/navigation';
import { respondWith } from '#/services/airlineTestUtils';

import { openCheckInStep } from '../shared/checkInAppTestUtils';

let host: Awaited<ReturnType<typeof createTestApp>>;
beforeAll(async () => {
  host = await createTestApp('UPGRADE_CONFIRMATION');
});
afterAll(() => host.airline.close());

test('an upgrade whose cart had expired is not in the check-in after the user closes it', async () => {
  const { getStepCart } = await import('#/flows/stepCart');
  const { openCabinUpgrade } = await import('../shared/openCabinUpgrade');
  const { dispatch, getState } = host.store;
  const { trip, step } = await openCheckInStep(host);
  const checkInCart = getStepCart(getState(), trip);

  const travelerIds = checkInCart!
    .getAllTravelers()
    .toArray()
    .map(({ id = '' }) => id);
  await act(async () => dispatch(openCabinUpgrade(step, { travelerIds })));
  await host.waitForScreen('UPGRADE_CONFIRMATION');
  await screen.findByRole('checkbox');
  let hasExpired = false;
  host.airline.setFault(({ method }) => {
    if (method !== 'PUT' || hasExpired) return undefined;
    hasExpired = true;
    return respondWith(JSON.stringify({ code: 'CART_EXPIRATION_ERROR' }), 400);
  });
  await host.pressContinue();
  await host.waitForScreen('MY_TRIPS_CHECK_IN_CHECKOUT');
  host.airline.setFault();
  expect(getStepCart(getState(), trip)!.getUnpaidCabinUpgradeAncillaries()).not.toEqual([]);
  await act(async () => void Navigation.dismissModal(host.getTopScreenId()));
  await waitFor(() => expect(getStepCart(getState(), trip)).toBe(checkInCart));
});

test('the upgrade says that the baggage counter has closed', async () => {
  const { openCabinUpgrade } = await import('../shared/openCabinUpgrade');
  const showsCounterClosed = async (pnrCode: string) => {
    const { step } = await openCheckInStep(host, pnrCode);
    await act(async () => host.store.dispatch(openCabinUpgrade(step, {})));
    await host.waitForScreen('UPGRADE_CONFIRMATION');
    await screen.findByRole('checkbox');
    return screen.queryByText(TranslateManager.get('NATIVE_BAGGAGE_COUNTER_CLOSED')) !== null;
  };
  // One flight leaves tomorrow, the other one in 23 minutes.
  expect(await showsCounterClosed('LIGERA')).toBe(false);
  expect(await showsCounterClosed('ULTIMA')).toBe(true);
});
