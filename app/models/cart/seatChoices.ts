/*
 * Models a seat that can be chosen and the price of taking it, built from plain records. A base
 * class copies the common fields and derives the position flags from the seat's characteristics.
 * The subclasses add their own source of the price, and all but the waived upgrade have a label
 * and a total. Fare data is nested: a fare upgrade holds an upsell, which holds a leg fare, and
 * the price is read from there. The properties are readonly, so a change means building a new
 * model.
 */
import { CurrencyValueUIModel, type CurrencyValue } from '../base/CurrencyValueUIModel';
import { SeatCharacteristicTypes, SeatUpgradeTypes } from './seatClasses';

export interface UpgradeTotal {
  currencyCode: string;
  total: number;
  upgradeType: string;
}
/**
 * This one object is returned for each standard seat, so callers must not modify it.
 */
export const NO_UPGRADE_COST: UpgradeTotal = { currencyCode: '', total: 0, upgradeType: '' };

/** The `farelogix…` values must be sent back to the API unchanged. */
interface SeatRecord {
  code?: string;
  seatCharacteristics?: string[] | null;
  farelogixPrice?: unknown;
  farelogixDesignator?: unknown;
}

abstract class BaseSeatChoice {
  readonly code?: string;
  readonly seatCharacteristics?: string[];
  readonly farelogixPrice?: unknown;
  readonly farelogixDesignator?: unknown;
  readonly isAisleSeat: boolean;
  readonly isExitRowSeat: boolean;
  readonly isWindowSeat: boolean;
  readonly isMiddleSeat: boolean;
  readonly isNonRecliningSeat: boolean;

  constructor(record: SeatRecord) {
    // Null and a missing list are treated alike: each flag below is false and seatCharacteristics
    // is not assigned.
    const characteristics = record.seatCharacteristics ?? undefined;
    const has = (characteristic: string) => characteristics?.includes(characteristic) ?? false;
    this.code = record.code;
    if (characteristics) this.seatCharacteristics = characteristics;
    this.farelogixPrice = record.farelogixPrice;
    this.farelogixDesignator = record.farelogixDesignator;
    this.isAisleSeat = has(SeatCharacteristicTypes.A);
    this.isExitRowSeat = has(SeatCharacteristicTypes.EXIT_ROW);
    this.isWindowSeat = has(SeatCharacteristicTypes.W);
    this.isMiddleSeat = has(SeatCharacteristicTypes.M);
    this.isNonRecliningSeat = has(SeatCharacteristicTypes.DO_NOT_RECLINE);
  }

  /**
   * The first match decides. A seat with both W and A counts as a window seat, so the prefix
   * QV_PLUS_ gives QV_PLUS_WINDOW_SEAT. A seat with none of the three flags ends in plain SEAT.
   */
  protected labelWith(prefix: string): string {
    if (this.isWindowSeat) return `${prefix}WINDOW_SEAT`;
    if (this.isAisleSeat) return `${prefix}AISLE_SEAT`;
    return this.isMiddleSeat ? `${prefix}MIDDLE_SEAT` : `${prefix}SEAT`;
  }
}

export interface SeatChoiceRecord extends SeatRecord {
  subjectToSeatSelectionFee?: boolean | null;
  /** Code of the neighboring seat that stays empty. */
  blocked?: string | null;
  /** Type under which a better seat was sold, if the traveler already has it. */
  type?: string;
}

/** A standard seat. It is free, or the selection fee of the seat map applies. */
export class SeatChoiceUIModel extends BaseSeatChoice {
  readonly subjectToSeatSelectionFee?: boolean | null;
  readonly blocked?: string | null;
  readonly type?: string;

  constructor(record: SeatChoiceRecord) {
    super(record);
    this.subjectToSeatSelectionFee = record.subjectToSeatSelectionFee;
    this.blocked = record.blocked;
    this.type = record.type;
  }

  getSeatLabel(): string {
    return this.labelWith('');
  }

  /**
   * Reports zero even if the seat is subject to the selection fee, because the seat has no amount
   * of its own. The fee is stored with the seat map and must be taken from there.
   */
  getUpgradeCurrencyTotal(): UpgradeTotal {
    return NO_UPGRADE_COST;
  }
}

export interface SeatChoiceUpsellRecord extends SeatRecord {
  currency?: CurrencyValue | null;
  points?: number | null;
  type?: string;
}

/**
 * Takes its price from the seat's own currency record, which can hold both money and points. The
 * type decides the label.
 */
export class SeatChoiceUpsellUIModel extends BaseSeatChoice {
  readonly currency: CurrencyValueUIModel;
  readonly points?: number | null;
  readonly seatUpgradeType?: string;
  readonly type?: string;

