import { getFromApiModel, getTransformedCollectionFromApiModel, createReader } from './apiRecords';
import type { CabinAmenities } from './BookingSegmentUIModel';
import { readAmenities } from './segmentTransformers';

interface SegmentAmenities {
  /** The two airports, such as MEX_NRT. */
  segmentCode: string | null;
  amenitiesPremiumCabin: CabinAmenities | null;
  amenitiesMainCabin: CabinAmenities | null;
}

const nothing: CabinAmenities = { complimentaryFeatures: [], paidFeatures: [] };

/** What there is on board of one segment. */
export class AmenitiesModel {
  private readonly amenities: SegmentAmenities;

  constructor(amenities: SegmentAmenities) {
    this.amenities = amenities;
  }

  getSegmentCode(): string | null {
    return this.amenities.segmentCode;
  }

  getMainCabin(): CabinAmenities {
    return this.amenities.amenitiesMainCabin ?? nothing;
  }

  getPremiumCabin(): CabinAmenities {
    return this.amenities.amenitiesPremiumCabin ?? nothing;
  }
}

/** What there is on board of the segments of a leg. */
export class AmenitiesCollectionModel {
  private readonly collection?: readonly AmenitiesModel[];

  constructor({ collection }: { collection?: readonly AmenitiesModel[] }) {
    this.collection = collection;
  }

  getCollection(): readonly AmenitiesModel[] | undefined {
    return this.collection;
  }
}

export const AmenitiesTransformer = {
  fromAPIModel: createReader(
    (record) =>
      new AmenitiesModel({
        segmentCode: getFromApiModel(record, 'segmentCode'),
        ...readAmenities(record),
      }),
  ),
};

export const AmenitiesCollectionTransformer = {
  fromAPIModel: createReader(
    (record) =>
      new AmenitiesCollectionModel({
        collection: getTransformedCollectionFromApiModel(record, AmenitiesTransformer),
      }),
  ),
};
