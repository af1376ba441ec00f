import { act, screen, waitFor } from '@testing-library/react-native';

import TranslateManager from '#/config/TranslateManager';
import { createTestApp } from '#/flows/flowTestUtils';
import { Navigation } from '#/platform/navigation';
import { respondWith } from '#/services/airlineTestUtils';

import { openCheckInStep } from '../shared/checkInAppTestUtils';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));

let host: Awaited<ReturnType<typeof createTestApp>>;
beforeAll(async () => {
  host = await createTestApp('UPGRADE_CONFIRMATION');
});
afterAll(() => host.airline.close());

test('whoever closes an upgrade whose cart had expired does not find it in their check-in', async () => {
  const { getStepCart } = await import('#/flows/stepCart');
  const { openCabinUpgrade } = await import('../shared/openCabinUpgrade');
  const { dispatch, getState } = host.store;
  const { trip, step } = await openCheckInStep(host);
  const below = getStepCart(getState(), trip);

  const travelerIds = below!
    .getAllTravelers()
    .toArray()
    .map(({ id = '' }) => id);
  await act(async () => dispatch(openCabinUpgrade(step, { travelerIds })));
  await host.reach('UPGRADE_CONFIRMATION');
  await screen.findByRole('checkbox');
  let hasExpired = false;
  host.airline.setFault(({ method }) => {
    if (method !== 'PUT' || hasExpired) return undefined;
    hasExpired = true;
    return respondWith(JSON.stringify({ code: 'CART_EXPIRATION_ERROR' }), 400);
  });
  await host.goOn();
  await host.reach('MY_TRIPS_CHECK_IN_CHECKOUT');
  host.airline.setFault();
  expect(getStepCart(getState(), trip)!.getUnpaidCabinUpgradeAncillaries()).not.toEqual([]);
  await act(async () => void Navigation.dismissModal(host.topId()));
  await waitFor(() => expect(getStepCart(getState(), trip)).toBe(below));
});

test('who moves to the front after the counter has closed reads that it takes none of their two bags', async () => {
  const { openCabinUpgrade } = await import('../shared/openCabinUpgrade');
  const counterClosed = async (pnrCode: string) => {
    const { step } = await openCheckInStep(host, pnrCode);
    await act(async () => host.store.dispatch(openCabinUpgrade(step, {})));
    await host.reach('UPGRADE_CONFIRMATION');
    await screen.findByRole('checkbox');
    return screen.queryByText(TranslateManager.get('NATIVE_BAGGAGE_COUNTER_CLOSED')) !== null;
  };
  // One leaves tomorrow, the other in 23 minutes.
  expect(await counterClosed('LIGERA')).toBe(false);
  expect(await counterClosed('ULTIMA')).toBe(true);
});
