import { recordNonFatalError } from '#/config/recordNonFatalError';
import type { BaseModel } from '../base/BaseModel';
import {
  CheckInConfirmationTransformer,
  ManageConfirmationTransformer,
  readPaidCart,
  readPayment,
} from './ConfirmationTransformers';
import { CheckInConfirmationUIModel, ManageConfirmationUIModel } from './confirmations';
import type { PaymentSummaryRecord } from './paymentSummaries';
import {
  PaymentSummaryCollectionTransformer,
  readCheckinPaymentSummaries,
} from './PaymentSummaryTransformers';

const CONFIRMATION_FIELDS = [
  'checkedInCart',
  'cartConfirmation',
  'paymentSummary',
  'transactionId',
];

/**
 * Parses the response to a payment. The money has been charged by now. If a part of the response
 * cannot be parsed, the payment must not look failed, or the user would pay again: the readable
 * part is shown.
 * Throws if the response has no field of a confirmation, because it then says nothing about the
 * payment.
 */
function readWithFallback<Confirmation>(
  response: BaseModel,
  read: () => Confirmation,
  readPartially: () => Confirmation,
) {
  if (!CONFIRMATION_FIELDS.some((part) => response.get(part)))
    throw new TypeError(`The response to the order has none of ${CONFIRMATION_FIELDS.join(', ')}`);
  try {
    return read();
  } catch (error) {
    recordNonFatalError('The confirmation of a payment could not be parsed completely', error);
    return readPartially();
  }
}

function readPaymentsSafely(read: () => PaymentSummaryRecord[]): PaymentSummaryRecord[] {
  try {
    return read();
  } catch {
    return [];
  }
}

export const readCheckInConfirmation = (response: BaseModel): CheckInConfirmationUIModel =>
  readWithFallback(
    response,
    () => new CheckInConfirmationUIModel(CheckInConfirmationTransformer.fromAPIModel(response)),
    () =>
      new CheckInConfirmationUIModel({
        ...readPayment(response),
        cart: readPaidCart(response.record('checkedInCart')),
        leg: {},
        paymentSummary: readPaymentsSafely(() =>
          readCheckinPaymentSummaries(response.record('paymentSummary')),
        ),
      }),
  );

export const readManageConfirmation = (response: BaseModel): ManageConfirmationUIModel =>
  readWithFallback(
    response,
    () => new ManageConfirmationUIModel(ManageConfirmationTransformer.fromAPIModel(response)),
    () =>
      new ManageConfirmationUIModel({
        ...readPayment(response),
        cart: readPaidCart(response.record('cartConfirmation')),
        legConfirmation: [],
        paymentSummary: readPaymentsSafely(() =>
          PaymentSummaryCollectionTransformer.fromAPIModel(response.record('paymentSummary')),
        ),
      }),
  );
