/*
 * Turns incidents, warnings and form ids into the values that analytics events carry. The error
 * and warning builders return the same four base fields, so a caller can report either in one
 * format. The functions only read their arguments and two constant tables; sending the event is
 * left to the caller.
 */
import { type Incident, IncidentCodes } from '#/services/incidents';

const FALLBACK_ERROR_CODES: Readonly<Record<string, number | undefined>> = {
  [IncidentCodes.INTERNAL_ERROR]: 100412,
  [IncidentCodes.UNKNOWN_API_ERROR]: 100001,
};

const getExtraInfo = (extraInfo: unknown): unknown =>
  typeof extraInfo === 'object' && extraInfo !== null && 'debugging_stuff_here' in extraInfo
    ? extraInfo.debugging_stuff_here
    : undefined;

export const getErrorObject = (
  pathURL: string | undefined,
  { incident }: { incident?: Incident },
) => {
  // INTERNAL_ERROR becomes 100412 and its message is replaced by 'Not Found'. A code outside the
  // table leaves this undefined, so the incident's own code and message pass through.
  const unnamedCode = FALLBACK_ERROR_CODES[incident?.code ?? ''];
  return {
    errorCode: unnamedCode ?? incident?.code,
    errorActionable: incident?.actionable,
    errorMsg: unnamedCode ? 'Not Found' : incident?.errorMsg,
    errorExtraInfo: getExtraInfo(incident?.extraInfo),
    pathURL,
  };
};

interface ResponseWithWarnings {
  warnings?: { collection?: readonly { code?: string | number; message?: string }[] };
}

export const getWarningObj = (pathURL: string | undefined, { warnings }: ResponseWithWarnings) => {
  // Only the first warning is reported. An absent or empty collection makes the whole result
  // undefined, so callers must handle that.
  const warning = warnings?.collection?.[0];
  return (
    warning && {
      errorCode: warning.code,
      errorActionable: 'Warning',
      errorMsg: warning.message,
      pathURL,
    }
  );
};

const SETTINGS = './app/pages/settings/index';

const PAGE_BY_FORM: Readonly<Record<string, string | undefined>> = {
  passengerDetails: SETTINGS,
  passengerFrequentFlyer: SETTINGS,
  pnrLookup: './app/pages/my-trips/index',
  bookAFlight: './app/pages/book-a-flight/index',
  passengerInfo: './app/pages/my-trips/check-in/passenger-info/index',
  flightStatusDetails: './app/pages/flight-status/index',
  payment: './app/pages/payment-details/index',
};

/**
 * An id without an entry is returned unchanged, so the result is not always a path.
 */
export const getCustomPathError = (formId: string): string => PAGE_BY_FORM[formId] ?? formId;
