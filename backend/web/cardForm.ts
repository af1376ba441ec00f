import { errorMessages } from '../content/errorMessages';
import { type JsonRecord, toText } from '../jsonRecords';
import type { Price } from '../sales/money';
import { ApiError } from '../server/responses';
import type { Trip } from '../trips/types';
import { paymentKeyInputs } from './idempotentPayment';
import { alert, input, localize, type PageContext, getParam } from './pageContext';

export function cardFields(visit: PageContext, price: Price): string {
  const number = localize(visit, 'Número de tarjeta', 'Card number');
  const expiry = localize(visit, 'Vence', 'Expires');
  const code = localize(visit, 'Código', 'Code');
  const digits = 'inputmode="numeric"';
  // Only visible in browsers that have no input for months.
  const month = `autocomplete="cc-exp" placeholder="${localize(visit, 'MM/AA', 'MM/YY')}"`;
  return `${paymentKeyInputs(visit, price)}${input(visit, ['ccNumber', number, 'text', `${digits} autocomplete="cc-number"`])}
    <div class="pair">${input(visit, ['expiryDate', expiry, 'month', month])}${input(visit, ['securityCode', code, 'text', `${digits} maxlength="4" autocomplete="cc-csc"`])}</div>`;
}

export const cardForm = (
  visit: PageContext,
  price: Price,
  button: string,
  problem?: string,
): string =>
  `<section>${alert(problem)}<form method="post">${cardFields(visit, price)}<button>${button}</button></form></section>`;

/** Converts "12/29" and "12/2029" to "2029-12". */
const parseExpiryMonth = (text: string): string => {
  const [, month, year] = /^(0?[1-9]|1[0-2])\D*(?:20)?(\d\d)$/.exec(text) ?? [];
  return month && year ? `20${year}-${month.padStart(2, '0')}` : text;
};

export const cardRequest = (visit: PageContext): JsonRecord => ({
  _meta: { class: 'CreditCardPaymentRequest' },
  ccNumber: getParam(visit, 'ccNumber').replace(/\D/g, ''),
  expiryDate: parseExpiryMonth(getParam(visit, 'expiryDate')),
  securityCode: getParam(visit, 'securityCode'),
});

export const getChargeSummary = (visit: PageContext, total: number): Trip['charged'] =>
  total > 0 ? { total, card: toText(cardRequest(visit).ccNumber).slice(-4) } : undefined;

/** Returns a message for the user. Rethrows errors that are not from the payment. */
export function paymentProblem(visit: PageContext, error: unknown): string {
  if (!(error instanceof ApiError)) throw error;
  const [message] = errorMessages(error.code, visit.language);
  return (
    message?.errorMessage.copy ??
    localize(
      visit,
      'No se hizo ningún cargo. Revisa los datos o usa otra tarjeta.',
      'Nothing was charged. Check the details or use another card.',
    )
  );
}
