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

/** The fee is charged with new bookings only. */
const INSTALLMENT_PLANS = [
  { numberOfMonths: 3, ancillaryCode: 'M34', pesos: 0 },
  { numberOfMonths: 6, ancillaryCode: 'M35', pesos: 0 },
  { numberOfMonths: 9, ancillaryCode: 'M36', pesos: 190 },
  { numberOfMonths: 12, ancillaryCode: 'M37', pesos: 290 },
];
export const CASH_FEE_IN_PESOS = 35;

const CARDS: [cardType: string, cardCode: string, bankName?: string][] = [
  ['VISA', 'BA'],
  ['MASTER', 'IK'],
  ['AMEX', 'AX'],
  ['VISA', 'BA', 'Banco Alameda'],
  ['MASTER', 'IK', 'Banco Sierra'],
];

export function paymentFee(request: JsonRecord | undefined, currency: Currency): Price {
  if (!request) return ZERO_PRICE;
  if (getRecordClass(request) === 'RemotePaymentRequest') {
    return { base: 0, taxes: { PRO: fromPesos(CASH_FEE_IN_PESOS, currency) } };
  }
  const months = Number(toRecord(request.installments).numberOfMonths) || 1;
  const plan = INSTALLMENT_PLANS.find(({ numberOfMonths }) => numberOfMonths === months);
  if (!plan && months !== 1) throw invalidPaymentError('No bank offers this plan.');
  return plan?.pesos ? { base: fromPesos(plan.pesos, currency), taxes: {} } : ZERO_PRICE;
}

/** Cards come first. Installments and cash are available in pesos only. */
export function formsOfPayment(
  currency: Currency,
  { isBooking = false, takesCash = false }: { isBooking?: boolean; takesCash?: boolean } = {},
) {
  const isMexican = currency === 'MXN';
  const feeRecord = (pesos: number) =>
    moneyRecord(priceWithTax(isBooking ? fromPesos(pesos, currency) : 0), currency);
  const installments = INSTALLMENT_PLANS.filter(({ pesos }) => isBooking || pesos === 0).map(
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
