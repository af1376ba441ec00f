import dayjs from '#/config/dates/dateLibrary';
import {
  WarningCollectionUIModel,
  type WarningRecord,
} from '#/models/trips/WarningCollectionUIModel';

import { composeModel } from '../base/ComposableImmutable';
import { type CurrencyValue, CurrencyValueUIModel } from '../base/CurrencyValueUIModel';
import { keyMirror } from '../base/keyMirror';
import { BaseTraveler } from '../cart/BaseTraveler';
import { PAYMENT_SUMMARY_CLASSES } from '../cart/paymentClasses';
import {
  createPaymentSummary,
  type PaymentSummary,
  type PaymentSummaryRecord,
} from '../cart/paymentSummaries';
import {
  type LegFareRecord,
  LegFareUIModel,
  LegUIModel,
  type SegmentCollectionRecord,
  SegmentCollectionUIModel,
} from '../cart/shoppingCartLegs';
import { TicketedTravelerPart } from '../cart/TicketedTraveler';
import type { BaseTravelerRecord } from '../cart/travelerFields';
import { groupAncillariesByLeg } from '../cart/travelerGroups';

export const PAYMENT_FAILED_TYPES = keyMirror('MAX_RETRIES_EXCEEDED');

/** A passenger of a booking that is paid. */
export const BookingTicketedTraveler = composeModel(BaseTraveler, TicketedTravelerPart);
export type BookingTicketedTraveler = InstanceType<typeof BookingTicketedTraveler>;

interface BookingPaymentRecord extends PaymentSummaryRecord {
  referenceNumbers?: readonly unknown[];
  expirationDate?: string;
}

/** A payment in cash that is still to be made, in one of the shops. */
export class RemotePaymentSummaryUIModel {
  readonly class = PAYMENT_SUMMARY_CLASSES.REMOTE;
  readonly referenceNumbers?: readonly unknown[];
  readonly expirationDate: dayjs.Dayjs;

  constructor({ referenceNumbers, expirationDate }: BookingPaymentRecord) {
    this.referenceNumbers = referenceNumbers;
    this.expirationDate = dayjs.utc(expirationDate);
  }
}

export class VisaCheckoutPaymentResponseUIModel {
  readonly class = PAYMENT_SUMMARY_CLASSES.VISA_CHECKOUT;
  readonly transactionId?: string;
  readonly paymentAmount: CurrencyValueUIModel;

  constructor({ transactionId, paymentAmount }: BookingPaymentRecord) {
    this.transactionId = transactionId;
    this.paymentAmount = new CurrencyValueUIModel(paymentAmount as CurrencyValue | undefined);
  }
}

type BookingPaymentSummary =
  PaymentSummary | RemotePaymentSummaryUIModel | VisaCheckoutPaymentResponseUIModel;

function createBookingPaymentSummary(record: BookingPaymentRecord): BookingPaymentSummary {
  switch (record.PAYMENT_METHOD) {
    case PAYMENT_SUMMARY_CLASSES.REMOTE:
      return new RemotePaymentSummaryUIModel(record);
    case PAYMENT_SUMMARY_CLASSES.VISA_CHECKOUT:
      return new VisaCheckoutPaymentResponseUIModel(record);
    default:
      return createPaymentSummary(record);
  }
}

interface TakenOver {
  carReservation?: unknown;
  couponCode?: string;
  couponTotal?: unknown;
  discountCode?: string;
  discountTotal?: unknown;
  freeBaggageAllowance?: unknown;
  itineraryPdf?: unknown;
  offers?: unknown;
  pnrCode?: string;
  qrCodeImage?: unknown;
  transactionTime?: string;
}

interface BookingConfirmationRecord extends TakenOver {
  currencyTotal?: CurrencyValue;
  travelerInfo?: readonly BaseTravelerRecord[];
  warnings?: readonly WarningRecord[];
  paymentSummary?: readonly BookingPaymentRecord[];
  paymentFailed?: boolean;
  paymentFailedType?: string;
  fareChoices?: readonly { segments: SegmentCollectionRecord; legFare: LegFareRecord }[];
}

