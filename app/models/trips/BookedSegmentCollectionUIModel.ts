import { createPlainModelClass } from './createPlainModelClass';
import { SegmentUIModel, type SegmentRecord } from './SegmentUIModel';

export interface BookedSegmentRecord {
  checkinIneligibleReasons?: string[] | null;
  segment?: SegmentRecord;
}

export class BookedSegmentUIModel {
  readonly checkinIneligibleReasons?: string[];
  readonly ineligibleForCheckIn: number;
  readonly segment: SegmentUIModel;

  constructor({ checkinIneligibleReasons, segment }: BookedSegmentRecord) {
    this.checkinIneligibleReasons = checkinIneligibleReasons ?? undefined;
    this.ineligibleForCheckIn = checkinIneligibleReasons?.length ?? 0;
    this.segment = segment instanceof SegmentUIModel ? segment : new SegmentUIModel(segment);
  }

  getArrivalAirport() {
    return this.segment.arrivalAirport;
  }

  getDepartureAirport() {
    return this.segment.departureAirport;
  }

  getFlightCode() {
    return this.segment.getOperatingFlightNumber();
  }

  hasBeenUpgraded() {
    return this.segment.hasBeenUpgraded();
  }
}

interface CollectionFields {
  isConnecting?: boolean;
  isNonStop?: boolean;
  isThru?: boolean;
  legCode?: string;
  totalFlightTimeInMinutes?: number;
}

export interface BookedSegmentCollectionRecord extends CollectionFields {
  segments: readonly BookedSegmentRecord[];
}

interface CollectionModelFields extends CollectionFields {
  segments: readonly BookedSegmentUIModel[];
  departureAirport?: string;
  arrivalAirport?: string;
}

export class BookedSegmentCollectionUIModel extends createPlainModelClass<CollectionModelFields>() {
  constructor(record: BookedSegmentCollectionRecord) {
    const segments = record.segments.map((segment) =>
      segment instanceof BookedSegmentUIModel ? segment : new BookedSegmentUIModel(segment),
    );
    super({
      isConnecting: record.isConnecting,
      isNonStop: record.isNonStop,
      isThru: record.isThru,
      legCode: record.legCode,
      totalFlightTimeInMinutes: record.totalFlightTimeInMinutes,
      segments,
      ...(segments.length > 0 && {
        departureAirport: segments[0]!.getDepartureAirport(),
        arrivalAirport: segments.at(-1)!.getArrivalAirport(),
      }),
    });
  }

  /** Leaves out the walk across the border bridge, which has no flight code. */
  getFlightCodes(): string[] {
    return this.segments
      .filter(({ segment }) => !segment.isTJXSegment())
      .map((segment) => segment.getFlightCode());
  }

  getArrivalAirports() {
    return this.segments.map((segment) => segment.getArrivalAirport());
  }
}
