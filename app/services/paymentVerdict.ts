import { isErrorDocument, isRecord } from './http';
import { actionableCodes, IncidentCodes, type PaymentVerdict } from './incidents';
import { isSessionLost } from './memberSession';

export interface OrderTraces {
  /** Number of items that the order pays for. Without any, nothing can be concluded. */
  orderedCount: number;
  foundCount: number;
  /** In milliseconds, since the order was sent. */
  age: number;
  /** The airline may have the order although it shows none of it. */
  canBeHidden?: boolean;
}

export type PaymentEvidence = OrderTraces | { failure: unknown };

/** In milliseconds. An order that was delayed on its way has arrived by then, and its bank has answered. */
export const MAX_PAYMENT_DURATION_MS = 3 * 60_000;

/** With these the airline itself doesn't know whether the bank has charged. */
const DOUBTFUL_CODES: readonly string[] = [
  '21111802',
  '22111301',
  '22111322',
  '22111323',
  '23111319',
  '204123',
  '204129',
  '304007',
];

const judgeFailure = (failure: unknown): PaymentVerdict => {
  if (!isRecord(failure)) return 'unknown';
  const { code, actionable, responseStatus } = failure;
  if (failure.authError === true || failure.isUnsent === true) return 'notSent';
  if (isSessionLost(failure)) return 'refused';
  // A gateway can answer with a status and a code, too, after the airline has charged.
  if (!isErrorDocument(failure) || DOUBTFUL_CODES.includes(String(code))) return 'unknown';
  // An earlier order has paid for the cart.
  if (code === IncidentCodes.CART_PAID) return 'paid';
  const isRefusal =
    actionable === actionableCodes.FIX ||
    (actionable === actionableCodes.ABORT && Number(responseStatus) < 500);
  return isRefusal ? 'refused' : 'unknown';
};

/** Decides whether an order was charged. What doesn't prove the one or the other leaves it unknown. */
export const getPaymentVerdict = (evidence: PaymentEvidence): PaymentVerdict => {
  if ('failure' in evidence) return judgeFailure(evidence.failure);
  const { orderedCount, foundCount, age, canBeHidden = false } = evidence;
  if (orderedCount === 0) return 'unknown';
  if (foundCount >= orderedCount) return 'paid';
  const isAbsent = foundCount === 0 && !canBeHidden && age > MAX_PAYMENT_DURATION_MS;
  return isAbsent ? 'notSent' : 'unknown';
};
