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
  redeemedLQ?: boolean;
}

/** The last one to pay that fits, because a later item of a kind stands for the newer choice. */
const findLastUnpaidIndex = (
  items: List<AncillaryItem>,
  fits: (item: AncillaryItem) => boolean,
): number => items.findLastIndex((item) => isUnpaid(item) && fits(item));

/** It stays with quantity 0, which tells the API to drop it. */
const deselect = (item: AncillaryItem): AncillaryItem => item.updateQuantity(0);

/**
 * A product that is chosen again comes at the price of the new offer, and forgets the benefit that paid
 * it before it was dropped.
 */
const select =
  (product: Product, quantity: number, reason = '') =>
  (item: AncillaryItem): AncillaryItem => {
    if (!isTravelerAncillary(item)) return item.updateQuantity(quantity);
    const chosen = item.quantity === 0 ? item.set('benefitCodeId', '') : item;
    const isOffered = quantity > 0 && !(product instanceof CabinUpgradeAncillaryUIModel);
    return (isOffered ? chosen.updateProduct(product) : chosen)
      .updateQuantity(quantity)
      .updateReason(reason);
  };

/** The extras of one traveller. */
export abstract class BaseTravelerAncillaryCollection extends AncillaryQueries {
  abstract _createTravelerAncillaryUIModel(data: NewItem): AncillaryItem | null;

  /** What was paid stays: dropping a choice does not give a purchase back. */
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

  /** Whether an unpaid item is among the first bags of a leg, as many as something else brings. */
  isAmongFirstBags(item: AncillaryItem, count: number, legCode?: string | null): boolean {
    const paid = this.getPaidBaggageAncillaries().filter((bag) => isOnLeg(bag, legCode)).length;
    return (
      isUnpaid(item) &&
      isOnLeg(item, legCode) &&
      (everyExtraBaggageMapALL[item.getType() ?? ''] ?? Infinity) <= count + paid
    );
  }

  /** Gives back the first bags of a leg, which something else brings now. */
  dropFirstBags(count: number, legCode?: string | null): this {
    return this.updateItems((item) => this.isAmongFirstBags(item, count, legCode), deselect);
  }

  /** Lets points, or money, pay the bags of a leg. What has no price in points stays with money. */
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
   * Gives a product the quantity asked for; 0 takes it out at the next save of the cart. What is paid
   * is neither bought again nor given back.
   */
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
    const update = select(ancillary, quantity, reason);
    return this._setAncillary(ancillary, perLeg, legCode, quantity, reason, withPoints, update);
  }

  /** The same for priority boarding, which is bought for each segment. */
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
    perLeg: boolean,
    legCode: string | null | undefined,
    quantity: number,
    benefitCode: string,
    withPoints: boolean,
    update: (item: AncillaryItem) => AncillaryItem,
  ): this {
    const upgrade = isCabinUpgrade(product);
    const fits = (item: AncillaryItem): boolean => {
      if (upgrade)
        return item.isCabinUpgradeAncillary && getItemSegmentCode(item) === product.segmentCode;
      return (
        item.getType() === getProductType(product) &&
        (!legCode || !perLeg || isOnLeg(item, legCode))
      );
    };
    const index = findLastUnpaidIndex(this.items, fits);
    if (index >= 0) {
      return this.updateAt(index, (item) => {
        const updated = update(item);
        return upgrade || !isTravelerAncillary(updated)
          ? updated
          : updated.updateRedeemedLQ(withPoints);
      });
    }
    if (this.items.some(fits) || (quantity <= 0 && !upgrade)) return this;
    const isOffered = product instanceof AncillaryUIModel && !upgrade;
    return this.addItem({
      // The offer is everybody's: how this traveller pays stays with their own copy.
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
    const fits = (item: AncillaryItem): boolean =>
      item.segmentCode === segmentCode && item.getType() === getProductType(product);
    const index = findLastUnpaidIndex(this.items, fits);
    if (index >= 0) return this.updateAt(index, update);
    if (this.items.some(fits)) return this;
    return this.addItem({
      ancillary: product,
      legCode: legCode ?? undefined,
      quantity,
      segmentCode,
    });
  }

  /** Drops what is not paid of a product. */
  removeAncillary(type: string, legCode?: string | null): this {
    return this.updateItems(
      (item) => item.getType() === type && isUnpaid(item) && isOnLegOrTrip(item, legCode),
      deselect,
    );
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

type ItemReader = (record: TravelerAncillaryRecord & CabinUpgradeRecord) => AncillaryItem | null;

const createItem = ({ ancillary, ...data }: NewItem): AncillaryItem =>
  ancillary instanceof CabinUpgradeAncillaryUIModel
    ? ancillary.updateQuantity(data.quantity)
    : TravelerAncillary.create({ ancillary, ...data });

/** The kinds of collections differ in the items that they read, and in whether they can gain any. */
function createCollectionMixin(
  read: ItemReader,
  createNew: (data: NewItem) => AncillaryItem | null = createItem,
) {
  abstract class Part extends createModelMixin(BaseTravelerAncillaryCollection, {}) {
    override _createTravelerAncillaryUIModel(data: NewItem): AncillaryItem | null {
      return createNew(data);
    }

    static init<Collection extends BaseTravelerAncillaryCollection>(
      collection: Collection,
      { items }: AncillaryCollectionRecord,
    ): Collection {
      const known = (items ?? []).map(read).filter((item) => item !== null);
      return collection.set('items', List(known));
    }
  }
  return Part;
}

const readBookedItem: ItemReader = (record) => {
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
};

/** The extras of a traveller of a check-in or manage-booking cart. */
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

/** The extras of a traveller of a confirmation. It never gains items. */
export const TicketedTravelerAncillaryCollection = composeModel(
  BaseTravelerAncillaryCollection,
  createCollectionMixin(readTicketedItem, () => null),
);
export type TicketedTravelerAncillaryCollection = InstanceType<
  typeof TicketedTravelerAncillaryCollection
>;

/** The extras of a traveller of the check-in shopping cart. */
export const TravelerAncillaryCollection = composeModel(
  BaseTravelerAncillaryCollection,
  createCollectionMixin((record) => TravelerAncillary.create(record)),
);
export type TravelerAncillaryCollection = InstanceType<typeof TravelerAncillaryCollection>;
