import { act, fireEvent, screen } from '@testing-library/react-native';

import TranslateManager from '#/config/TranslateManager';
import { createTestApp } from '#/flows/flowTestUtils';

let host: Awaited<ReturnType<typeof createTestApp>>;
beforeAll(async () => {
  host = await createTestApp('MY_TRIPS_UPGRADE');
});
afterAll(() => host.airline.close());

test('the offer leads back to Home if the trip was removed', async () => {
  const { startFlow } = await import('#/pages/developer/page-list/startFlow');
  const { getPNRUIModelByPNRCode } = await import('#/store/trips/reservationSelectors');
  const { removeTrip } = await import('#/store/trips/tripCollectionActions');
  await host.reset();
  await act(() => host.store.dispatch(startFlow('CHECKIN', host.getCallingScreen())));
  await host.waitForScreen('MY_TRIPS_UPGRADE');
  const trip = getPNRUIModelByPNRCode(host.store.getState(), 'ABIERT')!;
  await act(async () => host.store.dispatch(removeTrip(trip)));
  fireEvent.press(await screen.findByText(TranslateManager.get('NATIVE_STEP_GONE_TRIP_CTA')));
  await host.waitForScreen('HOME');
  expect(screen.queryByText(TranslateManager.get('NATIVE_STEP_GONE_TRIP_CTA'))).toBeNull();
});
