import { actionableCodes, type Incident } from '#/services/incidents';

const NO_COUPON = 'PROCESSING ERROR - INVALID COUPON STATUS';
const TOTAL_TOO_LOW =
  'MISC-BSO: incoming XML business validator , code: -9008, value: Invalid business data: Total too low in FeeDetails';
const TOTAL_DIFFERS = 'Total Cost does not match the sum of Total values from every FeeDetails';
const VALIDATION_FAILED = 'AE Validation Failure';

/** Without a message, the pattern matches all failures with this code. */
type FailurePattern = readonly [code: string, message?: string];

const ANY_PAYMENT: readonly FailurePattern[] = [
  ['22111322'],
  ['23111319'],
  ['204129', NO_COUPON],
  ['304007', NO_COUPON],
  ['304007', VALIDATION_FAILED],
];
const CHECK_IN_PAYMENT: readonly FailurePattern[] = [['22111323'], ['304007', TOTAL_DIFFERS]];
const OTHER_PAYMENT: readonly FailurePattern[] = [
  ['204123', NO_COUPON],
  ['204129', TOTAL_TOO_LOW],
];

/**
 * True if a failed payment may have been charged all the same, so that another attempt could charge
 * twice.
 */
export function doubleCharges(
  incident?: Partial<Incident> | null,
  failedAction?: { purchaseOrder?: { operation?: string } } | null,
): boolean {
  if (incident?.actionable !== actionableCodes.ABORT) return false;
  const isCheckIn = failedAction?.purchaseOrder?.operation === 'CHECKIN';
  return [...ANY_PAYMENT, ...(isCheckIn ? CHECK_IN_PAYMENT : OTHER_PAYMENT)].some(
    ([code, message]) =>
      incident.code === code && (message === undefined || incident.errorMsg === message),
  );
}
