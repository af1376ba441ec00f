import { CartCurrencyValueTransformer } from '#/models/trips/transformers/CurrencyValueTransformer';
import type { PhoneRecord } from '#/models/trips/PhoneUIModel';
import type { CurrencyValue } from '../base/CurrencyValueUIModel';
import type { AddressRecord } from './AddressUIModel';
import type { FormOfPaymentCollectionUIModel } from './formsOfPayment';
import { PAYMENT_REQUEST_CLASSES } from './paymentClasses';

export interface PayableCart {
  readonly id: string | null;
  readonly legCode?: string;
  readonly travelersCode?: string;
  getCartCurrencyCode(): string | undefined;
  getCartTotal(): number;
}

export interface NewCardInfo {
  nameOnCard?: string;
  cardType?: string;
  cardNumber?: string;
  cvc?: string;
  expirationDate?: string;
  billingEmail?: string;
  addressStreet?: string;
  addressApartment?: string;
  addressCity?: string;
  addressCountry?: string;
  addressZip?: string;
  addressStateUSCanada?: string;
  addressStateIntl?: string;
  state?: string;
  installmentPlanBankName?: string;
  installmentPlanType?: unknown;
}

export interface SavedCardInfo {
  cardId?: string;
  billingAddress?: AddressRecord;
  cardCode?: string;
  cardHolderName?: string;
  cardType?: string;
  ccNumber?: string;
  email?: string;
  expiryDate?: string;
  phone?: PhoneRecord;
  securityCode?: string;
}

export interface GiftCardInfo {
  giftCardNumber?: string;
  cardType?: string;
  expirationDate?: string;
  billingEmail?: string;
  pin?: string;
  paymentAmount?: CurrencyValue;
}

export interface TransactionInfo {
  payerId?: string;
  transactionId?: string;
  paymentAmount?: CurrencyValue;
  currencyCode?: string;
}

const getCartAmount = (cart: PayableCart): CurrencyValue => ({
  currencyCode: cart.getCartCurrencyCode(),
  total: cart.getCartTotal(),
});

export class CreditCardPaymentRequestUIModel {
  readonly class = PAYMENT_REQUEST_CLASSES.CREDIT;
  readonly billingAddress: AddressRecord;
  readonly cardHolderName?: string;
  readonly cardCode?: string;
  readonly cardType?: string;
  readonly ccNumber?: string;
  readonly email?: string;
  readonly expiryDate?: string;
  readonly paymentAmount: CurrencyValue;
  readonly phone: PhoneRecord = { country: '', number: '', type: 'mobile' };
  readonly securityCode?: string;
  readonly bankName?: string;
  readonly installments?: unknown;

  constructor(
    cart: PayableCart,
    card: NewCardInfo = {},
    formsOfPayment?: FormOfPaymentCollectionUIModel,
  ) {
    const { cardType, installmentPlanBankName: bankName } = card;
    this.billingAddress = getBillingAddress(card);
    this.cardHolderName = card.nameOnCard;
    this.cardCode = formsOfPayment?.getCardCodeByCardTypeAndBank(cardType, bankName);
    this.cardType = cardType;
    this.ccNumber = card.cardNumber;
    this.email = card.billingEmail;
    this.expiryDate = card.expirationDate;
    this.paymentAmount = getCartAmount(cart);
    this.securityCode = card.cvc;
    this.bankName = bankName;
    this.installments = card.installmentPlanType;
  }
}

function getBillingAddress(card: NewCardInfo): AddressRecord {
  const state = card.addressStateUSCanada || card.addressStateIntl || card.state;
  return {
    addressOne: card.addressStreet,
    addressTwo: card.addressApartment,
    city: card.addressCity,
    country: card.addressCountry,
    zipCode: (card.addressZip ?? '').replace(/[-\s]/g, ''),
    ...(state && { state }),
  };
}

