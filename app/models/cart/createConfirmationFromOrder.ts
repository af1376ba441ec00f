import {
  CheckInConfirmationUIModel,
  ManageConfirmationUIModel,
  type PaymentConfirmation,
} from './confirmations';
import { PAYMENT_SUMMARY_CLASSES } from './paymentClasses';
import type { PaymentRequest } from './paymentRequests';
import type { PaymentSummaryRecord } from './paymentSummaries';
import type { PurchaseOrderUIModel } from './PurchaseOrderUIModel';

const lastDigits = (number = ''): string => number.replace(/\s/g, '').slice(-4);

const summarize = (payment: PaymentRequest): PaymentSummaryRecord => {
  const { paymentAmount } = payment;
  if (payment.class === 'CREDIT') {
    const { billingAddress, cardHolderName, cardType, ccNumber } = payment;
    return {
      PAYMENT_METHOD: PAYMENT_SUMMARY_CLASSES.CREDIT_CARD,
      ...{ billingAddress, cardHolderName, cardType, paymentAmount },
      maskedCcNumber: lastDigits(ccNumber),
    };
  }
  return {
    PAYMENT_METHOD: PAYMENT_SUMMARY_CLASSES.UATP,
    maskedCardCode: 'cardCode' in payment ? lastDigits(payment.cardCode) : undefined,
    paymentAmount,
  };
};

/**
 * Builds a confirmation from the order itself, for an order that succeeded although its response
 * was lost.
 */
export const createConfirmationFromOrder = (
  { cartId, currencyTotal, paymentInfo, passengers, purchases }: PurchaseOrderUIModel,
  flow: 'WCI' | 'MYB',
): PaymentConfirmation => {
  const confirmed = {
    cart: { id: cartId, currencyTotal, travelersCode: passengers },
    paymentSummary: paymentInfo.map(summarize),
  };
  const confirmation =
    flow === 'WCI'
      ? new CheckInConfirmationUIModel({ ...confirmed, leg: {} })
      : new ManageConfirmationUIModel({ ...confirmed, legConfirmation: [], paymentFailed: false });
  return confirmation.change({ purchases });
};
