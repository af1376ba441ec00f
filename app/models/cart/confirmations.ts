/*
 * Models the result of a payment, with one class for check-in and one for managed trips. Each
 * constructor turns a response record into a cart, legs, payment summaries and warnings, and
 * starts with `NO_POINTS`. Order data that the response lacks is added afterwards through
 * `change`. The classes treat missing summaries and warnings differently, so compare both before
 * you alter that logic.
 */
import { BookedLegCollectionUIModel } from '#/models/trips/BookedLegCollectionUIModel';
import { BookedLegUIModel, type BookedLegRecord } from '#/models/trips/BookedLegUIModel';
import { createPlainModelClass } from '#/models/trips/createPlainModelClass';
import {
  WarningCollectionUIModel,
  type WarningRecord,
} from '#/models/trips/WarningCollectionUIModel';
import type { BaseCartRecord } from './BaseCart';
import { CartPNRConfirmation, ManageCartPurchased, type DiscountTotals } from './confirmationCarts';
import { PAYMENT_SUMMARY_CLASSES } from './paymentClasses';
import {
  createPaymentSummary,
  type PaymentSummary,
  type PaymentSummaryRecord,
} from './paymentSummaries';
import { ManagedTraveler } from './TicketedTraveler';
import { NO_POINTS, type OrderPoints } from './orderPoints';
import type { RoutePurchases } from './purchaseLines';
import type { BaseTravelerRecord } from './travelerFields';

interface ConfirmationRecord {
  cart: BaseCartRecord & DiscountTotals & { legCode?: string };
  itineraryPdf?: unknown;
  paymentSummary?: readonly PaymentSummaryRecord[];
  paymentFailed: boolean;
  paymentFailedType?: string | null;
  transactionTime?: string;
  transactionId?: string;
  warnings?: readonly WarningRecord[];
}

export interface CheckInConfirmationRecord extends ConfirmationRecord {
  leg: BookedLegRecord;
}

/** Data of the order that its response does not contain. Add it with `change`. */
interface OrderDetails {
  /** Its `currencyTotal` is that of the order if the airline sends no price. */
  cart?: CartPNRConfirmation | ManageCartPurchased;
  points: OrderPoints;
  /** The purchased items, if the response that contained them was lost. */
  purchases?: readonly RoutePurchases[];
}

export class CheckInConfirmationUIModel extends createPlainModelClass<OrderDetails>() {
  /**
   * Narrows the field of `OrderDetails`, which allows either kind of cart.
   */
  override readonly cart: CartPNRConfirmation;
  readonly itineraryPdf?: unknown;
  readonly leg: BookedLegUIModel;
  readonly paymentSummary?: PaymentSummary[];
  /** If the payment was declined, the check-in is not complete. */
  readonly paymentFailed: boolean;
  readonly paymentFailedType?: string | null;
  readonly transactionTime?: string;
  readonly transactionId?: string;
  readonly warnings?: WarningCollectionUIModel;

  constructor(record: CheckInConfirmationRecord) {
    // The points belong to the order, not to the response, so this value stands until `change`
    // sets the real ones.
    super({ points: NO_POINTS });
    this.cart = CartPNRConfirmation.create(record.cart);
    this.itineraryPdf = record.itineraryPdf;
    this.leg = new BookedLegUIModel(record.leg);
    this.paymentFailed = record.paymentFailed;
    // A failure type that arrives with a successful payment is dropped.
    if (this.paymentFailed) this.paymentFailedType = record.paymentFailedType;
    // Reads `paymentFailed`, which must therefore be set first. A failed payment gives an empty
    // list, while a successful one without summaries gives undefined.
    this.paymentSummary = this.paymentFailed ? [] : this.setPaymentSummary(record.paymentSummary);
    this.transactionTime = record.transactionTime;
    this.transactionId = record.transactionId;
    // An empty list leaves the field undefined. The managed confirmation creates a collection in
    // either case.
    if (record.warnings?.length) this.warnings = new WarningCollectionUIModel(record.warnings);
  }

  /** The check-in confirmation does not show PayPal payments. */
  setPaymentSummary(list?: readonly PaymentSummaryRecord[]): PaymentSummary[] | undefined {
    // A PayPal payment becomes an empty record instead of being removed, so positions are kept:
    // card, PayPal, card gives three entries, the second one empty.
    return list?.map((record) =>
      record.PAYMENT_METHOD === PAYMENT_SUMMARY_CLASSES.PAYPAL ? {} : createPaymentSummary(record),
    );
  }
}

export interface ManageConfirmationRecord extends ConfirmationRecord {
  legConfirmation?: readonly BookedLegRecord[];
  dailyForecasts?: unknown;
  offers?: readonly unknown[];
}

export class ManageConfirmationUIModel extends createPlainModelClass<OrderDetails>() {
  override readonly cart: ManageCartPurchased;
  readonly legs: BookedLegCollectionUIModel;
  readonly paymentSummary: PaymentSummary[];
  readonly transactionId?: string;
  readonly transactionTime?: string;
  readonly itineraryPdf?: unknown;
  readonly dailyForecasts?: unknown;
  readonly offers?: readonly unknown[];
  readonly warnings: WarningCollectionUIModel;
  readonly travelerInfo?: ManagedTraveler[];
  readonly primaryTraveler?: BaseTravelerRecord;
  readonly paymentFailed: boolean;
  readonly paymentFailedType?: string | null;

  constructor(record: ManageConfirmationRecord) {
    super({ points: NO_POINTS });
    this.cart = ManageCartPurchased.create(record.cart);
    this.legs = new BookedLegCollectionUIModel(record.legConfirmation);
    this.transactionId = record.transactionId;
    this.transactionTime = record.transactionTime;
    this.itineraryPdf = record.itineraryPdf;
    this.dailyForecasts = record.dailyForecasts;
    this.offers = record.offers;
    this.warnings = new WarningCollectionUIModel(record.warnings);
    // These travelers are created from the same records as those of the cart, but apart from them,
    // so a change to one set does not reach the other.
    this.travelerInfo = this.setTravelerInfo(record.cart.travelerInfo);
    // This is the raw record, not a `ManagedTraveler`. It is undefined if the list is missing or
    // empty.
    this.primaryTraveler = record.cart.travelerInfo?.[0];
    // Gives false if the payment failed, undefined if the response has no summaries, and otherwise
    // the list. The next line counts the first two as failed. An empty list is truthy, so it
    // counts as paid.
    const summaries = !record.paymentFailed && this.setPaymentSummary(record.paymentSummary);
    this.paymentFailed = !summaries;
    this.paymentSummary = summaries || [];
    // Tests the field computed above, not the record, so this also runs if only the summaries were
    // missing. The type may then be undefined.
    if (this.paymentFailed) this.paymentFailedType = record.paymentFailedType;
  }

  setPaymentSummary(list?: readonly PaymentSummaryRecord[]): PaymentSummary[] | undefined {
    // PayPal payments get a regular summary here, unlike in the check-in confirmation.
    return list?.map(createPaymentSummary);
  }

  setTravelerInfo(records?: readonly BaseTravelerRecord[]): ManagedTraveler[] | undefined {
    return records?.map((record) => ManagedTraveler.create(record));
  }
}

export type PaymentConfirmation = CheckInConfirmationUIModel | ManageConfirmationUIModel;
