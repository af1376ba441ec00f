import { List } from 'immutable';
import { composeModel, createModelMixin } from '../base/ComposableImmutable';
import { TRAVELER_ANCILLARY_CLASSES } from './ancillaryClasses';
import {
  isCabinUpgrade,
  isTravelerAncillary,
  isOnLeg,
  isOnLegOrTrip,
  isUnpaid,
  getItemSegmentCode,
  getProductType,
  type AncillaryItem,
  type Product,
} from './ancillaryItems';
import { AncillaryQueries } from './AncillaryQueries';
import {
  baggageWeightConversionMap,
  carryOnBaggageTypeArray,
  everyExtraBaggageMapALL,
  extraBaggageLightArray,
} from './ancillaryTypes';
import { AncillaryUIModel } from './AncillaryUIModel';
import {
  CabinUpgradeAncillaryUIModel,
  type CabinUpgradeRecord,
} from './CabinUpgradeAncillaryUIModel';
import {
  PaidTravelerAncillary,
  TicketedTravelerAncillary,
  TravelerAncillary,
  type TravelerAncillaryRecord,
} from './travelerAncillaries';

export type { AncillaryItem, Product } from './ancillaryItems';

export interface AncillaryCollectionRecord {
  items?: readonly (TravelerAncillaryRecord & CabinUpgradeRecord)[];
}

export interface AncillaryChange {
  quantity: number;
  /** Leave it out if the product counts for the whole trip. */
  legCode?: string | null;
  /** Code of the benefit that pays for the product. */
  reason?: string;
}

interface NewItem {
  ancillary: Product;
  legCode?: string;
  quantity: number;
  benefitCodeId?: string;
  segmentCode?: string;
  redeemedLQ?: boolean;
}

/** Returns the last match, because a later item is the more recent selection. */
const findLastUnpaidIndex = (
  items: List<AncillaryItem>,
  matches: (item: AncillaryItem) => boolean,
): number => items.findLastIndex((item) => isUnpaid(item) && matches(item));

/** The item stays in the list with quantity 0, so that the API removes it. */
const deselect = (item: AncillaryItem): AncillaryItem => item.updateQuantity(0);

/**
 * Updates the quantity, and the price to the current offer. An item that was deselected before
 * loses its benefit.
 */
const select =
  (product: Product, quantity: number, reason = '') =>
  (item: AncillaryItem): AncillaryItem => {
    if (!isTravelerAncillary(item)) return item.updateQuantity(quantity);
    const current = item.quantity === 0 ? item.set('benefitCodeId', '') : item;
    const isOffered = quantity > 0 && !(product instanceof CabinUpgradeAncillaryUIModel);
    return (isOffered ? current.updateProduct(product) : current)
      .updateQuantity(quantity)
      .updateReason(reason);
  };

export abstract class BaseTravelerAncillaryCollection extends AncillaryQueries {
  abstract _createTravelerAncillaryUIModel(data: NewItem): AncillaryItem | null;

  /** Paid items stay. */
  setAncillaryQuantitiesToZero(type: string, legCode?: string | null): this {
    return this.updateItems(
      (item) => item.getType() === type && isUnpaid(item) && (!legCode || isOnLeg(item, legCode)),
      deselect,
    );
  }

  setAllExtraBaggageAncillaryQuantitiesToZero(): this {
    return this.updateItems(
      (item) =>
        isTravelerAncillary(item) &&
        (item.isBaggageAncillary || item.isBaggageAdminFee) &&
        !item.isPaid &&
        !item.ancillary?.redeemed &&
        !carryOnBaggageTypeArray.includes(item.getType()),
      deselect,
    );
  }

  setExtraBaggageAncillaryQuantitiesToZeroByLeg(legCode: string): this {
    return this.updateItems(
      (item) =>
        isTravelerAncillary(item) &&
        item.isBaggageAncillary &&
        !item.isPaid &&
        isOnLeg(item, legCode),
      deselect,
    );
  }

  /**
   * True if the item is one of the first bags of the leg, which a benefit with `count` bags
   * includes. Bags that are already paid do not use up the benefit.
   */
  isAmongFirstBags(item: AncillaryItem, count: number, legCode?: string | null): boolean {
    const paid = this.getPaidBaggageAncillaries().filter((bag) => isOnLeg(bag, legCode)).length;
    return (
      isUnpaid(item) &&
      isOnLeg(item, legCode) &&
      (everyExtraBaggageMapALL[item.getType() ?? ''] ?? Infinity) <= count + paid
    );
  }

