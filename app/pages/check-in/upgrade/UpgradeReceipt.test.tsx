import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { ManageConfirmationUIModel } from '#/models/cart/confirmations';

import { UpgradeReceipt } from './UpgradeReceipt';

test('shows the document of an upgrade only if the server has sent its number', async () => {
  const upgrade = { cabin: 'ALTIVA', documents: [] } as const;
  await renderPage(UpgradeReceipt, {
    confirmation: new ManageConfirmationUIModel({
      cart: { currencyTotal: { currencyCode: 'MXN', total: 500 } },
      paymentFailed: false,
    }),
    upgrades: [
      { ...upgrade, flight: 'out', route: 'MEX → CUN', documents: ['1392400001'] },
      { ...upgrade, flight: 'back', route: 'CUN → MEX' },
    ],
  });
  expect(screen.getByText('1392400001')).toBeVisible();
  expect(screen.getAllByText('Altiva upgrade document')).toHaveLength(1);
});
