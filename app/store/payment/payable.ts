import type { Due } from '#/models/base/money';
import type { PhoneRecord } from '#/models/trips/PhoneUIModel';
import type { BookingRefusal } from '#/store/api/bookingActions';
import type { AppThunk, Failure } from '#/store/asyncActions';

import type { PaymentEntry } from './paymentEntry';

/** Why a payment bought nothing, where the error overlay does not tell it. */
export type Refusal = 'bank-check' | 'expired' | BookingRefusal;

const UNCLEAR = ['perhaps-charged', 'perhaps-booked'] as const satisfies readonly Refusal[];
export type UnclearRefusal = (typeof UNCLEAR)[number];

/** Whether nobody knows yet what became of a payment, of which Home tells. */
export const isUnclear = (refusal?: Refusal): refusal is UnclearRefusal =>
  UNCLEAR.some((one) => one === refusal);

/** How the airline lets somebody pay. */
export interface PaymentMeans {
  acceptsCards: boolean;
}

/** What became of an order. Without a refusal the error overlay has told why it bought nothing. */
export type PaymentOutcome<Paid> = { paid: Paid } | { refusal?: Refusal };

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
