import { randomUUID } from 'node:crypto';
import { type Price, getTotal } from '../sales/money';
import { priceChangedError } from '../sales/payment';
import { type ApiResponse, redirectTo } from '../server/responses';
import { isSameName } from '../trips/ticketName';
import type { Traveler, Trip } from '../trips/types';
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

export function findPurchasedTrip(context: PageContext): Trip | undefined {
  const { orders, trips } = context.state;
  const response: ApiResponse | undefined = orders.findConfirmation(getParam(context, 'payment'));
  const [, query] = (response?.headers?.location ?? '').split('?');
  return trips.byCode(new URLSearchParams(query).get('pnr') ?? '');
}

/**
 * True if the names have changed since the payment: the visitor may have gone back to book the same
 * flights for other travelers.
 */
function hasOtherPassengers(context: PageContext): boolean {
  const { travellers = [] } = findPurchasedTrip(context) ?? {};
  const isUnchanged = ({ id, ...traveler }: Traveler) =>
    (['firstName', 'lastName'] as const).every((name) =>
      isSameName(traveler[name], getParam(context, name + id)),
    );
  return getParam(context, 'firstName1') !== '' && !travellers.every(isUnchanged);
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
