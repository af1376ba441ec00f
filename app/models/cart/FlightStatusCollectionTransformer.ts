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
    segments: (leg.collection() ?? []).map(SegmentStatusTransformer.fromAPIModel),
  }),
};

/** The answer of a flight-status search: one collection of segments for each leg found. */
export const FlightStatusCollectionTransformer = {
  fromAPIModel: (answer: BaseModel): FlightStatusRecord => ({
    segments: (answer.collection() ?? []).map(SegmentStatusCollectionTransformer.fromAPIModel),
  }),
};
