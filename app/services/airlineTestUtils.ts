import { runInThisContext } from 'node:vm';

import { createAirline } from '../../backend/airline';
import { DEMO_PASSWORD } from '../../backend/demo/members';

interface SentRequest {
  method: string;
  /** Path and query. */
  path: string;
  /** By name in small letters. */
  headers: Record<string, string>;
  body?: unknown;
}

type RequestMatcher = (request: SentRequest) => boolean;
type Direction = 'there' | 'back';
type FaultHandler = (request: SentRequest, signal: AbortSignal) => Promise<Response> | undefined;

// Jest's own `fetch` reaches nothing.
const nodeFetch = runInThisContext('fetch') as typeof fetch;
const NodeResponse = runInThisContext('Response') as typeof Response;

/** Lets all that waits for an answer go on. It takes turns, not time: on a busy machine that runs out first. */
const flushEventLoop = async () => {
  for (let turn = 0; turn < 20; turn += 1) await new Promise((resolve) => setTimeout(resolve, 1));
};

/**
 * Starts a local airline and lets the app's requests reach it. Call it before the modules under
 * test load: they read the addresses when they do.
 */
export async function connectToAirline(options?: Parameters<typeof createAirline>[0]) {
  let airline = createAirline(options);
  let home = await airline.listen();
  process.env.EXPO_PUBLIC_AIRLINE_URL = home;
  const requests: SentRequest[] = [];
  let fault: FaultHandler | undefined;
  let sent = 0;
  let answered = 0;
  const held: { isMeant: RequestMatcher; until: Promise<void>; way: Direction }[] = [];

  /** Lets the request wait on the way on which it is held back, if it is. */
  const holdUp = (request: SentRequest) => {
    const place = held.findIndex(({ isMeant }) => isMeant(request));
    const [hold] = place < 0 ? [] : held.splice(place, 1);
    return async (way: Direction) => {
      if (hold?.way !== way) return;
      answered += 1;
      await hold.until;
      answered -= 1;
    };
  };

  globalThis.fetch = async (address, init = {}) => {
    const { pathname, search } = new URL(String(address));
    const headers = Object.entries(init.headers as Record<string, string>);
    const request: SentRequest = {
      method: init.method ?? 'GET',
      path: pathname + search,
      headers: Object.fromEntries(headers.map(([name, value]) => [name.toLowerCase(), value])),
      body: init.body ? JSON.parse(String(init.body)) : undefined,
    };
    requests.push(request);
    const waitOn = holdUp(request);
    sent += 1;
    try {
      await waitOn('there');
      const reach = () => nodeFetch(new URL(request.path, home), init);
      const answer = await (fault?.(request, init.signal!) ?? reach());
      await waitOn('back');
      return answer;
    } finally {
      answered += 1;
    }
  };

  /** Settles when every request is answered or held up, also those that have followed from an answer. */
  const whenQuiet = async () => {
    let before: number;
    do {
      before = sent;
      await flushEventLoop();
    } while (sent > before || sent > answered);
  };

  const carryOut = ({ method, path, headers, body }: SentRequest): Promise<Response> =>
    nodeFetch(new URL(path, home), {
      method,
      headers,
      body: body ? JSON.stringify(body) : undefined,
    });

  return {
    requests,
    /** Requests whose path holds the text. */
    sentTo: (text: string) => requests.filter(({ path }) => path.includes(text)),
    /** Answers some requests in the airline's place; nothing ends it. */
    setFault: (next?: FaultHandler) => {
      fault = next;
    },
    /** The airline's own answer, for a fault that changes it. */
    carryOut,
    /** Loses the connection while the airline carries out a request whose path holds the text, until `setFault` ends it. */
    loseAnswer: (text: string) => {
      const lose = () => Promise.reject(new TypeError('The connection is lost'));
      fault = (request) => {
        if (!request.path.includes(text)) return undefined;
        fault = lose;
        return carryOut(request).then(lose);
      };
    },
    /**
     * Holds back the answer to the next request whose path holds the text, or that request on its way there, until what
     * this returns is called.
     */
    holdBack: (meant: string | RequestMatcher, way: Direction = 'back'): (() => void) => {
      const isMeant: RequestMatcher =
        typeof meant === 'string' ? ({ path }) => path.includes(meant) : meant;
      let release = () => {};
      held.push({ isMeant, way, until: new Promise((resolve) => (release = resolve)) });
      return release;
    },
    whenQuiet,
    /** Opens another airline in place of this one, which has heard of nobody yet. */
    renew: async () => {
      await whenQuiet();
      await airline.close();
      airline = createAirline(options);
      home = await airline.listen();
      fault = undefined;
      held.length = 0;
      // It knows none of the tokens that the app holds.
      const tokens = await import('./tokens');
      await tokens.OAuthTokenManager.flush();
      await tokens.OAuthTokenManagerMYB.flush();
      await tokens.OAuthTokenManagerCheckIn.flush();
      await tokens.OAuthTokenManagerV1.flush();
      requests.length = 0;
    },
    close: () => airline.close(),
  };
}

/** What a member of the demo signs in with. */
export const createCredentials = (riviDidazoNumber: string, remember = false) => ({
  storefront: 'mx',
  riviDidazoNumber,
  password: DEMO_PASSWORD,
  remember,
});

export const respondWith = async (text: string, status = 200): Promise<Response> =>
  new NodeResponse(text, { status });

/** A server that takes the request and never answers. */
export const neverRespond = (signal: AbortSignal): Promise<Response> =>
  new Promise((_, reject) =>
    signal.addEventListener('abort', () => reject(new Error('The request was given up'))),
  );
