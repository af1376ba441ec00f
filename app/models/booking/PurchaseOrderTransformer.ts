import { readWarnings } from '#/models/trips/transformers/WarningTransformer';
import type { WarningRecord } from '#/models/trips/WarningCollectionUIModel';
import { now } from '#/platform/clock';

import { BaseModel } from '../base/BaseModel';
import { createReader } from './apiRecords';
import type { BookingPurchaseOrder, CardPayment, CashPaymentFee } from './BookingPurchaseOrder';

const withClass = (name: string) => ({ _meta: { class: name } });

const writeAmount = (total: number, currencyCode: string) => ({
  ...withClass('CurrencyValue'),
  currencyCode,
  total,
  taxDetails: {},
  taxDetailsRefundable: {},
});

const writeCard = (
  { paymentCard: card, bank, securityCode = '', installments }: CardPayment,
  paymentAmount: object,
) => ({
  ...withClass('CreditCardPaymentRequest'),
  billingAddress: { ...withClass('Address'), ...card.billingAddress },
  cardCode: card.cardType === 'AMEX' ? 'AX' : card.cardCode,
  cardHolderName: card.cardHolderName,
  cardType: card.cardType,
  ccNumber: card.ccNumber,
  email: card.email,
  expiryDate: card.expiryDate,
  paymentAmount,
  phone: {
    ...withClass('Phone'),
    country: card.phone?.country ?? '',
    number: card.phone?.number ?? '',
    type: card.phone?.type || 'home',
  },
  securityCode,
  bankName: bank || 'creditCardBank',
  installments,
});

const writeGiftCard = (
  { paymentCard: { cardCode, email, expiryDate } }: CardPayment,
  paymentAmount: object,
) => ({
  ...withClass('UATPPaymentRequest'),
  cardCode,
  email,
  expiryDate,
  paymentAmount,
});

const writeCash = (fee: CashPaymentFee, paymentAmount: object) => ({
  ...withClass('RemotePaymentRequest'),
  paymentAmount,
  feeCashPayment: fee instanceof BaseModel ? fee.toRavlinJson() : fee,
});

function writePayment(order: BookingPurchaseOrder): object | undefined {
  const { paymentInfo, paymentType } = order;
  const amount = writeAmount(order.currentTotal, order.currency);
  if (paymentType === 'CASH') return writeCash(paymentInfo, amount);
  if (!('paymentCard' in paymentInfo)) return undefined;
  if (paymentType === 'CARD') return writeCard(paymentInfo, amount);
  return paymentType === 'GIFTCARD' ? writeGiftCard(paymentInfo, amount) : undefined;
}

/** The complete response to an order. The confirmation reads further fields from it. */
export interface BookingPurchase {
  pnr: string;
  /** Timestamp in UTC, such as 2026-12-28T16:41:00.000Z. */
  receivedAt: string;
  transformedWarnings: WarningRecord[];
  [field: string]: unknown;
}

export const PurchaseOrderTransformer = {
  toAPIModel: (order: BookingPurchaseOrder) => {
    const payment = writePayment(order);
    return {
      ...withClass('PurchaseOrder'),
      cartId: order.cartId,
      fingerprintSessionId: order.fingerprintSessionId,
      paymentInfo: {
        ...withClass('PaymentRequestCollection'),
        ...(payment && { _collection: [payment] }),
      },
      operation: order.operation,
      retryCount: order.getRetryCount() || 0,
    };
  },

  /**
   * Throws if the response has no reservation code: it then says nothing about the payment.
   */
  fromAPIModel: createReader((record): BookingPurchase => {
    const { pnr, ...purchase } = record.toRavlinJson<{ pnr?: string }>();
    if (!pnr) throw new TypeError('The response to the order has no reservation code (pnr)');
    return {
      ...purchase,
      pnr,
      receivedAt: now().toISOString(),
      transformedWarnings: readWarnings(record),
    };
  }),
};

export const FareRulesTransformer = {
  /** The text has "<br>" between its paragraphs. */
  fromAPIModel: (record: BaseModel) => ({ fareRules: record.get<string>('fareRules') ?? '' }),
};
