import { randomUUID } from 'node:crypto';
import { type Price, getTotal } from '../sales/money';
import { priceChangedError } from '../sales/payment';
import { type ApiResponse, redirectTo } from '../server/responses';
import { isSameName } from '../trips/ticketName';
import type { Trip } from '../trips/types';
import { hiddenInput, type Page, type PageContext, getParam } from './pageContext';

/**
 * These inputs identify the form and the price that it shows, so that it can pay only once. After a
 * declined payment, the id stays the same.
 */
export function paymentKeyInputs(context: PageContext, price: Price): string {
  const paymentId = findPurchasedTrip(context) ? '' : getParam(context, 'payment');
  return (
    hiddenInput('payment', paymentId || randomUUID()) +
    hiddenInput('price', String(getTotal(price)))
  );
}

interface Purchase {
  trip: Trip;
  /** The page that confirms the purchase. */
  url: string;
}

function findPurchase({ state }: PageContext, paymentId: string): Purchase | undefined {
  const response: ApiResponse | undefined = state.orders.findConfirmation(paymentId);
  const url = response?.headers?.location ?? '';
  const trip = state.trips.byCode(new URLSearchParams(url.split('?')[1]).get('pnr') ?? '');
  return trip && { trip, url };
}

export const findPurchasedTrip = (context: PageContext): Trip | undefined =>
  findPurchase(context, getParam(context, 'payment'))?.trip;

const PAYMENT_COOKIE = 'payment';

/**
 * Attribute of a form that sells a new trip. The browser remembers which form it has submitted, so
 * that the visitor finds the trip even if the response is lost.
 */
export const rememberPaymentAttribute = `onsubmit="document.cookie = '${PAYMENT_COOKIE}=' + this.payment.value + '; path=/; SameSite=Lax'"`;

/**
 * Returns what the visitor has bought last in this browser. Waits for a payment that is still
 * running. A member's purchase is not shown to the next user of the browser.
 */
export async function findLastPurchase(
  context: PageContext,
  ffNumber = '',
): Promise<Purchase | undefined> {
  const cookies = (context.request.headers.cookie ?? '').split('; ');
  const paymentId = cookies
    .find((cookie) => cookie.startsWith(`${PAYMENT_COOKIE}=`))
    ?.split('=')[1];
  if (!paymentId) return undefined;
  // A payment must not wait for itself.
  if (context.request.method !== 'POST') await context.state.payments.get(paymentId);
  const purchase = findPurchase(context, paymentId);
  const { members } = purchase?.trip ?? {};
  return !members?.size || members.has(ffNumber) ? purchase : undefined;
}

export const isForEnteredPassengers = (context: PageContext, { travellers }: Trip): boolean =>
  travellers.every(({ id, ...traveler }) =>
    (['firstName', 'lastName'] as const).every((name) =>
      isSameName(traveler[name], getParam(context, name + id)),
    ),
  );

/**
 * True if the names have changed since the payment: the visitor may have gone back to book the same
 * flights for other travelers.
 */
function hasOtherPassengers(context: PageContext): boolean {
  const trip = findPurchasedTrip(context);
  return (
    trip !== undefined &&
    getParam(context, 'firstName1') !== '' &&
    !isForEnteredPassengers(context, trip)
  );
}

/**
 * If a payment form is submitted twice, returns the first response again, even if the flights are
 * no longer on sale. A failed payment can be repeated. If the passengers have changed, the form is
 * shown again instead.
 */
export async function respondOnce(context: PageContext, page: Page): Promise<ApiResponse> {
  const { orders, payments } = context.state;
  const paymentId = context.request.method === 'POST' && getParam(context, 'payment');
  if (!paymentId) return page(context);
  if (hasOtherPassengers(context))
    return page({ ...context, request: { ...context.request, method: 'GET' } });
  const previousResponse = orders.findConfirmation(paymentId) ?? payments.get(paymentId);
  if (previousResponse) return previousResponse;
  const response = Promise.resolve(page(context)).finally(() => payments.delete(paymentId));
  payments.set(paymentId, response);
  return response;
}

/**
 * Charges the price that the visitor has seen, and redirects to what was bought. Throws if the
 * price has changed. While it is unknown whether the card was charged, the same form does not
 * charge again.
 */
export async function payShownPrice(
  context: PageContext,
  price: Price,
  pay: () => Promise<string>,
): Promise<ApiResponse> {
  const paymentId = getParam(context, 'payment');
  if (!paymentId || getParam(context, 'price') !== String(getTotal(price)))
    throw priceChangedError();
  return context.state.orders.placeOnce(paymentId, true, async () => redirectTo(await pay()));
}
