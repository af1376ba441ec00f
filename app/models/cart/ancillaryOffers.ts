/*
 * Wraps the ancillary offers of a trip in models and answers questions about prices, bag weights
 * and available bags. Records are sorted into offer classes by their offerClass, and the
 * collection later finds them again by instance. Baggage offers hold regular and light extra bags
 * in separate maps, with a conversion table linking the codes of both kinds.
 */
import { CurrencyValueUIModel, type CurrencyValue } from '../base/CurrencyValueUIModel';
import { sumAmounts } from '../base/money';
import { ANCILLARY_OFFER_CLASSES } from './ancillaryClasses';
import { baggageWeightConversionMap, extraBaggageLightArray } from './ancillaryTypes';
import { AncillaryUIModel, type AncillaryRecord, type BaggageWeight } from './AncillaryUIModel';

export class AncillaryCollectionUIModel {
  readonly _ancillaries: AncillaryUIModel[];

  constructor(list: readonly AncillaryRecord[] = []) {
    this._ancillaries = list.map((record) => new AncillaryUIModel(record));
  }

  /**
   * Hands out the internal array, so a caller that sorts or changes it changes this collection as
   * well.
   */
  getAllAncillaries(): AncillaryUIModel[] {
    return this._ancillaries;
  }

  getAncillaryByType(code: string): AncillaryUIModel | null {
    return this._ancillaries.find(({ type }) => type === code) ?? null;
  }
}

/**
 * Extra bags by position, as text: "1" is the first one. JavaScript iterates such keys in numeric
 * order.
 */
export class ExtraBagsAncillaryMap {
  readonly _ancillaries: Record<string, AncillaryUIModel>;

  constructor(map: Readonly<Record<string, AncillaryRecord>> = {}) {
    this._ancillaries = Object.fromEntries(
      Object.entries(map).map(([ordinal, record]) => [ordinal, new AncillaryUIModel(record)]),
    );
  }

  getAllAncillaries(): Record<string, AncillaryUIModel> {
    return this._ancillaries;
  }

  /**
   * Object.values creates a new array, so callers may replace entries without affecting the map.
   */
  getAllAncillariesAsArray(): AncillaryUIModel[] {
    return Object.values(this._ancillaries);
  }

  /**
   * Adds up the prices of the bags from the first to the given tier. With prices of 30, 40 and 50,
   * tier 3 costs 120, or 90 if the first bag is skipped. If ordinals are given, just those up to
   * the tier count, and a repeated one counts twice.
   */
  getCumulativePriceByTier(
    tier: number,
    ordinals?: readonly (string | number)[] | null,
    skipFirst = false,
  ): number | null {
    // With the first bag skipped, tier 1 has nothing to charge. Null keeps this apart from a price
    // of 0.
    if (skipFirst && tier === 1) return null;
    const counted = (ordinals ?? Object.keys(this._ancillaries)).filter(
      (ordinal) => Number(ordinal) <= tier && !(skipFirst && Number(ordinal) === 1),
    );
    return sumAmounts(counted.map((ordinal) => this._ancillaries[ordinal]?.currency.total));
  }
}

export interface AncillaryOfferRecord {
  offerClass?: string;
  appliesToIndividualLegs?: boolean;
  appliesToIndividualPassengers?: boolean;
  ancillary: AncillaryRecord;
  segmentCode?: string | null;
}

export class AncillaryOfferUIModel {
  readonly appliesToIndividualLegs?: boolean;
  readonly appliesToIndividualPassengers?: boolean;
  readonly ancillary: AncillaryUIModel;
  readonly segmentCode?: string | null;
  readonly offerClass = ANCILLARY_OFFER_CLASSES.ANCILLARY;

  constructor(record: AncillaryOfferRecord) {
    const { appliesToIndividualLegs, appliesToIndividualPassengers, ancillary, segmentCode } =
      record;
    this.appliesToIndividualLegs = appliesToIndividualLegs;
    this.appliesToIndividualPassengers = appliesToIndividualPassengers;
    // The segment code of the offer replaces the one in the ancillary, even when the offer has
    // none.
    this.ancillary = new AncillaryUIModel({ ...ancillary, segmentCode });
    this.segmentCode = segmentCode;
  }
}

