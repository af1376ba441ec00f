import { cabinUpgradeAncillaryTypesArray } from './ancillaryTypes';
import type { AncillaryRecord } from './AncillaryUIModel';
import { CabinUpgradeAncillaryUIModel } from './CabinUpgradeAncillaryUIModel';
import type { TravelerAncillary } from './travelerAncillaries';

export type AncillaryItem = TravelerAncillary | CabinUpgradeAncillaryUIModel;
/** What a traveller can buy: a product of an offer, a copy of one, or a cabin upgrade of the leg. */
export type Product = AncillaryRecord | CabinUpgradeAncillaryUIModel;

/** Items other than the upgrades of a cabin, which carry no flags of payment and no benefits. */
export const isTravelerAncillary = (item: AncillaryItem): item is TravelerAncillary =>
  !(item instanceof CabinUpgradeAncillaryUIModel);

export const isBag = (item: TravelerAncillary): boolean =>
  item.isBaggageAncillary || item.isSpecialBaggageAncillary || item.isBaggageAdminFee;

/** A tier, a card or a voucher pays for it. */
export const isFree = (item: TravelerAncillary): boolean =>
  Boolean((isBag(item) && item.benefitCodeId) || item.ancillary?.redeemed);

export const isUnpaid = (item: AncillaryItem): boolean =>
  !isTravelerAncillary(item) || !item.isPaid;

export const isOnLeg = (item: AncillaryItem, legCode?: string | null): boolean =>
  item.legCode === legCode;

export const isOnLegOrTrip = (item: AncillaryItem, legCode?: string | null): boolean =>
  !legCode || !item.legCode || item.legCode === legCode;

export const getItemSegmentCode = (item: AncillaryItem): string | null | undefined =>
  item.ancillary?.segmentCode || item.segmentCode;

export const isCabinUpgrade = (product: Product): boolean =>
  product instanceof CabinUpgradeAncillaryUIModel ||
  cabinUpgradeAncillaryTypesArray.includes(product.type ?? '');

export const getProductType = (product: Product): string | undefined =>
  product instanceof CabinUpgradeAncillaryUIModel ? product.getType() : product.type;

/** The price of a chosen cabin upgrade, which is bought once for each traveller and segment. */
export const getUpgradePrice = (item: AncillaryItem): number =>
  isTravelerAncillary(item) ? item.getTotal() : (item.currency?.total ?? item.getTotal());
