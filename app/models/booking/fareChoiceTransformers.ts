import type { BaseModel } from '../base/BaseModel';
import {
  getFromApiModel,
  getTransformedCollectionFromApiModel,
  getTransformedCollectionToApiModel,
  getTransformedFromApiModel,
  getTransformedImmutableCollectionToApiModel,
  getTransformedToApiModel,
  readFields,
  createReader,
  writeFields,
} from './apiRecords';
import {
  type ChosenLegFare,
  type ChosenFare,
  FareChoiceUIModel,
  type FareItem,
  type PassengerFare,
  type PricedLegFare,
} from './FareChoiceUIModel';
import { FareChoicesCollectionUIModel } from './FareChoicesCollectionUIModel';
import { FareUpsellCollection, type UpsellEvent, type UpsellEvents } from './FareUpsellCollection';
import {
  FareTotalTransformer,
  FareUpsellTransformer,
  LegFareEstimateTransformer,
} from './legFareTransformers';
import {
  CurrencyValueTransformer,
  ItemFeesTransformer,
  type TaxDetails,
} from './moneyTransformers';
import { SegmentCollectionTransformer } from './segmentTransformers';

export const PassengerFareTransformer = {
  fromAPIModel: createReader((record): PassengerFare => ({
    ...readFields<PassengerFare>(record, [
      'classOfServices',
      'fareBasisCode',
      'internalPaxTypeCode',
      'paxType',
      'points',
    ]),
    currency: getTransformedFromApiModel(record, 'currency', CurrencyValueTransformer),
  })),
};

export const TaxDetailsForPassengerTransformer = {
  fromAPIModel: createReader((record) => record.toJson<TaxDetails>()),
};

export const LegFareItemTransformer = {
  fromAPIModel: createReader((record): FareItem => ({
    ...readFields<FareItem>(record, [
      'quantity',
      'totalBaseForPassengersType',
      'totalFlightAndFeesForPassengersType',
      'totalForPassengersType',
      'totalTaxForPassengersType',
    ]),
    item: getTransformedFromApiModel(record, 'item', PassengerFareTransformer),
    totalFeesForPassengersType: getTransformedFromApiModel(
      record,
      'totalFeesForPassengersType',
      ItemFeesTransformer,
    ),
    totalTaxDetailsForPassengersType: getTransformedFromApiModel(
      record,
      'totalTaxDetailsForPassengersType',
      TaxDetailsForPassengerTransformer,
    ),
  })),
};

export const FareItemCollectionTransformer = {
  fromAPIModel: createReader((record) => ({
    collection: getTransformedCollectionFromApiModel(record, LegFareItemTransformer),
  })),
};

const LEG_FARE_FIELDS = [
  'couponCode',
  'discounted',
  'fareId',
  'fareTotal',
  'fareType',
  'items',
  'seatsRemaining',
  'legCode',
] as const;

export const LegFareTransformer = {
  fromAPIModel: createReader((record): PricedLegFare => ({
    ...readFields<PricedLegFare>(record, LEG_FARE_FIELDS),
    fareTotal: getTransformedFromApiModel(record, 'fareTotal', FareTotalTransformer),
    items: getTransformedFromApiModel(record, 'items', FareItemCollectionTransformer),
  })),
  toAPIModel: (legFare: PricedLegFare) => ({
    _meta: { class: 'LegFare' },
    ...writeFields(legFare, LEG_FARE_FIELDS),
    fareTotal: getTransformedToApiModel(legFare.fareTotal, FareTotalTransformer),
  }),
};

/**
 * The field `legFare` contains an estimate or a priced fare. Only an estimate has the field
 * `estimate`.
 */
const readLegFare = (record: BaseModel): ChosenLegFare | null =>
  getFromApiModel(record, 'legFare.estimate')
    ? getTransformedFromApiModel(record, 'legFare', LegFareEstimateTransformer)
    : getTransformedFromApiModel(record, 'legFare', LegFareTransformer);

const writeLegFare = (legFare: ChosenLegFare) =>
  'estimate' in legFare && legFare.estimate
    ? LegFareEstimateTransformer.toAPIModel(legFare)
    : LegFareTransformer.toAPIModel(legFare as PricedLegFare);

export const FareChoice = {
  fromAPIModel: createReader((record) =>
    FareChoiceUIModel.create({
      fareAndCabinName: getFromApiModel(record, 'fareAndCabinName'),
      legFare: readLegFare(record),
      segments: getTransformedFromApiModel(record, 'segments', SegmentCollectionTransformer),
    }),
  ),
  toAPIModel: ({ fareAndCabinName = null, segments, legFare }: ChosenFare) => ({
    _meta: { class: 'FareChoice' },
    fareAndCabinName,
    segments: getTransformedToApiModel(segments, SegmentCollectionTransformer),
    legFare: legFare && writeLegFare(legFare),
  }),
};

export const FareChoiceCollection = {
  fromAPIModel: createReader((record) =>
    FareChoicesCollectionUIModel.create({
      collection: getTransformedCollectionFromApiModel(record, FareChoice),
    }),
  ),
  toAPIModel: ({ collection }: { collection: unknown }) => ({
    _meta: { class: 'FareChoiceCollection' },
    _collection: getTransformedImmutableCollectionToApiModel(collection, FareChoice),
  }),
};

export const FareUpsellCollectionTransformer = {
  fromAPIModel: createReader((record) =>
    FareUpsellCollection.create({
      type: getFromApiModel(record, 'type'),
      collection: getTransformedCollectionFromApiModel(record, FareUpsellTransformer),
    }),
  ),
};

/**
 * The server does not return the user's decision on an upsell offer, so the model has no fields.
 */
export const UpsellEventTransformer = {
  fromAPIModel: createReader((): UpsellEvent => ({})),
  toAPIModel: (event: UpsellEvent) => ({
    _meta: { class: 'UpsellEvent' },
    ...writeFields(event, ['type', 'event']),
  }),
};

export const UpsellEventCollectionTransformer = {
  fromAPIModel: createReader((record): UpsellEvents => ({
    collection: getTransformedCollectionFromApiModel(record, UpsellEventTransformer),
  })),
  toAPIModel: ({ collection }: UpsellEvents) => ({
    _meta: { class: 'UpsellEventCollection' },
    _collection: getTransformedCollectionToApiModel(collection, UpsellEventTransformer),
  }),
};
