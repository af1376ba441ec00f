import { isConnected } from '#/platform/network';
import { waitForConnection } from '#/platform/network/waitForConnection';
import { isRecord } from '#/services/http';
import type { ApiFailure } from '#/services/incidents';
import { isSessionLost } from '#/services/memberSession';

/** Whoever has pressed the button waits this long at most, in milliseconds. */
const ORDER_RESULT_TIMEOUT_MS = 5 * 60_000;
const POLL_INTERVAL_MS = 2500;

/** The airline's own words for a payment of which only its people can say what became. */
export const POSSIBLY_CHARGED = {
  code: '22111322',
  actionable: 'ABORT',
} as const satisfies ApiFailure;

/** What the airline advises when it has failed itself, and cannot tell what became of the order. */
const RETRYABLE_ACTIONABLE_CODES: readonly unknown[] = ['RETRY', 'CONTINUE'];

/**
 * Whether the airline may have carried the order out all the same: the connection was lost, or a gateway or a server that
 * has failed has answered. Without a token or a session nothing was sent.
 */
const isResultUnknown = (failure: unknown): boolean => {
  if (!isRecord(failure)) return true;
  if (failure.authError === true || isSessionLost(failure)) return false;
  const status = Number(failure.responseStatus) || 0;
  if (status >= 500 && RETRYABLE_ACTIONABLE_CODES.includes(failure.actionable)) return true;
  return !failure.code && !(status >= 400 && status < 500);
};

/** Asks again and again, as soon as there is a connection. Answers nothing when nobody can wait any longer. */
const pollUntilKnown = async <Answer>(
  ask: () => Promise<Answer | undefined>,
  start: number,
): Promise<Answer | undefined> => {
  for (;;) {
    const left = ORDER_RESULT_TIMEOUT_MS - (performance.now() - start);
    if (left <= 0) return undefined;
    await waitForConnection(isConnected() ? POLL_INTERVAL_MS : left);
    const answer = await ask();
    if (answer !== undefined) return answer;
  }
};

/**
 * Sends an order that pays. It leaves the phone once, as an airline may charge for each one that comes. Where the answer
 * is lost, `find` looks for what became of it: it answers nothing while that is not known, and rejects with a refusal.
 */
export const sendPayment = async <Answer>(
  send: () => Promise<Answer>,
  find: () => Promise<Answer | undefined>,
): Promise<Answer> => {
  const start = performance.now();
  try {
    return await send();
  } catch (failure) {
    if (!isResultUnknown(failure)) throw failure;
  }
  const answer = await pollUntilKnown(find, start);
  if (answer === undefined) throw { ...POSSIBLY_CHARGED, hasNoResponse: true } satisfies ApiFailure;
  return answer;
};

/** Sends an order in which nothing is due until the airline has answered: twice, it costs nothing either. */
export const sendFreeOrder = async <Answer>(send: () => Promise<Answer>): Promise<Answer> => {
  const start = performance.now();
  let last: unknown;
  const attempt = async () => {
    try {
      return await send();
    } catch (failure) {
      if (!isResultUnknown(failure)) throw failure;
      last = failure;
      return undefined;
    }
  };
  const answer = (await attempt()) ?? (await pollUntilKnown(attempt, start));
  if (answer === undefined) throw last;
  return answer;
};
