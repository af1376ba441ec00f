import { MessageFormat } from './MessageFormat';

test('an amount has the symbol of its own currency, even in another market', () => {
  const prices = ['EUR', 'MXN', 'USD'].map((currency) => MessageFormat.formatPrice(27, currency));
  expect(prices).toEqual(['€27\u00a0EUR', '$27\u00a0MXN', '$27\u00a0USD']);
});
