import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { PurchaseLines } from '#/components/payment/PurchaseLines';
import TranslateManager from '#/config/TranslateManager';

import { Extras } from './Purchases';

const buy = (route: string, total: number, line = {}) => ({
  route,
  lines: [
    {
      kind: 'extra' as const,
      type: 'SVI',
      quantity: 1,
      total,
      points: 0,
      emdNumbers: [],
      shares: [],
      ...line,
    },
  ],
});

test('extras of a flight and extras of the whole trip have separate sums, and open together', async () => {
  await renderPage(Extras, { purchases: [buy('MEX → CUN', 180), buy('', 430)] });
  const boxes = screen.getAllByRole('button', { expanded: false });
  expect(boxes).toHaveLength(2);
  expect(boxes[0]).toHaveTextContent(/\$180\.00/);
  expect(boxes[1]).toHaveTextContent(/\$430\.00/);
  fireEvent.press(boxes[0]!);
  expect(screen.getAllByRole('button', { expanded: true })).toHaveLength(2);
});

test('the airline can name the number of bags in their text', async () => {
  const bags = { kind: 'bag' as const, type: '0CC', quantity: 2 };
  await renderPage(PurchaseLines, { purchases: [buy('MEX → CUN', 100, bags)] });
  const bundles = { NATIVE: { CHECKOUT_CART_DOCUMENTED_BAG: '{baggages} checked bags' } };
  const getState = () => ({ language: { language: 'en', bundles } });
  act(() => TranslateManager.getInstance().setStore({ getState }));
  expect(screen.getByText('2 checked bags')).toBeOnTheScreen();
});
