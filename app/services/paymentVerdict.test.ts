import type { PaymentVerdict } from './incidents';
import { getPaymentVerdict } from './paymentVerdict';

const MINUTE = 60_000;
const document = (code: string, actionable: string, responseStatus: number) => ({
  failure: { code, actionable, responseStatus },
});
const traces = (foundCount: number, orderedCount: number, age: number, canBeHidden?: boolean) => ({
  ...{ foundCount, orderedCount, age, canBeHidden },
});

test.each<[string, Parameters<typeof getPaymentVerdict>[0], PaymentVerdict]>([
  ['a lost connection', { failure: new TypeError('Network request failed') }, 'unknown'],
  ['a response without a body', { failure: { responseStatus: 504 } }, 'unknown'],
  ['a gateway that is down', { failure: { code: 503, responseStatus: 503 } }, 'unknown'],
  ['a gateway that limits requests', { failure: { code: 429, responseStatus: 429 } }, 'unknown'],
  ['a gateway that forbids the request', { failure: { responseStatus: 403 } }, 'unknown'],
  ['a back end that is down', document('21111802', 'ABORT', 400), 'unknown'],
  ['an airline that has failed', document('22111399', 'RETRY', 500), 'unknown'],
  ['an airline that has crashed', document('UNEXPECTED', 'ABORT', 500), 'unknown'],
  ['a bank that has not answered', document('22111322', 'ABORT', 409), 'unknown'],
  ['a cart that was paid before', document('CART_PAID', 'ABORT', 409), 'paid'],
  ['a declined card', document('22111310', 'FIX', 402), 'refused'],
  ['a flight that was canceled', document('22330302', 'ABORT', 409), 'refused'],
  ['an expired session', { failure: { code: '27531301', responseStatus: 401 } }, 'refused'],
  ['a request without a token', { failure: { authError: true, code: 500 } }, 'notSent'],
  ['all that was ordered', traces(2, 2, 0), 'paid'],
  ['one item of two', traces(1, 2, 60 * MINUTE), 'unknown'],
  ['nothing, and the order may still arrive', traces(0, 2, 2 * MINUTE), 'unknown'],
  ['nothing after three minutes', traces(0, 2, 4 * MINUTE), 'notSent'],
  ['nothing of an order that it has received', traces(0, 2, 4 * MINUTE, true), 'unknown'],
  ['no order that cost money', traces(0, 0, 60 * MINUTE), 'unknown'],
])('%s', (_case, evidence, verdict) => {
  expect(getPaymentVerdict(evidence)).toBe(verdict);
});
