import { keyMirror } from '../base/keyMirror';

/** The class that the API gives the summary of a payment. */
export const PAYMENT_SUMMARY_CLASSES = {
  CREDIT_CARD: 'CreditCardPaymentSummary',
  PAYPAL: 'PaypalPaymentSummary',
  REMOTE: 'RemotePaymentSummary',
  MCO: 'MCOPaymentSummary',
  UATP: 'UATPPaymentSummary',
  FAILED: 'FailedPaymentSummary',
  VISA_CHECKOUT: 'VisaCheckoutPaymentResponse',
} as const;

/** The class that the API gives a form of payment that a cart accepts. */
export const FORMS_OF_PAYMENT_CLASSES = {
  CREDIT_CARD: 'CreditCardFormOfPayment',
  PAYPAL: 'PaypalFormOfPayment',
  GIFT_CARD: 'GiftCardFormOfPayment',
  REMOTE: 'RemoteFormOfPayment',
  VISA_CHECKOUT: 'VisaCheckoutFormOfPayment',
  MASTERPASS: 'MasterpassFormOfPayment',
} as const;

/** Card types of gift cards and travel credits; also the tail of their card picture's name. */
export const AirlineCardTypes = keyMirror('MCO', 'UATP');

/** The kinds of form of payment. */
export const PAYMENT_TYPES = keyMirror('CREDIT', 'PAYPAL', 'GIFT_CARD', 'REMOTE', 'VISA_CHECKOUT');
export type PaymentType = keyof typeof PAYMENT_TYPES;

/** The kinds of payment that an order can carry. */
export const PAYMENT_REQUEST_CLASSES = keyMirror(
  '3DS',
  'CREDIT',
  'MCO',
  'PAYPAL',
  'REMOTE',
  'UATP',
  'VISA_CHECKOUT',
);
export type PaymentRequestClass = keyof typeof PAYMENT_REQUEST_CLASSES;

/** Typed in the card form, or taken from the member's wallet. */
export const CREDIT_CARD_SOURCE = keyMirror('NEW', 'SAVED');
export type CreditCardSource = keyof typeof CREDIT_CARD_SOURCE;