export class SavedCreditCardPaymentRequestUIModel {
  readonly class = PAYMENT_REQUEST_CLASSES.CREDIT;
  readonly cardId?: string;
  readonly billingAddress?: AddressRecord;
  readonly cardCode?: string;
  readonly cardHolderName?: string;
  readonly cardType?: string;
  readonly ccNumber?: string;
  readonly email?: string;
  readonly expiryDate?: string;
  readonly phone?: PhoneRecord;
  readonly securityCode?: string;
  readonly paymentAmount: CurrencyValue;

  constructor(cart: PayableCart, card: SavedCardInfo = {}) {
    this.cardId = card.cardId;
    this.billingAddress = card.billingAddress;
    this.cardCode = card.cardCode;
    this.cardHolderName = card.cardHolderName;
    this.cardType = card.cardType;
    this.ccNumber = card.ccNumber;
    this.email = card.email;
    this.expiryDate = card.expiryDate;
    this.phone = card.phone;
    this.securityCode = card.securityCode;
    this.paymentAmount = getCartAmount(cart);
  }
}

export class PaypalPaymentRequestUIModel {
  readonly class = PAYMENT_REQUEST_CLASSES.PAYPAL;
  readonly payerId?: string;
  readonly transactionId?: string;
  readonly paymentAmount?: CurrencyValue;
  readonly currencyCode?: string;

  constructor(info: TransactionInfo = {}) {
    this.payerId = info.payerId;
    this.transactionId = info.transactionId;
    this.paymentAmount = info.paymentAmount;
    this.currencyCode = info.currencyCode;
  }
}

export class MCOPaymentRequestUIModel {
  readonly class = PAYMENT_REQUEST_CLASSES.MCO;
  readonly cardCode?: string;
  readonly expiryDate?: string;
  readonly pin?: string;
  readonly email?: string;
  readonly paymentAmount?: undefined;

  constructor({ giftCardNumber, expirationDate, pin, billingEmail }: GiftCardInfo = {}) {
    this.cardCode = giftCardNumber;
    this.expiryDate = expirationDate;
    this.pin = pin;
    this.email = billingEmail;
  }
}

export class UATPPaymentRequestUIModel {
  readonly class = PAYMENT_REQUEST_CLASSES.UATP;
  readonly cardCode?: string;
  readonly expiryDate?: string;
  readonly email?: string;
  readonly paymentAmount: CurrencyValue;

  constructor({ giftCardNumber, expirationDate, billingEmail, paymentAmount }: GiftCardInfo = {}) {
    this.cardCode = giftCardNumber;
    this.expiryDate = expirationDate;
    this.email = billingEmail;
    this.paymentAmount = CartCurrencyValueTransformer.toAPIModelUATPUpgrade(paymentAmount ?? {});
  }
}

export class RemotePaymentRequestUIModel {
  readonly class = PAYMENT_REQUEST_CLASSES.REMOTE;
  readonly paymentAmount: CurrencyValue;

  constructor(cart: PayableCart) {
    this.paymentAmount = getCartAmount(cart);
  }
}

export class ThreeDSPaymentRequestUIModel {
  readonly class = PAYMENT_REQUEST_CLASSES['3DS'];
  readonly transactionId?: string;
  readonly paymentAmount?: CurrencyValue;
  readonly currencyCode?: string;

  constructor({ transactionId, paymentAmount, currencyCode }: TransactionInfo = {}) {
    this.transactionId = transactionId;
    this.paymentAmount = paymentAmount;
    this.currencyCode = currencyCode;
  }
}

export class VisaCheckoutPaymentRequestUIModel {
  readonly class = PAYMENT_REQUEST_CLASSES.VISA_CHECKOUT;
  readonly callId?: string;
  readonly cvvNumber?: string;
  readonly paymentAmount?: undefined;

  constructor({ callId, cvv }: { callId?: string; cvv?: string } = {}) {
    this.callId = callId;
    this.cvvNumber = cvv;
  }
}

export type PaymentRequest =
  | CreditCardPaymentRequestUIModel
  | SavedCreditCardPaymentRequestUIModel
  | PaypalPaymentRequestUIModel
  | MCOPaymentRequestUIModel
  | UATPPaymentRequestUIModel
  | RemotePaymentRequestUIModel
  | ThreeDSPaymentRequestUIModel
  | VisaCheckoutPaymentRequestUIModel;
