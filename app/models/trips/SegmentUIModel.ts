import type { Dayjs } from 'dayjs';
import type { Duration } from 'dayjs/plugin/duration';

import { AMENITY_FEATURE_MAP } from './amenityFeatureMap';
import { toDuration, toWallClock, type WallClock, writeWallClock } from './dates';
import { createPlainModelClass } from './createPlainModelClass';
import { normalizeFlightStatus, SEGMENT_FLIGHT_STATUS } from './segmentFlightStatus';

/** The amenities of a cabin, as lists of amenity codes. */
export interface Amenities {
  complimentaryFeatures?: string[];
  paidFeatures?: string[];
}

interface AmenityItem {
  id: string;
  isPaid: boolean;
}

/** A stop at which the traveller stays on the aircraft. */
interface ThruFlightStop<Time> {
  departureAirportCode?: string;
  boardingTerminal?: string;
  departureDateTime?: Time;
  arrivalDateTime?: Time;
}

/** What a segment keeps as the airline sends it. */
interface SegmentFields {
  segmentCode?: string;
  departureAirport?: string;
  arrivalAirport?: string;
  estimatedDepartureTime?: string;
  estimatedArrivalTime?: string;
  /** Offsets from UTC in seconds: standard time, and what summer time adds. */
  rawOffset?: number;
  dstOffset?: number;
  arrivalRawOffset?: number;
  arrivalDstOffset?: number;
  arrivalTimeZoneId?: string;
  timeZoneId?: string;
  timeZoneName?: string;
  layoverToNextSegmentsInMinutes?: number;
  aircraftType?: string;
  /** The carrier that sells the flight, and its flight number. */
  marketingCarrier?: string;
  marketingFlightCode?: string;
  /** The carrier that flies it, and its flight number. */
  operatingCarrier?: string;
  operatingFlightCode?: string;
  isAltivaAvailable?: boolean;
  isAltivaLight?: boolean;
  isAltivaOne?: boolean;
  flightStatus?: string;
  thruFlightStops?: unknown;
  boardingTime?: string;
  boardingGate?: string;
  /** Terminals by their number, and as the airline writes them. */
  departureTerminalFull?: string;
  arrivalTerminalFull?: string;
  capacity?: unknown;
  cabin?: string;
  domestic?: unknown;
  bookingClass?: string;
  fareBasisCode?: string;
  fareFamily?: string;
  fareAndCabinName?: string;
  /** Status in the reservation: "HK" confirmed, "SC" schedule changed, "WK" cancelled. */
  segmentStatus?: string;
  checkinStatus?: string;
  /** Which flow serves the segment now: "MYB" or "CKI". */
  windowStatus?: string;
}

/** What a segment is built from: an answer of the airline, its stored form or another segment. */
export interface SegmentRecord extends SegmentFields {
  departureDateTime?: Dayjs | string;
  arrivalDateTime?: Dayjs | string;
  departureDateTimeWithoutTimeZone?: string;
  arrivalDateTimeWithoutTimeZone?: string;
  flightDurationInMinutes?: Duration | number | string;
  amenitiesMainCabin?: Amenities;
  amenitiesPremiumCabin?: Amenities;
  boardingTerminal?: string | null;
  arrivalTerminal?: string | null;
  thruFlightStopsSegments?: ThruFlightStop<Dayjs | string>[];
}

interface SegmentModelFields extends SegmentFields {
  departureDateTime?: WallClock;
  arrivalDateTime?: WallClock;
  departureDateTimeWithoutTimeZone?: string;
  arrivalDateTimeWithoutTimeZone?: string;
  flightDurationInMinutes?: Duration;
  amenitiesMainCabin: Amenities;
  amenitiesPremiumCabin: Amenities;
  boardingTerminal: string | null;
  arrivalTerminal: string | null;
  thruFlightStopsSegments?: ThruFlightStop<WallClock>[];
}

