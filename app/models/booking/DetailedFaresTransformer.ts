import { readWarnings } from '#/models/trips/transformers/WarningTransformer';

import {
  getFromApiModel,
  getTransformedCollectionFromApiModel,
  getTransformedFromApiModel,
  readFields,
  createReader,
} from './apiRecords';
import {
  type AlternateDate,
  type DetailedFares,
  DetailedFaresUIModel,
  type LegResult,
} from './DetailedFaresUIModel';
import type { Leg } from './Leg';
import { LegFareEstimateTransformer, LegTransformer } from './legFareTransformers';

export const LegAlternateDateTransformer = {
  fromAPIModel: createReader((record): AlternateDate => ({
    ...readFields<Omit<AlternateDate, 'fare'>>(record, ['cityPairDateCode', 'status']),
    fare: getTransformedFromApiModel(record, 'fare', LegFareEstimateTransformer),
  })),
};

export const LegAlternateDateCollectionTransformerTransformer = {
  fromAPIModel: createReader((record) => ({
    collection: getTransformedCollectionFromApiModel(record, LegAlternateDateTransformer),
  })),
};

export const TripAlternateDateCollectionTransformer = {
  fromAPIModel: createReader((record) => ({
    collection: getTransformedCollectionFromApiModel(
      record,
      LegAlternateDateCollectionTransformerTransformer,
    ),
  })),
};

export const PriceTaxTUATransformer = {
  fromAPIModel: createReader(({ _data }) =>
    typeof _data === 'object' ? (_data as LegResult['priceTaxTUA']) : null,
  ),
  toAPIModel: <Price>(price: Price): Price => price,
};

export const LegCollectionTransformer = {
  fromAPIModel: createReader((record): LegResult => {
    let legs: readonly Leg[] | undefined;
    return {
      enabledTUA: getFromApiModel(record, 'enabledTUA'),
      lowestFareId: getFromApiModel(record, 'lowestFareId'),
      priceTaxTUA: getTransformedFromApiModel(record, 'priceTaxTUA', PriceTaxTUATransformer),
      /** Parsed on first use: a leg has many flights, and the user sees one leg at a time. */
      get collection() {
        legs ??= getTransformedCollectionFromApiModel(record, LegTransformer);
        return legs;
      },
    };
  }),
};

export const FareSearchResultTransformer = {
  fromAPIModel: createReader((record) => ({
    ...readFields<Omit<DetailedFares, 'alternateDates' | 'collection'>>(record, [
      'cityPairDateCode',
      'market',
      'rateModel',
      'status',
      'regionCode',
      'isSortingFlight',
      'requiresUpsellOffers',
    ]),
    alternateDates: getTransformedFromApiModel(
      record,
      'alternateDates',
      TripAlternateDateCollectionTransformer,
    ),
    collection: getTransformedCollectionFromApiModel(record, LegCollectionTransformer),
    warnings: readWarnings(record),
  })),
};

export const DetailedFaresTransformer = {
  fromAPIModel: createReader(
    (record) => new DetailedFaresUIModel(FareSearchResultTransformer.fromAPIModel(record)),
  ),
};
