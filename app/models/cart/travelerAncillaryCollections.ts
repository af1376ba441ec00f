import { List } from 'immutable';
import { composeModel, partOf, partOn } from '../base/ComposableImmutable';
import { sumAmounts } from '../base/money';
import { TRAVELER_ANCILLARY_CLASSES } from './ancillaryClasses';
import {
  baggageAdminFee,
  baggageTypesArray,
  baggageWeightConversionMap,
  cabinUpgradeAncillaryTypesArray,
  carryOnBaggageTypeArray,
  extraBaggageLightArray,
  extraBaggageTypeArray,
  specialBaggageTypeArray,
} from './ancillaryTypes';
import { AncillaryUIModel } from './AncillaryUIModel';
import {
  CabinUpgradeAncillaryUIModel,
  REMOVED_UPGRADE_QUANTITY,
  type CabinUpgradeRecord,
} from './CabinUpgradeAncillaryUIModel';
import {
  PaidTravelerAncillary,
  TicketedTravelerAncillary,
  TravelerAncillary,
  type TravelerAncillaryRecord,
} from './travelerAncillaries';

export type AncillaryItem = TravelerAncillary | CabinUpgradeAncillaryUIModel;
/** What a traveller can buy: a product of an offer, or a cabin upgrade of the leg. */
export type Product = AncillaryUIModel | CabinUpgradeAncillaryUIModel;

/** A list of item records: a reader's output or the plain form of a collection. */
export interface AncillaryCollectionRecord {
  items?: readonly (TravelerAncillaryRecord & CabinUpgradeRecord)[];
}

interface NewItem {
  ancillary: Product;
  legCode?: string;
  quantity: number;
  benefitCodeId?: string;
  segmentCode?: string;
}

const BAGS_OF_A_LEG = [
  ...extraBaggageTypeArray,
  ...specialBaggageTypeArray,
  ...extraBaggageLightArray,
  ...baggageAdminFee,
];

/** Items other than the upgrades of a cabin, which carry no flags of payment and no benefits. */
const isExtra = (item: AncillaryItem): item is TravelerAncillary =>
  !(item instanceof CabinUpgradeAncillaryUIModel);

const isBag = (item: TravelerAncillary): boolean =>
  item.isBaggageAncillary || item.isSpecialBaggageAncillary || item.isBaggageAdminFee;

const isUnpaid = (item: AncillaryItem): boolean => !isExtra(item) || !item.isPaid;

const isOnLeg = (item: AncillaryItem, legCode?: string | null): boolean => item.legCode === legCode;

const isOnLegOrTrip = (item: AncillaryItem, legCode?: string | null): boolean =>
  !legCode || !item.legCode || item.legCode === legCode;

const segmentOf = (item: AncillaryItem): string | null | undefined =>
  item.ancillary?.segmentCode || item.segmentCode;

const isCabinUpgrade = (product: Product): boolean =>
  product instanceof CabinUpgradeAncillaryUIModel ||
  cabinUpgradeAncillaryTypesArray.includes(product.type ?? '');

const typeOf = (product: Product): string | undefined =>
  product instanceof AncillaryUIModel ? product.type : product.getType();

/** The last one that fits, because a later item of a kind stands for the newer choice. */
const lastIndexOf = (items: List<AncillaryItem>, fits: (item: AncillaryItem) => boolean): number =>
  items.findLastIndex(fits);

const withQuantity = (item: AncillaryItem, quantity: number): AncillaryItem =>
  isExtra(item) ? item.updateQuantity(quantity) : item.updateQuantity(quantity);

/** A product that is chosen again after it was dropped forgets the benefit that paid it before. */
const select =
  (quantity: number, reason = '') =>
  (item: AncillaryItem): AncillaryItem => {
    if (!isExtra(item)) return item.updateQuantity(quantity);
    const chosen = item.quantity === 0 ? item.set('benefitCodeId', '') : item;
    return chosen.updateQuantity(quantity).updateReason(reason);
  };

