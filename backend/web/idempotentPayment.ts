import { randomUUID } from 'node:crypto';
import { type Price, getTotal } from '../sales/money';
import { priceChangedError } from '../sales/payment';
import { type ApiResponse, redirectTo } from '../server/responses';
import { isSameName } from '../trips/ticketName';
import type { Traveler, Trip } from '../trips/types';
import { hiddenInput, type Page, type PageContext, getParam } from './pageContext';

/** Marks a form as one payment of the price that it shows. A declined one keeps its mark. */
export function paymentKeyInputs(visit: PageContext, price: Price): string {
  const mark = findPurchasedTrip(visit) ? '' : getParam(visit, 'payment');
  return (
    hiddenInput('payment', mark || randomUUID()) + hiddenInput('price', String(getTotal(price)))
  );
}

/** The trip for which the form that was sent has paid before. */
export function findPurchasedTrip(visit: PageContext): Trip | undefined {
  const { orders, trips } = visit.state;
  const answer: ApiResponse | undefined = orders.findConfirmation(getParam(visit, 'payment'));
  const [, query] = (answer?.headers?.location ?? '').split('?');
  return trips.byCode(new URLSearchParams(query).get('pnr') ?? '');
}

/** Whether a paid form has other names by now: whoever goes back to it may want the same flights for a friend. */
function hasOtherPassengers(visit: PageContext): boolean {
  const { travellers = [] } = findPurchasedTrip(visit) ?? {};
  const isNamed = ({ id, ...traveler }: Traveler) =>
    (['firstName', 'lastName'] as const).every((name) =>
      isSameName(traveler[name], getParam(visit, name + id)),
    );
  return getParam(visit, 'firstName1') !== '' && !travellers.every(isNamed);
}

/**
 * A payment that is sent again pays nothing again: it gets the answer of the first time, also once nothing of it is on
 * sale any more. One that has failed can be sent anew, and one for other people is shown anew.
 */
export async function respondOnce(visit: PageContext, page: Page): Promise<ApiResponse> {
  const { orders, payments } = visit.state;
  const mark = visit.call.method === 'POST' && getParam(visit, 'payment');
  if (!mark) return page(visit);
  if (hasOtherPassengers(visit)) return page({ ...visit, call: { ...visit.call, method: 'GET' } });
  const known = orders.findConfirmation(mark) ?? payments.get(mark);
  if (known) return known;
  const answer = Promise.resolve(page(visit)).finally(() => payments.delete(mark));
  payments.set(mark, answer);
  return answer;
}

/**
 * Pays what the visitor saw, and leads them to what they have bought. One whose price is no longer right is shown anew.
 * While the bank has not said whether it charged the card, the same form charges nothing more.
 */
export async function payShownPrice(
  visit: PageContext,
  price: Price,
  pay: () => Promise<string>,
): Promise<ApiResponse> {
  const mark = getParam(visit, 'payment');
  if (!mark || getParam(visit, 'price') !== String(getTotal(price))) throw priceChangedError();
  return visit.state.orders.placeOnce(mark, true, async () => redirectTo(await pay()));
}
