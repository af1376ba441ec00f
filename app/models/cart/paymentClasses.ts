import { keyMirror } from '../base/keyMirror';

export const PAYMENT_SUMMARY_CLASSES = {
  CREDIT_CARD: 'CreditCardPaymentSummary',
  PAYPAL: 'PaypalPaymentSummary',
  REMOTE: 'RemotePaymentSummary',
  MCO: 'MCOPaymentSummary',
  UATP: 'UATPPaymentSummary',
  FAILED: 'FailedPaymentSummary',
  VISA_CHECKOUT: 'VisaCheckoutPaymentResponse',
} as const;

export const FORMS_OF_PAYMENT_CLASSES = {
  CREDIT_CARD: 'CreditCardFormOfPayment',
  PAYPAL: 'PaypalFormOfPayment',
  GIFT_CARD: 'GiftCardFormOfPayment',
  REMOTE: 'RemoteFormOfPayment',
  VISA_CHECKOUT: 'VisaCheckoutFormOfPayment',
  MASTERPASS: 'MasterpassFormOfPayment',
} as const;

/**
 * Card types of gift cards and travel credits. The names of their card images end with the type.
 */
export const AirlineCardTypes = keyMirror('MCO', 'UATP');

export const PAYMENT_TYPES = keyMirror('CREDIT', 'PAYPAL', 'GIFT_CARD', 'REMOTE', 'VISA_CHECKOUT');
export type PaymentType = keyof typeof PAYMENT_TYPES;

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

export const CREDIT_CARD_SOURCE = keyMirror('NEW', 'SAVED');
export type CreditCardSource = keyof typeof CREDIT_CARD_SOURCE;
