import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import TranslateManager from '#/config/TranslateManager';

import ManageBookingUpgradePayment from './ManageBookingUpgradePayment';
import ManageBookingUpgradeSelection from './ManageBookingUpgradeSelection';
import UpgradeCart from './UpgradeCart';

test.each([
  ['the selection', ManageBookingUpgradeSelection],
  ['the payment', ManageBookingUpgradePayment],
  ['the cart', UpgradeCart],
])('%s of an upgrade leads back if the trip is gone', async (_name, Screen) => {
  await renderPage<{ pnrCode: string }>(Screen as never, { pnrCode: 'GONEXX' });
  const leave = TranslateManager.get('NATIVE_STEP_GONE_TRIP_CTA');
  expect(await screen.findByText(leave)).toBeVisible();
});
