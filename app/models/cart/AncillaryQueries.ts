import { List } from 'immutable';
import { createModelBase } from '../base/ComposableImmutable';
import { sumAmounts } from '../base/money';
import {
  getUpgradePrice,
  isBag,
  isTravelerAncillary,
  isFree,
  isOnLeg,
  isOnLegOrTrip,
  isUnpaid,
  type AncillaryItem,
} from './ancillaryItems';
import {
  baggageAdminFee,
  baggageTypesArray,
  extraBaggageLightArray,
  extraBaggageTypeArray,
  specialBaggageTypeArray,
} from './ancillaryTypes';
import { REMOVED_UPGRADE_QUANTITY } from './CabinUpgradeAncillaryUIModel';
import type { TravelerAncillary } from './travelerAncillaries';

const LEG_BAG_TYPES = [
  ...extraBaggageTypeArray,
  ...specialBaggageTypeArray,
  ...extraBaggageLightArray,
  ...baggageAdminFee,
];

export abstract class AncillaryQueries extends createModelBase<{ items: List<AncillaryItem> }>({
  items: List(),
}) {
  getAncillaries(): List<AncillaryItem> {
    return this.items;
  }

  getNumberOfAncillaries(): number {
    return this.items.size;
  }

  getTravelerAncillariesByAncillaryType(type: string): AncillaryItem[] {
    return this.items.toArray().filter((item) => item.getType() === type);
  }

  getNonBaggageAncillaries(): AncillaryItem[] {
    return this.items.toArray().filter((item) => !isTravelerAncillary(item) || !isBag(item));
  }

  /** Leaves out special bags, which `getSpecialBags` returns. */
  getPaidBaggageAncillaries(): TravelerAncillary[] {
    return this.getTravelerAncillaries().filter(
      (item) => item.isPaid && isBag(item) && !item.isSpecialBaggageAncillary,
    );
  }

  getPaidNonBaggageAncillaries(): TravelerAncillary[] {
    return this.getTravelerAncillaries().filter((item) => item.isPaid && !isBag(item));
  }

  getSpecialBags(): TravelerAncillary[] {
    return this.getTravelerAncillaries().filter(
      (item) => item.isSpecialBaggageAncillary && (item.quantity > 0 || item.isPaid),
    );
  }

  getLightBagCodesForLeg(legCode: string): string[] {
    return this.getBaggageNormalAncillariesForLeg(legCode)
      .map((item) => item.getType())
      .filter((type) => extraBaggageLightArray.includes(type));
  }

  getUnpaidAncillariesByLeg(legCode?: string | null): AncillaryItem[] {
    return this.items.toArray().filter((item) => isUnpaid(item) && isOnLegOrTrip(item, legCode));
  }

  getUnpaidAncillaries(): TravelerAncillary[] {
    return this.filterUnpaidAncillaries(() => true);
  }

  getUnpaidCabinUpgradeAncillaries(): AncillaryItem[] {
    return this.items
      .toArray()
      .filter(
        (item) =>
          item.isCabinUpgradeAncillary &&
          isUnpaid(item) &&
          item.quantity > 0 &&
          item.quantity !== REMOVED_UPGRADE_QUANTITY,
      );
  }

  checkIfAncillaryIsInCartAndHasQuantityAndQrCodeByLegCode(type: string, legCode: string): boolean {
    return this.getTravelerAncillaries().some(
      (item) =>
        item.getType() === type &&
        isOnLeg(item, legCode) &&
        item.quantity > 0 &&
        Boolean(item.getQrcode()),
    );
  }

  checkIfPaidAncillariesByTypeAndLegCode(type: string, legCode?: string): boolean {
    return this.getTravelerAncillaries().some(
      (item) => item.isPaid && item.getType() === type && isOnLegOrTrip(item, legCode),
    );
  }

  getAncillarySelection(type: string, legCode?: string | null, defaultQuantity = 0): number {
    const last = this.items.findLast(
      (item) => item.getType() === type && (!legCode || isOnLeg(item, legCode)),
    );
    return last?.quantity ?? defaultQuantity;
  }

  /** False for a single item, true if there is none. */
  checkIfAncillaryQuantityIsUniformAcrossFares(type: string): boolean {
    const [first, ...others] = this.getTravelerAncillariesByAncillaryType(type);
    return (
      !first || (others.length > 0 && others.every((item) => item.quantity === first.quantity))
    );
  }

  getBaggageNormalAncillariesForLeg(legCode: string): TravelerAncillary[] {
    return this.getTravelerAncillaries().filter(
      (item) =>
        isOnLeg(item, legCode) &&
        LEG_BAG_TYPES.includes(item.getType()) &&
        (item.quantity > 0 || item.isPaid),
    );
  }

  getBagQuantityForItinerary(): number {
    return this.items
      .toArray()
      .filter((item) => baggageTypesArray.includes(item.getType() ?? ''))
      .reduce((sum, { quantity }) => sum + quantity, 0);
  }

  /**
   * Returns the amount due in money. Leaves out items that a benefit, a voucher or points pay for.
   */
  getTotalPriceForAllAncillaries(legCode?: string | null): number {
    const prices = this.getUnpaidWithoutBenefit(legCode)
      .filter((item) => !item.redeemedLQ)
      .filter((item) => !item.isCabinUpgradeAncillary)
      .map((item) => item.getPrice(legCode));
    const upgradePrices = this.getUnpaidCabinUpgradeAncillaries()
      .filter((item) => isOnLegOrTrip(item, legCode))
      .map(getUpgradePrice);
    return sumAmounts([...prices, ...upgradePrices]);
  }

  getTotalPointsForAllAncillaries(legCode?: string | null): number {
    return this.getUnpaidWithoutBenefit(legCode)
      .filter((item) => item.redeemedLQ)
      .reduce((sum, item) => sum + item.getPrice(legCode), 0);
  }

  getUnpaidNonBaggageAncillaries(legCode?: string | null, points = false): TravelerAncillary[] {
    return this.filterUnpaidAncillaries(
      (item) =>
        !isBag(item) &&
        !item.isCabinUpgradeAncillary &&
        !item.ancillary?.reason &&
        isOnLegOrTrip(item, legCode) &&
        item.redeemedLQ === points,
    );
  }

  getTravelerAncillaries(): TravelerAncillary[] {
    return this.items.toArray().filter(isTravelerAncillary);
  }

  filterUnpaidAncillaries(matches: (item: TravelerAncillary) => boolean): TravelerAncillary[] {
    return this.getTravelerAncillaries().filter(
      (item) => item.quantity > 0 && !item.isPaid && !item.benefitCodeId && matches(item),
    );
  }

  getUnpaidWithoutBenefit(legCode?: string | null): TravelerAncillary[] {
    return this.getUnpaidAncillariesByLeg(legCode)
      .filter(isTravelerAncillary)
      .filter((item) => !isFree(item));
  }
}
