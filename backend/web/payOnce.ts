import { randomUUID } from 'node:crypto';
import { type Price, totalOf } from '../sales/money';
import { priceChanged } from '../sales/payment';
import { type Answer, leadTo } from '../server/answers';
import { isSameName } from '../trips/ticketName';
import type { Traveller, Trip } from '../trips/types';
import { hidden, type Page, type Visit, valueOf } from './visit';

/** Marks a form as one payment of the price that it shows. A declined one keeps its mark. */
export function paymentMark(visit: Visit, price: Price): string {
  const mark = boughtTrip(visit) ? '' : valueOf(visit, 'payment');
  return hidden('payment', mark || randomUUID()) + hidden('price', String(totalOf(price)));
}

/** The trip for which the form that was sent has paid before. */
export function boughtTrip(visit: Visit): Trip | undefined {
  const { orders, trips } = visit.world;
  const answer: Answer | undefined = orders.boughtBy(valueOf(visit, 'payment'));
  const [, query] = (answer?.headers?.location ?? '').split('?');
  return trips.byCode(new URLSearchParams(query).get('pnr') ?? '');
}

/** Whether a paid form has other names by now: whoever goes back to it may want the same flights for a friend. */
function isForOthers(visit: Visit): boolean {
  const { travellers = [] } = boughtTrip(visit) ?? {};
  const isNamed = ({ id, ...traveller }: Traveller) =>
    (['firstName', 'lastName'] as const).every((name) =>
      isSameName(traveller[name], valueOf(visit, name + id)),
    );
  return valueOf(visit, 'firstName1') !== '' && !travellers.every(isNamed);
}

/**
 * A payment that is sent again pays nothing again: it gets the answer of the first time, also once nothing of it is on
 * sale any more. One that has failed can be sent anew, and one for other people is shown anew.
 */
export async function answerOnce(visit: Visit, page: Page): Promise<Answer> {
  const { orders, payments } = visit.world;
  const mark = visit.call.method === 'POST' && valueOf(visit, 'payment');
  if (!mark) return page(visit);
  if (isForOthers(visit)) return page({ ...visit, call: { ...visit.call, method: 'GET' } });
  const known = orders.boughtBy(mark) ?? payments.get(mark);
  if (known) return known;
  const answer = Promise.resolve(page(visit)).finally(() => payments.delete(mark));
  payments.set(mark, answer);
  return answer;
}

/**
 * Pays what the visitor saw, and leads them to what they have bought. One whose price is no longer right is shown anew.
 * While the bank has not said whether it charged the card, the same form charges nothing more.
 */
export async function payAsShown(
  visit: Visit,
  price: Price,
  pay: () => Promise<string>,
): Promise<Answer> {
  const mark = valueOf(visit, 'payment');
  if (!mark || valueOf(visit, 'price') !== String(totalOf(price))) throw priceChanged();
  return visit.world.orders.place(mark, true, async () => leadTo(await pay()));
}
