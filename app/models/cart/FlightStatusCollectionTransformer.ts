import type {
  FlightStatusRecord,
  SegmentStatusCollectionRecord,
} from '#/models/trips/FlightStatusCollectionUIModel';
import { SegmentStatusTransformer } from '#/models/trips/transformers/SegmentStatusTransformer';
import type { BaseModel } from '../base/BaseModel';

export const SegmentStatusCollectionTransformer = {
  fromAPIModel: (leg: BaseModel): SegmentStatusCollectionRecord => ({
    legType: leg.get<string>('legType'),
    totalFlightTimeInMinutes: leg.get<number>('totalFlightTimeInMinutes'),
    segments: leg.collection().map(SegmentStatusTransformer.fromAPIModel),
  }),
};

export const FlightStatusCollectionTransformer = {
  fromAPIModel: (response: BaseModel): FlightStatusRecord => ({
    segments: response.collection().map(SegmentStatusCollectionTransformer.fromAPIModel),
  }),
};
