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
 * Reads the answer to a payment. The money is taken by then: a part of the answer that cannot be
 * read must not make the payment look failed, or the person pays again. What is readable is shown.
 * An answer that holds nothing of a confirmation says nothing about the money, and is refused.
 */
function readWithFallback<Confirmation>(
  answer: BaseModel,
  read: () => Confirmation,
  keep: () => Confirmation,
) {
  if (!CONFIRMATION_FIELDS.some((part) => answer.get(part)))
    throw new TypeError('The answer confirms nothing');
  try {
    return read();
  } catch (error) {
    recordNonFatalError('The confirmation of a payment could not be read whole', error);
    return keep();
  }
}

/** What was paid with, unless just that is what cannot be read. */
function readPaymentsSafely(read: () => PaymentSummaryRecord[]): PaymentSummaryRecord[] {
  try {
    return read();
  } catch {
    return [];
  }
}

export const readCheckInConfirmation = (answer: BaseModel): CheckInConfirmationUIModel =>
  readWithFallback(
    answer,
    () => new CheckInConfirmationUIModel(CheckInConfirmationTransformer.fromAPIModel(answer)),
    () =>
      new CheckInConfirmationUIModel({
        ...readPayment(answer),
        cart: readPaidCart(answer.record('checkedInCart')),
        leg: {},
        paymentSummary: readPaymentsSafely(() =>
          readCheckinPaymentSummaries(answer.record('paymentSummary')),
        ),
      }),
  );

export const readManageConfirmation = (answer: BaseModel): ManageConfirmationUIModel =>
  readWithFallback(
    answer,
    () => new ManageConfirmationUIModel(ManageConfirmationTransformer.fromAPIModel(answer)),
    () =>
      new ManageConfirmationUIModel({
        ...readPayment(answer),
        cart: readPaidCart(answer.record('cartConfirmation')),
        legConfirmation: [],
        paymentSummary: readPaymentsSafely(() =>
          PaymentSummaryCollectionTransformer.fromAPIModel(answer.record('paymentSummary')),
        ),
      }),
  );
