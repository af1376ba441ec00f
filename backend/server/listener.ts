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

/** Below this, packing an answer saves nothing. */
const MIN_GZIP_LENGTH = 1000;

const MAX_BODY_BYTES = 5_000_000;

/** Far more than any record of the API. */
const MAX_BODY_DEPTH = 60;

const MAX_LIST_LENGTH = 1000;

/** Refuses what the airline could not keep and read again, and what would keep it busy for minutes. */
function checkBody(value: unknown, depth = 0) {
  if (typeof value !== 'object' || value === null) return;
  const isTooLarge =
    depth > MAX_BODY_DEPTH || (Array.isArray(value) && value.length > MAX_LIST_LENGTH);
  if (isTooLarge || RESERVED_KEYS.some((name) => Object.hasOwn(value, name))) {
    throw new ApiError(400, 'UNREADABLE_BODY', 'The request body is no record of this API.');
  }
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
    // Who is still sending hears no answer: the rest is read, and not kept.
    if (size <= MAX_BODY_BYTES) chunks.push(chunk);
  }
  if (size > MAX_BODY_BYTES) throw new ApiError(413, 'BODY_TOO_LARGE', 'The request is too large.');
  const text = Buffer.concat(chunks).toString('utf8');
  if (!text.trim()) return undefined;
  const isForm = request.headers['content-type']?.includes('x-www-form-urlencoded');
  const body = isForm ? Object.fromEntries(new URLSearchParams(text)) : parseJson(text);
  checkBody(body);
  return body;
}

/** The address, and its path in plain letters. */
function parseUrl({ url = '/', headers }: IncomingMessage) {
  try {
    const address = new URL(url, `http://${headers.host ?? 'localhost'}`);
    return { address, path: decodeURIComponent(address.pathname) };
  } catch {
    throw new ApiError(400, 'UNREADABLE_PATH', 'The address cannot be read.', 'FIX');
  }
}

/** The browser build runs on another port, and asks first for every header of its own. */
function corsHeaders(request: IncomingMessage): Record<string, string> {
  return {
    'access-control-allow-origin': '*',
    'access-control-allow-methods': 'GET, POST, PUT, OPTIONS',
    'access-control-allow-headers': request.headers['access-control-request-headers'] ?? '*',
    'access-control-expose-headers': 'geo_info, date',
    'access-control-max-age': '86400',
  };
}

function write(response: ServerResponse, answer: ApiResponse, headers: Record<string, string>) {
  const [type, content] =
    answer.file !== undefined
      ? [answer.file.type, answer.file.bytes]
      : answer.html !== undefined
        ? ['text/html; charset=utf-8', answer.html]
        : answer.text !== undefined
          ? ['text/plain; charset=utf-8', answer.text]
          : ['application/json; charset=utf-8', JSON.stringify(answer.json ?? null)];
  const isPacked =
    /json|text|svg/.test(type) &&
    content.length > MIN_GZIP_LENGTH &&
    /\bgzip\b/.test(String(response.req.headers['accept-encoding']));
  response.writeHead(answer.status ?? 200, {
    'content-type': type,
    vary: 'accept-encoding',
    ...(isPacked && { 'content-encoding': 'gzip' }),
    ...headers,
    ...answer.headers,
  });
  response.end(isPacked ? gzipSync(content, { level: 1 }) : content);
}

export function createListener(endpoints: Endpoint[], world: AirlineState) {
  const find = createRouter(endpoints);

  async function answer(request: IncomingMessage): Promise<ApiResponse> {
    const method = request.method ?? 'GET';
    const { address, path } = parseUrl(request);
    const found = find(method === 'HEAD' ? 'GET' : method, path);
    if (!found)
      throw new ApiError(404, 'ROUTE_NOT_FOUND', `Nothing answers ${method} here.`, 'ABORT');
    const call: ApiRequest = {
      method,
      path: address.pathname,
      origin: address.origin,
      params: found.params,
      query: address.searchParams,
      headers: Object.fromEntries(
        Object.entries(request.headers).map(([name, value]) => [name, String(value)]),
      ),
      body: await readBody(request),
    };
    checkAccess(found.endpoint.access, call, world);
    return (await injectFault(call)) ?? found.endpoint.answer(call, world);
  }

  return async (request: IncomingMessage, response: ServerResponse) => {
    const headers = { ...corsHeaders(request), date: world.now().toUTCString() };
    if (request.method === 'OPTIONS') {
      response.writeHead(204, headers).end();
      return;
    }
    try {
      const reply = await answer(request);
      if (reply.dropsConnection) response.destroy();
      else write(response, reply, headers);
    } catch (error) {
      // Whoever has gone needs no answer.
      if (response.destroyed) return;
      if (!(error instanceof ApiError)) console.error(error);
      const refusal =
        error instanceof ApiError
          ? error
          : new ApiError(500, 'UNEXPECTED', 'The local airline failed.', 'ABORT', true);
      write(response, { status: refusal.status, json: refusal.document() }, headers);
    }
  };
}
