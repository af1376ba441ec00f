import { recordNonFatalError } from '#/config/recordNonFatalError';
import type { BaseModel } from '../base/BaseModel';
import {
  CheckInConfirmationTransformer,
  ManageConfirmationTransformer,
  readPaidCart,
  readPayment,
} from './ConfirmationTransformers';
import { CheckInConfirmationUIModel, ManageConfirmationUIModel } from './confirmations';

/**
 * Reads the answer to a payment. The money is taken by then: a part of the answer that cannot be
 * read must not make the payment look failed, or the person pays again. What is readable is shown.
 */
function readOrKeepPayment<Confirmation>(read: () => Confirmation, keep: () => Confirmation) {
  try {
    return read();
  } catch (error) {
    recordNonFatalError('The confirmation of a payment could not be read whole', error);
    return keep();
  }
}

export const readCheckInConfirmation = (answer: BaseModel): CheckInConfirmationUIModel =>
  readOrKeepPayment(
    () => new CheckInConfirmationUIModel(CheckInConfirmationTransformer.fromAPIModel(answer)),
    () =>
      new CheckInConfirmationUIModel({
        ...readPayment(answer),
        cart: readPaidCart(answer.record('checkedInCart')),
        leg: {},
        paymentSummary: [],
      }),
  );

export const readManageConfirmation = (answer: BaseModel): ManageConfirmationUIModel =>
  readOrKeepPayment(
    () => new ManageConfirmationUIModel(ManageConfirmationTransformer.fromAPIModel(answer)),
    () =>
      new ManageConfirmationUIModel({
        ...readPayment(answer),
        cart: readPaidCart(answer.record('cartConfirmation')),
        legConfirmation: [],
        paymentSummary: [],
      }),
  );
