import { isConnected } from '#/platform/network';
import { nextConnection } from '#/platform/network/nextConnection';

import { isRecord } from '../http';
import { isLockedOut } from '../memberSession';

/** A person who has pressed "pay" waits this long at most, in milliseconds. */
const PATIENCE = 5 * 60_000;
const PAUSE = 2500;

/** The airline's own words for a payment of which nobody can say what became of it. */
const PERHAPS_CHARGED = { code: '22111322', actionable: 'ABORT' } as const;

/** What the airline advises when it has failed itself, and cannot tell what became of the order. */
const ASKS_AGAIN: readonly unknown[] = ['RETRY', 'CONTINUE'];

/**
 * Whether the airline has said what it did. A lost connection, a gateway's page or a server that has failed says
 * nothing, and a request turned away without a word of the airline's own says nothing of an earlier one.
 */
const isAnswer = (failure: unknown, isFirst: boolean): boolean => {
  if (!isRecord(failure)) return false;
  const status = Number(failure.responseStatus);
  if (status >= 500 && ASKS_AGAIN.includes(failure.actionable)) return false;
  return Boolean(failure.code) || (isFirst && status >= 400 && status < 500);
};

/**
 * Sends an order that pays a cart until the airline has answered it. The airline charges a cart
 * once: sent again, the order answers what became of it, so nobody is left to guess and pay twice.
 */
export async function sendUntilAnswered<Answer>(
  send: () => Promise<Answer>,
  { isPayment = true } = {},
): Promise<Answer> {
  const start = performance.now();
  let isOpen = false;
  const giveUp = (failure: unknown) => (isPayment ? { ...PERHAPS_CHARGED } : failure);
  for (;;) {
    try {
      return await send();
    } catch (failure) {
      // No further try would be let in. An earlier one may have arrived.
      if (isLockedOut(failure)) throw isOpen ? giveUp(failure) : failure;
      const isRefusedToken = isRecord(failure) && failure.authError === true;
      // Without a token nothing was sent, but an earlier try may have been.
      if (isRefusedToken ? !isOpen : isAnswer(failure, !isOpen)) throw failure;
      isOpen = true;
      const left = PATIENCE - (performance.now() - start);
      if (left <= 0) throw giveUp(failure);
      await nextConnection(isConnected() ? PAUSE : left);
    }
  }
}