  removeFirstBags(count: number, legCode?: string | null): this {
    return this.updateItems((item) => this.isAmongFirstBags(item, count, legCode), deselect);
  }

  /**
   * If `flag` is true, points pay for the bags on the leg. Bags without a price in points are still
   * paid with money.
   */
  setIsRedeemingLqPoints(legCode: string, flag: boolean): this {
    return this.updateItems(
      (item) =>
        isTravelerAncillary(item) &&
        (item.isBaggageAncillary || item.isBaggageAdminFee) &&
        !item.isPaid &&
        isOnLeg(item, legCode) &&
        (!flag || item.totalLQPoints > 0),
      (item) => (isTravelerAncillary(item) ? item.updateRedeemedLQ(flag) : item),
    );
  }

  setIsRedeemingLqPointsForBagCode(legCode: string, flag: boolean, type: string): this {
    const index = this.items.findIndex(
      (item) => isTravelerAncillary(item) && item.getType() === type && isOnLeg(item, legCode),
    );
    return this.updateAt(index, (item) =>
      isTravelerAncillary(item) ? item.updateRedeemedLQ(flag) : item,
    );
  }

  /**
   * Sets the quantity of a product. With 0, the next save removes it from the cart. Paid items are
   * neither bought again nor removed.
   */
  setAncillary(ancillary: Product, change: AncillaryChange): this {
    return this.setAncillaryQuantity(ancillary, change);
  }

  setAncillaryQuantity(
    ancillary: Product,
    {
      quantity,
      legCode,
      reason = '',
      withPoints = false,
    }: AncillaryChange & { withPoints?: boolean },
  ): this {
    const update = select(ancillary, quantity, reason);
    return this._setAncillary(ancillary, legCode, quantity, reason, withPoints, update);
  }

  setAncillaryPRI(
    ancillary: Product,
    legCode: string | null | undefined,
    quantity: number,
    segmentCode: string,
  ): this {
    const update = select(ancillary, quantity);
    return this._setAncillaryPRI(ancillary, legCode, quantity, update, segmentCode);
  }

  _setAncillary(
    product: Product,
    legCode: string | null | undefined,
    quantity: number,
    benefitCode: string,
    withPoints: boolean,
    update: (item: AncillaryItem) => AncillaryItem,
  ): this {
    const upgrade = isCabinUpgrade(product);
    const matches = (item: AncillaryItem): boolean => {
      if (upgrade)
        return item.isCabinUpgradeAncillary && getItemSegmentCode(item) === product.segmentCode;
      return item.getType() === getProductType(product) && (!legCode || isOnLeg(item, legCode));
    };
    const index = findLastUnpaidIndex(this.items, matches);
    if (index >= 0) {
      return this.updateAt(index, (item) => {
        const updated = update(item);
        return upgrade || !isTravelerAncillary(updated)
          ? updated
          : updated.updateRedeemedLQ(withPoints);
      });
    }
    if (this.items.some(matches) || (quantity <= 0 && !upgrade)) return this;
    const isOffered = product instanceof AncillaryUIModel && !upgrade;
    return this.addItem({
      // All travelers share the offer, so how this traveler pays is set in a copy.
      ancillary: isOffered ? new AncillaryUIModel({ ...product, redeemedLQ: withPoints }) : product,
      legCode: legCode ?? undefined,
      quantity,
      benefitCodeId: benefitCode,
      redeemedLQ: withPoints,
    });
  }

  _setAncillaryPRI(
    product: Product,
    legCode: string | null | undefined,
    quantity: number,
    update: (item: AncillaryItem) => AncillaryItem,
    segmentCode: string,
  ): this {
    const matches = (item: AncillaryItem): boolean =>
      item.segmentCode === segmentCode && item.getType() === getProductType(product);
    const index = findLastUnpaidIndex(this.items, matches);
    if (index >= 0) return this.updateAt(index, update);
    if (this.items.some(matches)) return this;
    return this.addItem({
      ancillary: product,
      legCode: legCode ?? undefined,
      quantity,
      segmentCode,
    });
  }

