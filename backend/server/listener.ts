/*
 * Turns Node's HTTP requests into `ApiRequest` objects, runs the matching endpoint and writes its
 * answer. The order is fixed: read the address, find the route, read and check the body, check
 * access, maybe inject a fault, and only then call the handler. Any step may throw an `ApiError`,
 * which the outer function turns into an error document. Errors of other kinds are logged and
 * reported as a fatal 500. The airline's state supplies the time for the `date` header and is
 * passed on to the access check and the handler.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { gzipSync } from 'node:zlib';
import type { AirlineState } from '../airlineState';
import { RESERVED_KEYS } from '../persistence/serialize';
import { injectFault } from '../faults';
import { checkAccess } from './access';
import { type ApiResponse, ApiError } from './responses';
import type { ApiRequest } from './apiRequest';
import type { Endpoint } from './endpoints';
import { createRouter } from './router';

/** Compression saves nothing below this length. */
const MIN_GZIP_LENGTH = 1000;

/**
 * Counted in bytes as received, before decoding. A body of exactly this size is still accepted.
 */
const MAX_BODY_BYTES = 5_000_000;

/** No record of the API is nested this deeply. */
const MAX_BODY_DEPTH = 60;

/**
 * Applies to each array on its own, not to the items of the whole body. Objects have no such
 * limit.
 */
const MAX_LIST_LENGTH = 1000;

/**
 * Rejects bodies that would block the server for minutes, and keys that `deserialize` would turn
 * into maps or sets.
 */
function checkBody(value: unknown, depth = 0) {
  if (typeof value !== 'object' || value === null) return;
  // The outermost value has depth 0, so depth 60 passes and depth 61 is refused. Throwing there
  // also ends the recursion, long before deep nesting could exhaust the stack.
  const isTooLarge =
    depth > MAX_BODY_DEPTH || (Array.isArray(value) && value.length > MAX_LIST_LENGTH);
  if (isTooLarge || RESERVED_KEYS.some((name) => Object.hasOwn(value, name))) {
    throw new ApiError(400, 'UNREADABLE_BODY', 'The request body is no record of this API.');
  }
  // `Object.values` covers array items and object fields alike, so a reserved key is found at any
  // level, as in `{"data":{"$map":[1]}}`.
  for (const part of Object.values(value)) checkBody(part, depth + 1);
}

const parseJson = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    throw new ApiError(400, 'UNREADABLE_BODY', 'The request body is not JSON.');
  }
};

async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    // Read the rest without storing it, because a client that is still sending ignores the
    // response.
    if (size <= MAX_BODY_BYTES) chunks.push(chunk);
  }
  if (size > MAX_BODY_BYTES) throw new ApiError(413, 'BODY_TOO_LARGE', 'The request is too large.');
  const text = Buffer.concat(chunks).toString('utf8');
  // A missing or blank body is no error: the handler gets `undefined`. The size check comes first,
  // so 5,000,001 spaces give a 413.
  if (!text.trim()) return undefined;
  const isForm = request.headers['content-type']?.includes('x-www-form-urlencoded');
  // If a form repeats a field, the last value wins.
  const body = isForm ? Object.fromEntries(new URLSearchParams(text)) : parseJson(text);
  checkBody(body);
  return body;
}

/** `path` is percent-decoded. */
function parseUrl({ url = '/', headers }: IncomingMessage) {
  // Both calls can throw: `new URL` on a malformed host, `decodeURIComponent` on a broken escape
  // such as `%zz`.
  try {
    const address = new URL(url, `http://${headers.host ?? 'localhost'}`);
    return { address, path: decodeURIComponent(address.pathname) };
  } catch {
    throw new ApiError(400, 'UNREADABLE_PATH', 'The address cannot be read.', 'FIX');
  }
}

