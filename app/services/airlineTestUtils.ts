import { runInThisContext } from 'node:vm';

import { createAirline } from '../../backend/airline';
import { DEMO_PASSWORD } from '../../backend/demo/members';

interface SentRequest {
  method: string;
  path: string;
  headers: Record<string, string>;
  body?: unknown;
}

type RequestMatcher = (request: SentRequest) => boolean;
type DelayedPart = 'request' | 'response';
type FaultHandler = (request: SentRequest, signal: AbortSignal) => Promise<Response> | undefined;

// The `fetch` of Jest's environment reaches no server.
const nodeFetch = runInThisContext('fetch') as typeof fetch;
const NodeResponse = runInThisContext('Response') as typeof Response;

/**
 * Lets everything that waits for a response continue. It counts turns of the event loop, because a
 * fixed time can be too short on a busy machine.
 */
const flushEventLoop = async () => {
  for (let turn = 0; turn < 20; turn += 1) await new Promise((resolve) => setTimeout(resolve, 1));
};

/**
 * Starts a local airline and sends the app's requests to it. Call it before the modules under test
 * are loaded, because they read the URL at that moment.
 */
export async function connectToAirline(options?: Parameters<typeof createAirline>[0]) {
  let airline = createAirline(options);
  let airlineUrl = await airline.listen();
  process.env.EXPO_PUBLIC_AIRLINE_URL = airlineUrl;
  const requests: SentRequest[] = [];
  let handleFault: FaultHandler | undefined;
  let sentCount = 0;
  let settledCount = 0;
  const delays: { matches: RequestMatcher; released: Promise<void>; delayedPart: DelayedPart }[] =
    [];

  /** Returns a function that waits until the request, or its response, may continue. */
  const findDelay = (request: SentRequest) => {
    const index = delays.findIndex(({ matches }) => matches(request));
    const [delay] = index < 0 ? [] : delays.splice(index, 1);
    return async (delayedPart: DelayedPart) => {
      if (delay?.delayedPart !== delayedPart) return;
      settledCount += 1;
      await delay.released;
      settledCount -= 1;
    };
  };

  globalThis.fetch = async (url, init = {}) => {
    const { pathname, search } = new URL(String(url));
    const headers = Object.entries(init.headers as Record<string, string>);
    const request: SentRequest = {
      method: init.method ?? 'GET',
      path: pathname + search,
      headers: Object.fromEntries(headers.map(([name, value]) => [name.toLowerCase(), value])),
      body: init.body ? JSON.parse(String(init.body)) : undefined,
    };
    requests.push(request);
    const waitIfDelayed = findDelay(request);
    sentCount += 1;
    try {
      await waitIfDelayed('request');
      const forward = () => nodeFetch(new URL(request.path, airlineUrl), init);
      const response = await (handleFault?.(request, init.signal!) ?? forward());
      await waitIfDelayed('response');
      return response;
    } finally {
      settledCount += 1;
    }
  };

  /**
   * Resolves when every request has a response or is held back, including requests that follow from
   * a response.
   */
  const waitForResponses = async () => {
    let countBefore: number;
    do {
      countBefore = sentCount;
      await flushEventLoop();
    } while (sentCount > countBefore || sentCount > settledCount);
  };

  const forwardRequest = ({ method, path, headers, body }: SentRequest): Promise<Response> =>
    nodeFetch(new URL(path, airlineUrl), {
      method,
      headers,
      body: body ? JSON.stringify(body) : undefined,
    });

  return {
    requests,
    getRequestsTo: (text: string) => requests.filter(({ path }) => path.includes(text)),
    /** Sets a function that may respond to requests in place of the airline; undefined removes it. */
    setFault: (handler?: FaultHandler) => {
      handleFault = handler;
    },
    forwardRequest,
    /** Forwards a saved cart without its seats and extras, as an airline that leaves them out. */
    saveWithoutItems: (request: SentRequest): Promise<Response> =>
      forwardRequest({
        ...request,
        body: JSON.parse(
          JSON.stringify(request.body, (name, value: unknown) =>
            name === 'ancillaries' || name === 'segmentChoices' ? undefined : value,
          ),
        ),
      }),
    /**
     * Lets the airline process the next request whose path contains the text, but loses its response.
     * All later requests fail, too, until `setFault` ends it.
     */
    loseResponse: (text: string) => {
      const lose = () => Promise.reject(new TypeError('The connection is lost'));
      handleFault = (request) => {
        if (!request.path.includes(text)) return undefined;
        handleFault = lose;
        return forwardRequest(request).then(lose);
      };
    },
    /**
     * Holds back the next matching request, or the response to it, until the returned function is
     * called.
     */
    delayResponse: (
      pathOrMatcher: string | RequestMatcher,
      delayedPart: DelayedPart = 'response',
    ): (() => void) => {
      const matches: RequestMatcher =
        typeof pathOrMatcher === 'string'
          ? ({ path }) => path.includes(pathOrMatcher)
          : pathOrMatcher;
      let release = () => {};
      delays.push({
        matches,
        delayedPart,
        released: new Promise((resolve) => (release = resolve)),
      });
      return release;
    },
    waitForResponses,
    restart: async () => {
      await waitForResponses();
      await airline.close();
      airline = createAirline(options);
      airlineUrl = await airline.listen();
      handleFault = undefined;
      delays.length = 0;
      // The new airline does not accept the app's current tokens.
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

export const createCredentials = (riviDidazoNumber: string, remember = false) => ({
  storefront: 'mx',
  riviDidazoNumber,
  password: DEMO_PASSWORD,
  remember,
});

export const respondWith = async (text: string, status = 200): Promise<Response> =>
  new NodeResponse(text, { status });

export const neverRespond = (signal: AbortSignal): Promise<Response> =>
  new Promise((_, reject) =>
    signal.addEventListener('abort', () => reject(new Error('The request was aborted'))),
  );
