import { errorMessages } from '../content/errorMessages';
import type { JsonRecord } from '../jsonRecords';
import type { Price } from '../sales/money';
import { ApiError } from '../server/responses';
import type { Trip } from '../trips/types';
import { paymentKeyInputs } from './idempotentPayment';
import { errorAlert, renderInput, localize, type PageContext, getParam } from './pageContext';

const EXPIRY_MONTH = /^(0?[1-9]|1[0-2])\D*(?:20)?(\d\d)$/;

export function cardFields(context: PageContext, price: Price): string {
  const number = localize(context, 'Número de tarjeta', 'Card number');
  const expiry = localize(context, 'Vence', 'Expires');
  const code = localize(context, 'Código, si tiene', 'Code, if it has one');
  const digits = 'inputmode="numeric"';
  // No input for months: Firefox and Safari on computers have none, and Chrome's rejects "08/29".
  const format = localize(context, 'MM/AA', 'MM/YY');
  const month = `${digits} autocomplete="cc-exp" pattern="${EXPIRY_MONTH.source}" placeholder="${format}" title="${format}"`;
  return `${paymentKeyInputs(context, price)}${renderInput(context, ['ccNumber', number, 'text', `${digits} autocomplete="cc-number"`])}
    <div class="pair">${renderInput(context, ['expiryDate', expiry, 'text', month])}${renderInput(context, ['securityCode', code, 'text', `${digits} maxlength="4" autocomplete="cc-csc"`], { isRequired: false })}</div>`;
}

export const cardForm = (
  context: PageContext,
  price: Price,
  button: string,
  problem?: string,
): string =>
  `<section>${errorAlert(problem)}<form method="post">${cardFields(context, price)}<button>${button}</button></form></section>`;

/** Converts "12/29", "1229" and "12/2029" to "2029-12". */
const parseExpiryMonth = (text: string): string => {
  const [, month, year] = EXPIRY_MONTH.exec(text) ?? [];
  return month && year ? `20${year}-${month.padStart(2, '0')}` : text;
};

const getCardNumber = (context: PageContext): string =>
  getParam(context, 'ccNumber').replace(/\D/g, '');

/** Only the numbers of gift cards begin with 1. */
const isGiftCard = (number: string): boolean => number.startsWith('1');

export function cardRequest(context: PageContext): JsonRecord {
  const number = getCardNumber(context);
  if (isGiftCard(number)) return { _meta: { class: 'UATPPaymentRequest' }, cardCode: number };
  return {
    _meta: { class: 'CreditCardPaymentRequest' },
    ccNumber: number,
    expiryDate: parseExpiryMonth(getParam(context, 'expiryDate')),
    securityCode: getParam(context, 'securityCode'),
  };
}

export const getChargeSummary = (context: PageContext, total: number): Trip['charged'] =>
  total > 0 ? { total, card: getCardNumber(context).slice(-4) } : undefined;

/** Returns a message for the user. Rethrows errors that are not from the payment. */
export function paymentProblem(context: PageContext, error: unknown): string {
  if (!(error instanceof ApiError)) throw error;
  const [message] = errorMessages(error.code, context.language);
  return (
    message?.errorMessage.copy ??
    localize(
      context,
      'No se hizo ningún cargo. Revisa los datos o usa otra tarjeta.',
      'Nothing was charged. Check the details or use another card.',
    )
  );
}
