import { getRecordClass, type JsonRecord, toRecord } from '../jsonRecords';
import { collection } from '../trips/records';
import {
  type Currency,
  ZERO_PRICE,
  fromPesos,
  moneyRecord,
  type Price,
  priceWithTax,
} from './money';
import { CASH_SHOPS, invalidPaymentError } from './payment';

/** Paying by the month. Long plans cost a fee, which comes with a new booking only. */
const PLANS = [
  { numberOfMonths: 3, ancillaryCode: 'M34', pesos: 0 },
  { numberOfMonths: 6, ancillaryCode: 'M35', pesos: 0 },
  { numberOfMonths: 9, ancillaryCode: 'M36', pesos: 190 },
  { numberOfMonths: 12, ancillaryCode: 'M37', pesos: 290 },
];
/** The articles of the site name it, too. */
export const CASH_FEE_IN_PESOS = 35;

const CARDS: [cardType: string, cardCode: string, bankName?: string][] = [
  ['VISA', 'BA'],
  ['MASTER', 'IK'],
  ['AMEX', 'AX'],
  ['VISA', 'BA', 'Banco Alameda'],
  ['MASTER', 'IK', 'Banco Sierra'],
];

/** What a booking costs more for the way in which it is paid. Only the fee of cash stands among the taxes. */
export function paymentFee(request: JsonRecord | undefined, currency: Currency): Price {
  if (!request) return ZERO_PRICE;
  if (getRecordClass(request) === 'RemotePaymentRequest') {
    return { base: 0, taxes: { PRO: fromPesos(CASH_FEE_IN_PESOS, currency) } };
  }
  const months = Number(toRecord(request.installments).numberOfMonths) || 1;
  const plan = PLANS.find(({ numberOfMonths }) => numberOfMonths === months);
  if (!plan && months !== 1) throw invalidPaymentError('No bank offers this plan.');
  return plan?.pesos ? { base: fromPesos(plan.pesos, currency), taxes: {} } : ZERO_PRICE;
}

/** Cards come first. Mexican banks offer instalments, and shops take cash for new bookings, for pesos only. */
export function formsOfPayment(
  currency: Currency,
  { isBooking = false, takesCash = false }: { isBooking?: boolean; takesCash?: boolean } = {},
) {
  const isMexican = currency === 'MXN';
  const feeRecord = (pesos: number) =>
    moneyRecord(priceWithTax(isBooking ? fromPesos(pesos, currency) : 0), currency);
  const installments = PLANS.filter(({ pesos }) => isBooking || pesos === 0).map(
    ({ pesos, ...plan }) => ({ ...plan, installmentFee: feeRecord(pesos) }),
  );
  const cards = CARDS.filter(([, , bankName]) => isMexican || !bankName).map(
    ([cardType, cardCode, bankName]) => ({
      _meta: { class: 'CreditCardFormOfPayment' },
      cardType,
      cardCode,
      ...(bankName && { bankName, installments, minimumInstallmentAmount: 900 }),
    }),
  );
  const cash = {
    _meta: { class: 'RemoteFormOfPayment' },
    establishments: CASH_SHOPS,
    feeCashPayment: { fee: feeRecord(CASH_FEE_IN_PESOS) },
  };
  return collection(
    'FormOfPayment',
    [
      ...cards,
      { _meta: { class: 'GiftCardFormOfPayment' }, cardType: 'UATP' },
      ...(takesCash && isMexican ? [cash] : []),
    ],
    { cybersourceOrgId: '' },
  );
}