  constructor(record: SeatChoiceUpsellRecord) {
    super(record);
    this.currency = new CurrencyValueUIModel(record.currency);
    this.points = record.points;
    // The type is stored under two names. getSeatUpgradeType tests whether seatUpgradeType is
    // present, which sets this class apart from a standard seat that has just a type.
    this.seatUpgradeType = record.type;
    this.type = record.type;
  }

  getSeatLabel(): string {
    if (this.seatUpgradeType === SeatUpgradeTypes.DAZAVI_UPGRADE) return this.labelWith('QV_PLUS_');
    if (this.seatUpgradeType === SeatUpgradeTypes.PREFERRED_UPGRADE) {
      return this.labelWith('PREFERRED_');
    }
    // Types other than the two above have no label here, and callers get an empty string.
    return '';
  }

  getUpgradeCurrencyTotal(): UpgradeTotal {
    return {
      currencyCode: this.getUpgradeCurrency() ?? '',
      total: this.getUpgradeTotal(),
      upgradeType: SeatUpgradeTypes.FIRST_UPGRADE,
    };
  }

  getUpgradeCurrency(): string | undefined {
    return this.currency.currencyCode;
  }

  getUpgradeTotal(): number {
    // A missing total becomes 0, so callers can add and compare without a check.
    return this.currency.total || 0;
  }

  /**
   * Reads the points from the currency record, not from the points field of this model.
   */
  getUpgradePointsTotal(): number {
    return this.currency.totalLQPoints || 0;
  }
}

export interface SeatChoiceWaivedUpgradeRecord extends SeatRecord {
  travelerId?: string;
  waivingReason?: string;
}

/**
 * Has neither a label nor a total. Code that holds a SeatChoice must narrow the type before it
 * calls getSeatLabel or getUpgradeCurrencyTotal.
 */
export class SeatChoiceWaivedUpgradeUIModel extends BaseSeatChoice {
  readonly travelerId?: string;
  readonly waivingReason?: string;

  constructor(record: SeatChoiceWaivedUpgradeRecord) {
    super(record);
    this.travelerId = record.travelerId;
    this.waivingReason = record.waivingReason;
  }
}

export interface FareTotalRecord {
  currency?: CurrencyValue | null;
  points?: number;
  upsellDifference?: number;
}

export class FareTotalUIModel {
  readonly currency: CurrencyValueUIModel;
  readonly points?: number;
  readonly upsellDifference?: number;

  /**
   * The default lets a fare without an estimate still get a model, so readers can reach its
   * currency without a null check.
   */
  constructor(record: FareTotalRecord = {}) {
    this.currency = new CurrencyValueUIModel(record.currency);
    this.points = record.points;
    this.upsellDifference = record.upsellDifference;
  }
}

export interface LegFareEstimateRecord {
  _ravlinJSON?: unknown;
  couponCode?: string;
  currency?: CurrencyValue | null;
  currencyTotal?: number;
  currencyCode?: string;
  discounted?: boolean;
  estimate?: FareTotalRecord;
  fareId?: string;
  fareType?: string;
  altivaPartiallyUnavailable?: boolean;
  saleStatus?: boolean;
  seatsRemaining?: number;
  /** The API sends a record with the list. A stored model has the list itself. */
  segmentCodes?: { _data?: unknown } | readonly string[] | null;
  /** Names of `discounted` and `saleStatus` in a stored model. */
  hasDiscountAvailable?: boolean;
  hasSaleStatus?: boolean;
}

/**
 * Can be built from an API record or from an earlier model, because it reads both sets of names.
 * The cabin, flexible, promo and availability flags are not taken from the record but derived
 * again from fareType and seatsRemaining.
 */
export class LegFareEstimateUIModel {
  readonly _ravlinJSON?: unknown;
  readonly couponCode?: string;
  readonly currency: CurrencyValueUIModel;
  readonly currencyCode?: string;
  readonly currencyTotal?: number;
  readonly estimate: FareTotalUIModel;
  readonly fareId?: string;
  readonly fareType?: string;
  readonly hasDiscountAvailable: boolean;
  readonly hasSeatsAvailable: boolean;
  readonly isCoachClass: boolean;
  readonly isFirstClass: boolean;
  readonly isFlexible: boolean;
  readonly isPromo: boolean;
  readonly altivaPartiallyUnavailable?: boolean;
  readonly hasSaleStatus: boolean;
  readonly seatsRemaining?: number;
  readonly segmentCodes: readonly string[] | null;

