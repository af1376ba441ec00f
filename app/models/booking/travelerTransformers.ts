import type { BaseModel } from '../base/BaseModel';
import { BenefitUIModel } from '../cart/benefits';
import { BenefitCollectionTransformer } from '../trips/transformers/BenefitTransformers';
import { TravelerAncillayCollectionTransformer } from './ancillaryTransformers';
import {
  getFromApiModel,
  getTransformedArrayFromApiModel,
  getTransformedCollectionFromApiModel,
  getTransformedCollectionToApiModel,
  getTransformedFromApiModel,
  getTransformedImmutableCollectionToApiModel,
  getTransformedImmutableCollectionWithIndexIdFromApiModel,
  getTransformedToApiModel,
  getFieldNames,
  readFields,
  createReader,
  writeFields,
} from './apiRecords';
import type { LegBaggageAllowance } from './baggageAllowance';
import { bookedPersonDefaults } from './bookedPerson';
import { type BookingTravelerFields, BookingTravelerUIModel } from './BookingTravelerUIModel';
import type { BookingPhone } from './phones';
import { SegmentChoiceCollectionTransformer } from './segmentChoiceTransformers';

const WHEELCHAIR = 'WCHR';

export const SSRemarksTransformer = {
  fromAPIModel: createReader((record) => ({
    ssrCodes: getFromApiModel<string[]>(record, 'ssrCodes') ?? [],
  })),
  toAPIModel: (requiresWheelchair = false) => ({
    _meta: { class: 'SSRRemarks' },
    ssrCodes: requiresWheelchair ? [WHEELCHAIR] : [],
  }),
};

const PHONE_TYPE = 'mobile';

export const Phone = {
  fromAPIModel: createReader((record): BookingPhone => ({
    isoCode: record.get('country'),
    phoneNumber: record.get('number'),
    type: PHONE_TYPE,
  })),
  toAPIModel: ({ isoCode, phoneNumber }: BookingPhone) => ({
    _meta: { class: 'Phone' },
    country: isoCode ?? null,
    number: phoneNumber ?? null,
    type: PHONE_TYPE,
  }),
};

export const PhoneCollection = {
  fromAPIModel: createReader((record) => ({
    collection: getTransformedCollectionFromApiModel(record, Phone),
  })),
  toAPIModel: ({ collection }: { collection: unknown }) => ({
    _meta: { class: 'PhoneCollection' },
    _collection: getTransformedCollectionToApiModel(collection, Phone),
  }),
};

export const FreeBaggageAllowancePerLegTransformer = {
  fromAPIModel: ({
    freeBaggageAllowance = null,
    legCode = null,
  }: Partial<LegBaggageAllowance> = {}): LegBaggageAllowance => ({ freeBaggageAllowance, legCode }),
};

const PERSON_FIELDS = [...getFieldNames(bookedPersonDefaults), 'paxType'] as const;

const hasWheelchairRequest = (record: BaseModel): boolean =>
  getTransformedFromApiModel(record, 'ssrRemarks', SSRemarksTransformer)?.ssrCodes.includes(
    WHEELCHAIR,
  ) ?? false;

const readBenefit = (record: BaseModel): BenefitUIModel | null => {
  const benefit = record.record('benefit');
  return benefit ? new BenefitUIModel(BenefitCollectionTransformer.fromAPIModel(benefit)) : null;
};

export const TravelerTransformer = {
  fromAPIModel: createReader((record) =>
    BookingTravelerUIModel.create({
      ...readFields<BookingTravelerFields>(record, PERSON_FIELDS),
      requiresWheelchair: hasWheelchairRequest(record),
      phones: getTransformedFromApiModel(record, 'phones', PhoneCollection),
      ancillaries: getTransformedFromApiModel(
        record,
        'ancillaries',
        TravelerAncillayCollectionTransformer,
      ),
      segmentChoices: getTransformedFromApiModel(
        record,
        'segmentChoices',
        SegmentChoiceCollectionTransformer,
      ),
      benefit: readBenefit(record),
      freeBaggageAllowancePerLegsArray: getTransformedArrayFromApiModel(
        record,
        'freeBaggageAllowancePerLegsArray',
        FreeBaggageAllowancePerLegTransformer,
      ),
      indexId: record.indexId,
    }),
  ),

  toAPIModel: (
    traveler: Pick<
      BookingTravelerFields,
      'phones' | 'requiresWheelchair' | 'ancillaries' | 'segmentChoices'
    >,
  ) => ({
    _meta: { class: 'Traveler' },
    ...writeFields(traveler, [
      ...PERSON_FIELDS,
      'newsletterRegistration',
      'specialServiceAvailable',
    ]),
    phones: getTransformedToApiModel(traveler.phones, PhoneCollection),
    ssrRemarks: getTransformedToApiModel(traveler.requiresWheelchair, SSRemarksTransformer),
    ancillaries: getTransformedToApiModel(
      traveler.ancillaries,
      TravelerAncillayCollectionTransformer,
    ),
    segmentChoices: getTransformedToApiModel(
      traveler.segmentChoices,
      SegmentChoiceCollectionTransformer,
    ),
  }),
};

export const TravelerCollectionTransformer = {
  fromAPIModel: createReader((record) => ({
    collection: getTransformedImmutableCollectionWithIndexIdFromApiModel(
      record,
      TravelerTransformer,
    ),
  })),
  toAPIModel: ({ collection }: { collection: unknown }) => ({
    _meta: { class: 'TravelerCollection' },
    _collection: getTransformedImmutableCollectionToApiModel(collection, TravelerTransformer),
  }),
};
