import { syncClock, getDeviceTime } from '#/platform/clock';

import { type Headers, mergeHeaders } from './headers';

const REQUEST_TIMEOUT_MS = 20_000;

/** Payments get more time, because after a timeout it is unknown whether the card was charged. */
export const PAYMENT_TIMEOUT_MS = 90_000;

export type QueryParams = Readonly<Record<string, unknown>>;

export interface HttpRequest {
  method?: 'GET' | 'POST' | 'PUT' | 'DELETE';
  params?: QueryParams;
  headers?: Record<string, string | null | undefined>;
  body?: unknown;
  timeoutMs?: number;
}

export interface HttpResponse {
  status: number;
  ok: boolean;
  text: string;
  getHeader(name: string): string | null;
}

export function withQuery(url: string, params: QueryParams = {}): string {
  const query = Object.entries(params)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&');
  if (!query) return url;
  return `${url}${url.includes('?') ? '&' : '?'}${query}`;
}

const withJsonType = (headers: HttpRequest['headers'], body: unknown): Headers =>
  mergeHeaders(body === undefined ? undefined : { 'Content-Type': 'application/json' }, headers);

/** Networks with a sign-in page return that page for every request. */
const isCaptivePortal = ({ ok, headers }: Response): boolean =>
  ok && Boolean(headers.get('Content-Type')?.startsWith('text/html'));

/**
 * Sends a request and reads the whole response within the time limit. Errors are marked with
 * `hasNoResponse` if the network has caused them.
 */
async function fetchWithTimeout<Result>(
  url: string,
  { method = 'GET', params, headers, body, timeoutMs = REQUEST_TIMEOUT_MS }: HttpRequest,
  read: (response: Response) => Promise<Result>,
): Promise<Result> {
  const abortController = new AbortController();
  const timer = setTimeout(() => abortController.abort(), timeoutMs);
  try {
    const response = await fetch(withQuery(url, params), {
      method,
      headers: withJsonType(headers, body),
      body: body === undefined ? undefined : JSON.stringify(body),
      signal: abortController.signal,
    });
    if (isCaptivePortal(response)) throw new Error('A web page answers in place of the service');
    return await read(response);
  } catch (error) {
    throw error instanceof Error ? Object.assign(error, { hasNoResponse: true }) : error;
  } finally {
    clearTimeout(timer);
  }
}

/** A cached response has the `Date` header of its first delivery. */
const isFresh = ({ ok, headers }: Response): boolean =>
  ok &&
  !headers.get('Expires') &&
  !headers.get('Last-Modified') &&
  !headers.get('Cache-Control')?.includes('max-age');

export const sendRequest = (url: string, request: HttpRequest = {}): Promise<HttpResponse> => {
  const sentAt = getDeviceTime();
  return fetchWithTimeout(url, request, async (response) => {
    if (isFresh(response)) syncClock(response.headers.get('Date'), sentAt);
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

/**
 * Fetches a file as Base64 text. Rejects if the response is an error document, even with a success
 * status.
 */
export const requestFile = (url: string, request: HttpRequest = {}): Promise<string> =>
  fetchWithTimeout(url, request, async (response) => {
    if (!response.ok || isJson(response)) throw { responseStatus: response.status };
    const bytes = new Uint8Array(await response.arrayBuffer());
    return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
  });

/** A copy is faster than a reviver of `JSON.parse`, or than `delete`. */
function withoutNulls(value: unknown): unknown {
  if (typeof value !== 'object') return value;
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(withoutNulls);
  const fields: Record<string, unknown> = {};
  for (const [name, field] of Object.entries(value ?? {})) {
    if (field !== null) fields[name] = withoutNulls(field);
  }
  return fields;
}

/**
 * Parses JSON without its null fields and entries: many servers send null for a missing value or an
 * empty list.
 */
export function parseJson(text: string): unknown {
  const document: unknown = JSON.parse(text);
  return document !== null && text.includes('null') ? withoutNulls(document) : document;
}

export function readJson(response: HttpResponse): unknown {
  try {
    return parseJson(response.text);
  } catch {
    return undefined;
  }
}

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * True if the airline reports a failure, whatever the HTTP status is. `code` alone is not enough,
 * because other records have one, too.
 */
export const isErrorDocument = (document: unknown): boolean =>
  isRecord(document) && Boolean(document.code && document.actionable);
