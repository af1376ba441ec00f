/*
 * Covers a long number, one just over four digits and one of exactly four.
 */
import { formatCard } from './receiptTexts';

test.each([
  ['4111111111111111', '****1111'],
  ['12345', '*2345'],
  ['1234', '1234'],
])('the card %s is shown as %s', (number, text) => {
  expect(formatCard(number)).toBe(text);
});
