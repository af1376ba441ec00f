import type { Dayjs } from 'dayjs';

import dayjs from '#/config/dates/dateLibrary';
import { now } from '#/platform/clock';

import { BaseModel } from '../base/BaseModel';
import type { CurrencyValue } from '../base/CurrencyValueUIModel';
import { PAYMENT_SUMMARY_CLASSES } from '../cart/paymentClasses';
import {
  type CashReference,
  createPaymentSummary,
  type PaymentSummary,
  type PaymentSummaryRecord,
} from '../cart/paymentSummaries';
import { RemotePaymentSummaryTransformer } from '../cart/PaymentSummaryTransformers';
import type { PaymentMethod } from './BookingPurchaseOrder';
import type { BookingPurchase } from './PurchaseOrderTransformer';

/** The airline tells its deadlines in UTC, also where it names no zone. One that is missing is no valid date. */
export const parseDeadline = (date?: string): Dayjs => dayjs.utc(date ?? null);

/** A payment that is yet to be made, in one of the shops. */
export class RemotePaymentSummaryUIModel {
  readonly class = PAYMENT_SUMMARY_CLASSES.REMOTE;
  readonly referenceNumbers?: readonly CashReference[];
  readonly expirationDate: Dayjs;

  constructor({ referenceNumbers, expirationDate }: PaymentSummaryRecord) {
    this.referenceNumbers = referenceNumbers;
    this.expirationDate = parseDeadline(expirationDate);
  }
}

export class VisaCheckoutPaymentResponseUIModel {
  readonly class = PAYMENT_SUMMARY_CLASSES.VISA_CHECKOUT;
  readonly cardType?: string;
  readonly maskedCcNumber?: string;

  constructor({ paymentInstrument }: PaymentSummaryRecord) {
    this.cardType = paymentInstrument?.paymentType?.cardBrand;
    this.maskedCcNumber = paymentInstrument?.lastFourDigits;
  }
}

/** How a new booking was paid, or is to be paid. */
export type BookingPaymentSummary =
  PaymentSummary | RemotePaymentSummaryUIModel | VisaCheckoutPaymentResponseUIModel;

export const createBookingPaymentSummary = (
  record: PaymentSummaryRecord,
): BookingPaymentSummary => {
  switch (record.PAYMENT_METHOD) {
    case PAYMENT_SUMMARY_CLASSES.REMOTE:
      return new RemotePaymentSummaryUIModel(record);
    case PAYMENT_SUMMARY_CLASSES.VISA_CHECKOUT:
      return new VisaCheckoutPaymentResponseUIModel(record);
    default:
      return createPaymentSummary(record);
  }
};

/** What was charged at once. */
export const getPaidAmount = (payment: BookingPaymentSummary = {}): CurrencyValue => {
  const amount = 'paymentAmount' in payment ? payment.paymentAmount : undefined;
  return (amount instanceof BaseModel ? amount.toRavlinJson<CurrencyValue>() : amount) ?? {};
};

const PAYMENT_METHODS_BY_CLASS: Readonly<Record<string, PaymentMethod | undefined>> = {
  [PAYMENT_SUMMARY_CLASSES.REMOTE]: 'CASH',
  [PAYMENT_SUMMARY_CLASSES.CREDIT_CARD]: 'CARD',
  [PAYMENT_SUMMARY_CLASSES.UATP]: 'UATP',
};

/** Only the first payment counts. */
export const readPaymentMethod = (purchase?: BookingPurchase): PaymentMethod | undefined => {
  const payments = new BaseModel(purchase?.paymentSummary);
  if (payments.className() === PAYMENT_SUMMARY_CLASSES.FAILED) return 'FAILED';
  return PAYMENT_METHODS_BY_CLASS[payments.collection()?.[0]?.className() ?? ''];
};

/** What somebody needs who pays a booking in a shop. */
export interface CashPayment {
  payUntil: string;
  total: number;
  currencyCode: string;
  references: readonly { shops: string; number: string }[];
}

export interface TripCashPayment extends CashPayment {
  pnrCode: string;
}

/** Once the time is over no shop could hand the money on. */
export const canBePaidInCash = ({ payUntil }: CashPayment): boolean => new Date(payUntil) > now();

export const toCashPayment = (
  { referenceNumbers = [], expirationDate }: RemotePaymentSummaryUIModel,
  { total = 0, currencyCode = '' }: CurrencyValue = {},
): CashPayment => ({
  payUntil: expirationDate.isValid() ? expirationDate.toISOString() : '',
  total,
  currencyCode,
  references: referenceNumbers.map(({ establishments, referenceNumber }) => ({
    shops: establishments,
    number: referenceNumber.trim(),
  })),
});

/** Nothing for a booking that is paid otherwise. What is due is the total of the order. */
export const readCashPayment = (purchase: BookingPurchase): TripCashPayment | undefined => {
  const order = new BaseModel(purchase);
  const [payment] = order.items('paymentSummary');
  if (!payment || readPaymentMethod(purchase) !== 'CASH') return undefined;
  const summary = RemotePaymentSummaryTransformer.fromAPIModel(payment);
  const due = order.record('cart._meta.total.currency')?.toRavlinJson<CurrencyValue>();
  return {
    ...toCashPayment(new RemotePaymentSummaryUIModel(summary), due),
    pnrCode: purchase.pnr,
  };
};
