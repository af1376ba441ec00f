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

/** What names a paid cart and its price, without its travellers. */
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

/** What every answer to a purchase says about the payment. */
export const readPayment = (answer: BaseModel) => {
  const failed = findFailedPayment(answer);
  return {
    paymentFailed: failed !== undefined,
    paymentFailedType: failed?.type ?? null,
    transactionId: answer.get<string>('transactionId'),
    transactionTime: answer.get<string>('transactionTime'),
    itineraryPdf: answer.get('itineraryPdf'),
    warnings: readWarnings(answer),
  };
};

/** The answer to the purchase of a check-in cart. */
export const CheckInConfirmationTransformer = {
  fromAPIModel: (answer: BaseModel): CheckInConfirmationRecord => ({
    ...readPayment(answer),
    cart: CartPNRConfirmationTransformer.fromAPIModel(answer.requireRecord('checkedInCart')),
    leg: BookedLegTransformer.fromAPIModel(answer.requireRecord('checkedInLeg')),
    paymentSummary: readCheckinPaymentSummaries(answer.record('paymentSummary')),
  }),
};

/** The answer to the purchase of a manage-booking cart. */
export const ManageConfirmationTransformer = {
  fromAPIModel: (answer: BaseModel): ManageConfirmationRecord => {
    const payment = readPayment(answer);
    return {
      ...payment,
      cart: ManageCartPurchasedTransformer.fromAPIModel(answer.requireRecord('cartConfirmation')),
      legConfirmation: BookedLegCollectionTransformer.fromAPIModel(
        answer.requireRecord('legConfirmation'),
      ),
      paymentSummary: payment.paymentFailed
        ? []
        : PaymentSummaryCollectionTransformer.fromAPIModel(answer.record('paymentSummary')),
      dailyForecasts: answer.get('dailyForecasts'),
      offers: answer.get<unknown[]>('offers') ?? [],
    };
  },
};
