import type { BaseModel } from '#/models/base/BaseModel';
import { readValidRecords } from '#/models/base/readValidRecords';
import { ANCILLARY_OFFER_CLASSES } from '#/models/cart/ancillaryClasses';
import type {
  AncillaryOfferRecord,
  AnyOfferRecord,
  BaggageAncillaryOfferRecord,
  SeatUpgradeAncillaryOfferRecord,
} from '#/models/cart/ancillaryOffers';
import {
  AncillaryUIModel,
  type AncillaryRecord,
  type RawAncillary,
} from '#/models/cart/AncillaryUIModel';

import { CartCurrencyValueTransformer } from './CurrencyValueTransformer';
import { expectModel } from './expectModel';
import { readFields } from './readFields';
import { readKeyedCollection } from './readKeyedCollection';

export const CartAncillaryTransformer = {
  fromAPIModel: (record: BaseModel): AncillaryRecord => ({
    _ravlinJSON: record.toRavlinJson<RawAncillary>(),
    ...readFields<AncillaryRecord>(record, [
      'currencyPerLegArray',
      'currencyPerPassengerArray',
      'points',
      'type',
      'redeemedLQ',
      'redeemed',
      'qrcode',
      'groupCode',
      'farelogixPrice',
      'farelogixDesignator',
      'baggageWeightCollection',
    ]),
    currency: CartCurrencyValueTransformer.fromAPIModel(record.requireRecord('currency')),
  }),

  toAPIModel: (ancillary: AncillaryUIModel) => {
    expectModel(ancillary, AncillaryUIModel, 'Expecting a Ancillary UI model.');
    return { ...ancillary._ravlinJSON, reason: ancillary.reason };
  },
};

export const CartAncillaryCollectionTransformer = {
  fromAPIModel: (record: BaseModel): AncillaryRecord[] =>
    readValidRecords(record.collection(), CartAncillaryTransformer.fromAPIModel),
};

export const CartExtraBagsAncillaryMapTransformer = {
  fromAPIModel: (record: BaseModel) =>
    readKeyedCollection(record, CartAncillaryTransformer.fromAPIModel),
};

export const CartAncillaryOfferTransformer = {
  fromAPIModel: (record: BaseModel): AncillaryOfferRecord => ({
    ...readFields<AncillaryOfferRecord>(record, [
      'appliesToIndividualLegs',
      'appliesToIndividualPassengers',
      'segmentCode',
    ]),
    ancillary: CartAncillaryTransformer.fromAPIModel(record.requireRecord('ancillary')),
    offerClass: record.className(),
  }),
};

export const CartBaggageAncillaryOfferTransformer = {
  fromAPIModel: (record: BaseModel): BaggageAncillaryOfferRecord => ({
    extraBags: CartExtraBagsAncillaryMapTransformer.fromAPIModel(record.recordOrEmpty('extraBags')),
    extraBagsLight: CartExtraBagsAncillaryMapTransformer.fromAPIModel(
      record.recordOrEmpty('extraBagsLight'),
    ),
    offerClass: record.className(),
    specialBags: CartAncillaryCollectionTransformer.fromAPIModel(
      record.recordOrEmpty('specialBags'),
    ),
    adminFee: CartAncillaryCollectionTransformer.fromAPIModel(record.recordOrEmpty('adminFee')),
    carryOn: CartAncillaryCollectionTransformer.fromAPIModel(record.recordOrEmpty('carryOn')),
  }),
};

export const CartSeatUpgradeAncillaryOfferTransformer = {
  fromAPIModel: (record: BaseModel): SeatUpgradeAncillaryOfferRecord => {
    const bestUpgrade = record.record('bestUpgrade');
    return {
      bestUpgrade: bestUpgrade ? CartCurrencyValueTransformer.fromAPIModel(bestUpgrade) : null,
      offerClass: record.className(),
      type: record.get<string>('type'),
    };
  },
};

function readOffer(offer: BaseModel): AnyOfferRecord | [] {
  switch (offer.className()) {
    case ANCILLARY_OFFER_CLASSES.ANCILLARY:
      return CartAncillaryOfferTransformer.fromAPIModel(offer);
    case ANCILLARY_OFFER_CLASSES.BAGGAGE_ANCILLARY:
      return CartBaggageAncillaryOfferTransformer.fromAPIModel(offer);
    case ANCILLARY_OFFER_CLASSES.SEAT_ANCILLARY:
      return CartSeatUpgradeAncillaryOfferTransformer.fromAPIModel(offer);
    default:
      return [];
  }
}

export const CartAncillaryOfferCollectionTransformer = {
  fromAPIModel: (record: BaseModel): AnyOfferRecord[] =>
    readValidRecords(record.collection(), readOffer).flat(),
};
