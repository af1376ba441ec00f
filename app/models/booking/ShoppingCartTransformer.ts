import { readWarnings } from '#/models/trips/transformers/WarningTransformer';

import type { BaseModel } from '../base/BaseModel';
import {
  getFromApiModel,
  getTransformedFromApiModel,
  getTransformedToApiModel,
  readFields,
  createReader,
  writeFields,
} from './apiRecords';
import type { BookingCartFields } from './BookingCartFares';
import { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import {
  FareChoiceCollection,
  FareUpsellCollectionTransformer,
  UpsellEventCollectionTransformer,
} from './fareChoiceTransformers';
import { MetaTransformer } from './moneyTransformers';
import { TravelerCollectionTransformer } from './travelerTransformers';

/** `toAPIModel` leaves out the totals and offers, which only the server sets. */
export const ShoppingCartTransformer = {
  fromAPIModel: createReader((record) =>
    BookingShoppingCartUIModel.create({
      ...readFields<BookingCartFields>(record, [
        'isBasicFareFamily',
        'isFareLockOfferSelected',
        'typeFlightMarket',
        'fingerprintSessionId',
        'rateModel',
        'regionCode',
        'travelersCode',
        'isMadeUpsell',
      ]),
      meta: getTransformedFromApiModel(record, '_meta', MetaTransformer),
      fareChoices: getTransformedFromApiModel(record, 'fareChoices', FareChoiceCollection),
      fareLockOffer: getFromApiModel<BaseModel>(record, 'fareLockOffer'),
      travelerInfo: getTransformedFromApiModel(
        record,
        'travelerInfo',
        TravelerCollectionTransformer,
      ),
      tripSummary: getTransformedFromApiModel(
        record,
        'tripSummary',
        FareUpsellCollectionTransformer,
      ),
      upsellEvents: getTransformedFromApiModel(
        record,
        'upsellEvents',
        UpsellEventCollectionTransformer,
      ),
      upsellOffers: getTransformedFromApiModel(
        record,
        'upsellOffers',
        FareUpsellCollectionTransformer,
      ),
      warnings: readWarnings(record),
    }),
  ),

  toAPIModel: (cart: Partial<BookingCartFields> = {}) => ({
    _meta: { class: 'CartUpdate' },
    ...writeFields(cart, ['fingerprintSessionId']),
    fareChoices: getTransformedToApiModel(cart.fareChoices, FareChoiceCollection),
    ...writeFields(cart, ['isBasicFareFamily', 'isFareLockOfferSelected']),
    travelerInfo: getTransformedToApiModel(cart.travelerInfo, TravelerCollectionTransformer),
    ...writeFields(cart, ['typeFlightMarket', 'rateModel', 'regionCode', 'travelersCode']),
    upsellEvents: getTransformedToApiModel(cart.upsellEvents, UpsellEventCollectionTransformer),
    ...writeFields(cart, ['upsellSeatMapBasic']),
  }),
};
