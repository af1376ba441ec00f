/*
 * Builds the body of a purchase request from a purchase order model. The order's own fields are
 * written directly, while each payment request goes through a switch on its `class`, which picks
 * the transformer for that kind of payment. Each transformer returns a new plain object whose
 * `_meta.class` tells the API which record it is. Amounts take one of three routes: wrapped in a
 * fresh model, passed on strictly, or derived from the whole request for UATP. Conversion runs in
 * one direction only, and the fingerprint session id is read anew for each order.
 */
import type { PhoneRecord } from '#/models/trips/PhoneUIModel';
import { CartCurrencyValueTransformer } from '#/models/trips/transformers/CurrencyValueTransformer';
import { CurrencyValueUIModel, type CurrencyValue } from '../base/CurrencyValueUIModel';
import { AddressTransformer, AddressUIModel } from './AddressUIModel';
import { getFingerprintSessionId } from './fingerprintSession';
import { PAYMENT_REQUEST_CLASSES } from './paymentClasses';
import {
  SavedCreditCardPaymentRequestUIModel,
  type CreditCardPaymentRequestUIModel,
  type MCOPaymentRequestUIModel,
  type PaymentRequest,
  type PaypalPaymentRequestUIModel,
  type RemotePaymentRequestUIModel,
  type ThreeDSPaymentRequestUIModel,
  type UATPPaymentRequestUIModel,
  type VisaCheckoutPaymentRequestUIModel,
} from './paymentRequests';
import type { PurchaseOrderUIModel } from './PurchaseOrderUIModel';
import { toInternationalDigits } from './transformPhoneData';

/**
 * Wraps the amount in a new model first, so a plain currency record is accepted as well as a model
 * instance. Use this for amounts that come from the cart's own forms or records.
 */
const writeAmount = (amount: CurrencyValue) =>
  CartCurrencyValueTransformer.toAPIModel(new CurrencyValueUIModel(amount));

/**
 * Throws unless the amount is a `CurrencyValueUIModel`. External payment services must provide one.
 */
const writeCurrencyValueModel = (amount?: CurrencyValue) =>
  CartCurrencyValueTransformer.toAPIModel(amount as CurrencyValueUIModel);

/**
 * Writes a card whose details are sent in full. The address is rebuilt as an `AddressUIModel`
 * before conversion, so a plain address record works here, and the phone is normalised by
 * `_getPhone`.
 */
export const CreditCardPaymentRequestTransformer = {
  toAPIModel: (request: CreditCardPaymentRequestUIModel) => ({
    _meta: { class: 'CreditCardPaymentRequest' },
    billingAddress: AddressTransformer.toAPIModel(new AddressUIModel(request.billingAddress)),
    cardCode: request.cardCode,
    cardHolderName: request.cardHolderName,
    cardType: request.cardType,
    ccNumber: request.ccNumber,
    email: request.email,
    expiryDate: request.expiryDate,
    paymentAmount: writeAmount(request.paymentAmount),
    phone: CreditCardPaymentRequestTransformer._getPhone(request.phone),
    securityCode: request.securityCode,
    bankName: request.bankName,
    installments: request.installments,
  }),

  _getPhone: ({ country, number, type }: PhoneRecord) => {
    // An exact '' skips the conversion, while a null or undefined number becomes '' and still goes
    // through it with the country. The result must stay a string, since the next line parses it.
    const digits = number === '' ? '' : toInternationalDigits(String(number ?? ''), country);
    // The `digits &&` guard keeps an empty number as '' where `parseInt` would give NaN. Otherwise
    // a number is sent: '15550100' becomes 15550100, and leading zeros are lost.
    return { _meta: { class: 'Phone' }, country, number: digits && parseInt(digits, 10), type };
  },
};

/**
 * Shares the class name of a newly entered card and differs by `cardId`. Address and phone are
 * passed on unchanged, without the rebuilding done for a new card, and bank name and installments
 * are not sent.
 */
export const SavedCreditCardPaymentRequestTransformer = {
  toAPIModel: (request: SavedCreditCardPaymentRequestUIModel) => ({
    _meta: { class: 'CreditCardPaymentRequest' },
    cardId: request.cardId,
    securityCode: request.securityCode,
    billingAddress: request.billingAddress,
    cardCode: request.cardCode,
    cardHolderName: request.cardHolderName,
    cardType: request.cardType,
    ccNumber: request.ccNumber,
    email: request.email,
    expiryDate: request.expiryDate,
    phone: request.phone,
    paymentAmount: writeAmount(request.paymentAmount),
  }),
};

/**
 * The amount is not wrapped here, so a missing or plain `paymentAmount` makes the conversion
 * throw.
 */
