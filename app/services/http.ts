import { syncClock, getDeviceTime } from '#/platform/clock';

import { type Headers, mergeHeaders } from './headers';

/** After this long without an answer a request counts as failed. */
const REQUEST_TIMEOUT_MS = 20_000;

/** Payments may take their time: giving up early would leave open whether the card was charged. */
export const PAYMENT_TIMEOUT_MS = 90_000;

export type QueryParams = Readonly<Record<string, unknown>>;

export interface HttpRequest {
  method?: 'GET' | 'POST' | 'PUT' | 'DELETE';
  params?: QueryParams;
  headers?: Record<string, string | null | undefined>;
  /** Sent as JSON. */
  body?: unknown;
  timeoutMs?: number;
}

export interface HttpResponse {
  status: number;
  /** Whether the status is one of success. */
  ok: boolean;
  text: string;
  getHeader(name: string): string | null;
}

/** Adds query parameters to an address. Absent values are left out. */
export function withQuery(address: string, params: QueryParams = {}): string {
  const query = Object.entries(params)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&');
  if (!query) return address;
  return `${address}${address.includes('?') ? '&' : '?'}${query}`;
}

const withJsonType = (headers: HttpRequest['headers'], body: unknown): Headers =>
  mergeHeaders(body === undefined ? undefined : { 'Content-Type': 'application/json' }, headers);

/** A network where one has to sign in first answers with its own page, whoever was asked. */
const isCaptivePortal = ({ ok, headers }: Response): boolean =>
  ok && Boolean(headers.get('Content-Type')?.startsWith('text/html'));

/**
 * Sends a request and reads its whole answer. Rejects when that takes longer than the time limit; what the
 * network has failed is marked as `hasNoResponse`.
 */
async function fetchWithTimeout<Answer>(
  address: string,
  { method = 'GET', params, headers, body, timeoutMs = REQUEST_TIMEOUT_MS }: HttpRequest,
  read: (response: Response) => Promise<Answer>,
): Promise<Answer> {
  const abortion = new AbortController();
  const timer = setTimeout(() => abortion.abort(), timeoutMs);
  try {
    const response = await fetch(withQuery(address, params), {
      method,
      headers: withJsonType(headers, body),
      body: body === undefined ? undefined : JSON.stringify(body),
      signal: abortion.signal,
    });
    if (isCaptivePortal(response)) throw new Error('A web page answers in place of the service');
    return await read(response);
  } catch (error) {
    throw error instanceof Error ? Object.assign(error, { hasNoResponse: true }) : error;
  } finally {
    clearTimeout(timer);
  }
}

/** An answer that the device may have kept from before has the date of then. */
const isFresh = ({ ok, headers }: Response): boolean =>
  ok &&
  !headers.get('Expires') &&
  !headers.get('Last-Modified') &&
  !headers.get('Cache-Control')?.includes('max-age');

export const sendRequest = (address: string, request: HttpRequest = {}): Promise<HttpResponse> => {
  const askedAt = getDeviceTime();
  return fetchWithTimeout(address, request, async (response) => {
    if (isFresh(response)) syncClock(response.headers.get('Date'), askedAt);
    return {
      status: response.status,
      ok: response.ok,
      text: await response.text(),
      getHeader: (name) => response.headers.get(name),
    };
  });
};

const isJson = ({ headers }: Response): boolean =>
  Boolean(headers.get('Content-Type')?.includes('json'));

/** Fetches a file as Base64 text. An error answer rejects, whatever its status says. */
export const requestFile = (address: string, request: HttpRequest = {}): Promise<string> =>
  fetchWithTimeout(address, request, async (response) => {
    if (!response.ok || isJson(response)) throw { responseStatus: response.status };
    const bytes = new Uint8Array(await response.arrayBuffer());
    return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
  });

const EMPTY_ENTRY = /[[,]\s*null\b/;

const withoutEmptyEntries = (_name: string, value: unknown): unknown =>
  Array.isArray(value) ? value.filter((entry) => entry !== null) : value;

/** Reads JSON. An empty entry in one of its lists costs nothing but itself, as nobody comes to see it. */
export const parseJson = (text: string): unknown =>
  JSON.parse(text, EMPTY_ENTRY.test(text) ? withoutEmptyEntries : undefined);

/** The JSON of an answer, or undefined when it has none. */
export function readJson(answer: HttpResponse): unknown {
  try {
    return parseJson(answer.text);
  } catch {
    return undefined;
  }
}

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Whether the airline tells of a failure, whatever its status says. Some records have a `code` of their own. */
export const isErrorDocument = (document: unknown): boolean =>
  isRecord(document) && Boolean(document.code && document.actionable);
