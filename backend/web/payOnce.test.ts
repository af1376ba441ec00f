import { createWorld } from '../world';
import { answerOnce } from './payOnce';
import type { Visit } from './visit';

test('a form that is sent twice asks the bank once, also when that fails; then it can be sent again', async () => {
  const world = createWorld(() => new Date());
  const call = { method: 'POST', body: { payment: 'MARK' }, query: new URLSearchParams() };
  const visit = { world, call } as unknown as Visit;
  const statuses = [402, 303, 402];
  const sell = jest.fn(async () => ({ status: statuses.shift()! }));
  const send = () => answerOnce(visit, sell);
  expect(await Promise.all([send(), send()])).toEqual([{ status: 402 }, { status: 402 }]);
  expect(await Promise.all([send(), send()])).toEqual([{ status: 303 }, { status: 303 }]);
  expect(await send()).toEqual({ status: 303 });
  expect(sell).toHaveBeenCalledTimes(2);
});