/** The extras of one traveller. */
export abstract class BaseTravelerAncillaryCollection extends partOf<{
  items: List<AncillaryItem>;
}>({
  items: List(),
}) {
  abstract _createTravelerAncillaryUIModel(data: NewItem): AncillaryItem | null;

  getAncillaries(): List<AncillaryItem> {
    return this.items;
  }

  getNumberOfAncillaries(): number {
    return this.items.size;
  }

  getTravelerAncillariesByAncillaryType(type: string): AncillaryItem[] {
    return this.items.filter((item) => item.getType() === type).toArray();
  }

  getNonBaggageAncillaries(): AncillaryItem[] {
    return this.items.filter((item) => !isExtra(item) || !isBag(item)).toArray();
  }

  getPaidBaggageAncillaries(): TravelerAncillary[] {
    return this.extras().filter((item) => item.isPaid && isBag(item));
  }

  getPaidNonBaggageAncillaries(): TravelerAncillary[] {
    return this.extras().filter((item) => item.isPaid && !isBag(item));
  }

  getSpecialBags(): TravelerAncillary[] {
    return this.extras().filter(
      (item) => item.isSpecialBaggageAncillary && (item.quantity > 0 || item.isPaid),
    );
  }

  /** The lighter extra bags that the traveller holds on a leg, paid or chosen. */
  getLightBagCodesForLeg(legCode: string): string[] {
    return this.getBaggageNormalAncillariesForLeg(legCode)
      .map((item) => item.getType())
      .filter((type) => extraBaggageLightArray.includes(type));
  }

  getAllAncillariesByViewBuyBags(): TravelerAncillary[] {
    return this.extras().filter((item) => isBag(item) && (item.quantity > 0 || item.isPaid));
  }

  /** What is still to pay for a leg, with the items that were bought for the whole trip. */
  getUnpaidAncillariesByLeg(legCode?: string | null): AncillaryItem[] {
    return this.items.filter((item) => isUnpaid(item) && isOnLegOrTrip(item, legCode)).toArray();
  }

  getUnpaidAncillaries(): TravelerAncillary[] {
    return this.unpaidExtras(() => true);
  }

  getUnpaidCabinUpgradeAncillaries(): AncillaryItem[] {
    return this.items
      .filter(
        (item) =>
          item.isCabinUpgradeAncillary &&
          isUnpaid(item) &&
          item.quantity > 0 &&
          item.quantity !== REMOVED_UPGRADE_QUANTITY,
      )
      .toArray();
  }

  checkIfAncillaryIsInCartAndHasQuantityAndQrCodeByLegCode(type: string, legCode: string): boolean {
    return this.extras().some(
      (item) =>
        item.getType() === type &&
        isOnLeg(item, legCode) &&
        item.quantity > 0 &&
        Boolean(item.getQrcode()),
    );
  }

  checkIfPaidAncillariesByTypeAndLegCode(type: string, legCode: string): boolean {
    return this.extras().some(
      (item) => item.isPaid && item.getType() === type && isOnLegOrTrip(item, legCode),
    );
  }

  getAncillarySelection(type: string, legCode?: string | null, defaultQuantity = 0): number {
    const last = this.items.findLast(
      (item) => item.getType() === type && (!legCode || isOnLeg(item, legCode)),
    );
    return last?.quantity ?? defaultQuantity;
  }

  checkIfAncillaryQuantityIsUniformAcrossFares(type: string): boolean {
    const items = this.getTravelerAncillariesByAncillaryType(type);
    return items.length !== 1 && items.every(({ quantity }) => quantity === items[0].quantity);
  }

  getBaggageNormalAncillariesForLeg(legCode: string): TravelerAncillary[] {
    return this.extras().filter(
      (item) =>
        isOnLeg(item, legCode) &&
        BAGS_OF_A_LEG.includes(item.getType()) &&
        (item.quantity > 0 || item.isPaid),
    );
  }

  getBagQuantityForItinerary(): number {
    return this.items
      .filter((item) => baggageTypesArray.includes(item.getType() ?? ''))
      .reduce((sum, { quantity }) => sum + quantity, 0);
  }

  getTravelerAncillaryQuantityByAncillaryType(type: string): number {
    return this.items
      .filter((item) => item.getType() === type && isUnpaid(item))
      .reduce((sum, { quantity }) => sum + quantity, 0);
  }

  getTravelerAncillaryQuantityByAncillaryTypeAndLegCode(type: string, legCode: string): number {
    return this.items
      .filter((item) => item.getType() === type && isUnpaid(item) && isOnLeg(item, legCode))
      .reduce((sum, { quantity }) => sum + quantity, 0);
  }

  /** The money to pay: without what a benefit, a voucher or points pay. */
  getTotalPriceForAllAncillaries(legCode?: string | null): number {
    const extras = this.unpaidWithoutBenefit(legCode)
      .filter((item) => !item.redeemedLQ && !item.ancillary?.redeemed)
      .filter((item) => !item.isCabinUpgradeAncillary)
      .map((item) => (item.ancillary?.getCurrency(legCode).total || 0) * item.quantity);
    return sumAmounts([...extras, ...this.getUnpaidCabinUpgradeAncillaries().map(getUpgradePrice)]);
  }

  getTotalPointsForAllAncillaries(legCode?: string | null): number {
    return this.unpaidWithoutBenefit(legCode)
      .filter((item) => item.redeemedLQ)
      .reduce(
        (sum, item) =>
          sum + (item.ancillary?.getCurrency(legCode).totalLQPoints || 0) * item.quantity,
        0,
      );
  }

  getUnpaidBaggageAncillaries(legCode?: string | null, points = false): TravelerAncillary[] {
    return this.unpaidExtras(
      (item) =>
        isBag(item) &&
        !item.ancillary?.reason &&
        !item.ancillary?.redeemed &&
        isOnLegOrTrip(item, legCode) &&
        item.redeemedLQ === points,
    );
  }

  getUnpaidExtraBaggageAncillaries(legCode: string): TravelerAncillary[] {
    return this.unpaidExtras(
      (item) =>
        isBag(item) &&
        !item.ancillary?.redeemed &&
        isOnLeg(item, legCode) &&
        !carryOnBaggageTypeArray.includes(item.getType()),
    );
  }

  getUnpaidCarryOnBaggageAncillaries(legCode?: string | null, points = false): TravelerAncillary[] {
    return this.unpaidExtras(
      (item) =>
        carryOnBaggageTypeArray.includes(item.getType()) &&
        !item.ancillary?.reason &&
        isOnLegOrTrip(item, legCode) &&
        item.redeemedLQ === points,
    );
  }

  getUnpaidNonBaggageAncillaries(legCode?: string | null, points = false): TravelerAncillary[] {
    return this.unpaidExtras(
      (item) =>
        !isBag(item) &&
        !item.isCabinUpgradeAncillary &&
        !item.ancillary?.reason &&
        isOnLegOrTrip(item, legCode) &&
        item.redeemedLQ === points,
    );
  }

  /** What was paid stays: dropping a choice does not give a purchase back. */
  setAncillaryQuantitiesToZero(type: string, legCode?: string | null): this {
    return this.updateItems(
      (item) => item.getType() === type && isUnpaid(item) && (!legCode || isOnLeg(item, legCode)),
      (item) => withQuantity(item, 0),
    );
  }

  setAllExtraBaggageAncillaryQuantitiesToZero(): this {
    return this.updateItems(
      (item) =>
        isExtra(item) &&
        (item.isBaggageAncillary || item.isBaggageAdminFee) &&
        !item.isPaid &&
        !item.ancillary?.redeemed &&
        !carryOnBaggageTypeArray.includes(item.getType()),
      (item) => withQuantity(item, 0),
    );
  }

  setExtraBaggageAncillaryQuantitiesToZeroByLeg(legCode: string): this {
    return this.updateItems(
      (item) => isExtra(item) && item.isBaggageAncillary && !item.isPaid && isOnLeg(item, legCode),
      (item) => withQuantity(item, 0),
    );
  }

  /** Lets points, or money, pay the bags of a leg. */
  setIsRedeemingLqPoints(legCode: string, flag: boolean): this {
    return this.updateItems(
      (item) =>
        isExtra(item) &&
        (item.isBaggageAncillary || item.isBaggageAdminFee) &&
        !item.isPaid &&
        isOnLeg(item, legCode),
      (item) => (isExtra(item) ? item.updateRedeemedLQ(flag) : item),
    );
  }

  setIsRedeemingLqPointsForBagCode(legCode: string, flag: boolean, type: string): this {
    const index = this.items.findIndex(
      (item) => isExtra(item) && item.getType() === type && isOnLeg(item, legCode),
    );
    return this.updateAt(index, (item) => (isExtra(item) ? item.updateRedeemedLQ(flag) : item));
  }

  /** Gives a product the quantity asked for; 0 takes it out at the next save of the cart. */
  setAncillary(
    ancillary: Product,
    appliesToIndividualLegs: boolean | undefined,
    legCode: string | null | undefined,
    quantity: number,
    reason = '',
  ): this {
    return this.setAncillaryQuantity(ancillary, appliesToIndividualLegs, legCode, quantity, reason);
  }

  setAncillaryQuantity(
    ancillary: Product,
    appliesToIndividualLegs: boolean | undefined,
    legCode: string | null | undefined,
    quantity: number,
    reason = '',
    withPoints = false,
  ): this {
    const perLeg = Boolean(appliesToIndividualLegs);
    const update = select(quantity, reason);
    return this._setAncillary(ancillary, perLeg, legCode, quantity, reason, withPoints, update);
  }

  /** The same for priority boarding, which is bought for each segment. */
  setAncillaryPRI(
    ancillary: Product,
    legCode: string | null | undefined,
    quantity: number,
    segmentCode: string,
  ): this {
    return this._setAncillaryPRI(ancillary, legCode, quantity, select(quantity), segmentCode);
  }

  _setAncillary(
    product: Product,
    perLeg: boolean,
    legCode: string | null | undefined,
    quantity: number,
    benefitCode: string,
    withPoints: boolean,
    update: (item: AncillaryItem) => AncillaryItem,
  ): this {
    const upgrade = isCabinUpgrade(product);
    const index = lastIndexOf(this.items, (item) => {
      if (upgrade) return item.isCabinUpgradeAncillary && segmentOf(item) === product.segmentCode;
      return item.getType() === typeOf(product) && (!legCode || !perLeg || isOnLeg(item, legCode));
    });
    if (index >= 0) {
      return this.updateAt(index, (item) => {
        const updated = update(item);
        return upgrade || !isExtra(updated) ? updated : updated.updateRedeemedLQ(withPoints);
      });
    }
    if (quantity <= 0 && !upgrade) return this;
    if (product instanceof AncillaryUIModel && !upgrade) product.setRedeemedLQ(withPoints);
    return this.addItem({
      ancillary: product,
      legCode: legCode ?? undefined,
      quantity,
      benefitCodeId: benefitCode,
    });
  }

  _setAncillaryPRI(
    product: Product,
    legCode: string | null | undefined,
    quantity: number,
    update: (item: AncillaryItem) => AncillaryItem,
    segmentCode: string,
  ): this {
    const index = lastIndexOf(
      this.items,
      (item) => item.segmentCode === segmentCode && item.getType() === typeOf(product),
    );
    if (index >= 0) return this.updateAt(index, update);
    return this.addItem({
      ancillary: product,
      legCode: legCode ?? undefined,
      quantity,
      segmentCode,
    });
  }

  /** The same for a product that a benefit pays: its code is the product's reason. */
  _setAncillaryReason(
    product: AncillaryUIModel,
    legCode: string,
    update: (item: AncillaryItem) => AncillaryItem,
  ): this {
    const index = lastIndexOf(
      this.items,
      (item) => item.getType() === product.type && isOnLeg(item, legCode),
    );
    if (index >= 0) return this.updateAt(index, update);
    const benefitCodeId = product.reason ?? '';
    return this.addItem({ ancillary: product, legCode, quantity: 1, benefitCodeId });
  }

  /** Drops what is not paid of a product. It stays with quantity 0, which tells the API to drop it. */
  removeAncillary(type: string, legCode?: string | null): this {
    return this.updateItems(
      (item) => item.getType() === type && isUnpaid(item) && isOnLegOrTrip(item, legCode),
      (item) => withQuantity(item, 0),
    );
  }

  /** Whether the product is chosen or paid; a dropped one is not held any more. */
  holds(type: string, legCode?: string | null): boolean {
    return this.items.some(
      (item) =>
        item.getType() === type &&
        (item.quantity > 0 || !isUnpaid(item)) &&
        (!legCode || isOnLeg(item, legCode)),
    );
  }

  extras(): TravelerAncillary[] {
    return this.items.toArray().filter(isExtra);
  }

  unpaidExtras(fits: (item: TravelerAncillary) => boolean): TravelerAncillary[] {
    return this.extras().filter(
      (item) => item.quantity > 0 && !item.isPaid && !item.benefitCodeId && fits(item),
    );
  }

  unpaidWithoutBenefit(legCode?: string | null): TravelerAncillary[] {
    return this.getUnpaidAncillariesByLeg(legCode)
      .filter(isExtra)
      .filter((item) => !(isBag(item) && item.benefitCodeId));
  }

  updateItems(
    fits: (item: AncillaryItem) => boolean,
    update: (item: AncillaryItem) => AncillaryItem,
  ): this {
    return this.set(
      'items',
      this.items.map((item) => (fits(item) ? update(item) : item)),
    );
  }

  updateAt(index: number, update: (item: AncillaryItem) => AncillaryItem): this {
    return index < 0
      ? this
      : this.set(
          'items',
          this.items.update(index, (item) => update(item!)),
        );
  }

  /** A light bag stands before its partner of the regular weight list, any other item at the end. */
  addItem(data: NewItem): this {
    const item = this._createTravelerAncillaryUIModel(data);
    if (!item) return this;
    const type = item.getType() ?? '';
    const partner = extraBaggageLightArray.includes(type)
      ? this.items.findIndex((other) => other.getType() === baggageWeightConversionMap[type])
      : -1;
    const place = partner < 0 ? this.items.size : partner;
    return this.set('items', this.items.insert(place, item));
  }
}

