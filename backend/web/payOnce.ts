import { randomUUID } from 'node:crypto';
import type { Answer } from '../server/answers';
import { escapeHtml } from './html';
import { type Visit, valueOf } from './visit';

/** Marks a form as one payment. A declined one keeps its mark. */
export const paymentMark = (visit: Visit): string =>
  `<input type="hidden" name="payment" value="${escapeHtml(valueOf(visit, 'payment') || randomUUID())}">`;

/**
 * Pays, and sends the visitor on to another page, so that reloading it sends no form. A form that is sent
 * again pays nothing again.
 */
export async function payOnce(visit: Visit, pay: () => Promise<string>): Promise<Answer> {
  const { payments } = visit.world;
  const mark = valueOf(visit, 'payment') || randomUUID();
  const payment = payments.get(mark) ?? pay();
  payments.set(mark, payment);
  try {
    return { status: 303, headers: { location: await payment }, text: '' };
  } catch (error) {
    payments.delete(mark);
    throw error;
  }
}
