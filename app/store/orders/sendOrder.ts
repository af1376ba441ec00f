import { isConnected } from '#/platform/network';
import { waitForConnection } from '#/platform/network/waitForConnection';
import { type ApiFailure, actionableCodes } from '#/services/incidents';
import { getPaymentVerdict, type PaymentEvidence } from '#/services/paymentVerdict';

/** How long the user waits for the result at most. */
const ORDER_RESULT_TIMEOUT_MS = 5 * 60_000;
const POLL_INTERVAL_MS = 2500;

type Lookup<Response> = PaymentEvidence & { response?: Response };

/** An airline that knows nothing of the order now won't know more in a moment. */
export const canBeAskedAgain = (evidence: PaymentEvidence): boolean =>
  'failure' in evidence || evidence.orderedCount > 0;

/**
 * Sends an order that pays. It leaves the device once, because the airline may charge for each one that arrives. If the
 * response doesn't tell whether it was charged, `lookUp` finds out. Rejects with the verdict unless it was paid.
 */
export const sendPayment = async <Response>(
  send: () => Promise<Response>,
  lookUp: () => Promise<Lookup<Response> | undefined>,
): Promise<Response> => {
  const start = performance.now();
  let failure: ApiFailure;
  try {
    return await send();
  } catch (error) {
    failure = error as ApiFailure;
  }
  let evidence: Lookup<Response> = { failure };
  // The airline itself can't tell now: it is asked once more, and the user doesn't have to wait.
  const isDoubted = failure.actionable === actionableCodes.ABORT;
  while (getPaymentVerdict(evidence) === 'unknown' && canBeAskedAgain(evidence)) {
    const timeLeft = ORDER_RESULT_TIMEOUT_MS - (performance.now() - start);
    if (timeLeft <= 0) break;
    if (!isDoubted) await waitForConnection(isConnected() ? POLL_INTERVAL_MS : timeLeft);
    evidence = (await lookUp()) ?? evidence;
    if (isDoubted) break;
  }
  const verdict = getPaymentVerdict(evidence);
  if (verdict === 'paid' && evidence.response) return evidence.response;
  if ('failure' in evidence) failure = evidence.failure as ApiFailure;
  throw { ...failure, isUnsent: verdict === 'notSent', verdict } satisfies ApiFailure;
};

/** Sends an order that costs nothing, again and again until the airline has answered. */
export const sendFreeOrder = <Response>(send: () => Promise<Response>): Promise<Response> =>
  sendPayment(send, () =>
    send().then(
      (response) => ({ response, orderedCount: 1, foundCount: 1, age: 0 }),
      (failure: unknown) => ({ failure }),
    ),
  );
