import { CartCurrencyValueTransformer } from '#/models/trips/transformers/CurrencyValueTransformer';
import { readWarnings } from '#/models/trips/transformers/WarningTransformer';
import type { BaseModel } from '../base/BaseModel';
import type { CheckInConfirmationRecord, ManageConfirmationRecord } from './confirmations';
import { BookedLegCollectionTransformer, BookedLegTransformer } from './LegTransformers';
import {
  findFailedPayment,
  PaymentSummaryCollectionTransformer,
  readCheckinPaymentSummaries,
} from './PaymentSummaryTransformers';
import {
  ManagedTravelerTransformer,
  TicketedTravelerTransformer,
} from './TicketedTravelerTransformer';

const readTotal = (cart: BaseModel) => {
  const total = cart.record('_meta.total.currency');
  return total && CartCurrencyValueTransformer.fromAPIModel(total);
};

export const readPaidCart = (cart?: BaseModel) => ({
  id: cart?.get<string>('_meta.cartId'),
  currencyTotal: (cart && readTotal(cart)) ?? null,
  legCode: cart?.get<string>('legCode'),
  travelersCode: cart?.get<string>('travelersCode'),
});

export const CartPNRConfirmationTransformer = {
  fromAPIModel: (cart: BaseModel) => ({
    ...readPaidCart(cart),
    travelerInfo: cart.items('travelerInfo').map(TicketedTravelerTransformer.fromAPIModel),
  }),
};

const readCoupon = (coupon?: BaseModel) =>
  coupon && {
    quantity: coupon.get<number>('quantity') ?? 1,
    total: coupon.get<number>('total') ?? 0,
  };

export const ManageCartPurchasedTransformer = {
  fromAPIModel: (cart: BaseModel) => ({
    couponCode: cart.get('couponCode'),
    couponTotal: readCoupon(cart.record('couponTotal')),
    discountCode: cart.get<string>('discountCode'),
    discountTotal: cart.get<number>('discountTotal'),
    ...readPaidCart(cart),
    travelerInfo: cart.items('travelerInfo').map(ManagedTravelerTransformer.fromAPIModel),
  }),
};

export const readPayment = (response: BaseModel) => {
  const failed = findFailedPayment(response);
  return {
    paymentFailed: failed !== undefined,
    paymentFailedType: failed?.type ?? null,
    transactionId: response.get<string>('transactionId'),
    transactionTime: response.get<string>('transactionTime'),
    itineraryPdf: response.get('itineraryPdf'),
    warnings: readWarnings(response),
  };
};

export const CheckInConfirmationTransformer = {
  fromAPIModel: (response: BaseModel): CheckInConfirmationRecord => ({
    ...readPayment(response),
    cart: CartPNRConfirmationTransformer.fromAPIModel(response.requireRecord('checkedInCart')),
    leg: BookedLegTransformer.fromAPIModel(response.requireRecord('checkedInLeg')),
    paymentSummary: readCheckinPaymentSummaries(response.record('paymentSummary')),
  }),
};

export const ManageConfirmationTransformer = {
  fromAPIModel: (response: BaseModel): ManageConfirmationRecord => {
    const payment = readPayment(response);
    return {
      ...payment,
      cart: ManageCartPurchasedTransformer.fromAPIModel(response.requireRecord('cartConfirmation')),
      legConfirmation: BookedLegCollectionTransformer.fromAPIModel(
        response.requireRecord('legConfirmation'),
      ),
      paymentSummary: payment.paymentFailed
        ? []
        : PaymentSummaryCollectionTransformer.fromAPIModel(response.record('paymentSummary')),
      dailyForecasts: response.get('dailyForecasts'),
      offers: response.get<unknown[]>('offers') ?? [],
    };
  },
};
