import type { BookedLegRecord } from '#/models/trips/BookedLegUIModel';
import type {
  BookedSegmentCollectionRecord,
  BookedSegmentRecord,
} from '#/models/trips/BookedSegmentCollectionUIModel';
import { readFields } from '#/models/trips/transformers/readFields';
import { SegmentTransformer } from '#/models/trips/transformers/SegmentTransformer';
import type { BaseModel } from '../base/BaseModel';
import { NON_STOP } from './carriers';

export const BookedSegmentTransformer = {
  fromAPIModel: (record: BaseModel): BookedSegmentRecord => ({
    checkinIneligibleReasons: record.get<string[]>('checkinIneligibleReasons'),
    segment: SegmentTransformer.fromAPIModel(record.requireRecord('segment')),
  }),
};

export const BookedSegmentCollectionTransformer = {
  fromAPIModel: (record: BaseModel): BookedSegmentCollectionRecord => {
    const legType = record.get<string>('legType');
    return {
      isConnecting: legType === 'CONNECTING',
      isNonStop: legType === NON_STOP,
      isThru: legType === 'THRU',
      legCode: record.get<string>('legCode'),
      segments: record.collection().map(BookedSegmentTransformer.fromAPIModel),
      totalFlightTimeInMinutes: record.get<number>('totalFlightTimeInMinutes'),
    };
  },
};

export const BookedLegTransformer = {
  fromAPIModel: (record: BaseModel, index?: number): BookedLegRecord => ({
    ...readFields<BookedLegRecord>(record, [
      'boardingTime',
      'boardingTerminal',
      'boardingGate',
      'checkinStatus',
      'estimatedDepartureTime',
      'scheduledDepartureTime',
      'manageStatus',
      'onUpgradeList',
      'onStandByList',
      'paxOnStandByList',
      'paxOnUpgradeList',
      'checkInRestrictedByStandbyConstraint',
      'standByReservation',
      'standByListPaxLimit',
      'regionKey',
      'marketFlight',
      'seatSelectionType',
      'closedForEarlyChk',
      'groundHandled',
      'flightStatus',
      'seamlessCheckin',
      'isFreeToMove',
    ]),
    segmentCollection: BookedSegmentCollectionTransformer.fromAPIModel(
      record.requireRecord('segments'),
    ),
    ...(index !== undefined && { legNumber: index + 1 }),
  }),
};

export const BookedLegCollectionTransformer = {
  fromAPIModel: (legs: BaseModel): BookedLegRecord[] =>
    legs.collection().map((leg, index) => BookedLegTransformer.fromAPIModel(leg, index)),
};