  constructor(record: LegFareEstimateRecord = {}) {
    const fareType = record.fareType ?? '';
    this._ravlinJSON = record._ravlinJSON;
    this.couponCode = record.couponCode;
    this.currency = new CurrencyValueUIModel(record.currency);
    this.currencyCode = record.currencyCode;
    this.currencyTotal = record.currencyTotal;
    this.estimate = new FareTotalUIModel(record.estimate);
    this.fareId = record.fareId;
    this.fareType = record.fareType;
    // The API name goes first, and an explicit false there wins: discounted false with
    // hasDiscountAvailable true gives false. The stored name is read only if the first is null or
    // undefined. The sale status below follows the same rule.
    this.hasDiscountAvailable = record.discounted ?? record.hasDiscountAvailable ?? false;
    // A missing count is treated as 0, so the fare then shows no available seats.
    this.hasSeatsAvailable = (record.seatsRemaining ?? 0) > 0;
    // These are substring tests, so one fare type can set several flags: a value such as COACH_FL
    // would be both coach and flexible. A missing fare type sets none.
    this.isCoachClass = fareType.includes('COACH');
    this.isFirstClass = fareType.includes('FIRST');
    this.isFlexible = fareType.includes('FL');
    this.isPromo = fareType.includes('EC');
    this.altivaPartiallyUnavailable = record.altivaPartiallyUnavailable;
    this.hasSaleStatus = record.saleStatus ?? record.hasSaleStatus ?? false;
    this.seatsRemaining = record.seatsRemaining;
    this.segmentCodes = toSegmentCodes(record.segmentCodes);
  }
}

/**
 * Unwraps up to two levels, first _data and then _collection. Both a plain list of S1 and S2 and a
 * record whose _data has that list as its _collection give the same two codes. An empty list stays
 * a list, but a value that does not end in an array gives null. The entries themselves are not
 * checked.
 */
function toSegmentCodes(value: LegFareEstimateRecord['segmentCodes']): readonly string[] | null {
  if (!value) return null;
  const data = '_data' in value ? value._data : value;
  // The in operator throws on null and on primitives, so the type is checked before it.
  const list =
    typeof data === 'object' && data !== null && '_collection' in data ? data._collection : data;
  return Array.isArray(list) ? list : null;
}

export interface FareUpsellRecord {
  legFare?: LegFareEstimateRecord;
}

/**
 * Missing fare data gives a leg fare built from an empty record, so legFare is present on each
 * instance.
 */
export class FareUpsellUIModel {
  readonly legFare: LegFareEstimateUIModel;

  constructor(record: FareUpsellRecord = {}) {
    this.legFare = new LegFareEstimateUIModel(record.legFare);
  }
}

export interface SeatChoiceFareUpgradeRecord extends SeatRecord {
  currency?: CurrencyValue | null;
  upsell?: FareUpsellRecord;
}

export class SeatChoiceFareUpgradeUIModel extends BaseSeatChoice {
  readonly currency: CurrencyValueUIModel;
  readonly seatUpgradeType = SeatUpgradeTypes.FIRST_UPGRADE;
  readonly upsell: FareUpsellUIModel;

  constructor(record: SeatChoiceFareUpgradeRecord) {
    super(record);
    this.currency = new CurrencyValueUIModel(record.currency);
    this.upsell = new FareUpsellUIModel(record.upsell);
  }

  getSeatLabel(): string {
    return this.labelWith('CLASE_ALTIVA_');
  }

  getUpgradeCurrencyTotal(): UpgradeTotal {
    return {
      currencyCode: this.getUpgradeCurrency() ?? '',
      total: this.getUpgradeTotal(),
      upgradeType: SeatUpgradeTypes.FIRST_UPGRADE,
    };
  }

  /**
   * The currency and the total come from the leg fare, not from the currency field of this class.
   * Both must be read from the same place, or the amount could be shown in the wrong currency.
   */
  getUpgradeCurrency(): string | undefined {
    return this.upsell.legFare.currencyCode;
  }

  getUpgradeTotal(): number {
    return this.upsell.legFare.currencyTotal || 0;
  }
}

export type SeatChoice =
  | SeatChoiceUIModel
  | SeatChoiceUpsellUIModel
  | SeatChoiceWaivedUpgradeUIModel
  | SeatChoiceFareUpgradeUIModel;

/**
 * Has the fields of all four records, so one parsed record can be passed to whichever constructor
 * its class name selects. The seat map models rely on this.
 */
export type AnySeatRecord = SeatChoiceRecord &
  SeatChoiceUpsellRecord &
  SeatChoiceWaivedUpgradeRecord &
  SeatChoiceFareUpgradeRecord;
