import {
  getTransformedCollectionFromApiModel,
  getTransformedFromApiModel,
  getTransformedToApiModel,
  getFieldNames,
  readFields,
  createReader,
  writeFields,
} from './apiRecords';
import { Leg } from './Leg';
import {
  type FareTotal,
  type FareUpsell,
  LegFareEstimate,
  type LegFareEstimateFields,
  legFareEstimateDefaults,
} from './LegFareEstimate';
import { CurrencyValueTransformer } from './moneyTransformers';
import { SegmentCollectionTransformer } from './segmentTransformers';

const AMOUNTS = ['points', 'originalPrice', 'upsellDifference'] as const;
const ESTIMATE_FIELDS = getFieldNames(legFareEstimateDefaults);

export const FareTotalTransformer = {
  fromAPIModel: createReader((record): FareTotal => ({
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
  fromAPIModel: createReader(({ _data }) => (typeof _data === 'object' ? _data : null)),
  toAPIModel: (segmentCodes: unknown) => segmentCodes,
};

export const LegFareEstimateTransformer = {
  fromAPIModel: createReader((record) =>
    LegFareEstimate.create({
      ...readFields<LegFareEstimateFields>(record, ESTIMATE_FIELDS),
      estimate: getTransformedFromApiModel(record, 'estimate', FareTotalTransformer),
      segmentCodes: getTransformedFromApiModel(record, 'segmentCodes', SegmentCodesTransformer),
    }),
  ),
  toAPIModel: (fare: { estimate?: unknown }) => ({
    _meta: { class: 'LegFareEstimate' },
    ...writeFields(fare, ESTIMATE_FIELDS),
    estimate: getTransformedToApiModel(fare.estimate as FareTotal | null, FareTotalTransformer),
  }),
};

export const FareUpsellTransformer = {
  fromAPIModel: createReader((record): FareUpsell => ({
    legFare: getTransformedFromApiModel(record, 'legFare', LegFareEstimateTransformer),
  })),
  toAPIModel: ({ legFare }: { legFare?: { estimate?: unknown } | null }) => ({
    _meta: { class: 'FareUpsell' },
    legFare: getTransformedToApiModel(legFare, LegFareEstimateTransformer),
  }),
};

export const LegFareEstimateCollectionTransformer = {
  fromAPIModel: createReader((record) => ({
    collection: getTransformedCollectionFromApiModel(record, LegFareEstimateTransformer),
  })),
};

export const LegTransformer = {
  fromAPIModel: createReader((record) =>
    Leg.create({
      segments: getTransformedFromApiModel(record, 'segments', SegmentCollectionTransformer),
      fares: getTransformedFromApiModel(record, 'fares', LegFareEstimateCollectionTransformer),
    }),
  ),
};
