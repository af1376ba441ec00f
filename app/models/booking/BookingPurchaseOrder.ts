import type { CreditCardRecord, GiftCardRecord } from '#/models/profile/savedCards';

import type { BaseModel } from '../base/BaseModel';
import type { PAYMENT_METHODS } from '../cart/markets';
import { OPERATION_TYPES } from '../cart/operationTypes';
import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import type { Installment } from './bookingFormsOfPayment';

/** Who pays by card, and with what. A gift card has no security code, bank or instalments. */
export interface CardPayment {
  paymentCard: CreditCardRecord & GiftCardRecord;
  /** The code of the chosen bank. */
  bank?: string;
  securityCode?: string;
  installments?: Installment | null;
}

/** The fee of a payment in cash, as the forms of payment gave it. */
export type CashPaymentFee = BaseModel | object;

export type PaymentMethod = keyof typeof PAYMENT_METHODS;

interface BookingOrder {
  shoppingCartModel: BookingShoppingCartUIModel;
  paymentInfo: CardPayment | CashPaymentFee;
  currentTotal: number;
  currency: string;
  installments?: Installment | null;
  paymentType: PaymentMethod;
}

/** The order that pays a new booking. It holds the card, so it lives no longer than its request. */
export class BookingPurchaseOrder {
  readonly cartId: string | null;
  readonly fingerprintSessionId: string | null;
  readonly operation = OPERATION_TYPES.BOOK;
  readonly paymentInfo: CardPayment | CashPaymentFee;
  readonly currentTotal: number;
  readonly currency: string;
  readonly installments?: Installment | null;
  readonly paymentType: PaymentMethod;
  private retryCount = 0;

  constructor({ shoppingCartModel, ...order }: BookingOrder) {
    this.cartId = shoppingCartModel.getCartId();
    this.fingerprintSessionId = shoppingCartModel.fingerprintSessionId || null;
    this.paymentInfo = order.paymentInfo;
    this.currentTotal = order.currentTotal;
    this.currency = order.currency;
    this.installments = order.installments;
    this.paymentType = order.paymentType;
  }

  getRetryCount(): number {
    return this.retryCount;
  }
}
