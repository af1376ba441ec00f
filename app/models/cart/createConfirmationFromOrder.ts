/*
 * Fills the usual confirmation models from an order's cart ID, total, payments and passengers.
 * Each payment request is reduced to a summary with the last digits of its card, and `flow`
 * selects the class. The result counts as paid in both flows, because the failure flag is false
 * and there is a list of summaries.
 */
import type { PNRUIModel } from '../trips/PNRUIModel';
import {
  CheckInConfirmationUIModel,
  ManageConfirmationUIModel,
  type PaymentConfirmation,
} from './confirmations';
import { PAYMENT_SUMMARY_CLASSES } from './paymentClasses';
import type { PaymentRequest } from './paymentRequests';
import type { PaymentSummaryRecord } from './paymentSummaries';
import type { PurchaseOrderUIModel } from './PurchaseOrderUIModel';

/**
 * Spaces go first, so that a grouped number still gives four digits: "1234 567 8" gives "5678". A
 * shorter number is returned whole, a missing one as "".
 */
const lastDigits = (number = ''): string => number.replace(/\s/g, '').slice(-4);

const summarize = (payment: PaymentRequest): PaymentSummaryRecord => {
  const { paymentAmount } = payment;
  if (payment.class === 'CREDIT') {
    const { billingAddress, cardHolderName, cardType, ccNumber } = payment;
    return {
      PAYMENT_METHOD: PAYMENT_SUMMARY_CLASSES.CREDIT_CARD,
      billingAddress,
      cardHolderName,
      cardType,
      paymentAmount,
      maskedCcNumber: lastDigits(ccNumber),
    };
  }
  // Each class other than CREDIT is summarized as UATP. The `in` test is needed because not every
  // request type has a `cardCode`.
  return {
    PAYMENT_METHOD: PAYMENT_SUMMARY_CLASSES.UATP,
    maskedCardCode: 'cardCode' in payment ? lastDigits(payment.cardCode) : undefined,
    paymentAmount,
  };
};

/**
 * Builds a confirmation from the order itself, for an order that succeeded although its response
 * was lost. The trip shows who is checked in.
 */
export const createConfirmationFromOrder = (
  { cartId, legCode = '', currencyTotal, paymentInfo, passengers, purchases }: PurchaseOrderUIModel,
  flow: 'WCI' | 'MYB',
  trip?: PNRUIModel,
): PaymentConfirmation => {
  const cart = { id: cartId, currencyTotal, travelersCode: passengers };
  const paymentSummary = paymentInfo.map(summarize);
  // Undefined without a trip or without a cart for this leg. The check-in confirmation is then
  // built without travelers.
  const travelers = trip?.getCartForLeg(legCode)?.getAllTravelers().toArray();
  const travelerInfo = travelers?.map(({ id, checkinStatus, onStandByList, onUpgradeList }) => ({
    id,
    checkinStatus,
    onStandByList,
    onUpgradeList,
  }));
  const confirmation =
    flow === 'WCI'
      ? new CheckInConfirmationUIModel({
          cart: { ...cart, travelerInfo },
          leg: {},
          paymentFailed: false,
          paymentSummary,
        })
      : new ManageConfirmationUIModel({
          cart,
          legConfirmation: [],
          paymentFailed: false,
          paymentSummary,
        });
  // Neither constructor takes the purchases, so they are added here.
  return confirmation.change({ purchases });
};
