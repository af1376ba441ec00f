import type { CreditCardRecord, GiftCardRecord } from '#/models/profile/savedCards';

import type { BaseModel } from '../base/BaseModel';
import { getFingerprintSessionId } from '../cart/fingerprintSession';
import type { PAYMENT_METHODS } from '../cart/markets';
import { OPERATION_TYPES } from '../cart/operationTypes';
import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import type { Installment } from './bookingFormsOfPayment';

/** Used for credit cards and gift cards. A gift card has no security code, bank or installments. */
export interface CardPayment {
  paymentCard: CreditCardRecord & GiftCardRecord;
  bank?: string;
  securityCode?: string;
  installments?: Installment | null;
}

/** The fee as it came with the forms of payment. The server expects it back unchanged. */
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

/** Contains the full card number: do not keep it longer than the request takes. */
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
    this.fingerprintSessionId =
      shoppingCartModel.fingerprintSessionId || getFingerprintSessionId() || null;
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