/** The price of a chosen cabin upgrade, which is bought once for each traveller and segment. */
export const getUpgradePrice = (item: AncillaryItem): number =>
  isExtra(item) ? item.getTotal() : (item.currency?.total ?? item.getTotal());

/** Builds the items that a reader or a stored cart lists, each by its class. */
const buildItems = <Collection extends BaseTravelerAncillaryCollection>(
  collection: Collection,
  { items }: AncillaryCollectionRecord,
  build: (record: TravelerAncillaryRecord & CabinUpgradeRecord) => AncillaryItem | null,
): Collection =>
  collection.set('items', List((items ?? []).map(build).filter((item) => item !== null)));

const createItem = ({ ancillary, ...data }: NewItem): AncillaryItem =>
  ancillary instanceof CabinUpgradeAncillaryUIModel
    ? ancillary.updateQuantity(data.quantity)
    : TravelerAncillary.create({ ancillary, ...data });

abstract class BookedPart extends partOn(BaseTravelerAncillaryCollection, {}) {
  override _createTravelerAncillaryUIModel(data: NewItem): AncillaryItem {
    return createItem(data);
  }

  static init<Collection extends BaseTravelerAncillaryCollection>(
    collection: Collection,
    data: AncillaryCollectionRecord,
  ): Collection {
    return buildItems(collection, data, (record) => {
      switch (record.ancillaryClass) {
        case TRAVELER_ANCILLARY_CLASSES.TRAVELER_ANCILLARY:
          return TravelerAncillary.create(record);
        case TRAVELER_ANCILLARY_CLASSES.PAID_TRAVELER_ANCILLARY:
          return PaidTravelerAncillary.create(record);
        case TRAVELER_ANCILLARY_CLASSES.CABIN_UPGRADE_ANCILLARY:
          return CabinUpgradeAncillaryUIModel.create(record);
        // Items that were chosen in the app and stored before the cart was saved.
        case '':
          return record.ancillary ? TravelerAncillary.create(record) : null;
        case undefined:
          return 'isCabinUpgradeAncillary' in record
            ? CabinUpgradeAncillaryUIModel.create(record)
            : null;
        default:
          return null;
      }
    });
  }
}

