import type { BaseModel } from '../base/BaseModel';
import {
  getTransformedFromApiModel,
  getTransformedImmutableCollectionFromApiModel,
  getTransformedImmutableCollectionToApiModel,
  getTransformedToApiModel,
  getFieldNames,
  readFields,
  createReader,
  writeFields,
} from './apiRecords';
import {
  type AncillaryFields,
  AncillaryUIModel,
  isTravelInsurance,
  ancillaryDefaults,
} from './BookingAncillary';
import { CurrencyValueTransformer } from './moneyTransformers';
import {
  type AncillaryOption,
  travelerAncillaryDefaults,
  type TravelerAncillaryFields,
  TravelerAncillaryUIModel,
} from './TravelerAncillaryUIModel';

const ANCILLARY_FIELDS = getFieldNames(ancillaryDefaults);
const TRAVELER_ANCILLARY_FIELDS = getFieldNames(travelerAncillaryDefaults);

export const AncillaryTransformer = {
  fromAPIModel: createReader((record) =>
    AncillaryUIModel.create({
      ...readFields<AncillaryFields>(record, ANCILLARY_FIELDS),
      currency: getTransformedFromApiModel(record, 'currency', CurrencyValueTransformer),
    }),
  ),
  toAPIModel: (ancillary: Pick<AncillaryFields, 'type' | 'currency'>) => ({
    _meta: { class: 'Ancillary' },
    ...writeFields(ancillary, ANCILLARY_FIELDS),
    currency: getTransformedToApiModel(ancillary.currency, CurrencyValueTransformer),
  }),
};

const readOptions = (record: BaseModel): TravelerAncillaryFields['options'] => {
  const options = record.get<unknown>('options');
  if (!Array.isArray(options)) return null;
  return (options as AncillaryOption[]).map(({ ancillary, ...option }) => ({
    ...option,
    ancillary: { ...ancillary, isTravelInsuranceAncillary: isTravelInsurance(ancillary?.type) },
  }));
};

export const TravelerAncillaryTransformer = {
  fromAPIModel: createReader((record) =>
    TravelerAncillaryUIModel.create({
      ...readFields<TravelerAncillaryFields>(record, TRAVELER_ANCILLARY_FIELDS),
      ancillary: getTransformedFromApiModel(record, 'ancillary', AncillaryTransformer),
      options: readOptions(record),
    }),
  ),
  toAPIModel: (item: TravelerAncillaryFields) => ({
    _meta: { class: 'TravelerAncillary' },
    ancillary: getTransformedToApiModel(item.ancillary, AncillaryTransformer),
    ...writeFields(item, ['quantity', 'options', 'legCode']),
    segmentCode: item.segmentCode || null,
  }),
};

/** Keeps a bundle with quantity 0, because its parts can still be selected. */
const isInCart = ({ quantity, options }: TravelerAncillaryUIModel): boolean =>
  quantity !== 0 || (options?.length ?? 0) > 0;

export const TravelerAncillayCollectionTransformer = {
  fromAPIModel: createReader((record) => ({
    collection: getTransformedImmutableCollectionFromApiModel(
      record,
      TravelerAncillaryTransformer,
    ).filter(isInCart),
  })),
  toAPIModel: ({ collection }: { collection: unknown }) => ({
    _meta: { class: 'TravelerAncillaryCollection' },
    _collection: getTransformedImmutableCollectionToApiModel(
      collection,
      TravelerAncillaryTransformer,
    ),
  }),
};
