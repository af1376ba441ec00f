import { randomUUID } from 'node:crypto';
import { type Price, totalOf } from '../sales/money';
import { priceChanged } from '../sales/payment';
import type { Answer } from '../server/answers';
import { hidden, type Visit, valueOf } from './visit';

/** Marks a form as one payment of the price that it shows. A declined one keeps its mark. */
export const paymentMark = (visit: Visit, price: Price): string =>
  hidden('payment', valueOf(visit, 'payment') || randomUUID()) +
  hidden('price', String(totalOf(price)));

const leadTo = (location: string): Answer => ({ status: 303, headers: { location }, text: '' });

/** Leads whoever sends a paid form again to what they have bought, also once nothing of it is on sale any more. */
export const findPaid = (visit: Visit): Promise<Answer> | undefined =>
  visit.world.payments.get(valueOf(visit, 'payment'))?.then(leadTo);

/**
 * Pays what the visitor saw, and sends them on to another page, so that reloading it sends no form. A form
 * that is sent again pays nothing again; one whose price is no longer right is shown anew.
 */
export async function payOnce(
  visit: Visit,
  price: Price,
  pay: () => Promise<string>,
): Promise<Answer> {
  const { payments } = visit.world;
  const mark = valueOf(visit, 'payment') || randomUUID();
  const known = payments.get(mark);
  if (!known && valueOf(visit, 'price') !== String(totalOf(price))) {
    throw priceChanged();
  }
  const payment = known ?? pay();
  payments.set(mark, payment);
  try {
    return leadTo(await payment);
  } catch (error) {
    payments.delete(mark);
    throw error;
  }
}
