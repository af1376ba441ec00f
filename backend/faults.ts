/*
 * Makes requests fail on purpose for certain reservation codes. For other codes, injectFault
 * returns undefined, so the caller can tell that no fault applies.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { type ApiResponse, ApiError } from './server/responses';
import type { ApiRequest } from './server/apiRequest';
import { tripNotFoundError } from './trips/tripRepository';

const SLOW_RESPONSE_MS = 15_000;

interface Fault {
  about: string;
  respond: () => ApiResponse | Promise<ApiResponse>;
}

/** Reservation codes that make a request fail, with any last name. */
export const FAULT_CODES: Record<string, Fault> = {
  LENTOS: {
    about: 'The answer takes 15 seconds, and then the reservation is unknown',
    async respond() {
      await wait(SLOW_RESPONSE_MS);
      throw tripNotFoundError();
    },
  },
  CORTES: { about: 'The connection is cut', respond: () => ({ dropsConnection: true }) },
  ILEGIB: {
    about: 'The answer cannot be read',
    // The JSON stops in the middle although the header announces JSON, so parsing fails.
    respond: () => ({
      text: '{"_collection":[{"pnr":',
      headers: { 'content-type': 'application/json' },
    }),
  },
  FALLAS: {
    about: 'The server fails',
    respond() {
      throw new ApiError(500, '22111399', 'The reservation system is down.', 'RETRY');
    },
  },
};

export function injectFault({ headers, query }: ApiRequest): Promise<ApiResponse> | undefined {
  // The quotation mark is optional. The header takes precedence over the pnr parameter, and
  // lower-case codes work, too.
  const code = /reservation="?(\w{6})/.exec(headers['x-qv-user-auth'] ?? '')?.[1];
  const fault = FAULT_CODES[(code ?? query.get('pnr') ?? '').toUpperCase()];
  // Calling respond inside then turns an immediate throw, as for FALLAS, into a rejected promise.
  return fault && Promise.resolve().then(fault.respond);
}
