import type { MoneyAndPoints } from '#/models/base/money';
import type { LostItem } from '#/models/purchases/lostItems';
import type { SentOrder } from '#/models/purchases/order';
import type { PhoneRecord } from '#/models/trips/PhoneUIModel';
import type { AppThunk, Failure } from '#/store/asyncActions';
import type { CartWithLostItems } from '#/store/cart/lostItems';

import type { PaymentEntry } from './paymentEntry';

export type PaymentRejectionReason =
  | 'bank-check'
  | 'cart-expired'
  | 'declined'
  | 'declined-and-cancelled'
  /** It is still unknown whether an earlier payment for the same was charged. */
  | 'earlier-payment'
  | 'hold-expired'
  | 'items-lost'
  | 'payment-not-completed'
  | 'price-changed'
  | 'reservation-cancelled'
  /** The session has ended, and the member could not be signed in again. */
  | 'signed-out'
  | 'unsent';

export type PaymentBlockReason =
  | 'perhaps-charged'
  /** An earlier order has paid for it, or the confirmation was lost. Home shows the result. */
  | 'already-paid'
  /** The user would have paid in a shop, so nothing was charged. */
  | 'perhaps-booked'
  /** An order whose result the user hasn't seen has already booked one of the flights. */
  | 'already-booked';

export const getBlockReason = (order?: SentOrder): PaymentBlockReason => {
  if (order?.state === 'paid') return order.flow === 'BOOKING' ? 'already-booked' : 'already-paid';
  return order?.isCash ? 'perhaps-booked' : 'perhaps-charged';
};

export interface PaymentOptions {
  acceptsCards: boolean;
}

export type PaymentResult<Paid> =
  | { kind: 'paid'; paid: Paid }
  | {
      kind: 'refused';
      rejectionReason: PaymentRejectionReason;
      failure?: Failure;
      /** Set for 'items-lost', unless the airline has only said that a seat was taken. */
      lostItems?: readonly LostItem[];
    }
  /** `uncertainOrder` is an earlier payment. The user can pay again after a call about it. */
  | { kind: 'ended'; blockReason: PaymentBlockReason; uncertainOrder?: SentOrder }
  /** The error overlay has explained the failure, unless the caller does. */
  | { kind: 'failed'; failure: Failure };
export type UnpaidResult = Exclude<PaymentResult<never>, { kind: 'paid' }>;

/** Returns undefined if the saved cart still has all that was selected. */
export const rejectLostItems = ({ lostItems }: CartWithLostItems) =>
  lostItems.length > 0
    ? ({ kind: 'refused', rejectionReason: 'items-lost', lostItems } as const)
    : undefined;

export interface Contact {
  email?: string | null;
  phones?: readonly PhoneRecord[];
}

export interface Payable<Paid> {
  /** The id of the cart. Data of one cart must never be used for another. */
  id: string;
  due: MoneyAndPoints;
  contact?: Contact;
  getPaymentOptions: () => AppThunk<Promise<PaymentOptions | Failure>>;
  submit: (entry?: PaymentEntry) => AppThunk<Promise<PaymentResult<Paid>>>;
}