/** A finished booking, for the views that show any cart. Its legs are numbered from 1. */
export class BookingConfirmationUIModel implements TakenOver {
  readonly carReservation?: unknown;
  readonly couponCode?: string;
  readonly couponTotal?: unknown;
  readonly currencyTotal: CurrencyValueUIModel;
  readonly discountCode?: string;
  readonly discountTotal?: unknown;
  readonly freeBaggageAllowance?: unknown;
  readonly itineraryPdf?: unknown;
  readonly offers?: unknown;
  readonly pnrCode?: string;
  readonly qrCodeImage?: unknown;
  readonly transactionTime?: string;
  readonly travelerInfo: readonly BookingTicketedTraveler[];
  readonly warnings: WarningCollectionUIModel;
  readonly segments: Readonly<Record<number, SegmentCollectionUIModel | undefined>>;
  readonly legFares: Readonly<Record<number, LegFareUIModel | undefined>>;
  readonly paymentSummary: readonly BookingPaymentSummary[];
  readonly primaryPayment?: BookingPaymentSummary;
  readonly primaryTraveler?: BookingTicketedTraveler;
  paymentFailed = false;
  paymentFailedType?: string;

  constructor(record: BookingConfirmationRecord = {}) {
    const { paymentSummary, paymentFailed, fareChoices = [] } = record;
    this.carReservation = record.carReservation;
    this.couponCode = record.couponCode;
    this.couponTotal = record.couponTotal;
    this.currencyTotal = new CurrencyValueUIModel(record.currencyTotal);
    this.discountCode = record.discountCode;
    this.discountTotal = record.discountTotal;
    this.freeBaggageAllowance = record.freeBaggageAllowance;
    this.itineraryPdf = record.itineraryPdf;
    this.offers = record.offers;
    this.pnrCode = record.pnrCode;
    this.qrCodeImage = record.qrCodeImage;
    this.transactionTime = record.transactionTime;
    this.travelerInfo = this.setTravelerInfo(record.travelerInfo) ?? [];
    this.warnings = new WarningCollectionUIModel(record.warnings);

    const isPaid = paymentSummary && paymentFailed === false;
    this.paymentSummary = (isPaid && this.setPaymentSummary(paymentSummary)) || [];
    if (!isPaid) this.paymentFailedType = record.paymentFailedType;
    this.primaryPayment = this.paymentSummary[0];
    this.primaryTraveler = this.travelerInfo[0];
    this.setPaymentByTraveler();

    this.segments = Object.fromEntries(
      fareChoices.map(({ segments }, index) => [index + 1, new SegmentCollectionUIModel(segments)]),
    );
    this.legFares = Object.fromEntries(
      fareChoices.map(({ legFare }, index) => [index + 1, new LegFareUIModel(legFare)]),
    );
  }

  setPaymentSummary(list?: readonly BookingPaymentRecord[]): BookingPaymentSummary[] | undefined {
    return list?.map(createBookingPaymentSummary);
  }

  setTravelerInfo(list?: readonly BaseTravelerRecord[]): BookingTicketedTraveler[] | undefined {
    return list?.map((record) => BookingTicketedTraveler.create(record));
  }

  /** The ticket decides: whoever has one has paid, whatever the summary says. */
  setPaymentByTraveler(): void {
    this.paymentFailed = !this.primaryTraveler?.ticketNumber;
    if (this.paymentFailed) this.paymentFailedType ||= PAYMENT_FAILED_TYPES.MAX_RETRIES_EXCEEDED;
  }

  // The legs

  getLegArray(): SegmentCollectionUIModel[] {
    return Object.values(this.segments).filter((segments) => segments !== undefined);
  }

  getSelectedSegments(): SegmentCollectionUIModel[] {
    return this.getLegArray();
  }

  getSelectedFares(): LegFareUIModel[] {
    return Object.values(this.legFares).filter((fare) => fare !== undefined);
  }

  getSelectedSegmentsAsLegUIModels(): LegUIModel[] {
    const fares = this.getSelectedFares();
    return this.getLegArray().map((segments, index) => LegUIModel.create(segments, fares[index]));
  }

  getLegCodeByLegNumber(legNumber: number): string | null {
    return this.segments[legNumber]?.legCode ?? null;
  }

  getSegments(legNumber: number): SegmentCollectionUIModel['segments'] | undefined {
    return this.segments[legNumber]?.segments;
  }

  getSegmentsForAllLegs(): SegmentCollectionUIModel['segments'] {
    return this.getLegArray().flatMap(({ segments }) => segments);
  }

  // Extras and seats

  getAncillariesInCartSortedByLeg() {
    return groupAncillariesByLeg(this.travelerInfo);
  }

  // Free bags
}
