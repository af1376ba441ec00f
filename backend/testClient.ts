/*
 * Starts a local airline for a test and returns a client that speaks to it over HTTP. Starting
 * already fetches an access token and both root documents, so `call` can find an endpoint by its
 * name in the root document, while `send` takes any path. The clock and the authorization texts
 * are shared objects that are read anew on use, so a test can change them between calls.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { createAirline } from './airline';
import type { JsonRecord } from './jsonRecords';

const APP_HEADERS = { 'X-QV-APP': 'test', 'x-clientkey': 'test' };

interface Options {
  query?: Record<string, string | number>;
  headers?: Record<string, string>;
  body?: unknown;
}

interface Reply<Body = JsonRecord> {
  status: number;
  body: Body;
}

/** Closed after the last test, even if it fails: an open server would keep the process alive. */
const openServers = new Set<() => Promise<void>>();
afterAll(async () => {
  for (const close of openServers) await close();
});

export async function startClient(now: Date, file?: string) {
  // The airline reads `clock.now` through a function, so assigning a new date moves its time at
  // once.
  const clock = { now };
  const airline = createAirline({ now: () => clock.now, file });
  const address = await airline.listen();
  const close = async () => {
    // `delete` returns false the second time, so a test may close the airline itself and
    // `afterAll` will not close it again.
    if (openServers.delete(close)) await airline.close();
  };
  openServers.add(close);

  async function send<Body = JsonRecord>(method: string, path: string, options: Options = {}) {
    // The address is ignored if `path` is already a complete URL, as the links of the root
    // documents are.
    const url = new URL(path, address);
    for (const [name, value] of Object.entries(options.query ?? {})) {
      url.searchParams.set(name, String(value));
    }
    const response = await fetch(url, {
      method,
      headers: { ...APP_HEADERS, ...options.headers },
      ...(options.body !== undefined && { body: JSON.stringify(options.body) }),
    });
    const text = await response.text();
    const isJson = response.headers.get('content-type')?.includes('json');
    return { status: response.status, body: (isJson ? JSON.parse(text) : text) as Body };
  }

  const authorization = {
    v1: 'Nimbra realm=test,nimbra_app_id=KestrelApp, nimbra_signature_method=NONE',
    v2: '',
  };
  const fetchAccessToken = async () => {
    const grant = await send<{ grantAccess: string }>('GET', '/api/v1/qv-grant/grantAccess', {
      headers: { Authorization: 'Basic dGVzdDp0ZXN0', access_type: 'client_credentials' },
    });
    authorization.v2 = `Bearer ${grant.body.grantAccess}`;
  };
  // The token must come first, because the root document of version 2 is refused without one.
  await fetchAccessToken();
  const fetchRoot = (version: 'v1' | 'v2') =>
    send<{ _links: Record<string, { href: string }> }>('GET', `/api/${version}/app/`, {
      headers: { authorization: authorization[version] },
    });
  const roots = { v1: (await fetchRoot('v1')).body, v2: (await fetchRoot('v2')).body };

  const request = <Body = JsonRecord>(
    method: 'GET' | 'POST' | 'PUT',
    name: string,
    options: Options = {},
    version: 'v1' | 'v2' = 'v2',
  ): Promise<Reply<Body>> => {
    const href = roots[version]._links[name]?.href;
    if (!href) throw new Error(`The root document has no endpoint ${name}`);
    // Headers in the options come last, so a test can replace the authorization for a single call.
    return send<Body>(method, href, {
      ...options,
      headers: { authorization: authorization[version], ...options.headers },
    });
  };

  return { address, authorization, call: request, clock, close, fetchAccessToken, roots, send };
}

export type Client = Awaited<ReturnType<typeof startClient>>;

export const createReservationHeader = (lastName: string, code: string) => ({
  'X-QV-User-Auth': `PNR name="${lastName}",reservation="${code}"`,
});

/**
 * Resolves when a payment reaches the slow bank, with a function that lets the bank respond. The
 * test must mock `node:timers/promises`.
 */
export const waitForBankRequest = () =>
  new Promise<() => void>((onRequest) => {
    // The mocked wait hands its own `resolve` to the test, and the bank stays silent until the
    // test calls it. Only the next wait is replaced, so call `waitForBankRequest` before the
    // payment is sent.
    const waitForTest = () => new Promise<void>((resolve) => onRequest(resolve));
    jest.mocked(wait).mockImplementationOnce(waitForTest as typeof wait);
  });
