import { SegmentStatusUIModel, type SegmentStatusRecord } from './SegmentStatusUIModel';

export interface SegmentStatusCollectionRecord {
  /** "CONNECTING", "NON-STOP" or "THRU". */
  legType?: string;
  totalFlightTimeInMinutes?: number;
  segments?: readonly SegmentStatusRecord[];
  knownAt?: number;
}

export class SegmentStatusCollectionUIModel {
  readonly legType?: string;
  readonly totalFlightTimeInMinutes?: number;
  readonly notifications: boolean = false;
  readonly segments: readonly SegmentStatusUIModel[];
  readonly localId: string;
  /** When the status was requested, in milliseconds. Only set for flights with notifications. */
  readonly knownAt?: number;

  constructor({
    legType,
    totalFlightTimeInMinutes,
    segments = [],
    knownAt,
  }: SegmentStatusCollectionRecord = {}) {
    this.legType = legType;
    this.totalFlightTimeInMinutes = totalFlightTimeInMinutes;
    this.segments = segments.map((status) => new SegmentStatusUIModel(status));
    this.knownAt = knownAt;
    this.localId = this.segments.map(({ segment }) => segment.segmentCode).join('-');
  }
}

export interface FlightStatusRecord {
  segments?: readonly SegmentStatusCollectionRecord[];
}

export class FlightStatusCollectionUIModel {
  readonly segmentCollection: readonly SegmentStatusCollectionUIModel[];

  constructor({ segments = [] }: FlightStatusRecord = {}) {
    this.segmentCollection = segments
      .map((group) => new SegmentStatusCollectionUIModel(group))
      .sort(byDeparture);
  }
}

type FlightGroup = Pick<SegmentStatusCollectionUIModel, 'segments'>;

const getDeparture = ({ segments }: FlightGroup): number =>
  segments[0]?.segment.departureDateTime?.valueOf() ?? Infinity;

/** Flights without a departure time come last. */
export const byDeparture = (a: FlightGroup, b: FlightGroup): number =>
  getDeparture(a) - getDeparture(b) || 0;
