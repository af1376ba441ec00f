import type { MoneyAndPoints } from '../base/money';
import type { BookingPurchase } from '../booking/PurchaseOrderTransformer';
import type { BookedHold } from './bookedHold';

/** What the device stores of an order. It has no payment data. */
export interface Order {
  cartId: string;
  flow: 'WCI' | 'MYB' | 'BOOKING';
  /** What the order pays for: a reservation code, or the passengers and flights of a new booking. */
  subject: string;
  /** Empty until a new booking has a code. */
  pnrCode: string;
  lastName: string;
  /** For a new booking its travelers, otherwise the items that cost money. See `createItemKey`. */
  things?: readonly string[];
  /** Where the app sends the receipt. Empty if the airline or the user sends it. */
  email: string;
  /** What the payer of a new booking has entered, who may not be one of its travelers. */
  payerEmail?: string | null;
  /** The order charges money or points. */
  isPayment: boolean;
  price?: MoneyAndPoints;
  /** The user pays later, in a shop: nothing was charged, whatever the result. */
  isCash?: boolean;
  /** The order pays for a held trip, which can also be paid for elsewhere. */
  paysHold?: boolean;
  /** Trips that the device had before a new booking, so that it finds the new one. */
  knownTrips?: readonly string[];
  sentAt: number;
}

export interface SentOrder extends Order {
  /**
   * The screen of a `sent` order waits for its result. The app looks an `open` order up, because
   * its response was lost or the user has left the screen. The airline itself can't tell whether an
   * `unresolved` one was charged. A `paid` booking may also be held.
   */
  state: 'sent' | 'open' | 'unresolved' | 'paid' | 'refused';
  /** The user has seen the result. */
  isTold: boolean;
  /** The device has loaded what the order has changed. */
  isSettled: boolean;
  hold?: BookedHold;
  /** The confirmation of a new booking, until the user closes it. The device doesn't store it. */
  purchase?: BookingPurchase;
  /** Number of the member who was signed out before they saw the result. */
  leftBy?: string;
}
