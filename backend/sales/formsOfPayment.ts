import { collection } from '../trips/records';
import { type Currency, moneyRecord, priceWithTax } from './money';
import { CASH_SHOPS } from './payment';

const MONTHS = [3, 6, 9, 12];
const INSTALLMENT_CODES = ['M34', 'M35', 'M36', 'M37'];

const CARDS: [cardType: string, cardCode: string, bankName?: string][] = [
  ['VISA', 'BA'],
  ['MASTER', 'IK'],
  ['AMEX', 'AX'],
  ['VISA', 'BA', 'Banco Alameda'],
  ['MASTER', 'IK', 'Banco Sierra'],
];

/** Cards come first. Mexican banks offer instalments, and shops take cash, for pesos only. */
export function formsOfPayment(currency: Currency, isBooking: boolean) {
  const isMexican = currency === 'MXN';
  const free = moneyRecord(priceWithTax(0), currency);
  const installments = MONTHS.map((numberOfMonths, index) => ({
    numberOfMonths,
    ancillaryCode: INSTALLMENT_CODES[index],
    installmentFee: free,
  }));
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
    feeCashPayment: { fee: moneyRecord(priceWithTax(35), currency) },
  };
  return collection(
    'FormOfPayment',
    [
      ...cards,
      { _meta: { class: 'GiftCardFormOfPayment' }, cardType: 'UATP' },
      ...(isBooking && isMexican ? [cash] : []),
    ],
    { cybersourceOrgId: '' },
  );
}