  /** Paid items stay. */
  removeAncillary(type: string, legCode?: string | null): this {
    return this.updateItems(
      (item) => item.getType() === type && isUnpaid(item) && isOnLegOrTrip(item, legCode),
      deselect,
    );
  }

  updateItems(
    matches: (item: AncillaryItem) => boolean,
    update: (item: AncillaryItem) => AncillaryItem,
  ): this {
    return this.set(
      'items',
      this.items.map((item) => (matches(item) ? update(item) : item)),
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

  /**
   * Inserts a light bag before the same bag with the regular weight, and any other item at the end.
   */
  addItem(data: NewItem): this {
    const item = this._createTravelerAncillaryUIModel(data);
    if (!item) return this;
    const type = item.getType() ?? '';
    const regularBagIndex = extraBaggageLightArray.includes(type)
      ? this.items.findIndex((other) => other.getType() === baggageWeightConversionMap[type])
      : -1;
    const index = regularBagIndex < 0 ? this.items.size : regularBagIndex;
    return this.set('items', this.items.insert(index, item));
  }
}

type ItemReader = (record: TravelerAncillaryRecord & CabinUpgradeRecord) => AncillaryItem | null;

const createItem = ({ ancillary, ...data }: NewItem): AncillaryItem =>
  ancillary instanceof CabinUpgradeAncillaryUIModel
    ? ancillary.updateQuantity(data.quantity)
    : TravelerAncillary.create({ ancillary, ...data });

/**
 * The types of collections differ in the items that they can read, and in whether items can be
 * added.
 */
function createCollectionMixin(
  read: ItemReader,
  createNew: (data: NewItem) => AncillaryItem | null = createItem,
) {
  abstract class CollectionMixin extends createModelMixin(BaseTravelerAncillaryCollection, {}) {
    override _createTravelerAncillaryUIModel(data: NewItem): AncillaryItem | null {
      return createNew(data);
    }

    static init<Collection extends BaseTravelerAncillaryCollection>(
      collection: Collection,
      { items }: AncillaryCollectionRecord,
    ): Collection {
      const knownItems = (items ?? []).map(read).filter((item) => item !== null);
      return collection.set('items', List(knownItems));
    }
  }
  return CollectionMixin;
}

const readBookedItem: ItemReader = (record) => {
  switch (record.ancillaryClass) {
    case TRAVELER_ANCILLARY_CLASSES.TRAVELER_ANCILLARY:
      return TravelerAncillary.create(record);
    case TRAVELER_ANCILLARY_CLASSES.PAID_TRAVELER_ANCILLARY:
      return PaidTravelerAncillary.create(record);
    case TRAVELER_ANCILLARY_CLASSES.CABIN_UPGRADE_ANCILLARY:
      return CabinUpgradeAncillaryUIModel.create(record);
    // Items that were selected in the app, and stored before the cart was saved.
    case '':
      return record.ancillary ? TravelerAncillary.create(record) : null;
    case undefined:
      return 'isCabinUpgradeAncillary' in record
        ? CabinUpgradeAncillaryUIModel.create(record)
        : null;
    default:
      return null;
  }
};

export const BookedTravelerAncillaryCollection = composeModel(
  BaseTravelerAncillaryCollection,
  createCollectionMixin(readBookedItem),
);
export type BookedTravelerAncillaryCollection = InstanceType<
  typeof BookedTravelerAncillaryCollection
>;

const readTicketedItem: ItemReader = (record) => {
  switch (record.ancillaryClass) {
    case TRAVELER_ANCILLARY_CLASSES.TICKETED_TRAVELER_ANCILLARY:
      return TicketedTravelerAncillary.create(record);
    case TRAVELER_ANCILLARY_CLASSES.PAID_TRAVELER_ANCILLARY:
      return PaidTravelerAncillary.create(record);
    default:
      return null;
  }
};

export const TicketedTravelerAncillaryCollection = composeModel(
  BaseTravelerAncillaryCollection,
  createCollectionMixin(readTicketedItem, () => null),
);
export type TicketedTravelerAncillaryCollection = InstanceType<
  typeof TicketedTravelerAncillaryCollection
>;

export const TravelerAncillaryCollection = composeModel(
  BaseTravelerAncillaryCollection,
  createCollectionMixin((record) => TravelerAncillary.create(record)),
);
export type TravelerAncillaryCollection = InstanceType<typeof TravelerAncillaryCollection>;