export interface BaggageAncillaryOfferRecord {
  offerClass?: string;
  extraBags?: Readonly<Record<string, AncillaryRecord>>;
  extraBagsLight?: Readonly<Record<string, AncillaryRecord>>;
  specialBags?: readonly AncillaryRecord[];
  adminFee?: readonly AncillaryRecord[];
  carryOn?: readonly AncillaryRecord[];
}

export class BaggageAncillaryOfferUIModel {
  readonly extraBags: ExtraBagsAncillaryMap;
  readonly extraBagsLight: ExtraBagsAncillaryMap;
  /**
   * Set by the class and not copied from the record, so it matches the class even if the record
   * was built by hand.
   */
  readonly offerClass = ANCILLARY_OFFER_CLASSES.BAGGAGE_ANCILLARY;
  readonly specialBags: AncillaryCollectionUIModel;
  readonly adminFee: AncillaryCollectionUIModel;
  readonly carryOn: AncillaryCollectionUIModel;

  /**
   * Missing groups become empty collections through the default parameters, so the methods below
   * need no checks for them. The defaults apply to undefined but not to null.
   */
  constructor(record: BaggageAncillaryOfferRecord) {
    this.extraBags = new ExtraBagsAncillaryMap(record.extraBags);
    this.extraBagsLight = new ExtraBagsAncillaryMap(record.extraBagsLight);
    this.specialBags = new AncillaryCollectionUIModel(record.specialBags);
    this.adminFee = new AncillaryCollectionUIModel(record.adminFee);
    this.carryOn = new AncillaryCollectionUIModel(record.carryOn);
  }

  getAdminFeeOffer(): AncillaryUIModel | undefined {
    return this.adminFee.getAllAncillaries()[0];
  }

  getCumulativePriceByTier(tier: number, skipFirst = false): number | null {
    return this.extraBags.getCumulativePriceByTier(tier, null, skipFirst);
  }

  getSpecialBags(): AncillaryUIModel[] {
    return this.specialBags.getAllAncillaries();
  }

  includesCarryOnAncillary(): boolean {
    return this.carryOn.getAllAncillaries().length > 0;
  }

  getCarryOnAncillary(): AncillaryUIModel | undefined {
    return this.carryOn.getAllAncillaries()[0];
  }

  /**
   * Finds the counterpart of a bag in the other weight: a light code is looked up among the
   * regular bags, and any other code among the light ones. The conversion table therefore has to
   * cover both directions.
   */
  getAlternateWeightBag(code: string): AncillaryUIModel | undefined {
    const alternateBags = extraBaggageLightArray.includes(code)
      ? this.extraBags
      : this.extraBagsLight;
    const alternateCode = baggageWeightConversionMap[code];
    // Without this check, a code that has no counterpart would match a bag whose type is
    // undefined.
    return alternateCode === undefined
      ? undefined
      : alternateBags.getAllAncillariesAsArray().find(({ type }) => type === alternateCode);
  }

  /**
   * Searches the regular bags before the light ones, and gives undefined if neither has the code.
   */
  getBagWeightByCode(code: string, storefront: string): BaggageWeight | undefined {
    return [
      ...this.extraBags.getAllAncillariesAsArray(),
      ...this.extraBagsLight.getAllAncillariesAsArray(),
    ]
      .find(({ type }) => type === code)
      ?.getBagWeight(storefront);
  }

  /**
   * Returns the extra bags to display. Light bags that the traveler already has replace the regular
   * ones.
   */
  getExtraBagsOffer(lightCodes?: readonly string[] | null): AncillaryUIModel[] {
    // This is a fresh array, so the replacements below leave the offer itself unchanged.
    const bags = this.extraBags.getAllAncillariesAsArray();
    const lightBags = this.extraBagsLight.getAllAncillariesAsArray();
    for (const code of lightCodes ?? []) {
      const light = lightBags.find(({ type }) => type === code);
      const index = bags.findIndex(({ type }) => type === baggageWeightConversionMap[code]);
      // Replaces in place to keep the order: if the second of three bags has a light version, the
      // light one becomes second. Codes without a light bag or a regular counterpart are skipped.
      if (light && index >= 0) bags[index] = light;
    }
    return bags;
  }
}

