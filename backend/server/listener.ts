import type { IncomingMessage, ServerResponse } from 'node:http';
import { gzipSync } from 'node:zlib';
import type { World } from '../world';
import { MARKS } from '../memory/text';
import { provokedFault } from '../faults';
import { checkAccess } from './access';
import { type Answer, Refusal } from './answers';
import type { Call } from './call';
import type { Endpoint } from './endpoints';
import { createRouter } from './router';

/** Below this, packing an answer saves nothing. */
const SMALLEST_PACKED = 1000;

const LARGEST_BODY = 5_000_000;

/** Far more than any record of the API. */
const DEEPEST_BODY = 60;

const LONGEST_LIST = 1000;

/** Refuses what the airline could not keep and read again, and what would keep it busy for minutes. */
function checkBody(value: unknown, depth = 0) {
  if (typeof value !== 'object' || value === null) return;
  const isTooLarge = depth > DEEPEST_BODY || (Array.isArray(value) && value.length > LONGEST_LIST);
  if (isTooLarge || MARKS.some((name) => Object.hasOwn(value, name))) {
    throw new Refusal(400, 'UNREADABLE_BODY', 'The request body is no record of this API.');
  }
  for (const part of Object.values(value)) checkBody(part, depth + 1);
}

const parseJson = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    throw new Refusal(400, 'UNREADABLE_BODY', 'The request body is not JSON.');
  }
};

async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    // Who is still sending hears no answer: the rest is read, and not kept.
    if (size <= LARGEST_BODY) chunks.push(chunk);
  }
  if (size > LARGEST_BODY) throw new Refusal(413, 'BODY_TOO_LARGE', 'The request is too large.');
  const text = Buffer.concat(chunks).toString('utf8');
  if (!text.trim()) return undefined;
  const isForm = request.headers['content-type']?.includes('x-www-form-urlencoded');
  const body = isForm ? Object.fromEntries(new URLSearchParams(text)) : parseJson(text);
  checkBody(body);
  return body;
}

/** The address, and its path in plain letters. */
function readAddress({ url = '/', headers }: IncomingMessage) {
  try {
    const address = new URL(url, `http://${headers.host ?? 'localhost'}`);
    return { address, path: decodeURIComponent(address.pathname) };
  } catch {
    throw new Refusal(400, 'UNREADABLE_PATH', 'The address cannot be read.', 'FIX');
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

function write(response: ServerResponse, answer: Answer, headers: Record<string, string>) {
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
    content.length > SMALLEST_PACKED &&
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

export function createListener(endpoints: Endpoint[], world: World) {
  const find = createRouter(endpoints);

  async function answer(request: IncomingMessage): Promise<Answer> {
    const method = request.method ?? 'GET';
    const { address, path } = readAddress(request);
    const found = find(method === 'HEAD' ? 'GET' : method, path);
    if (!found)
      throw new Refusal(404, 'ROUTE_NOT_FOUND', `Nothing answers ${method} here.`, 'ABORT');
    const call: Call = {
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
    return (await provokedFault(call)) ?? found.endpoint.answer(call, world);
  }

  return async (request: IncomingMessage, response: ServerResponse) => {
    const headers = { ...corsHeaders(request), date: world.now().toUTCString() };
    if (request.method === 'OPTIONS') {
      response.writeHead(204, headers).end();
      return;
    }
    try {
      const reply = await answer(request);
      if (reply.isCut) response.destroy();
      else write(response, reply, headers);
    } catch (error) {
      // Whoever has gone needs no answer.
      if (response.destroyed) return;
      if (!(error instanceof Refusal)) console.error(error);
      const refusal =
        error instanceof Refusal
          ? error
          : new Refusal(500, 'UNEXPECTED', 'The local airline failed.', 'ABORT', true);
      write(response, { status: refusal.status, json: refusal.document() }, headers);
    }
  };
}