/** The terminal of the cross-border bridge, which has no seats of its own. */
export const TJX = 'TJX';

/** One flight of a leg. */
export class SegmentUIModel extends createPlainModelClass<SegmentModelFields>() {
  constructor(record: SegmentRecord = {}) {
    const { thruFlightStopsSegments, ...fields } = record;
    super({
      ...fields,
      flightStatus: normalizeFlightStatus(record.flightStatus),
      departureDateTime: toWallClock(record.departureDateTime),
      arrivalDateTime: toWallClock(record.arrivalDateTime),
      departureDateTimeWithoutTimeZone:
        record.departureDateTimeWithoutTimeZone ?? toText(record.departureDateTime),
      arrivalDateTimeWithoutTimeZone:
        record.arrivalDateTimeWithoutTimeZone ?? toText(record.arrivalDateTime),
      flightDurationInMinutes: toDuration(record.flightDurationInMinutes),
      amenitiesMainCabin: record.amenitiesMainCabin ?? {},
      amenitiesPremiumCabin: record.amenitiesPremiumCabin ?? {},
      boardingTerminal: record.boardingTerminal || null,
      arrivalTerminal: record.arrivalTerminal || null,
      ...(record.thruFlightStops
        ? { thruFlightStopsSegments: (thruFlightStopsSegments ?? []).map(readStop) }
        : {}),
    });
  }

  hasScheduleChanged(): boolean {
    return this.segmentStatus === 'SC';
  }

  hasCanceled(): boolean {
    return this.segmentStatus === 'WK';
  }

  getOperatingFlightNumber(): string {
    return this.operatingCarrier && this.operatingFlightCode
      ? `${this.operatingCarrier} ${this.operatingFlightCode}`
      : `${this.marketingCarrier} ${this.marketingFlightCode}`;
  }

  /** Who flies it, or else who sells it. */
  getOperatingCarrier(): string | undefined {
    return this.operatingCarrier || this.marketingCarrier;
  }

  /** The airline does not fly it. */
  isCanceled(): boolean {
    return this.flightStatus === SEGMENT_FLIGHT_STATUS.CANCELLED;
  }

  isTJXSegment(): boolean {
    return this.departureAirport === TJX || this.arrivalAirport === TJX;
  }

  getArrayOfMainCabinAmenities(max?: number): AmenityItem[] {
    return combineFeatures(this.amenitiesMainCabin, max);
  }

  /** What the premium cabin has and the main cabin has not. */
  getArrayOfPremiumCabinAmenities(): AmenityItem[] {
    const main = this.getArrayOfMainCabinAmenities();
    return combineFeatures(this.amenitiesPremiumCabin).filter(
      ({ id, isPaid }) => !main.some((item) => item.id === id && item.isPaid === isPaid),
    );
  }

  hasBeenUpgraded(): boolean {
    return this.bookingClass === 'F';
  }
}

/** The time without a zone: the text of the airline as it came, or that of a stored or parsed time. */
const toText = (value: Dayjs | string | undefined) =>
  typeof value === 'string' && !value.endsWith('Z') ? value : writeWallClock(toWallClock(value));

const readStop = (stop: ThruFlightStop<Dayjs | string>): ThruFlightStop<WallClock> => ({
  ...stop,
  departureDateTime: toWallClock(stop.departureDateTime),
  arrivalDateTime: toWallClock(stop.arrivalDateTime),
});

/** The amenities that the app can show, those to be paid for first. */
function combineFeatures(amenities: Amenities, max?: number): AmenityItem[] {
  const { paidFeatures = [], complimentaryFeatures = [] } = amenities;
  const items = [...paidFeatures, ...complimentaryFeatures]
    .filter((id) => AMENITY_FEATURE_MAP[id])
    .map((id) => ({ id, isPaid: paidFeatures.includes(id) }));
  return max ? items.slice(0, max) : items;
}
