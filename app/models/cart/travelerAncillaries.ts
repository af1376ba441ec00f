import { composeModel, createModelBase, createModelMixin } from '../base/ComposableImmutable';
import type { JsonObject } from '../base/BaseModel';
import { TRAVELER_ANCILLARY_CLASSES } from './ancillaryClasses';
import {
  baggageAdminFee,
  cabinUpgradeAncillaryTypesArray,
  carryOnBaggageTypeArray,
  extraBaggageLightArray,
  extraBaggageTypeArray,
  specialBaggageTypeArray,
} from './ancillaryTypes';
import { AncillaryUIModel, type AncillaryRecord } from './AncillaryUIModel';
import type { TravelerTag } from './CabinUpgradeAncillaryUIModel';

export interface TravelerAncillaryRecord {
  /** The item as the API sent it. It is sent back complete. */
  _ravlinJSON?: JsonObject;
  ancillary?: AncillaryRecord | AncillaryUIModel | null;
  ancillaryClass?: string;
  legCode?: string;
  quantity?: number;
  emd?: unknown;
  benefitCodeId?: string;
  segmentCode?: string;
  type?: string;
  groupCode?: string;
  qrcode?: string;
  redeemed?: boolean;
  redeemedCorporate?: boolean;
  redeemedLQ?: boolean;
}

interface BaseFields {
  _ravlinJSON?: JsonObject;
  legCode?: string;
  quantity: number;
  ancillaryClass: string;
  isPaid: boolean;
  isCabinUpgradeAncillary: boolean;
  isBaggageAncillary: boolean;
  isSpecialBaggageAncillary: boolean;
  total: number;
  totalLQPoints: number;
  type: string;
  redeemed: boolean;
  redeemedLQ: boolean;
  redeemedCorporate: boolean;
  travelerData: TravelerTag | Record<string, never>;
  /** Code of the tier or card that pays for the item. */
  benefitCodeId: string;
  isBaggageAdminFee: boolean;
  qrcode: string;
  groupCode: string;
  segmentCode: string;
  ancillary?: AncillaryUIModel;
  emd?: unknown;
}

const BAG_TYPES = [...extraBaggageTypeArray, ...carryOnBaggageTypeArray, ...extraBaggageLightArray];

abstract class BaseTravelerAncillary extends createModelBase<BaseFields>({
  _ravlinJSON: undefined,
  legCode: undefined,
  quantity: 0,
  ancillaryClass: '',
  isPaid: false,
  isCabinUpgradeAncillary: false,
  isBaggageAncillary: false,
  isSpecialBaggageAncillary: false,
  total: 0,
  totalLQPoints: 0,
  type: '',
  redeemed: false,
  redeemedLQ: false,
  redeemedCorporate: false,
  travelerData: {},
  benefitCodeId: '',
  isBaggageAdminFee: false,
  qrcode: '',
  groupCode: '',
  segmentCode: '',
  ancillary: undefined,
  emd: undefined,
}) {
  getType(): string {
    return this.ancillary?.type ?? this.type;
  }

  getgroupCode(): string {
    return this.ancillary?.groupCode || this.groupCode;
  }

  getQrcode(): string {
    return this.ancillary?.qrcode || this.qrcode;
  }

  isRedeemed(): boolean {
    return this.ancillary?.redeemed ?? this.redeemed;
  }

  getTotal(): number {
    return this.ancillary?.currency.total || 0;
  }

  /**
   * Returns the price for the flight or the leg, multiplied by the quantity. In points if points pay
   * for the item.
   */
  getPrice(legCode: string | null | undefined = this.legCode): number {
    const price =
      this.ancillary?.getSegmentCurrency(this.segmentCode) ??
      this.ancillary?.getCurrency(legCode) ??
      this;
    return ((this.redeemedLQ ? price.totalLQPoints : price.total) || 0) * this.quantity;
  }

  updateQuantity(quantity: number): this {
    return this.set('quantity', quantity);
  }

  updateProduct(product: AncillaryRecord): this {
    const ancillary = new AncillaryUIModel(product);
    return this.change({ ancillary, ...getProductPrice(ancillary) });
  }

  updateRedeemedLQ(flag: boolean): this {
    return this.set('redeemedLQ', flag);
  }

  updateReason(code?: string): this {
    return code ? this.set('benefitCodeId', code) : this;
  }

  static init<Item extends BaseTravelerAncillary>(item: Item, data: TravelerAncillaryRecord): Item {
    const product = data.ancillary;
    const type = item.getType();
    return item.change({
      isPaid: data.ancillaryClass === TRAVELER_ANCILLARY_CLASSES.PAID_TRAVELER_ANCILLARY,
      isCabinUpgradeAncillary: cabinUpgradeAncillaryTypesArray.includes(type),
      isBaggageAncillary: BAG_TYPES.includes(type),
      isSpecialBaggageAncillary: specialBaggageTypeArray.includes(type),
      isBaggageAdminFee: baggageAdminFee.includes(type),
      ...getProductPrice(product),
      type,
      redeemed: Boolean(item.redeemed),
      // Whether points pay for a stored item is part of the item. The product can have an older
      // value.
      redeemedLQ: Boolean(data.redeemedLQ ?? product?.redeemedLQ),
      ...(!product && { redeemedCorporate: Boolean(data.redeemedCorporate) }),
      qrcode: item.getQrcode(),
      ...(data.segmentCode
        ? { segmentCode: data.segmentCode }
        : { groupCode: item.getgroupCode() }),
    });
  }
}

const getProductPrice = (product?: AncillaryRecord | null) => ({
  total: product?.currency?.total || 0,
  totalLQPoints: product?.currency?.totalLQPoints || 0,
  redeemedCorporate: Boolean(product?._ravlinJSON.redeemedCorporate),
});

/** Each item gets its own copy of the product. */
abstract class TravelerAncillaryMixin extends createModelMixin(BaseTravelerAncillary, {}) {
  static init<Item extends BaseTravelerAncillary>(
    item: Item,
    { ancillary }: TravelerAncillaryRecord,
  ): Item {
    return item.set('ancillary', ancillary ? new AncillaryUIModel(ancillary) : undefined);
  }
}

export const TravelerAncillary = composeModel(BaseTravelerAncillary, TravelerAncillaryMixin);
export type TravelerAncillary = InstanceType<typeof TravelerAncillary>;

abstract class PaidTravelerAncillaryMixin extends createModelMixin(BaseTravelerAncillary, {}) {}

export const PaidTravelerAncillary = composeModel(
  BaseTravelerAncillary,
  PaidTravelerAncillaryMixin,
);
export type PaidTravelerAncillary = InstanceType<typeof PaidTravelerAncillary>;

export const TicketedTravelerAncillary = composeModel(
  BaseTravelerAncillary,
  TravelerAncillaryMixin,
);
export type TicketedTravelerAncillary = InstanceType<typeof TicketedTravelerAncillary>;
