import { setTimeout as wait } from 'node:timers/promises';
import type { SavedCard } from '../members/types';
import { ApiError } from '../server/responses';
import {
  getRecordClass,
  isRecord,
  getCollectionItems,
  type JsonRecord,
  toRecord,
  toText,
} from '../jsonRecords';
import { type PaymentStatus, getPaymentStatus, isCardNumber, isExpired, maskCard } from './cards';
import type { GiftPayment } from './giftCards';
import {
  type Currency,
  moneyRecord,
  toPoints,
  type Price,
  roundMoney,
  toPesos,
  getTotal,
} from './money';

const SLOW_BANK_IN_MS = 12_000;

type PaymentCard = Pick<SavedCard, 'outcome' | 'maskedCreditCard'>;

interface PaymentOrder {
  requests: JsonRecord[];
  price: Price;
  currency: Currency;
  now: Date;
  findSavedCard: (request: JsonRecord) => PaymentCard | undefined;
  /**
   * Deadline for paying a new booking in a store, in milliseconds. Without it, cash is not
   * accepted.
   */
  cashUntil?: number;
  redeemGiftCard?: (payment: GiftPayment) => void;
  redeemPoints?: (points: number) => void;
}

export interface Payment {
  outcome: PaymentStatus;
  summary: object | null;
  shopPayment?: ShopPayment;
}

export interface ShopPayment {
  _meta: { class: 'RemotePaymentSummary' };
  expirationDate: string;
  referenceNumbers: { establishments: string; referenceNumber: string }[];
  paymentAmount: ReturnType<typeof moneyRecord>;
}

export const isPaid = ({ outcome }: Payment): boolean => outcome === 'pays' || outcome === 'slow';

export const invalidPaymentError = (msg: string) =>
  new ApiError(400, 'PAYMENT_INVALID', msg, 'FIX');
const paymentNotAcceptedError = () => invalidPaymentError('This form of payment is not accepted.');

function readCard(request: JsonRecord, order: PaymentOrder): PaymentCard {
  const number = toText(request.ccNumber).replace(/\s/g, '');
  const savedCard = order.findSavedCard(request);
  if (!savedCard && !isCardNumber(number)) throw invalidPaymentError('The card number is wrong.');
  if (isExpired(toText(request.expiryDate), order.now))
    throw new ApiError(400, 'CARD_EXPIRED', 'The card has expired.', 'FIX');
  if (!/^\d{3,4}$/.test(toText(request.securityCode)))
    throw invalidPaymentError('The security code is wrong.');
  return savedCard ?? { outcome: getPaymentStatus(number), maskedCreditCard: maskCard(number) };
}

function payByCard(request: JsonRecord, order: PaymentOrder): Payment {
  const { outcome, maskedCreditCard } = readCard(request, order);
  const months = isRecord(request.installments)
    ? Number(request.installments.numberOfMonths) || 1
    : 1;
  return {
    outcome,
    summary: {
      _meta: { class: 'CreditCardPaymentSummary' },
      cardType: request.cardType,
      maskedCcNumber: maskedCreditCard,
      cardHolderName: request.cardHolderName,
      billingAddress: request.billingAddress,
      bankName: request.bankName,
      installments: isRecord(request.installments) ? request.installments : undefined,
      monthlyAmount: roundMoney(getTotal(order.price) / months),
      paymentAmount: moneyRecord(order.price, order.currency),
      transactionTime: order.now.toISOString(),
    },
  };
}

function payByGiftCard(kind: 'UATP' | 'MCO', request: JsonRecord, order: PaymentOrder): Payment {
  const number = toText(request.cardCode).replace(/\s/g, '');
  if (!order.redeemGiftCard) throw paymentNotAcceptedError();
  order.redeemGiftCard({ kind, number, pesos: toPesos(getTotal(order.price), order.currency) });
  return {
    outcome: 'pays',
    summary: {
      _meta: { class: `${kind}PaymentSummary` },
      cardCode: kind,
      maskedCardCode: maskCard(number),
      paymentAmount: moneyRecord(order.price, order.currency),
    },
  };
}

function payWithPoints({ price, currency, now, redeemPoints }: PaymentOrder): Payment {
  if (!redeemPoints) throw paymentNotAcceptedError();
  const points = toPoints(getTotal(price), currency);
  redeemPoints(points);
  return {
    outcome: 'pays',
    summary: {
      _meta: { class: 'PointsPaymentSummary' },
      points,
      transactionTime: now.toISOString(),
    },
  };
}

function payInCash({ cashUntil, now, price, currency }: PaymentOrder): Payment {
  if (!cashUntil) throw paymentNotAcceptedError();
  const reference = String(now.getTime()).slice(-10);
  const summary = {
    _meta: { class: 'RemotePaymentSummary' as const },
    expirationDate: new Date(cashUntil).toISOString(),
    referenceNumbers: CASH_SHOPS.map((establishments, index) => ({
      establishments,
      referenceNumber: `${index + 1}${reference}`,
    })),
  };
  const paymentAmount = moneyRecord(price, currency);
  return { outcome: 'pays', summary, shopPayment: { ...summary, paymentAmount } };
}

export const CASH_SHOPS = ['Tienda Luna', 'Farmacia Norte'];

export const paymentRequests = (body: unknown): JsonRecord[] =>
  getCollectionItems(toRecord(body).paymentInfo);

export const priceChangedError = () =>
  new ApiError(409, 'PRICE_CHANGED', 'The price has changed since it was shown.', 'FIX');

export const alreadyPaidError = () =>
  new ApiError(409, 'CART_PAID', 'This cart is paid. Look the trip up again.', 'ABORT');

export function assertShownPrice(
  [request]: JsonRecord[],
  price: Price,
  createError = priceChangedError,
) {
  const { total } = toRecord(request?.paymentAmount);
  if (total !== undefined && total !== getTotal(price)) throw createError();
}

/** Card numbers and security codes must not be stored. */
export async function pay(order: PaymentOrder): Promise<Payment> {
  if (getTotal(order.price) === 0) return { outcome: 'pays', summary: null };
  const request = order.requests[0];
  if (!request) throw invalidPaymentError('The order has no payment.');
  const payment = processPayment(getRecordClass(request), request, order);
  if (payment.outcome === 'slow') await wait(SLOW_BANK_IN_MS);
  return payment;
}

function processPayment(kind: string, request: JsonRecord, order: PaymentOrder): Payment {
  switch (kind) {
    case 'CreditCardPaymentRequest':
      return payByCard(request, order);
    case 'UATPPaymentRequest':
      return payByGiftCard('UATP', request, order);
    case 'MCOPaymentRequest':
      return payByGiftCard('MCO', request, order);
    case 'PointsPaymentRequest':
      return payWithPoints(order);
    case 'RemotePaymentRequest':
      return payInCash(order);
    default:
      throw paymentNotAcceptedError();
  }
}
