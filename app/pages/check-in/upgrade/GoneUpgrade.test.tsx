import { screen } from '@testing-library/react-native';

import { openPage } from '#/components/page/pageForTest';
import TranslateManager from '#/config/TranslateManager';

import ManagedPayment from './ManagedPayment';
import ManagedSelection from './ManagedSelection';
import UpgradeCart from './UpgradeCart';

test.each([
  ['the choice', ManagedSelection],
  ['the payment', ManagedPayment],
  ['the cart', UpgradeCart],
])('%s of an upgrade leads back where the trip has gone', async (_name, Screen) => {
  await openPage<{ pnrCode: string }>(Screen as never, { pnrCode: 'GONEXX' });
  const leave = TranslateManager.get('NATIVE_STEP_GONE_TRIP_CTA');
  expect(await screen.findByText(leave)).toBeVisible();
});
