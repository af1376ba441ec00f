import { type ServiceType, ServiceTypeEnum } from './apiEnums';
import { CMS_ERROR } from './constants';
import { toSafeJson } from './safeJson';

export const actionableCodes = {
  ABORT: 'ABORT',
  CONTINUE: 'CONTINUE',
  FIX: 'FIX',
  RETRY: 'RETRY',
  REDIRECT: 'REDIRECT',
} as const;
type ActionableCode = keyof typeof actionableCodes;

/** REDIRECT has no rank: it never replaces another incident, and is never replaced. */
export const incidentPrecedence: Partial<Record<ActionableCode, number>> = {
  ABORT: 4,
  FIX: 3,
  RETRY: 2,
  CONTINUE: 1,
};

export const IncidentCodes = {
  SERVER_NOT_RESPONDING: 'SERVER_NOT_RESPONDING',
  INCOMPATIBLE_BROWSER: 'INCOMPATIBLE_BROWSER',
  INTERNAL_ERROR: 'INTERNAL_ERROR',
  ROUTE_NOT_FOUND: 'ROUTE_NOT_FOUND',
  CART_EXPIRATION_WARNING: 'CART_EXPIRATION_WARNING',
  CART_EXPIRATION_ERROR: 'CART_EXPIRATION_ERROR',
  CART_PAID: 'CART_PAID',
  BOOKING_EXPIRED: '11330204',
  PRICE_CHANGED: 'PRICE_CHANGED',
  POINTS_MISSING: '22111311',
  SEAT_TAKEN: 'SEAT_TAKEN',
  CHECKIN_CART_EXPIRATION_WARNING: 'CHECKIN_CART_EXPIRATION_WARNING',
  UNKNOWN_API_ERROR: 'UNKNOWN_API_ERROR',
  LOCAL_STORAGE_NOT_SUPPORTED: 'LOCAL_STORAGE_NOT_SUPPORTED',
} as const;

/** Whether an order was charged. `notSent` means that it never left the device. */
export type PaymentVerdict = 'paid' | 'refused' | 'notSent' | 'unknown';

export interface Incident {
  isFatal: boolean;
  code: number | string;
  actionable: ActionableCode;
  status?: number;
  actionType?: string;
  errorMsg?: string;
  errorMessage?: string;
  extraInfo?: Record<string, unknown>;
  endPoint?: string;
  /** The user knows already, or does not need to know. */
  isSilent?: boolean;
  hasNoResponse?: boolean;
  /** The request never left the device, for example because no token was available. */
  isUnsent?: boolean;
  verdict?: PaymentVerdict;
}

/**
 * True if the server could not be reached or its response could not be read, so that a later
 * attempt may succeed.
 */
export const isServerUnavailable = ({
  hasNoResponse,
  isUnsent,
  status = 0,
  code,
}: Incident): boolean =>
  hasNoResponse ||
  isUnsent ||
  status >= 500 ||
  (status < 400 && code === IncidentCodes.UNKNOWN_API_ERROR);

export const isNotFound = ({ status, code }: Incident): boolean =>
  status === 404 && code !== IncidentCodes.UNKNOWN_API_ERROR;

export interface ApiFailure {
  code?: number | string;
  msg?: string;
  actionable?: ActionableCode;
  isFatal?: boolean;
  responseStatus?: number;
  extraInfo?: Record<string, unknown>;
  authError?: boolean;
  serviceType?: ServiceType;
  isSilent?: boolean;
  hasNoResponse?: boolean;
  isUnsent?: boolean;
  verdict?: PaymentVerdict;
}

/**
 * For a response that is no longer needed: the user has left the screen, or has requested something
 * else.
 */
export const CANCELED: ApiFailure = { isSilent: true };

const NO_TOKEN: Record<ServiceType, number> = {
  [ServiceTypeEnum.BOOKING]: 21111801,
  [ServiceTypeEnum.PROFILE]: 25111801,
  [ServiceTypeEnum.GLOBAL]: 27111801,
};
const TOKEN_REFUSED: Record<ServiceType, number> = {
  [ServiceTypeEnum.BOOKING]: 21111803,
  [ServiceTypeEnum.PROFILE]: 25111803,
  [ServiceTypeEnum.GLOBAL]: 27111803,
};
export const BACK_END_DOWN = 22111301;

const toFailure = (value: unknown): ApiFailure =>
  typeof value === 'object' && value !== null ? value : {};

function getIncidentCode({ code, authError, serviceType }: ApiFailure): number | string {
  if (String(code) === '21111802' || String(code) === '503') return BACK_END_DOWN;
  if (authError && serviceType) {
    const table = code && String(code) !== '404' ? TOKEN_REFUSED : NO_TOKEN;
    return table[serviceType];
  }
  return code || IncidentCodes.UNKNOWN_API_ERROR;
}

export function getIncidentFromAPI(failure?: unknown, actionType?: string): Incident {
  const given = toFailure(failure);
  return {
    isFatal: given.isFatal ?? false,
    code: getIncidentCode(given),
    actionable: given.actionable || actionableCodes.CONTINUE,
    status: given.responseStatus,
    actionType,
    errorMsg: given.msg,
    extraInfo: given.extraInfo,
    ...(given.isSilent && { isSilent: true }),
    ...(given.hasNoResponse && { hasNoResponse: true }),
    ...((given.authError || given.isUnsent) && { isUnsent: true }),
    ...(given.verdict && { verdict: given.verdict }),
  };
}

/** Codes with which the airports-by-region service fails without stopping a booking. */
const CONTINUABLE_SUB_REGION_CODES: readonly unknown[] = [
  11114301, 11424301, 11112810, 11112905, 11111315, 11111316,
];

export function getIncidentFromAPISubRegion(failure?: unknown, actionType?: string): Incident {
  const incident = getIncidentFromAPI(failure, actionType);
  return CONTINUABLE_SUB_REGION_CODES.includes(toFailure(failure).code)
    ? { ...incident, isFatal: false, actionable: actionableCodes.CONTINUE }
    : incident;
}

export const getIncidentFromCMS = ({
  code,
  endPoint,
}: {
  code: number | string;
  endPoint: { url: string };
}): Incident => ({
  isFatal: false,
  code,
  actionable: actionableCodes.FIX,
  errorMsg: CMS_ERROR,
  endPoint: endPoint.url,
});

export const isCmsIncident = (value: unknown): value is Incident =>
  typeof value === 'object' &&
  value !== null &&
  'errorMsg' in value &&
  value.errorMsg === CMS_ERROR;

export const getIncidentFromFatalError = (
  code: number | string,
  actionType?: string,
  errorMsg?: string,
): Incident => ({ isFatal: true, code, actionable: actionableCodes.ABORT, actionType, errorMsg });

const ERROR_DETAILS = [
  'description',
  'number',
  'fileName',
  'lineNumber',
  'columnNumber',
  'stack',
] as const;

/** Describes an error and the action that caused it, without the secrets of the action. */
export function getErrorMessage(error: unknown, action: unknown): string {
  const given = toFailure(error) as { message?: string } & Record<string, unknown>;
  const parts = given.message
    ? [given.message, ...ERROR_DETAILS.map((name) => given[name]).filter(Boolean)]
    : [String(error)];
  return `${parts.join(' | ')} | action: ${toSafeJson(action)}`;
}
