import { cardDeclinedError } from '../sales/cards';
import { ZERO_PRICE } from '../sales/money';
import { createAirlineState } from '../airlineState';
import { respondOnce, payShownPrice } from './idempotentPayment';
import type { PageContext } from './pageContext';

test('a payment form that is submitted twice charges once, and can be submitted again after a failure', async () => {
  const state = createAirlineState(() => new Date());
  const body = { payment: 'MARK', price: 0 };
  const request = { method: 'POST', body, query: new URLSearchParams() };
  const context = { state, request } as unknown as PageContext;
  const pay = jest.fn(async () => 'trips');
  pay.mockRejectedValueOnce(cardDeclinedError());
  const page = () => payShownPrice(context, ZERO_PRICE, pay).catch(() => ({ status: 402 }));
  const send = async () => (await respondOnce(context, page)).status;
  expect(await Promise.all([send(), send()])).toEqual([402, 402]);
  expect(await Promise.all([send(), send()])).toEqual([303, 303]);
  expect(await send()).toBe(303);
  expect(pay).toHaveBeenCalledTimes(2);
});
