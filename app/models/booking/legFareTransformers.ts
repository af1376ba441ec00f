import {
  getTransformedCollectionFromApiModel,
  getTransformedFromApiModel,
  getTransformedToApiModel,
  namesOf,
  readFields,
  reading,
  writeFields,
} from './apiRecords';
import { Leg } from './Leg';
import {
  type FareTotal,
  type FareUpsell,
  LegFareEstimate,
  type LegFareEstimateFields,
  noEstimate,
} from './LegFareEstimate';
import { CurrencyValueTransformer } from './moneyTransformers';
import { SegmentCollectionTransformer } from './segmentTransformers';

const AMOUNTS = ['points', 'originalPrice', 'upsellDifference'] as const;
const ESTIMATE_FIELDS = namesOf(noEstimate);

export const FareTotalTransformer = {
  fromAPIModel: reading((record): FareTotal => ({
    currency: getTransformedFromApiModel(record, 'currency', CurrencyValueTransformer),
    ...readFields<Omit<FareTotal, 'currency'>>(record, AMOUNTS),
  })),
  toAPIModel: (total: FareTotal) => ({
    _meta: { class: 'FareTotal' },
    currency: getTransformedToApiModel(total.currency, CurrencyValueTransformer),
    ...writeFields(total, AMOUNTS),
  }),
};

export const SegmentCodesTransformer = {
  fromAPIModel: reading(({ _data }) => (typeof _data === 'object' ? _data : null)),
  toAPIModel: (segmentCodes: unknown) => segmentCodes,
};

export const LegFareEstimateTransformer = {
  fromAPIModel: reading((record) =>
    LegFareEstimate.create({
      ...readFields<LegFareEstimateFields>(record, ESTIMATE_FIELDS),
      estimate: getTransformedFromApiModel(record, 'estimate', FareTotalTransformer),
      segmentCodes: getTransformedFromApiModel(record, 'segmentCodes', SegmentCodesTransformer),
    }),
  ),
  /** Also writes the fare that a seat of the seat map brings with it. */
  toAPIModel: (fare: { estimate?: unknown }) => ({
    _meta: { class: 'LegFareEstimate' },
    ...writeFields(fare, ESTIMATE_FIELDS),
    estimate: getTransformedToApiModel(fare.estimate as FareTotal | null, FareTotalTransformer),
  }),
};

export const FareUpsellTransformer = {
  fromAPIModel: reading((record): FareUpsell => ({
    legFare: getTransformedFromApiModel(record, 'legFare', LegFareEstimateTransformer),
  })),
  toAPIModel: ({ legFare }: { legFare?: { estimate?: unknown } | null }) => ({
    _meta: { class: 'FareUpsell' },
    legFare: getTransformedToApiModel(legFare, LegFareEstimateTransformer),
  }),
};

export const LegFareEstimateCollectionTransformer = {
  fromAPIModel: reading((record) => ({
    collection: getTransformedCollectionFromApiModel(record, LegFareEstimateTransformer),
  })),
};

export const LegTransformer = {
  fromAPIModel: reading((record) =>
    Leg.create({
      segments: getTransformedFromApiModel(record, 'segments', SegmentCollectionTransformer),
      fares: getTransformedFromApiModel(record, 'fares', LegFareEstimateCollectionTransformer),
    }),
  ),
};
