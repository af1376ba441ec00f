import type { BaseModel } from '../base/BaseModel';
import {
  getTransformedCollectionFromApiModel,
  getTransformedCollectionToApiModel,
  getTransformedFromApiModel,
  getTransformedToApiModel,
  getFieldNames,
  readFields,
  createReader,
  writeFields,
} from './apiRecords';
import {
  type BookingSegmentFields,
  BookingSegmentUIModel,
  type CabinAmenities,
  segmentDefaults,
  type SegmentCollection,
} from './BookingSegmentUIModel';

const SEGMENT_FIELDS = getFieldNames(segmentDefaults);
const FEATURES = ['complimentaryFeatures', 'paidFeatures'] as const;
const COLLECTION_FIELDS = [
  'legType',
  'totalFlightTimeInMinutes',
  'legCode',
  'marketType',
  'regionCode',
] as const;

export const AmenitiesCabinTransformer = {
  fromAPIModel: createReader((record) => readFields<CabinAmenities>(record, FEATURES)),
  toAPIModel: (amenities: CabinAmenities) => writeFields(amenities, FEATURES),
};

export const readAmenities = (record: BaseModel) => {
  const readCabin = (name: string) =>
    getTransformedFromApiModel(record, name, AmenitiesCabinTransformer);
  return {
    amenitiesPremiumCabin: readCabin('amenitiesPremiumCabin'),
    amenitiesMainCabin: readCabin('amenitiesMainCabin'),
  };
};

export const SegmentTransformer = {
  fromAPIModel: createReader((record) =>
    BookingSegmentUIModel.create({
      ...readFields<BookingSegmentFields>(record, SEGMENT_FIELDS),
      ...readAmenities(record),
    }),
  ),

  toAPIModel: (segment: BookingSegmentFields) => ({
    _meta: { class: 'Segment' },
    ...writeFields(segment, SEGMENT_FIELDS),
    amenitiesPremiumCabin: getTransformedToApiModel(
      segment.amenitiesPremiumCabin,
      AmenitiesCabinTransformer,
    ),
    amenitiesMainCabin: getTransformedToApiModel(
      segment.amenitiesMainCabin,
      AmenitiesCabinTransformer,
    ),
  }),
};

export const SegmentCollectionTransformer = {
  fromAPIModel: createReader((record): SegmentCollection => ({
    collection: getTransformedCollectionFromApiModel(record, SegmentTransformer),
    ...readFields<Omit<SegmentCollection, 'collection'>>(record, COLLECTION_FIELDS),
  })),

  toAPIModel: (segments: SegmentCollection) => ({
    _meta: { class: 'SegmentCollection' },
    _collection: getTransformedCollectionToApiModel(segments.collection, SegmentTransformer),
    ...writeFields(segments, COLLECTION_FIELDS),
  }),
};
