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

const CARD_DECLINED_STATUS = 402;
const DECLINED_CODES: readonly string[] = ['22111310', '204123', '204129', '304007'];
const UNCERTAIN_CODES: readonly string[] = ['22111322', '22111323', '23111319'];
/** They come with the codes of declined cards. */
const UNCERTAIN_MESSAGES: readonly string[] = [
  'PROCESSING ERROR - INVALID COUPON STATUS',
  'AE Validation Failure',
  'MISC-BSO: incoming XML business validator , code: -9008, value: Invalid business data: Total too low in FeeDetails',
  'Total Cost does not match the sum of Total values from every FeeDetails',
];

const judgeIncident = (incident: Incident): PaymentVerdict | 'uncertain' => {
  const { errorMsg = '', actionable, status } = incident;
  const code = String(incident.code);
  if (incident.isUnsent) return 'notSent';
  if (isSessionLost(incident)) return 'refused';
  // An earlier order has paid for the cart.
  if (code === IncidentCodes.CART_PAID) return 'paid';
  if (UNCERTAIN_CODES.includes(code) || UNCERTAIN_MESSAGES.includes(errorMsg)) return 'uncertain';
  if (code === String(BACK_END_DOWN)) return 'unknown';
  if (status === CARD_DECLINED_STATUS || actionable === actionableCodes.FIX) return 'refused';
  // A gateway can answer with a status and a code, too, after the airline has charged.
  if (actionable !== actionableCodes.ABORT) return 'unknown';
  if (status && status < 500) return 'refused';
  return DECLINED_CODES.includes(code) ? 'unknown' : 'uncertain';
};

/** True if another card can pay. Errors with the action FIX say themselves what the user can do. */
export const isCardDeclined = (incident: Incident): boolean =>
  judgeIncident(incident) === 'refused' &&
  (DECLINED_CODES.includes(String(incident.code)) ||
    (incident.status === CARD_DECLINED_STATUS && incident.actionable === actionableCodes.ABORT));

/**
 * True if the airline itself doesn't know whether the bank has charged. A trip that lacks what was
 * ordered proves nothing then.
 */
export const isChargeUncertain = (incident: Incident): boolean =>
  judgeIncident(incident) === 'uncertain';

const judgeFailure = (failure: unknown): PaymentVerdict => {
  const verdict = judgeIncident(getIncidentFromAPI(failure));
  return verdict === 'uncertain' ? 'unknown' : verdict;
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
