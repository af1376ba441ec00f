import { isConnected } from '#/platform/network';
import { waitForConnection } from '#/platform/network/waitForConnection';
import type { Order } from '#/models/purchases/order';
import { ApiService } from '#/services/ApiService';
import {
  type ApiFailure,
  actionableCodes,
  getIncidentFromAPI,
  isServerUnavailable,
} from '#/services/incidents';
import {
  getPaymentVerdict,
  isChargeUncertain,
  type PaymentEvidence,
} from '#/services/paymentVerdict';
import type { RootState, StoreAccess } from '#/store/asyncActions';
import { getLanguage, getStorefront, getUserToken } from '#/store/sessionSelectors';

import { isPaymentInBackground } from './orderSelectors';

const ORDER_RESULT_TIMEOUT_MS = 5 * 60_000;
const POLL_INTERVAL_MS = 2500;

const waitForRetry = async (start: number): Promise<boolean> => {
  const timeLeft = ORDER_RESULT_TIMEOUT_MS - (performance.now() - start);
  if (timeLeft > 0) await waitForConnection(isConnected() ? POLL_INTERVAL_MS : timeLeft);
  return timeLeft > 0;
};

export const lookUpOrder = (order: Order, state: RootState) =>
  ApiService.lookUpOrder(order, {
    storefront: getStorefront(state),
    language: getLanguage(state),
    userToken: getUserToken(state),
  });

type FoundOrder = NonNullable<Awaited<ReturnType<typeof lookUpOrder>>>;

/** An airline that knows nothing of the order now won't know more in a moment. */
export const canBeAskedAgain = (evidence: PaymentEvidence): boolean =>
  'failure' in evidence || evidence.orderedCount > 0;

/**
 * Sends an order that pays. It leaves the device once, because the airline may charge for each one
 * that arrives. If the response doesn't tell whether it was charged, the airline is asked until the
 * user leaves. Rejects with the verdict unless the order was paid and `readResponse` finds its
 * confirmation.
 */
export const sendPayment = async <Response>(
  order: Order,
  send: () => Promise<Response>,
  readResponse: (found: FoundOrder) => Response | undefined,
  { getState }: StoreAccess,
): Promise<Response> => {
  const start = performance.now();
  let failure: ApiFailure;
  try {
    return await send();
  } catch (error) {
    failure = error as ApiFailure;
  }
  let evidence: PaymentEvidence = { failure };
  // The airline itself can't tell now: it is asked once more, and the user doesn't have to wait.
  const isUncertain = isChargeUncertain(getIncidentFromAPI(failure));
  while (getPaymentVerdict(evidence) === 'unknown' && canBeAskedAgain(evidence)) {
    if (!isUncertain && !(await waitForRetry(start))) break;
    if (isPaymentInBackground(getState(), order)) break;
    const found = await lookUpOrder(order, getState());
    const response = found && getPaymentVerdict(found) === 'paid' && readResponse(found);
    if (response) return response;
    evidence = found ?? evidence;
    if (isUncertain) break;
  }
  const verdict = getPaymentVerdict(evidence);
  if ('failure' in evidence) failure = evidence.failure as ApiFailure;
  throw { ...failure, isUnsent: verdict === 'notSent', verdict } satisfies ApiFailure;
};

const RETRYABLE: readonly string[] = [actionableCodes.RETRY, actionableCodes.CONTINUE];

export const sendFreeOrder = async <Response>(send: () => Promise<Response>): Promise<Response> => {
  const start = performance.now();
  for (;;) {
    try {
      return await send();
    } catch (failure) {
      const incident = getIncidentFromAPI(failure);
      const canRetry =
        isServerUnavailable(incident) &&
        !incident.isUnsent &&
        RETRYABLE.includes(incident.actionable);
      if (!canRetry || !(await waitForRetry(start))) throw failure;
    }
  }
};
