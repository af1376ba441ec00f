import { getFromApiModel, getTransformedCollectionFromApiModel, createReader } from './apiRecords';
import type { CabinAmenities } from './BookingSegmentUIModel';
import { readAmenities } from './segmentTransformers';

interface SegmentAmenities {
  /** Origin and destination, such as MEX_NRT. */
  segmentCode: string | null;
  amenitiesPremiumCabin: CabinAmenities | null;
  amenitiesMainCabin: CabinAmenities | null;
}

const noAmenities: CabinAmenities = { complimentaryFeatures: [], paidFeatures: [] };

export class AmenitiesModel {
  private readonly amenities: SegmentAmenities;

  constructor(amenities: SegmentAmenities) {
    this.amenities = amenities;
  }

  getSegmentCode(): string | null {
    return this.amenities.segmentCode;
  }

  getMainCabin(): CabinAmenities {
    return this.amenities.amenitiesMainCabin ?? noAmenities;
  }

  getPremiumCabin(): CabinAmenities {
    return this.amenities.amenitiesPremiumCabin ?? noAmenities;
  }
}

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
