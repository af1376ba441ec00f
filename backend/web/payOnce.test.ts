import { declined } from '../sales/cards';
import { freeOfCharge } from '../sales/money';
import { createWorld } from '../world';
import { answerOnce, payAsShown } from './payOnce';
import type { Visit } from './visit';

test('a form that is sent twice asks the bank once, also when that fails; then it can be sent again', async () => {
  const world = createWorld(() => new Date());
  const body = { payment: 'MARK', price: 0 };
  const call = { method: 'POST', body, query: new URLSearchParams() };
  const visit = { world, call } as unknown as Visit;
  const pay = jest.fn(async () => 'trips');
  pay.mockRejectedValueOnce(declined());
  const page = () => payAsShown(visit, freeOfCharge, pay).catch(() => ({ status: 402 }));
  const send = async () => (await answerOnce(visit, page)).status;
  expect(await Promise.all([send(), send()])).toEqual([402, 402]);
  expect(await Promise.all([send(), send()])).toEqual([303, 303]);
  expect(await send()).toBe(303);
  expect(pay).toHaveBeenCalledTimes(2);
});
