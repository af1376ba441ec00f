/*
 * Converts the ancillaries of a traveler between server records and cart models. On reading, the
 * record's class name picks a reader from READERS, with readUnknownItem as the fallback, and items
 * without a positive quantity are dropped. On writing, writeItem picks the transformer by the
 * class of the model. For unpaid and paid items, fields that the app does not know travel in
 * _ravlinJSON from reading to writing.
 */
import type { BaseModel } from '#/models/base/BaseModel';
import { readValidRecords } from '#/models/base/readValidRecords';
import { TRAVELER_ANCILLARY_CLASSES } from '#/models/cart/ancillaryClasses';
import { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import { ancillaryTypes, cabinUpgradeAncillaryTypesArray } from '#/models/cart/ancillaryTypes';
import {
  CabinUpgradeAncillaryUIModel,
  type CabinUpgradeRecord,
} from '#/models/cart/CabinUpgradeAncillaryUIModel';
import {
  PaidTravelerAncillary,
  TravelerAncillary,
  type TravelerAncillaryRecord,
} from '#/models/cart/travelerAncillaries';
import {
  BookedTravelerAncillaryCollection,
  type AncillaryItem,
} from '#/models/cart/travelerAncillaryCollections';

import { CartAncillaryTransformer } from './AncillaryOfferTransformers';
import { CartCurrencyValueTransformer } from './CurrencyValueTransformer';
import { expectModel } from './expectModel';
import { readFields, readUnknownFields } from './readFields';

const { TRAVELER_ANCILLARY, PAID_TRAVELER_ANCILLARY, TICKETED_TRAVELER_ANCILLARY } =
  TRAVELER_ANCILLARY_CLASSES;
const { CABIN_UPGRADE_ANCILLARY, UPGRADE_ANCILLARY } = TRAVELER_ANCILLARY_CLASSES;

const CABIN_UPGRADE_TYPE = 'UPG';
/** A selected upgrade with this quantity is sent as an offer of its product. */
const OFFERED_UPGRADE_QUANTITY = 2;

/**
 * Joins both record types, so that the readers can share one signature in READERS.
 */
type AnyItemRecord = TravelerAncillaryRecord & CabinUpgradeRecord;

/**
 * For classes that need a product. AncillaryOfferTransformer reads its product itself, because
 * there it may be missing.
 */
const readProduct = (record: BaseModel) =>
  CartAncillaryTransformer.fromAPIModel(record.requireRecord('ancillary'));

/**
 * These names are kept out of _ravlinJSON. A field that gets its own line in the reader belongs
 * here too, or its raw value is also carried along and sent back.
 */
const SELECTED_FIELDS = ['ancillary', 'benefitCodeId', 'emd', 'legCode', 'quantity', 'segmentCode'];
/**
 * Serves twice: as the fields to read and as the fields to keep out of _ravlinJSON. The field
 * segmentCodeAux is not listed, so it stays in _ravlinJSON and goes back under its own name.
 */
const PAID_FIELDS = [
  'legCode',
  'quantity',
  'type',
  'groupCode',
  'redeemed',
  'redeemedCorporate',
  'qrcode',
] as const;

export const TravelerAncillaryTransformer = {
  // An empty leg or segment code is read as undefined, so later checks need to handle just one
  // kind of missing code.
  fromAPIModel: (record: BaseModel): TravelerAncillaryRecord => ({
    _ravlinJSON: readUnknownFields(record, SELECTED_FIELDS),
    ...readFields<TravelerAncillaryRecord>(record, ['quantity', 'emd', 'benefitCodeId']),
    ancillary: readProduct(record),
    ancillaryClass: record.className(),
    legCode: record.get<string>('legCode') || undefined,
    segmentCode: record.get<string>('segmentCode') || undefined,
  }),

  toAPIModel: (item: TravelerAncillary) => {
    const type = item.getType();
    // A PRI item holds its segment code itself. For other types the code comes from the product.
    const segmentCode =
      type === ancillaryTypes.PRI ? item.segmentCode : item.ancillary?.segmentCode;
    // The unknown fields come first, so that the current values of the model win over them. The
    // optional codes are spread in and leave no key when they are empty.
    const written = {
      ...item._ravlinJSON,
      _meta: { class: TRAVELER_ANCILLARY },
      ancillary: item.ancillary && {
        ...CartAncillaryTransformer.toAPIModel(item.ancillary),
        redeemedLQ: item.redeemedLQ,
      },
      quantity: item.quantity,
      ...(segmentCode && { segmentCode }),
      ...(item.benefitCodeId && { benefitCodeId: item.benefitCodeId }),
      ...(item.legCode && { legCode: item.legCode }),
    };
    // Cabin upgrades are wrapped in one more object. For example, a U87 item with quantity 1
    // becomes an upgrade of type UPG with quantity 1, and its ancillaryOffer is the item as
    // written above, also with quantity 1.
    if (!cabinUpgradeAncillaryTypesArray.includes(type)) return written;
    return {
      _meta: { class: UPGRADE_ANCILLARY },
      ancillaryOffer: written,
      ...(segmentCode && { segmentCode }),
      type: CABIN_UPGRADE_TYPE,
      quantity: item.quantity,
    };
  },
};

export const PaidTravelerAncillaryTransformer = {
  fromAPIModel: (record: BaseModel): TravelerAncillaryRecord => {
    // A paid ancillary has the segment code in another field than an unpaid one.
    const segmentCode = record.get<string>('segmentCodeAux');
    return {
      _ravlinJSON: readUnknownFields(record, PAID_FIELDS),
      ...readFields<TravelerAncillaryRecord>(record, PAID_FIELDS),
      ...(segmentCode && { segmentCode }),
      ancillaryClass: record.className(),
    };
  },

  toAPIModel: (item: PaidTravelerAncillary) => {
    expectModel(item, PaidTravelerAncillary, 'Expecting a PaidTravelerAncillary UI model.');
    // Here _ravlinJSON follows _meta on purpose. For a known paid item it has no _meta, so the
    // paid class stays. For an item from readUnknownItem it is the whole record, so the item goes
    // back with the class it came with.
    return {
      _meta: { class: PAID_TRAVELER_ANCILLARY },
      ...item._ravlinJSON,
      quantity: item.quantity,
      type: item.type,
      redeemed: item.redeemed,
      qrcode: item.qrcode,
      ...(item.legCode && { legCode: item.legCode }),
    };
  },
};

/** An ancillary of a ticketed booking. It is never sent back to the server. */
export const TravelerAncillaryReadTransformer = {
  fromAPIModel: (record: BaseModel): TravelerAncillaryRecord => ({
    ...readFields<TravelerAncillaryRecord>(record, ['emd', 'legCode', 'quantity', 'segmentCode']),
    ancillary: readProduct(record),
    ancillaryClass: record.className(),
  }),
};

export const AncillaryOfferTransformer = {
  fromAPIModel: (record: BaseModel): AnyItemRecord => {
    const ancillary = record.record('ancillary');
    // The offer's own currency comes before that of its product. If neither has one, the result is
    // null.
    const currency = record.record('currency') ?? ancillary?.record('currency');
    return {
      ...readFields<AnyItemRecord>(record, [
        'segmentCode',
        'seatsRemaining',
        'quantity',
        'upgradeAvailable',
        'legCode',
      ]),
      ancillaryClass: record.className(),
      ancillary: ancillary ? CartAncillaryTransformer.fromAPIModel(ancillary) : null,
      currency: currency ? CartCurrencyValueTransformer.fromAPIModel(currency) : null,
    };
  },

  // With quantity 2 the product is sent as an offer, and both quantities in it are 0. With another
  // quantity, such as 1, just the segment code and that quantity are sent, with a null currency
  // and no product.
  toAPIModel: ({ quantity, segmentCode, ancillary }: CabinUpgradeAncillaryUIModel) =>
    quantity === OFFERED_UPGRADE_QUANTITY
      ? {
          _meta: { class: UPGRADE_ANCILLARY },
          segmentCode,
          quantity: 0,
          ancillaryOffer: {
            _meta: { class: TRAVELER_ANCILLARY },
            ancillary:
              ancillary && CartAncillaryTransformer.toAPIModel(new AncillaryUIModel(ancillary)),
            quantity: 0,
          },
          type: ancillary?.type,
        }
      : { _meta: { class: CABIN_UPGRADE_ANCILLARY }, segmentCode, quantity, currency: null },
};

export const AncillaryOfferCollectionTransformer = {
  fromAPIModel: (record: BaseModel): CabinUpgradeRecord[] =>
    readValidRecords(record.collection(), AncillaryOfferTransformer.fromAPIModel),
};

/**
 * Built while the module loads, so it must stay below the transformers that it refers to.
 */
const READERS: Readonly<Record<string, (record: BaseModel) => AnyItemRecord>> = {
  [TRAVELER_ANCILLARY]: TravelerAncillaryTransformer.fromAPIModel,
  [PAID_TRAVELER_ANCILLARY]: PaidTravelerAncillaryTransformer.fromAPIModel,
  [TICKETED_TRAVELER_ANCILLARY]: TravelerAncillaryReadTransformer.fromAPIModel,
  [CABIN_UPGRADE_ANCILLARY]: AncillaryOfferTransformer.fromAPIModel,
};

/**
 * An item of an unknown class counts as paid, so that the traveler does not buy it again. It is
 * sent back with all its fields.
 */
const readUnknownItem = (record: BaseModel): AnyItemRecord => ({
  ...PaidTravelerAncillaryTransformer.fromAPIModel(record),
  _ravlinJSON: record.toRavlinJson(),
  ancillaryClass: PAID_TRAVELER_ANCILLARY,
  quantity: record.get<number>('quantity') ?? 1,
  type: record.get<string>('type') ?? record.get<string>('ancillary.type'),
});

export const BookedTravelerAncillaryCollectionTransformer = {
  // A missing quantity counts as 0, so the item is dropped. Items of an unknown class are the
  // exception: readUnknownItem gives them quantity 1 if they have none, so they stay.
  fromAPIModel: (record: BaseModel) => ({
    items: readValidRecords(record.collection(), (item) =>
      (READERS[item.className() ?? ''] ?? readUnknownItem)(item),
    ).filter(({ quantity = 0 }) => quantity > 0),
  }),

  toAPIModel: (ancillaries: BookedTravelerAncillaryCollection) => {
    expectModel(
      ancillaries,
      BookedTravelerAncillaryCollection,
      'Expecting a BookedTravelerAncillaryCollection UI model.',
    );
    return {
      _meta: { class: 'BookedTravelerAncillaryCollection' },
      _collection: ancillaries.items.toArray().flatMap(writeItem),
    };
  },
};

/**
 * Returns an empty array for an item that matches no class. The flatMap in the caller turns that
 * into no entry at all, while objects are added as they are.
 */
function writeItem(item: AncillaryItem) {
  if (item instanceof CabinUpgradeAncillaryUIModel)
    return AncillaryOfferTransformer.toAPIModel(item);
  if (item instanceof PaidTravelerAncillary)
    return PaidTravelerAncillaryTransformer.toAPIModel(item);
  return item instanceof TravelerAncillary ? TravelerAncillaryTransformer.toAPIModel(item) : [];
}
