import { OrderedMap } from 'immutable';
import { SegmentUIModel, type SegmentRecord } from '#/models/trips/SegmentUIModel';
import { createRecordClass } from '../base/ComposableImmutable';
import { CurrencyValueUIModel, type CurrencyValue } from '../base/CurrencyValueUIModel';
import { sumAmounts } from '../base/money';
import { LegFareEstimateUIModel, type LegFareEstimateRecord } from './seatChoices';

export interface FareItem {
  quantity?: number;
  paxType?: string;
  unitBase?: number;
  unitTax?: number;
  unitTotal?: number;
}

export interface LegFareRecord {
  _ravlinJSON?: unknown;
  currency?: CurrencyValue;
  currencyTotal?: number;
  currencyCode?: string;
  discounted?: boolean;
  fareId?: string;
  fareType?: string;
  items?: readonly FareItem[];
  saleStatus?: boolean;
  seatsRemaining?: number;
  taxDetails?: Record<string, number>;
}

/** The selected fare of a leg. `fareType` contains cabin and conditions, such as "FIRST_FL". */
export class LegFareUIModel {
  readonly _ravlinJSON?: unknown;
  readonly currency: CurrencyValueUIModel;
  readonly currencyCode?: string;
  readonly currencyTotal?: number;
  readonly fareId?: string;
  readonly fareItems: readonly FareItem[];
  readonly fareType?: string;
  readonly hasDiscountAvailable: boolean;
  readonly hasSeatsAvailable: boolean;
  readonly isCoachClass: boolean;
  readonly isFirstClass: boolean;
  readonly isFlexible: boolean;
  readonly isPromo: boolean;
  readonly hasSaleStatus: boolean;
  readonly seatsRemaining?: number;
  readonly taxDetails?: Record<string, number>;

  constructor(record: LegFareRecord) {
    const fareType = record.fareType ?? '';
    this._ravlinJSON = record._ravlinJSON;
    this.currency = new CurrencyValueUIModel(record.currency);
    this.currencyCode = record.currencyCode;
    this.currencyTotal = record.currencyTotal;
    this.fareId = record.fareId;
    this.fareItems = record.items ?? [];
    this.fareType = record.fareType;
    this.hasDiscountAvailable = record.discounted ?? false;
    this.hasSeatsAvailable = (record.seatsRemaining ?? 0) > 0;
    this.isCoachClass = fareType.includes('COACH');
    this.isFirstClass = fareType.includes('FIRST');
    this.isFlexible = fareType.includes('FL');
    this.isPromo = fareType.includes('EC');
    this.hasSaleStatus = record.saleStatus ?? false;
    this.seatsRemaining = record.seatsRemaining;
    this.taxDetails = record.taxDetails;
  }

  getAdultFarePrice(): number {
    return this.fareItems.find(({ paxType }) => paxType === 'ADULT')?.unitTotal || 0;
  }
}

export interface SegmentCollectionRecord {
  _ravlinJSON?: unknown;
  isConnecting?: boolean;
  isNonStop?: boolean;
  isThru?: boolean;
  legCode?: string;
  segments?: readonly SegmentRecord[];
  totalFlightTimeInMinutes?: number;
}

export class SegmentCollectionUIModel {
  readonly _ravlinJSON?: unknown;
  readonly isNonStop?: boolean;
  readonly isConnecting?: boolean;
  readonly isThru?: boolean;
  readonly legCode?: string;
  readonly totalFlightTimeInMinutes?: number;
  readonly segments: readonly SegmentUIModel[];
  readonly departureDateTime: SegmentUIModel['departureDateTime'];
  readonly departureAirport?: string;
  readonly arrivalDateTime: SegmentUIModel['arrivalDateTime'];
  readonly arrivalAirport?: string;

  constructor(record: SegmentCollectionRecord = {}) {
    this._ravlinJSON = record._ravlinJSON;
    this.isNonStop = record.isNonStop;
    this.isConnecting = record.isConnecting;
    this.isThru = record.isThru;
    this.legCode = record.legCode;
    this.totalFlightTimeInMinutes = record.totalFlightTimeInMinutes;
    this.segments = (record.segments ?? []).map((segment) => new SegmentUIModel(segment));
    const first = this.segments[0];
    const last = this.segments.at(-1);
    this.departureDateTime = first?.departureDateTime;
    this.departureAirport = first?.departureAirport;
    this.arrivalDateTime = last?.arrivalDateTime;
    this.arrivalAirport = last?.arrivalAirport;
  }
}

