import { isErrorDocument, isRecord } from './http';
import {
  actionableCodes,
  BACK_END_DOWN,
  getIncidentFromAPI,
  type Incident,
  IncidentCodes,
  type PaymentVerdict,
} from './incidents';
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

/** HTTP status, whatever else the response says. */
const CARD_DECLINED = 402;

const UNCERTAIN_CODES: readonly string[] = ['22111322', '22111323', '23111319'];
/** Their codes are also those of declined cards. */
const UNCERTAIN_MESSAGES: readonly string[] = [
  'PROCESSING ERROR - INVALID COUPON STATUS',
  'AE Validation Failure',
  'MISC-BSO: incoming XML business validator , code: -9008, value: Invalid business data: Total too low in FeeDetails',
  'Total Cost does not match the sum of Total values from every FeeDetails',
];

/** After these an order that can't be found was not charged. */
const LOOKUP_CODES: readonly string[] = [String(BACK_END_DOWN), '204123', '204129', '304007'];

/**
 * True if the airline itself doesn't know whether the bank has charged. A trip that lacks what was
 * ordered proves nothing then.
 */
export const isChargeUncertain = ({ code, errorMsg = '', actionable, status = 0 }: Incident) =>
  UNCERTAIN_CODES.includes(String(code)) ||
  UNCERTAIN_MESSAGES.includes(errorMsg) ||
  (actionable === actionableCodes.ABORT && status >= 500 && !LOOKUP_CODES.includes(String(code)));

const judgeFailure = (failure: unknown): PaymentVerdict => {
  if (!isRecord(failure)) return 'unknown';
  if (failure.authError === true || failure.isUnsent === true) return 'notSent';
  if (isSessionLost(failure)) return 'refused';
  const incident = getIncidentFromAPI(failure);
  const { code, actionable, status = 0 } = incident;
  if (isChargeUncertain(incident) || Number(code) === BACK_END_DOWN) return 'unknown';
  if (status === CARD_DECLINED) return 'refused';
  // A gateway can answer with another status and a code, too, after the airline has charged.
  if (!isErrorDocument(failure)) return 'unknown';
  // An earlier order has paid for the cart.
  if (code === IncidentCodes.CART_PAID) return 'paid';
  const isRefusal =
    actionable === actionableCodes.FIX || (actionable === actionableCodes.ABORT && status < 500);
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
