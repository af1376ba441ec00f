import { isConnected } from '#/platform/network';
import { nextConnection } from '#/platform/network/nextConnection';
import { isRecord } from '#/services/http';
import type { ApiFailure } from '#/services/incidents';
import { isLockedOut } from '#/services/memberSession';

/** Whoever has pressed the button waits this long at most, in milliseconds. */
const PATIENCE = 5 * 60_000;
const PAUSE = 2500;

/** The airline's own words for a payment of which only its people can say what became. */
export const PERHAPS_CHARGED = {
  code: '22111322',
  actionable: 'ABORT',
} as const satisfies ApiFailure;

/** What the airline advises when it has failed itself, and cannot tell what became of the order. */
const ASKS_AGAIN: readonly unknown[] = ['RETRY', 'CONTINUE'];

/**
 * Whether the airline may have carried the order out all the same: the connection was lost, or a gateway or a server that
 * has failed has answered. Without a token or a session nothing was sent.
 */
const isUnanswered = (failure: unknown): boolean => {
  if (!isRecord(failure)) return true;
  if (failure.authError === true || isLockedOut(failure)) return false;
  const status = Number(failure.responseStatus) || 0;
  if (status >= 500 && ASKS_AGAIN.includes(failure.actionable)) return true;
  return !failure.code && !(status >= 400 && status < 500);
};

/** Asks again and again, as soon as there is a connection. Answers nothing when nobody can wait any longer. */
const askUntilKnown = async <Answer>(
  ask: () => Promise<Answer | undefined>,
  start: number,
): Promise<Answer | undefined> => {
  for (;;) {
    const left = PATIENCE - (performance.now() - start);
    if (left <= 0) return undefined;
    await nextConnection(isConnected() ? PAUSE : left);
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
    if (!isUnanswered(failure)) throw failure;
  }
  const answer = await askUntilKnown(find, start);
  if (answer === undefined) throw { ...PERHAPS_CHARGED, isUnanswered: true } satisfies ApiFailure;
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
      if (!isUnanswered(failure)) throw failure;
      last = failure;
      return undefined;
    }
  };
  const answer = (await attempt()) ?? (await askUntilKnown(attempt, start));
  if (answer === undefined) throw last;
  return answer;
};
