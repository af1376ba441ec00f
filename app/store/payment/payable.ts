import type { Due } from '#/models/base/money';
import type { PhoneRecord } from '#/models/trips/PhoneUIModel';
import type { BookingRefusal } from '#/store/api/bookingActions';
import type { AppThunk, Failure } from '#/store/asyncActions';

import type { PaymentEntry } from './paymentEntry';

/** Why a payment bought nothing, where the error overlay does not tell it. */
export type Refusal = 'bank-check' | 'expired' | BookingRefusal;

const TOLD_ON_HOME = [
  'perhaps-charged',
  'perhaps-booked',
  'already-booked',
] as const satisfies readonly Refusal[];
export type RefusalToldOnHome = (typeof TOLD_ON_HOME)[number];

/** Whether Home tells what became of this payment, or of an earlier one that speaks against it. */
export const isToldOnHome = (refusal?: Refusal): refusal is RefusalToldOnHome =>
  TOLD_ON_HOME.some((one) => one === refusal);

/** How the airline lets somebody pay. */
export interface PaymentMeans {
  acceptsCards: boolean;
}

/**
 * What became of an order. Without a refusal the error overlay has told why it bought nothing, unless its caller tells of
 * the failure.
 */
export type PaymentOutcome<Paid> = { paid: Paid } | { refusal?: Refusal; failure?: Failure };

/** How a traveller can be reached. */
export interface Contact {
  email?: string | null;
  phones?: readonly PhoneRecord[];
}

/** Whatever can be paid: a cart of check-in or manage booking, a trip that is held, a new booking. */
export interface Payable<Paid> {
  /** Of the cart. What belongs to one cart is never used for another. */
  id: string;
  due: Due;
  /** Who most likely pays: the first traveller. */
  contact?: Contact;
  getMeans: () => AppThunk<Promise<PaymentMeans | Failure>>;
  /** Sends the order, without an entry where nothing is due. */
  submit: (entry?: PaymentEntry) => AppThunk<Promise<PaymentOutcome<Paid>>>;
}