export const PaypalPaymentRequestTransformer = {
  toAPIModel: (request: PaypalPaymentRequestUIModel) => ({
    _meta: { class: 'PaypalPaymentRequest' },
    currencyCode: request.currencyCode,
    payerId: request.payerId,
    paymentAmount: writeCurrencyValueModel(request.paymentAmount),
    transactionId: request.transactionId,
  }),
};

export const MCOPaymentRequestTransformer = {
  toAPIModel: ({ cardCode, pin, email, expiryDate }: MCOPaymentRequestUIModel) => ({
    _meta: { class: 'MCOPaymentRequest' },
    cardCode,
    pin,
    email,
    expiryDate,
  }),
};

/**
 * The whole request is handed to the currency transformer, not just its amount, so changes to the
 * UATP request's fields can affect the amount written.
 */
export const UATPPaymentRequestTransformer = {
  toAPIModel: (request: UATPPaymentRequestUIModel) => ({
    _meta: { class: 'UATPPaymentRequest' },
    cardCode: request.cardCode,
    email: request.email,
    expiryDate: request.expiryDate,
    paymentAmount: CartCurrencyValueTransformer.toAPIModelUATP(request),
  }),
};

export const RemotePaymentRequestTransformer = {
  toAPIModel: ({ paymentAmount }: RemotePaymentRequestUIModel) => ({
    _meta: { class: 'RemotePaymentRequest' },
    paymentAmount: writeAmount(paymentAmount),
  }),
};

export const ThreeDSPaymentRequestTransformer = {
  toAPIModel: (request: ThreeDSPaymentRequestUIModel) => ({
    _meta: { class: '3DSPaymentRequest' },
    currencyCode: request.currencyCode,
    paymentAmount: writeCurrencyValueModel(request.paymentAmount),
    transactionId: request.transactionId,
  }),
};

export const VisaCheckoutPaymentRequestTransformer = {
  toAPIModel: ({ callId, cvvNumber }: VisaCheckoutPaymentRequestUIModel) => ({
    _meta: { class: 'VisaCheckoutPaymentRequest' },
    callId,
    cvvNumber,
  }),
};

/**
 * Returns one API object, or an empty array for a class without a case. `_getPaymentInfo` relies
 * on this: `flatMap` keeps an object as one entry and flattens an empty array to nothing, so one
 * card plus one unknown request gives a collection of one.
 */
function writeRequest(request: PaymentRequest): object | [] {
  switch (request.class) {
    case PAYMENT_REQUEST_CLASSES.CREDIT:
      // Both kinds of card carry the CREDIT class, so only the prototype tells them apart. A saved
      // card copied into a plain object would be written as a new card and lose its `cardId`.
      return request instanceof SavedCreditCardPaymentRequestUIModel
        ? SavedCreditCardPaymentRequestTransformer.toAPIModel(request)
        : CreditCardPaymentRequestTransformer.toAPIModel(request);
    case PAYMENT_REQUEST_CLASSES.PAYPAL:
      return PaypalPaymentRequestTransformer.toAPIModel(request);
    case PAYMENT_REQUEST_CLASSES.MCO:
      return MCOPaymentRequestTransformer.toAPIModel(request);
    case PAYMENT_REQUEST_CLASSES.UATP:
      return UATPPaymentRequestTransformer.toAPIModel(request);
    case PAYMENT_REQUEST_CLASSES.REMOTE:
      return RemotePaymentRequestTransformer.toAPIModel(request);
    case PAYMENT_REQUEST_CLASSES['3DS']:
      return ThreeDSPaymentRequestTransformer.toAPIModel(request);
    case PAYMENT_REQUEST_CLASSES.VISA_CHECKOUT:
      return VisaCheckoutPaymentRequestTransformer.toAPIModel(request);
    default:
      return [];
  }
}

export const CartPurchaseOrderTransformer = {
  toAPIModel: (order: PurchaseOrderUIModel) => {
    // Read once, so the value tested below is also the value written. The optional keys use the
    // same pattern: spreading a falsy value adds no key, so an empty `pnrCode` leaves `pnr` out
    // altogether.
    const fingerprintSessionId = getFingerprintSessionId();
    return {
      _meta: { class: 'PurchaseOrder' },
      cartId: order.cartId,
      ...(fingerprintSessionId && { fingerprintSessionId }),
      paymentInfo: {
        _meta: { class: 'PaymentRequestCollection' },
        _collection: CartPurchaseOrderTransformer._getPaymentInfo(order.paymentInfo),
      },
      retryCount: order.getRetryCount(),
      '3DSRedirectURL': order['3DSRedirectURL'],
      ...(order.pnrCode && { pnr: order.pnrCode }),
      ...(order.operation && { operation: order.operation }),
      ...(order.isVisaCheckout && { isVisaCheckout: true }),
    };
  },

  _getPaymentInfo: (requests: readonly PaymentRequest[]): object[] =>
    requests.flatMap(writeRequest),
};
