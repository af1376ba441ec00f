import { type ServiceType, ServiceTypeEnum } from './apiEnums';
import { CMS_ERROR } from './constants';
import { toSafeJson } from './safeJson';

/** What the traveller can do about a failure. */
export const actionableCodes = {
  ABORT: 'ABORT',
  CONTINUE: 'CONTINUE',
  FIX: 'FIX',
  RETRY: 'RETRY',
  REDIRECT: 'REDIRECT',
} as const;
type ActionableCode = keyof typeof actionableCodes;

/** REDIRECT has no rank: it neither displaces another incident nor is displaced. */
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

/** What became of an order: it was charged, it was not, or that can't be told yet. */
export type PaymentVerdict = 'paid' | 'refused' | 'notSent' | 'unknown';

/** A failure as it is shown to the traveller and reported to analytics. */
export interface Incident {
  isFatal: boolean;
  code: number | string;
  actionable: ActionableCode;
  /** The HTTP status. */
  status?: number;
  /** START type of the action that failed. */
  actionType?: string;
  errorMsg?: string;
  /** Words of a caller's own, which the error overlay shows as they stand. */
  errorMessage?: string;
  extraInfo?: Record<string, unknown>;
  /** Address of the content service that failed. */
  endPoint?: string;
  /** The person has been told already, so nobody shows it. */
  isSilent?: boolean;
  /** No answer has come: the network is at fault, or a server that is silent. */
  hasNoResponse?: boolean;
  /** The request has never left, as no token could be had for it, or has never come. */
  isUnsent?: boolean;
  /** Only a payment has one. */
  verdict?: PaymentVerdict;
}

/** Whether the airline could not be reached, or gave no answer that can be read: asked later it may. */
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

/** Whether the airline has nothing like what it was asked for, and says so. */
export const isNotFound = ({ status, code }: Incident): boolean =>
  status === 404 && code !== IncidentCodes.UNKNOWN_API_ERROR;

/** What a request to the airline's API is rejected with. */
export interface ApiFailure {
  code?: number | string;
  msg?: string;
  actionable?: ActionableCode;
  isFatal?: boolean;
  responseStatus?: number;
  extraInfo?: Record<string, unknown>;
  /** No token could be had for the request. */
  authError?: boolean;
  serviceType?: ServiceType;
  isSilent?: boolean;
  hasNoResponse?: boolean;
  isUnsent?: boolean;
  verdict?: PaymentVerdict;
}

/** What nobody wants any more by the time the answer comes: who asked has left, or asks for something else. */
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
const BACK_END_DOWN = 22111301;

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

/** The incident of a failed request; `failure` is whatever the request was rejected with. */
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

/** Failures of the airports-by-region service that never stop a booking. */
const CONTINUABLE_SUB_REGION_CODES: readonly unknown[] = [
  11114301, 11424301, 11112810, 11112905, 11111315, 11111316,
];

export function getIncidentFromAPISubRegion(failure?: unknown, actionType?: string): Incident {
  const incident = getIncidentFromAPI(failure, actionType);
  return CONTINUABLE_SUB_REGION_CODES.includes(toFailure(failure).code)
    ? { ...incident, isFatal: false, actionable: actionableCodes.CONTINUE }
    : incident;
}

/** The content service answers this in place of its content when it fails. */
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

export const isCmsIncident = (answer: unknown): answer is Incident =>
  typeof answer === 'object' &&
  answer !== null &&
  'errorMsg' in answer &&
  answer.errorMsg === CMS_ERROR;

/** The incident of a fault inside the app itself. */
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

/** Describes a fault and the action that met it, without the action's secrets. */
export function getErrorMessage(error: unknown, action: unknown): string {
  const given = toFailure(error) as { message?: string } & Record<string, unknown>;
  const parts = given.message
    ? [given.message, ...ERROR_DETAILS.map((name) => given[name]).filter(Boolean)]
    : [String(error)];
  return `${parts.join(' | ')} | action: ${toSafeJson(action)}`;
}
