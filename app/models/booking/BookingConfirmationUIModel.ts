import {
  WarningCollectionUIModel,
  type WarningRecord,
} from '#/models/trips/WarningCollectionUIModel';

import { composeModel } from '../base/ComposableImmutable';
import { type CurrencyValue, CurrencyValueUIModel } from '../base/CurrencyValueUIModel';
import { keyMirror } from '../base/keyMirror';
import type { AncillaryItem } from '../cart/ancillaryItems';
import { BaseTraveler } from '../cart/BaseTraveler';
import type { PaymentSummaryRecord } from '../cart/paymentSummaries';
import {
  type LegFareRecord,
  LegFareUIModel,
  LegUIModel,
  type SegmentCollectionRecord,
  SegmentCollectionUIModel,
} from '../cart/shoppingCartLegs';
import { TicketedTravelerMixin } from '../cart/TicketedTraveler';
import type { BaseTravelerRecord } from '../cart/travelerFields';
import { groupAncillariesByLeg, groupSeatUpgradesBySegment } from '../cart/travelerGroups';
import { createPlainModelClass } from '../trips/createPlainModelClass';
import { type BookingPaymentSummary, createBookingPaymentSummary } from './paymentSummary';

export const PAYMENT_FAILED_TYPES = keyMirror('MAX_RETRIES_EXCEEDED');

export const BookingTicketedTraveler = composeModel(BaseTraveler, TicketedTravelerMixin);
export type BookingTicketedTraveler = InstanceType<typeof BookingTicketedTraveler>;

interface PassthroughFields {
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

interface BookingConfirmationRecord extends PassthroughFields {
  currencyTotal?: CurrencyValue;
  travelerInfo?: readonly BaseTravelerRecord[];
  warnings?: readonly WarningRecord[];
  paymentSummary?: readonly PaymentSummaryRecord[];
  paymentFailed?: boolean;
  paymentFailedType?: string;
  fareChoices?: readonly { segments: SegmentCollectionRecord; legFare: LegFareRecord }[];
}

/** Leg numbers start at 1. */
export class BookingConfirmationUIModel extends createPlainModelClass<PassthroughFields>() {
  readonly currencyTotal: CurrencyValueUIModel;
  readonly travelerInfo: readonly BookingTicketedTraveler[];
  readonly warnings: WarningCollectionUIModel;
  readonly segments: ReadonlyMap<number, SegmentCollectionUIModel>;
  readonly legFares: ReadonlyMap<number, LegFareUIModel>;
  readonly paymentSummary: readonly BookingPaymentSummary[];
  readonly primaryPayment?: BookingPaymentSummary;
  readonly primaryTraveler?: BookingTicketedTraveler;
  paymentFailed = false;
  paymentFailedType?: string;

  constructor(record: BookingConfirmationRecord = {}) {
    const { currencyTotal, travelerInfo, warnings, fareChoices = [], ...others } = record;
    const { paymentSummary, paymentFailed, paymentFailedType, ...passthroughFields } = others;
    super(passthroughFields);
    this.currencyTotal = new CurrencyValueUIModel(currencyTotal);
    this.travelerInfo = this.setTravelerInfo(travelerInfo) ?? [];
    this.warnings = new WarningCollectionUIModel(warnings);
    const summaries = paymentFailed === false && this.setPaymentSummary(paymentSummary);
    this.paymentSummary = summaries || [];
    if (!summaries) this.paymentFailedType = paymentFailedType;
    this.primaryPayment = this.paymentSummary[0];
    this.primaryTraveler = this.travelerInfo[0];
    this.setPaymentByTraveler();
    this.segments = new Map(
      fareChoices.map(({ segments }, index) => [index + 1, new SegmentCollectionUIModel(segments)]),
    );
    this.legFares = new Map(
      fareChoices.map(({ legFare }, index) => [index + 1, new LegFareUIModel(legFare)]),
    );
  }

  setPaymentSummary(
    records?: readonly PaymentSummaryRecord[],
  ): BookingPaymentSummary[] | undefined {
    return records?.map(createBookingPaymentSummary);
  }

  setTravelerInfo(records?: readonly BaseTravelerRecord[]): BookingTicketedTraveler[] | undefined {
    return records?.map((record) => BookingTicketedTraveler.create(record));
  }

  /** A traveler with a ticket number has paid, even if the payment summary reports a failure. */
  setPaymentByTraveler(): void {
    this.paymentFailed = !this.primaryTraveler?.ticketNumber;
    if (this.paymentFailed) this.paymentFailedType ||= PAYMENT_FAILED_TYPES.MAX_RETRIES_EXCEEDED;
  }

  getLegArray(): SegmentCollectionUIModel[] {
    return [...this.segments.values()];
  }

  getSelectedSegments(): SegmentCollectionUIModel[] {
    return this.getLegArray();
  }

  getSelectedFares(): LegFareUIModel[] {
    return [...this.legFares.values()];
  }

  getSelectedSegmentsAsLegUIModels(): LegUIModel[] {
    const fares = this.getSelectedFares();
    return this.getLegArray().map((leg, index) => LegUIModel.create(leg, fares[index]!));
  }

  getFareIdByLegNumber(legNumber: number): string | undefined {
    return this.legFares.get(legNumber)?.fareId;
  }

  getLegCodeByLegNumber(legNumber: number): string | null {
    return this.segments.get(legNumber)?.legCode ?? null;
  }

  getSegments(legNumber: number): SegmentCollectionUIModel['segments'] | undefined {
    return this.segments.get(legNumber)?.segments;
  }

  getSegmentsForAllLegs(): SegmentCollectionUIModel['segments'] {
    return this.getLegArray().flatMap(({ segments }) => segments);
  }

  getAncillariesInCartSortedByLeg() {
    return groupAncillariesByLeg(this.travelerInfo);
  }

  getSeatUpgradesInCartSortedBySegment() {
    return groupSeatUpgradesBySegment(this.travelerInfo);
  }

  getUniqueAncillaryList(includesBaggage = true): AncillaryItem[] {
    const items = this.travelerInfo.flatMap(({ ancillaries }) =>
      includesBaggage ? [...ancillaries.items] : ancillaries.getNonBaggageAncillaries(),
    );
    return [...new Set(items)].filter(({ quantity }) => quantity > 0);
  }

  getFreeBaggageAllowanceForAllTravelers() {
    return this.travelerInfo.map(({ freeBaggageAllowance }) => freeBaggageAllowance);
  }

  getNumberFreeBagsAllowedForTrip(): number {
    return this.getFreeBaggageAllowanceForAllTravelers().reduce(
      (sum, allowance) => sum + (allowance?.checked || 0),
      0,
    );
  }

  getNumberFreeBagsAllowedForTripPerLeg(legCode: string): number {
    return this.travelerInfo
      .flatMap((traveler) => traveler.freeBaggageAllowancePerLegsArray ?? [])
      .filter((allowance) => allowance.legCode === legCode)
      .reduce((sum, { freeBaggageAllowance }) => sum + (freeBaggageAllowance?.checked || 0), 0);
  }

  hasFreeBaggageAllowance(): boolean {
    return this.getNumberFreeBagsAllowedForTrip() > 0;
  }

  isNewFreeBagsAllowed(): boolean {
    return this.travelerInfo.some(
      ({ freeBaggageAllowancePerLegsArray: allowances }) => (allowances?.length ?? 0) > 0,
    );
  }
}