export type LegFare = LegFareUIModel | LegFareEstimateUIModel;

export class LegUIModel {
  constructor(
    readonly segmentCollection: SegmentCollectionUIModel,
    readonly fares: readonly LegFare[] = [],
  ) {}

  static create(segmentCollection: SegmentCollectionUIModel, legFare: LegFare): LegUIModel {
    return new LegUIModel(segmentCollection, [legFare]);
  }

  get segments(): readonly SegmentUIModel[] {
    return this.segmentCollection.segments;
  }

  get totalFlightTimeInMinutes(): number | undefined {
    return this.segmentCollection.totalFlightTimeInMinutes;
  }

  get departureDateTime() {
    return this.segmentCollection.departureDateTime;
  }

  get departureAirportCode(): string | undefined {
    return this.segmentCollection.departureAirport;
  }

  get aircraftType(): string | undefined {
    return this.segments[0]?.aircraftType;
  }

  get arrivalDateTime() {
    return this.segmentCollection.arrivalDateTime;
  }

  get arrivalDstOffset(): number | undefined {
    return this.segments.at(-1)?.arrivalDstOffset;
  }

  get arrivalRawOffset(): number | undefined {
    return this.segments.at(-1)?.arrivalRawOffset;
  }

  get arrivalAirportCode(): string | undefined {
    return this.segmentCollection.arrivalAirport;
  }

  get hasSeatsAvailable(): boolean {
    return this.fares.some((fare) => fare.hasSeatsAvailable);
  }

  get hasFirstClassAvailable(): boolean {
    return this.getFareByType({ isFirst: true, isRefundable: false }) !== null;
  }

  get hasCoachClassAvailable(): boolean {
    return this.getFareByType({ isFirst: false, isRefundable: false }) !== null;
  }

  get hasCoachRefundableAvailable(): boolean {
    return this.getFareByType({ isFirst: false, isRefundable: true }) !== null;
  }

  get hasFirstRefundableAvailable(): boolean {
    return this.getFareByType({ isFirst: true, isRefundable: true }) !== null;
  }

  /**
   * Returns a fare with available seats in this cabin. With `allowFallback`, this can be a
   * refundable fare if no other has seats.
   */
  getFareByType({
    isFirst,
    isRefundable,
    allowFallback = false,
  }: {
    isFirst: boolean;
    isRefundable: boolean;
    allowFallback?: boolean;
  }): LegFare | null {
    const refundableType = isFirst ? 'FIRST_FL' : 'COACH_FL';
    const standardTypes = isFirst ? ['FIRST_CL'] : ['COACH_EC', 'COACH_CL'];
    const fareTypes = isRefundable
      ? [refundableType]
      : [...standardTypes, ...(allowFallback ? [refundableType] : [])];
    const fares = fareTypes.map((type) => this.fares.findLast(({ fareType }) => fareType === type));
    return fares.find((fare) => fare?.hasSeatsAvailable) ?? null;
  }
}

export interface FareUpsellCollectionRecord {
  type?: string;
  legFares?: readonly LegFareEstimateRecord[];
}

export class FareUpsellCollectionUIModel extends createRecordClass<{
  type?: string;
  legFares: OrderedMap<number, LegFareEstimateUIModel>;
}>({ type: undefined, legFares: OrderedMap() }) {
  static create({ type, legFares = [] }: FareUpsellCollectionRecord): FareUpsellCollectionUIModel {
    const entries = legFares.map((fare, index): [number, LegFareEstimateUIModel] => [
      index + 1,
      new LegFareEstimateUIModel(fare),
    ]);
    return new FareUpsellCollectionUIModel({ type, legFares: OrderedMap(entries) });
  }

  getFareUpsells(): OrderedMap<number, LegFareEstimateUIModel> {
    return this.legFares;
  }

  getNumberOfFareUpsells(): number {
    return this.legFares.size;
  }

  getFareUpsellTotal(): number {
    return sumAmounts(this.legFares.valueSeq().map(({ currencyTotal }) => currencyTotal));
  }
}

export class UpsellEventUIModel {
  readonly type?: string;
  readonly event?: string;

  constructor({ type, event }: { type?: string; event?: string }) {
    this.type = type;
    this.event = event;
  }
}
