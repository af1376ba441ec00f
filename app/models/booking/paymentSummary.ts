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
import {
  findFailedPayment,
  RemotePaymentSummaryTransformer,
} from '../cart/PaymentSummaryTransformers';
import type { PaymentMethod } from './BookingPurchaseOrder';
import type { BookingPurchase } from './PurchaseOrderTransformer';

/**
 * The server's deadlines are in UTC, even without a time zone. Without a date, the result is an
 * invalid date.
 */
export const parseDeadline = (date?: string): Dayjs => dayjs.utc(date ?? null);

/** A cash payment that the customer still has to make in a shop. */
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

export const getPaidAmount = (payment: BookingPaymentSummary = {}): CurrencyValue => {
  const amount = 'paymentAmount' in payment ? payment.paymentAmount : undefined;
  return (amount instanceof BaseModel ? amount.toRavlinJson<CurrencyValue>() : amount) ?? {};
};

const PAYMENT_METHODS_BY_CLASS: Readonly<Record<string, PaymentMethod | undefined>> = {
  [PAYMENT_SUMMARY_CLASSES.REMOTE]: 'CASH',
  [PAYMENT_SUMMARY_CLASSES.CREDIT_CARD]: 'CARD',
  [PAYMENT_SUMMARY_CLASSES.UATP]: 'UATP',
};

/** Skips attempts that failed before the payment. */
const findPayment = (order: BaseModel): BaseModel | undefined =>
  order
    .items('paymentSummary')
    .find((attempt) => attempt.className() !== PAYMENT_SUMMARY_CLASSES.FAILED);

export const readPaymentMethod = (purchase?: BookingPurchase): PaymentMethod | undefined => {
  const order = new BaseModel(purchase);
  if (findFailedPayment(order)) return 'FAILED';
  return PAYMENT_METHODS_BY_CLASS[findPayment(order)?.className() ?? ''];
};

export interface CashPayment {
  /** Empty if the airline sends no deadline. */
  payUntil: string;
  total: number;
  currencyCode: string;
  references: readonly { shops: string; number: string }[];
}

export interface TripCashPayment extends CashPayment {
  pnrCode: string;
}

/** False after the deadline, because a shop can no longer forward the payment. */
export const canBePaidInCash = ({ payUntil }: CashPayment): boolean =>
  !payUntil || new Date(payUntil) > now();

export const toCashPayment = (
  { referenceNumbers = [], expirationDate }: RemotePaymentSummaryUIModel,
  { total = 0, currencyCode = '' }: CurrencyValue = {},
): CashPayment => ({
  payUntil: expirationDate.isValid() ? expirationDate.toISOString() : '',
  total,
  currencyCode,
  references: referenceNumbers.map(({ establishments, referenceNumber }) => ({
    shops: establishments ?? '',
    number: referenceNumber.trim(),
  })),
});

export const readCashPayment = (purchase: BookingPurchase): TripCashPayment | undefined => {
  const order = new BaseModel(purchase);
  const payment = findPayment(order);
  if (!payment || readPaymentMethod(purchase) !== 'CASH') return undefined;
  const summary = RemotePaymentSummaryTransformer.fromAPIModel(payment);
  const amountDue = order.record('cart._meta.total.currency')?.toRavlinJson<CurrencyValue>();
  return {
    ...toCashPayment(new RemotePaymentSummaryUIModel(summary), amountDue),
    pnrCode: purchase.pnr,
  };
};
