/*
 * Answers common questions about ancillaries and cabin upgrades, so that callers can handle a
 * mixed list. An instance check separates the two kinds first, because upgrades lack the flags and
 * methods that the other items have.
 */
import { cabinUpgradeAncillaryTypesArray } from './ancillaryTypes';
import type { AncillaryRecord } from './AncillaryUIModel';
import { CabinUpgradeAncillaryUIModel } from './CabinUpgradeAncillaryUIModel';
import type { TravelerAncillary } from './travelerAncillaries';

export type AncillaryItem = TravelerAncillary | CabinUpgradeAncillaryUIModel;
export type Product = AncillaryRecord | CabinUpgradeAncillaryUIModel;

/** False for cabin upgrades, which have no payment flags and no benefits. */
export const isTravelerAncillary = (item: AncillaryItem): item is TravelerAncillary =>
  !(item instanceof CabinUpgradeAncillaryUIModel);

export const isBag = (item: TravelerAncillary): boolean =>
  item.isBaggageAncillary || item.isSpecialBaggageAncillary || item.isBaggageAdminFee;

/** True if the traveler's tier, a card or a voucher pays for the item. */
export const isFree = (item: TravelerAncillary): boolean =>
  Boolean((isBag(item) && item.benefitCodeId) || item.isRedeemed());

/**
 * Cabin upgrades have no payment flag and count as unpaid.
 */
export const isUnpaid = (item: AncillaryItem): boolean =>
  !isTravelerAncillary(item) || !item.isPaid;

/**
 * A strict comparison: an item for the whole trip does not match a leg, and null does not match
 * undefined.
 */
export const isOnLeg = (item: AncillaryItem, legCode?: string | null): boolean =>
  item.legCode === legCode;

/**
 * Looser than isOnLeg: a missing code on either side means the whole trip and matches.
 */
export const isOnLegOrTrip = (item: AncillaryItem, legCode?: string | null): boolean =>
  !legCode || !item.legCode || item.legCode === legCode;

/**
 * Prefers the code of the ancillary. An empty one also falls back to the code of the item.
 */
export const getItemSegmentCode = (item: AncillaryItem): string | null | undefined =>
  item.ancillary?.segmentCode || item.segmentCode;

export const isCabinUpgrade = (product: Product): boolean =>
  product instanceof CabinUpgradeAncillaryUIModel ||
  cabinUpgradeAncillaryTypesArray.includes(product.type ?? '');

export const getProductType = (product: Product): string | undefined =>
  product instanceof CabinUpgradeAncillaryUIModel ? product.getType() : product.type;

/** Ignores the quantity: each traveler buys an upgrade once per segment. */
export const getUpgradePrice = (item: AncillaryItem): number =>
  isTravelerAncillary(item) ? item.getTotal() : (item.currency?.total ?? item.getTotal());
