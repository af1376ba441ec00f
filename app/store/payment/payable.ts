import type { MoneyAndPoints } from '#/models/base/money';
import type { PhoneRecord } from '#/models/trips/PhoneUIModel';
import type { BookingRejectionReason } from '#/store/api/bookingActions';
import type { AppThunk, Failure } from '#/store/asyncActions';

import type { PaymentEntry } from './paymentEntry';

/** Why a payment bought nothing, and charged nothing. Its page tells it. */
export type PaymentRejectionReason =
  | BookingRejectionReason
  | 'bank-check'
  | 'expired'
  /** It is still unknown whether an earlier payment for the same was charged. */
  | 'earlier-payment'
  /** Nobody has paid the trip in time. */
  | 'lapsed';

/** Why nobody may pay again. Home tells what became of this payment, or of an earlier one that speaks against it. */
export type PaymentBlockReason =
  | 'perhaps-charged'
  /** The booking is paid, but its confirmation was lost. Home shows its code. */
  | 'booked'
  /** It is to be paid in cash: nothing was charged. */
  | 'perhaps-booked'
  /** One of its flights is, by an order of which its traveller has not read yet. */
  | 'already-booked';

/** How the airline lets somebody pay. */
export interface PaymentOptions {
  acceptsCards: boolean;
}

/** What became of an order. */
export type PaymentResult<Paid> =
  | { kind: 'paid'; paid: Paid }
  | { kind: 'refused'; rejectionReason: PaymentRejectionReason; failure?: Failure }
  | { kind: 'ended'; blockReason: PaymentBlockReason }
  /** The error overlay has told why it bought nothing, unless its caller does. */
  | { kind: 'failed'; failure: Failure };
export type UnpaidResult = Exclude<PaymentResult<never>, { kind: 'paid' }>;

/** How a traveller can be reached. */
export interface Contact {
  email?: string | null;
  phones?: readonly PhoneRecord[];
}

/** Whatever can be paid: a cart of check-in or manage booking, a trip that is held, a new booking. */
export interface Payable<Paid> {
  /** Of the cart. What belongs to one cart is never used for another. */
  id: string;
  due: MoneyAndPoints;
  /** Who most likely pays: the first traveller. */
  contact?: Contact;
  getPaymentOptions: () => AppThunk<Promise<PaymentOptions | Failure>>;
  /** Sends the order, without an entry where nothing is due. */
  submit: (entry?: PaymentEntry) => AppThunk<Promise<PaymentResult<Paid>>>;
}
