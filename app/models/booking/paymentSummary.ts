import { now } from '#/platform/clock';

import { BaseModel } from '../base/BaseModel';
import { PAYMENT_SUMMARY_CLASSES } from '../cart/paymentClasses';
import type { PaymentMethod } from './BookingPurchaseOrder';
import type { BookingPurchase } from './PurchaseOrderTransformer';

interface CashReference {
  /** The shops that take it, separated by commas. */
  establishments: string;
  referenceNumber: string;
}

/** How a booking was paid, or is to be paid. */
export interface BookingPaymentSummary {
  _meta?: { class?: string };
  cardType?: string;
  maskedCcNumber?: string;
  /** Of a gift card. */
  maskedCardCode?: string;
  installments?: { numberOfMonths?: number };
  paymentAmount?: { total?: number; currencyCode?: string };
  /** Of a payment in cash. */
  expirationDate?: string;
  referenceNumbers?: readonly CashReference[];
}

const METHODS: Readonly<Record<string, PaymentMethod | undefined>> = {
  [PAYMENT_SUMMARY_CLASSES.REMOTE]: 'CASH',
  [PAYMENT_SUMMARY_CLASSES.CREDIT_CARD]: 'CARD',
  [PAYMENT_SUMMARY_CLASSES.UATP]: 'UATP',
};

/** Only the first payment counts. */
export const readPaymentMethod = (purchase?: BookingPurchase): PaymentMethod | undefined => {
  const payments = new BaseModel(purchase?.paymentSummary);
  if (payments.className() === PAYMENT_SUMMARY_CLASSES.FAILED) return 'FAILED';
  return METHODS[payments.collection()?.[0]?.className() ?? ''];
};

/** Only the first payment counts. */
export const readPaymentSummary = (purchase: BookingPurchase): BookingPaymentSummary | undefined =>
  new BaseModel(purchase).items('paymentSummary')[0]?.toRavlinJson<BookingPaymentSummary>();

/** What somebody needs who pays a booking in a shop. */
export interface CashPayment {
  payUntil: string;
  total: number;
  currencyCode: string;
  references: readonly { shops: string; number: string }[];
}

export interface CashPaymentOfTrip extends CashPayment {
  pnrCode: string;
}

/** Once the time is over no shop could hand the money on. */
export const canBePaidInCash = ({ payUntil }: CashPayment): boolean => new Date(payUntil) > now();

export const toCashPayment = ({
  paymentAmount,
  referenceNumbers = [],
  expirationDate,
}: BookingPaymentSummary = {}): CashPayment => ({
  payUntil: expirationDate ?? '',
  total: paymentAmount?.total ?? 0,
  currencyCode: paymentAmount?.currencyCode ?? '',
  references: referenceNumbers.map(({ establishments, referenceNumber }) => ({
    shops: establishments,
    number: referenceNumber.trim(),
  })),
});

/** Nothing for a booking that is paid otherwise. */
export const readCashPayment = (purchase: BookingPurchase): CashPaymentOfTrip | undefined =>
  purchase.pnr && readPaymentMethod(purchase) === 'CASH'
    ? { ...toCashPayment(readPaymentSummary(purchase)), pnrCode: purchase.pnr }
    : undefined;
