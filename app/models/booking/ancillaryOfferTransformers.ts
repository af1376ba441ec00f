import { BaseModel } from '../base/BaseModel';
import { ANCILLARY_OFFER_CLASSES } from '../cart/ancillaryClasses';
import {
  AncillaryOfferCollectionUIModel,
  type AncillaryOfferFields,
  AncillaryOfferUIModel,
  BaggageAncillaryOfferUIModel,
  type BookingAncillaryOffer,
  ancillaryOfferDefaults,
  SeatUpgradeAncillaryOfferUIModel,
} from './bookingOffers';
import { AncillaryTransformer } from './ancillaryTransformers';
import type { AncillaryUIModel } from './BookingAncillary';
import {
  getFromApiModel,
  getTransformedCollectionFromApiModel,
  getTransformedFromApiModel,
  getFieldNames,
  readFields,
  createReader,
} from './apiRecords';

export const AncillaryOfferTransformer = {
  fromAPIModel: createReader((record) =>
    AncillaryOfferUIModel.create({
      ...readFields<AncillaryOfferFields>(record, getFieldNames(ancillaryOfferDefaults)),
      ancillary: getTransformedFromApiModel(record, 'ancillary', AncillaryTransformer),
    }),
  ),
};

export const AncillaryCollectionTransformer = {
  fromAPIModel: createReader((record) => ({
    collection: getTransformedCollectionFromApiModel(record, AncillaryTransformer),
  })),
};

/**
 * The keys of the record are consecutive numbers from 1, so the first missing one ends the list.
 */
export const ExtraBagsAncillaryMapTransformer = {
  fromAPIModel: createReader((record) => {
    const collection: Record<number, AncillaryUIModel> = {};
    for (let number = 1; ; number += 1) {
      const bag = record.record(`_collection.${number}`);
      if (!bag) return { collection };
      collection[number] = AncillaryTransformer.fromAPIModel(bag);
    }
  }),
};

export const BaggageAncillaryOfferTransformer = {
  fromAPIModel: createReader((record) => {
    const readBags = (name: string) =>
      getTransformedFromApiModel(record, name, ExtraBagsAncillaryMapTransformer);
    const readProducts = (name: string) =>
      getTransformedFromApiModel(record, name, AncillaryCollectionTransformer);
    return BaggageAncillaryOfferUIModel.create({
      discountPrice: getFromApiModel(record, 'discountPrice'),
      extraBags: readBags('extraBags'),
      extraBagsLight: readBags('extraBagsLight'),
      specialBags: readProducts('specialBags'),
      extraWeight: readProducts('extraWeight'),
      adminFee: readProducts('adminFee'),
      carryOn: readProducts('carryOn'),
    });
  }),
};

export const SeatUpgradeAncillaryOfferTransformer = {
  fromAPIModel: createReader((record) =>
    SeatUpgradeAncillaryOfferUIModel.create({
      discountPrice: getFromApiModel(record, 'discountPrice'),
      type: getFromApiModel(record, 'type'),
      bestUpgrade: getFromApiModel(record, 'bestUpgrade'),
    }),
  ),
};

const readOffer = (offer: BaseModel): BookingAncillaryOffer | [] => {
  switch (offer.className()) {
    case ANCILLARY_OFFER_CLASSES.ANCILLARY:
      return AncillaryOfferTransformer.fromAPIModel(offer);
    case ANCILLARY_OFFER_CLASSES.BAGGAGE_ANCILLARY:
      return BaggageAncillaryOfferTransformer.fromAPIModel(offer);
    case ANCILLARY_OFFER_CLASSES.SEAT_ANCILLARY:
      return SeatUpgradeAncillaryOfferTransformer.fromAPIModel(offer);
    default:
      return [];
  }
};

export const AncillaryOfferCollectionTransformer = {
  fromAPIModel: (record: unknown): AncillaryOfferCollectionUIModel | null => {
    return record instanceof BaseModel
      ? new AncillaryOfferCollectionUIModel({ collection: record.collection().flatMap(readOffer) })
      : null;
  },
};
