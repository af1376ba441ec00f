/*
 * Turns raw benefit records into read-only models with defaults, so that callers need not handle
 * missing text or counts themselves. A `BenefitUIModel` creates one `TierBenefitUIModel` per list
 * entry, and that in turn wraps the bag, card and seat parts that are present. Redeemed benefits
 * have a collection of their own. Nested records such as the bag allowance are kept by reference,
 * so a later change to the input record shows in the model.
 */
import { tierType } from './tiers';

export interface FreeBaggageAllowance {
  carryOn?: number;
  checked?: number;
  personal?: number;
}

export interface CheckedWeight {
  checkedWeight?: number;
  checkedFreeWeight?: number;
  checkedWeightUnit?: string;
}
/**
 * Both fields may also be null, unlike those of the checked weight, so a test for undefined alone
 * is not enough.
 */
export interface CarryOnWeight {
  carryOnWeight?: number | null;
  carryOnWeightUnit?: string | null;
}

export interface LegBaggageAllowance extends FreeBaggageAllowance {
  checkedWeightCollection?: CheckedWeight[];
  carryOnWeightCollection?: CarryOnWeight[];
}

export class FreeBaggageAllowanceUIModel implements FreeBaggageAllowance {
  readonly carryOn: number;
  readonly checked: number;
  readonly personal: number;

  /**
   * The defaults replace undefined only: `{ checked: 2 }` gives 0 carry-on, 2 checked and 0
   * personal bags.
   */
  constructor({ carryOn = 0, checked = 0, personal = 0 }: FreeBaggageAllowance) {
    this.carryOn = carryOn;
    this.checked = checked;
    this.personal = personal;
  }
}

export interface BagBenefitRecord {
  freeBagAllowance?: LegBaggageAllowance;
  legCode?: string;
  reason?: string;
}

export class BagBenefitUIModel {
  readonly freeBagAllowance: LegBaggageAllowance;
  readonly legCode: string;
  readonly reason: string;

  /**
   * A missing allowance becomes an empty record, so its counts stay undefined here. It is
   * `FreeBaggageAllowanceUIModel` that fills in zeros.
   */
  constructor({ freeBagAllowance = {}, legCode = '', reason = '' }: BagBenefitRecord) {
    this.freeBagAllowance = freeBagAllowance;
    this.legCode = legCode;
    this.reason = reason;
  }
}

export interface CardBagAllowance {
  [field: string]: unknown;
}
export interface BagBenefitCobrandRecord {
  freeBagAllowanceByCardList?: CardBagAllowance[] | Record<string, never>;
  legCode?: string;
  reason?: string;
}

export class BagBenefitCobrandUIModel {
  /**
   * This is `{}` if the record has no list, so check with `Array.isArray` before iterating.
   */
  readonly freeBagAllowanceByCardList: CardBagAllowance[] | Record<string, never>;
  readonly legCode: string;
  readonly reason: string;

  constructor({
    freeBagAllowanceByCardList = {},
    legCode = '',
    reason = '',
  }: BagBenefitCobrandRecord) {
    this.freeBagAllowanceByCardList = freeBagAllowanceByCardList;
    this.legCode = legCode;
    this.reason = reason;
  }
}

/** Flags by type of seat. The misspelled names are those of the API. */
export interface SeatFeeFlags {
  seatSelection?: boolean;
  daZaviUgrade?: boolean;
  prefferedUpgrade?: boolean;
}
export interface SeatBenefitRecord {
  reason?: string;
  feeRequired?: SeatFeeFlags | null;
  feeDiscounted?: SeatFeeFlags | null;
}

export class SeatBenefitUIModel {
  readonly reason: string;
  readonly feeRequired: SeatFeeFlags | null;
  readonly feeDiscounted: SeatFeeFlags | null;

  /**
   * Missing flag sets become null, not an empty record, so check for null before reading a flag.
   */
  constructor({ reason = '', feeRequired = null, feeDiscounted = null }: SeatBenefitRecord) {
    this.reason = reason;
    this.feeRequired = feeRequired;
    this.feeDiscounted = feeDiscounted;
  }

  /** Returns the tier as text keys contain it: "GOLD_DELTA". */
  getReason(): string {
    return this.reason.replaceAll(' ', '_');
  }
}

export interface TierBenefitRecord {
  code?: string;
  bagBenefit?: BagBenefitRecord | null;
  bagBenefitCobrand?: BagBenefitCobrandRecord | null;
  seatBenefits?: SeatBenefitRecord | null;
}

export class TierBenefitUIModel {
  readonly code: string;
  readonly bagBenefit?: BagBenefitUIModel;
  readonly bagBenefitCobrand?: BagBenefitCobrandUIModel;
  readonly seatBenefits?: SeatBenefitUIModel;

  constructor({ code = '', bagBenefit, bagBenefitCobrand, seatBenefits }: TierBenefitRecord) {
    this.code = code;
    // Null and undefined both leave the field unset, so its presence tells whether the tier has
    // this kind of benefit.
    if (bagBenefit) this.bagBenefit = new BagBenefitUIModel(bagBenefit);
    if (bagBenefitCobrand) this.bagBenefitCobrand = new BagBenefitCobrandUIModel(bagBenefitCobrand);
    if (seatBenefits) this.seatBenefits = new SeatBenefitUIModel(seatBenefits);
  }
}

export class BenefitUIModel {
  readonly items: readonly TierBenefitUIModel[];

  /**
   * Without a list there are no items, and `hasTier` is false.
   */
  constructor(list: readonly TierBenefitRecord[] = []) {
    this.items = list.map((benefit) => new TierBenefitUIModel(benefit));
  }

  /**
   * True if the traveler has a tier above Classic. A co-branded card alone only gives free bags.
   */
  hasTier(): boolean {
    // One matching entry is enough. Entries without seat benefits are skipped, and the reason is
    // compared exactly, so each reason other than Classic counts as a higher tier.
    return this.items.some(
      ({ seatBenefits }) => seatBenefits && seatBenefits.reason !== tierType.CLASSIC,
    );
  }
}

export interface BenefitRedeemedRecord {
  cobrandCode?: string;
  description?: string;
  legCode?: string;
  /**
   * True if the benefit pays for a bag that is still in the cart. The benefit can then be returned.
   */
  isInCart?: boolean;
}

export class BenefitRedeemedUIModel {
  readonly cobrandCode: string;
  readonly description: string;
  readonly legCode: string;
  readonly isInCart: boolean;

  constructor(record: BenefitRedeemedRecord) {
    // `??` replaces null as well as undefined, which the parameter defaults of the classes above
    // do not. An empty string is kept.
    this.cobrandCode = record.cobrandCode ?? '';
    this.description = record.description ?? '';
    this.legCode = record.legCode ?? '';
    this.isInCart = record.isInCart ?? false;
  }
}

export class BenefitRedeemedCollectionUIModel {
  readonly items: readonly BenefitRedeemedUIModel[];

  constructor(list: readonly BenefitRedeemedRecord[] = []) {
    this.items = list.map((benefit) => new BenefitRedeemedUIModel(benefit));
  }
}
