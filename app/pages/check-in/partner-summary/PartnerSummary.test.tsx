import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import TranslateManager from '#/config/TranslateManager';
import { createTestApp } from '#/flows/flowTestUtils';
import { respondWith } from '#/services/airlineTestUtils';

let host: Awaited<ReturnType<typeof createTestApp>>;
beforeAll(async () => {
  host = await createTestApp('MY_TRIPS_CHECK_IN_SKY_TEAM_SUMMARY');
});
afterAll(() => host.airline.close());

test('tells the user that the cart has expired, and lets them send the check-in again', async () => {
  const { startFlow } = await import('#/pages/developer/page-list/startFlow');
  await host.reset();
  await act(() => host.store.dispatch(startFlow('SKYTEAM_CHECKIN', host.getCallingScreen())));
  for (const page of [
    'MY_TRIPS_CHECK_IN_PASSENGER_DETAILS',
    'MY_TRIPS_CHECK_IN_HAZARDOUS_MATERIALS',
    'MY_TRIPS_CHECK_IN_PASSENGER_INFO',
  ]) {
    await host.waitForScreen(page);
    await host.pressContinue();
  }
  await host.waitForScreen('MY_TRIPS_CHECK_IN_SKY_TEAM_SUMMARY');

  host.airline.setFault(({ path }) => {
    if (!path.includes('purchase-order')) return undefined;
    host.airline.setFault();
    return respondWith('{"code":"CART_EXPIRATION_ERROR","actionable":"FIX"}', 400);
  });
  const finish = TranslateManager.get('NATIVE_TIMATIC_SKY_TEAM_SUMMARY_CONTINUE');
  fireEvent.press(await screen.findByText(finish));
  await screen.findByText(TranslateManager.get('NATIVE_PAYMENT_EXPIRED_TITLE'));
  fireEvent.press(screen.getByText(TranslateManager.get('NATIVE_PAYMENT_UNDERSTOOD')));
  fireEvent.press(screen.getByText(finish));
  await waitFor(() => expect(host.airline.getRequestsTo('purchase-order')).toHaveLength(2));
});
