import { CurrencyValueUIModel, type CurrencyValue } from '../base/CurrencyValueUIModel';
import { cabinUpgradeAncillaryTypesArray } from './ancillaryTypes';
import { BAG_WEIGHT_UNIT_TYPES } from './carriers';

/**
 * The product as the API sent it. It is sent back complete, with fields that the app does not use.
 */
export interface RawAncillary {
  type?: string;
  commercialName?: string;
  redeemedCorporate?: boolean;
  currency?: CurrencyValue;
  currencyPerSegmentArray?: CurrencyPerSegment[] | null;
  isChubbPrice?: boolean;
  validateStateChubb?: string;
  [field: string]: unknown;
}

interface CurrencyPerLeg {
  legCode?: string;
  currency?: CurrencyValue | null;
}
interface CurrencyPerSegment {
  segmentCode?: string;
  currency?: CurrencyValue | null;
}
interface CurrencyPerPassenger {
  passengerId?: string;
  currency?: CurrencyValue;
}
export interface BaggageWeight {
  baggageFreeWeight?: number;
  baggageMaxWeight?: number;
  baggageWeightUnit?: string;
}

export interface ProductDescription {
  backgroundImage?: string | null;
  description?: string | null;
  discountValue?: string | null;
  displayType?: string | null;
  headline?: string | null;
  imgURL?: string | null;
  secondaryImgURL?: string | null;
  subtitle?: string | null;
  quickAdd?: boolean | string | null;
}

export interface AncillaryRecord extends ProductDescription {
  _ravlinJSON: RawAncillary;
  currency?: CurrencyValue | null;
  currencyPerLegArray?: CurrencyPerLeg[] | null;
  currencyPerPassengerArray?: CurrencyPerPassenger[];
  baggageWeightCollection?: BaggageWeight[] | null;
  type?: string;
  reason?: string | null;
  redeemedLQ?: boolean | null;
  redeemed?: boolean | null;
  qrcode?: string | null;
  groupCode?: string | null;
  points?: number;
  segmentCode?: string | null;
  farelogixPrice?: unknown;
  farelogixDesignator?: unknown;
}

const DESCRIPTION_TEXTS = [
  'backgroundImage',
  'description',
  'discountValue',
  'displayType',
  'headline',
  'imgURL',
  'secondaryImgURL',
  'subtitle',
] as const;

/**
 * A product that a cart can buy. Unlike other models it is mutable: prices and descriptions are
 * written into it.
 */
export class AncillaryUIModel implements AncillaryRecord {
  readonly _ravlinJSON: RawAncillary;
  currency: CurrencyValueUIModel;
  readonly currencyPerLegArray: CurrencyPerLeg[] | null;
  readonly currencyPerPassengerArray?: CurrencyPerPassenger[];
  readonly currencyPerSegmentArray?: CurrencyPerSegment[] | null;
  readonly baggageWeightCollection: BaggageWeight[] | null;
  readonly type?: string;
  reason: string | null;
  readonly redeemedLQ: boolean | null;
  readonly redeemed: boolean | null;
  readonly qrcode: string | null;
  readonly groupCode: string | null;
  readonly points?: number;
  readonly segmentCode?: string;
  readonly farelogixPrice: unknown;
  readonly farelogixDesignator: unknown;
  backgroundImage?: string | null;
  description: string | null;
  discountValue: string | null;
  displayType: string | null;
  headline: string | null;
  imgURL: string | null;
  secondaryImgURL: string | null;
  subtitle: string | null;
  quickAdd: boolean | string | null;
  isChubbPrice?: boolean;
  validateStateChubb?: string;

  constructor(record: AncillaryRecord) {
    this._ravlinJSON = record._ravlinJSON;
    this.currency = new CurrencyValueUIModel(record.currency);
    this.currencyPerLegArray = record.currencyPerLegArray ?? null;
    this.currencyPerPassengerArray = record.currencyPerPassengerArray;
    this.currencyPerSegmentArray = record._ravlinJSON.currencyPerSegmentArray;
    this.baggageWeightCollection = record.baggageWeightCollection ?? null;
    this.type = record.type;
    const {
      reason = '',
      redeemedLQ = false,
      redeemed = false,
      qrcode = '',
      groupCode = '',
    } = record;
    this.reason = reason;
    this.redeemedLQ = redeemedLQ;
    this.redeemed = redeemed;
    this.qrcode = qrcode;
    this.groupCode = groupCode;
    if (record.points !== undefined) this.points = record.points;
    if (record.segmentCode && cabinUpgradeAncillaryTypesArray.includes(record.type ?? '')) {
      this.segmentCode = record.segmentCode;
    }
    this.farelogixPrice = record.farelogixPrice ?? null;
    this.farelogixDesignator = record.farelogixDesignator ?? null;
    this.backgroundImage = record.backgroundImage;
    const { description = '', discountValue = '', displayType = '', headline = '' } = record;
    this.description = description;
    this.discountValue = discountValue;
    this.displayType = displayType;
    this.headline = headline;
    const { imgURL = '', secondaryImgURL = '', subtitle = '', quickAdd = false } = record;
    this.imgURL = imgURL;
    this.secondaryImgURL = secondaryImgURL;
    this.subtitle = subtitle;
    this.quickAdd = quickAdd;
  }

  addCMSDescriptions(description: ProductDescription): void {
    for (const name of DESCRIPTION_TEXTS) this[name] = description[name] || '';
    this.quickAdd = Boolean(description.quickAdd) && description.quickAdd !== 'false';
  }

  getCurrency(legCode?: string | null): CurrencyValue {
    const legPrice =
      legCode && this.currencyPerLegArray?.find((entry) => entry.legCode === legCode);
    return (legPrice && legPrice.currency) || this.currency;
  }

  /** Undefined for a product that is not sold per flight. */
  getSegmentCurrency(segmentCode: string): CurrencyValue | undefined {
    const price = this.currencyPerSegmentArray?.find((entry) => entry.segmentCode === segmentCode);
    return price?.currency ?? undefined;
  }

  setCurrency(amount: CurrencyValue): void {
    const merged = { ...this._ravlinJSON.currency, ...amount };
    this._ravlinJSON.currency = merged;
    this.currency = new CurrencyValueUIModel(merged);
  }

  setIsChubbPrice(flag: boolean): void {
    this.isChubbPrice = flag;
    this._ravlinJSON.isChubbPrice = flag;
  }

  setValidateStateChubb(stateCode: string): void {
    this.validateStateChubb = stateCode;
    this._ravlinJSON.validateStateChubb = stateCode;
  }

  getBagWeight(storefront: string): BaggageWeight | undefined {
    const unit = storefront === 'us' ? BAG_WEIGHT_UNIT_TYPES.lb : BAG_WEIGHT_UNIT_TYPES.kg;
    return this.baggageWeightCollection?.find((weight) => weight.baggageWeightUnit === unit);
  }
}