export interface SeatUpgradeAncillaryOfferRecord {
  offerClass?: string;
  type?: string;
  bestUpgrade?: CurrencyValue | null;
}

export class SeatUpgradeAncillaryOfferUIModel {
  readonly offerClass = ANCILLARY_OFFER_CLASSES.SEAT_ANCILLARY;
  readonly type?: string;
  readonly bestUpgrade?: CurrencyValueUIModel;

  constructor({ type, bestUpgrade }: SeatUpgradeAncillaryOfferRecord) {
    this.type = type;
    // A null upgrade leaves the field undefined, so readers have one empty value to check.
    if (bestUpgrade) this.bestUpgrade = new CurrencyValueUIModel(bestUpgrade);
  }
}

/** Placeholder for an offer of an unknown class. It counts as an offer, but has no data. */
type UnknownOffer = { readonly offerClass?: undefined };

export type AncillaryOffer =
  | AncillaryOfferUIModel
  | BaggageAncillaryOfferUIModel
  | SeatUpgradeAncillaryOfferUIModel
  | UnknownOffer;

export type AnyOfferRecord =
  AncillaryOfferRecord | BaggageAncillaryOfferRecord | SeatUpgradeAncillaryOfferRecord;

/**
 * The casts rely on offerClass alone, as the fields of the record are not checked. A new offer
 * class needs a case here, or its records end up as empty placeholders.
 */
function createOffer(record: AnyOfferRecord): AncillaryOffer {
  switch (record.offerClass) {
    case ANCILLARY_OFFER_CLASSES.ANCILLARY:
      return new AncillaryOfferUIModel(record as AncillaryOfferRecord);
    case ANCILLARY_OFFER_CLASSES.BAGGAGE_ANCILLARY:
      return new BaggageAncillaryOfferUIModel(record as BaggageAncillaryOfferRecord);
    case ANCILLARY_OFFER_CLASSES.SEAT_ANCILLARY:
      return new SeatUpgradeAncillaryOfferUIModel(record as SeatUpgradeAncillaryOfferRecord);
    default:
      return {};
  }
}

export class AncillaryOfferCollectionUIModel {
  readonly _ancillaries: AncillaryOffer[];

  constructor(list: readonly AnyOfferRecord[] = []) {
    this._ancillaries = list.map(createOffer);
  }

  getAllAncillaries(): AncillaryOffer[] {
    return this._ancillaries;
  }

  /**
   * Returns the first baggage offer; further ones in the list are ignored by the methods that
   * build on this one.
   */
  getBaggageAncillaryOffer(): BaggageAncillaryOfferUIModel | undefined {
    return this._ancillaries.find((offer) => offer instanceof BaggageAncillaryOfferUIModel);
  }

  getAdminFeeOffer(): AncillaryUIModel | null {
    return this.getBaggageAncillaryOffer()?.getAdminFeeOffer() ?? null;
  }

  /**
   * Selects by instance, which leaves out seat upgrades and placeholders as well as baggage.
   */
  getNonBaggageAncillaries(): AncillaryOfferUIModel[] {
    return this._ancillaries.filter((offer) => offer instanceof AncillaryOfferUIModel);
  }

  /**
   * Gives an empty object without a baggage offer, so callers can iterate over the result
   * directly.
   */
  getExtraBaggageAncillaries(): Record<string, AncillaryUIModel> {
    return this.getBaggageAncillaryOffer()?.extraBags.getAllAncillaries() ?? {};
  }

  /**
   * Counts offers, not bags: a baggage offer with five extra bags is one, and a placeholder counts
   * too.
   */
  getNumberOfAncillaries(): number {
    return this._ancillaries.length;
  }
}