/** The web build of the app is served from another port, so its requests are cross-origin. */
function corsHeaders(request: IncomingMessage): Record<string, string> {
  // The requested header names are echoed because browsers do not count `Authorization` as covered
  // by `*`.
  return {
    'access-control-allow-origin': '*',
    'access-control-allow-methods': 'GET, POST, PUT, OPTIONS',
    'access-control-allow-headers': request.headers['access-control-request-headers'] ?? '*',
    'access-control-expose-headers': 'geo_info, date',
    'access-control-max-age': '86400',
  };
}

function write(
  serverResponse: ServerResponse,
  response: ApiResponse,
  headers: Record<string, string>,
) {
  // The first field that is defined wins. Comparing with `undefined` matters, because an empty
  // `text` is a valid answer and would otherwise be sent as JSON. A response without any content
  // becomes the JSON text `null`.
  const [type, content] =
    response.file !== undefined
      ? [response.file.type, response.file.bytes]
      : response.html !== undefined
        ? ['text/html; charset=utf-8', response.html]
        : response.text !== undefined
          ? ['text/plain; charset=utf-8', response.text]
          : ['application/json; charset=utf-8', JSON.stringify(response.json ?? null)];
  const isCompressed =
    /json|text|svg/.test(type) &&
    content.length > MIN_GZIP_LENGTH &&
    /\bgzip\b/.test(String(serverResponse.req.headers['accept-encoding']));
  // Later entries win, so an endpoint can replace even the content type through
  // `response.headers`.
  serverResponse.writeHead(response.status ?? 200, {
    'content-type': type,
    vary: 'accept-encoding',
    ...(isCompressed && { 'content-encoding': 'gzip' }),
    ...headers,
    ...response.headers,
  });
  serverResponse.end(isCompressed ? gzipSync(content, { level: 1 }) : content);
}

export function createListener(endpoints: Endpoint[], state: AirlineState) {
  const findRoute = createRouter(endpoints);

  async function handleRequest(request: IncomingMessage): Promise<ApiResponse> {
    const method = request.method ?? 'GET';
    const { address, path } = parseUrl(request);
    // HEAD is answered by the GET route. Node itself leaves out the body of such a response.
    const route = findRoute(method === 'HEAD' ? 'GET' : method, path);
    if (!route)
      throw new ApiError(404, 'ROUTE_NOT_FOUND', `Nothing answers ${method} here.`, 'ABORT');
    // `path` stays percent-encoded here, while `params` come from the decoded path that the router
    // matched.
    const apiRequest: ApiRequest = {
      method,
      path: address.pathname,
      origin: address.origin,
      params: route.params,
      query: address.searchParams,
      headers: Object.fromEntries(
        Object.entries(request.headers).map(([name, value]) => [name, String(value)]),
      ),
      body: await readBody(request),
    };
    checkAccess(route.endpoint.access, apiRequest, state);
    // If a fault yields a response, the handler does not run, so it changes no state.
    return (await injectFault(apiRequest)) ?? route.endpoint.handler(apiRequest, state);
  }

  return async (request: IncomingMessage, response: ServerResponse) => {
    // The date follows the airline's clock, which may differ from the real time, and replaces the
    // one that Node would add.
    const headers = { ...corsHeaders(request), date: state.now().toUTCString() };
    if (request.method === 'OPTIONS') {
      response.writeHead(204, headers).end();
      return;
    }
    try {
      const apiResponse = await handleRequest(request);
      // Destroying the response closes the connection without an answer, which the client sees as
      // a network failure.
      if (apiResponse.dropsConnection) response.destroy();
      else write(response, apiResponse, headers);
    } catch (error) {
      // Nothing can be written once the connection is gone, for example because the client gave up
      // while its body was being read.
      if (response.destroyed) return;
      if (!(error instanceof ApiError)) console.error(error);
      const apiError =
        error instanceof ApiError
          ? error
          : new ApiError(500, 'UNEXPECTED', 'The local airline failed.', 'ABORT', true);
      write(response, { status: apiError.status, json: apiError.toErrorDocument() }, headers);
    }
  };
}
