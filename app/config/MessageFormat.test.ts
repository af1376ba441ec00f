import { MessageFormat } from './MessageFormat';

test('an amount has the symbol of its own currency, even in another market', () => {
  const prices = ['EUR', 'MXN', 'USD'].map((currency) => MessageFormat.formatPrice(27, currency));
  expect(prices).toEqual(['€27\u00a0EUR', '$27\u00a0MXN', '$27\u00a0USD']);
});

test('an amount can be a text, as in some responses', () => {
  expect(MessageFormat.formatPrice('27.4', 'USD', { alwaysShowsCents: true })).toBe(
    '$27.40\u00a0USD',
  );
});