/** The extras of a traveller of a check-in or manage-booking cart. */
export const BookedTravelerAncillaryCollection = composeModel(
  BaseTravelerAncillaryCollection,
  BookedPart,
);
export type BookedTravelerAncillaryCollection = InstanceType<
  typeof BookedTravelerAncillaryCollection
>;

abstract class TicketedPart extends partOn(BaseTravelerAncillaryCollection, {}) {
  override _createTravelerAncillaryUIModel(): null {
    return null;
  }

  static init<Collection extends BaseTravelerAncillaryCollection>(
    collection: Collection,
    data: AncillaryCollectionRecord,
  ): Collection {
    return buildItems(collection, data, (record) => {
      switch (record.ancillaryClass) {
        case TRAVELER_ANCILLARY_CLASSES.TICKETED_TRAVELER_ANCILLARY:
          return TicketedTravelerAncillary.create(record);
        case TRAVELER_ANCILLARY_CLASSES.PAID_TRAVELER_ANCILLARY:
          return PaidTravelerAncillary.create(record);
        default:
          return null;
      }
    });
  }
}

/** The extras of a traveller of a confirmation. It never gains items. */
export const TicketedTravelerAncillaryCollection = composeModel(
  BaseTravelerAncillaryCollection,
  TicketedPart,
);
export type TicketedTravelerAncillaryCollection = InstanceType<
  typeof TicketedTravelerAncillaryCollection
>;

abstract class ShoppingCartPart extends partOn(BaseTravelerAncillaryCollection, {}) {
  override _createTravelerAncillaryUIModel(data: NewItem): AncillaryItem {
    return createItem(data);
  }

  static init<Collection extends BaseTravelerAncillaryCollection>(
    collection: Collection,
    data: AncillaryCollectionRecord,
  ): Collection {
    return buildItems(collection, data, (record) => TravelerAncillary.create(record));
  }
}

/** The extras of a traveller of the check-in shopping cart. */
export const TravelerAncillaryCollection = composeModel(
  BaseTravelerAncillaryCollection,
  ShoppingCartPart,
);
export type TravelerAncillaryCollection = InstanceType<typeof TravelerAncillaryCollection>;
