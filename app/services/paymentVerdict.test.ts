import { getIncidentFromAPI, type PaymentVerdict } from './incidents';
import { getPaymentVerdict, isCardDeclined, isChargeUncertain } from './paymentVerdict';

const MINUTE = 60_000;
const traces = (foundCount: number, orderedCount: number, age: number, canBeHidden?: boolean) => ({
  foundCount,
  orderedCount,
  age,
  canBeHidden,
});

type Reading = 'declined' | 'refused' | 'paid' | 'notSent' | 'being confirmed' | 'call us';
const read = (failure: unknown): Reading => {
  const incident = getIncidentFromAPI(failure);
  const verdict = getPaymentVerdict({ failure });
  if (verdict === 'unknown') return isChargeUncertain(incident) ? 'call us' : 'being confirmed';
  return isCardDeclined(incident) ? 'declined' : verdict;
};

type Response = [status?: number, code?: string, actionable?: string, msg?: string];

test.each<[Reading, Response]>([
  ['declined', [402, '22111310', 'FIX']],
  ['declined', [402, '22111310', 'RETRY']],
  ['declined', [402, '99999', 'ABORT']],
  ['declined', [409, '204123', 'ABORT', 'DECLINED']],
  ['declined', [400, '304007', 'ABORT']],
  ['refused', [402, '500105', 'FIX']],
  ['refused', [500, 'SEAT_TAKEN', 'FIX']],
  ['refused', [409, '22330302', 'ABORT']],
  ['refused', [401, '27531301', 'FIX']],
  ['paid', [409, 'CART_PAID', 'ABORT']],
  ['call us', [409, '22111322', 'ABORT']],
  ['call us', [402, '22111323', 'FIX']],
  ['call us', [500, '23111319', 'RETRY']],
  ['call us', [409, '204129', 'ABORT', 'PROCESSING ERROR - INVALID COUPON STATUS']],
  ['call us', [402, '304007', 'ABORT', 'AE Validation Failure']],
  ['call us', [500, 'UNEXPECTED', 'ABORT']],
  ['call us', [undefined, '22330302', 'ABORT']],
  ['being confirmed', [500, '204129', 'ABORT']],
  ['being confirmed', [400, '21111802', 'ABORT']],
  ['being confirmed', [500, '22111301', 'ABORT']],
  ['being confirmed', [500, '22111399', 'RETRY']],
  ['being confirmed', [200, '22111399', 'CONTINUE']],
  ['being confirmed', [503, '503']],
  ['being confirmed', [429, '429']],
  ['being confirmed', [403]],
  ['being confirmed', []],
])('%s after a response with %j', (reading, [responseStatus, code, actionable, msg]) => {
  expect(read({ responseStatus, code, actionable, msg })).toBe(reading);
});

test('a payment without a token was never sent', () => {
  expect(read({ authError: true, code: 500 })).toBe('notSent');
});

test.each<[string, Parameters<typeof getPaymentVerdict>[0], PaymentVerdict]>([
  ['all that was ordered', traces(2, 2, 0), 'paid'],
  ['one item of two', traces(1, 2, 60 * MINUTE), 'unknown'],
  ['nothing, and the order may still arrive', traces(0, 2, 2 * MINUTE), 'unknown'],
  ['nothing after three minutes', traces(0, 2, 4 * MINUTE), 'notSent'],
  ['nothing of an order that it has received', traces(0, 2, 4 * MINUTE, true), 'unknown'],
  ['no order that cost money', traces(0, 0, 60 * MINUTE), 'unknown'],
])('an airline that shows %s', (_case, evidence, verdict) => {
  expect(getPaymentVerdict(evidence)).toBe(verdict);
});
