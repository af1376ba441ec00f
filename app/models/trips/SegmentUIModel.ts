import type { Dayjs } from 'dayjs';
import type { Duration } from 'dayjs/plugin/duration';

import { AMENITY_FEATURE_MAP } from './amenityFeatureMap';
import { toDuration, toWallClock, type WallClock, formatWallClock } from './dates';
import { createPlainModelClass } from './createPlainModelClass';
import { normalizeFlightStatus, SEGMENT_FLIGHT_STATUS } from './segmentFlightStatus';

export interface Amenities {
  complimentaryFeatures?: string[];
  paidFeatures?: string[];
}

interface AmenityItem {
  id: string;
  isPaid: boolean;
}

interface ThruFlightStop<Time> {
  departureAirportCode?: string;
  boardingTerminal?: string;
  departureDateTime?: Time;
  arrivalDateTime?: Time;
}

interface SegmentFields {
  segmentCode?: string;
  departureAirport?: string;
  arrivalAirport?: string;
  estimatedDepartureTime?: string;
  estimatedArrivalTime?: string;
  /** Offsets from UTC in seconds. Daylight saving time adds `dstOffset` to `rawOffset`. */
  rawOffset?: number;
  dstOffset?: number;
  arrivalRawOffset?: number;
  arrivalDstOffset?: number;
  arrivalTimeZoneId?: string;
  timeZoneId?: string;
  timeZoneName?: string;
  layoverToNextSegmentsInMinutes?: number;
  aircraftType?: string;
  marketingCarrier?: string;
  marketingFlightCode?: string;
  operatingCarrier?: string;
  operatingFlightCode?: string;
  isAltivaAvailable?: boolean;
  isAltivaLight?: boolean;
  isAltivaOne?: boolean;
  flightStatus?: string;
  thruFlightStops?: unknown;
  boardingTime?: string;
  boardingGate?: string;
  /** Terminals as the server sends them, such as "Terminal 2". `arrivalTerminal` is only "2". */
  departureTerminalFull?: string;
  arrivalTerminalFull?: string;
  capacity?: unknown;
  cabin?: string;
  domestic?: unknown;
  bookingClass?: string;
  fareBasisCode?: string;
  fareFamily?: string;
  fareAndCabinName?: string;
  /** Status in the reservation: "HK" confirmed, "SC" schedule changed, "WK" canceled. */
  segmentStatus?: string;
  checkinStatus?: string;
  windowStatus?: string;
}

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

/**
 * The terminal on the other side of the border at Tijuana airport. A segment to or from it is a
 * walk across the bridge, without seats.
 */
export const TJX = 'TJX';

export class SegmentUIModel extends createPlainModelClass<SegmentModelFields>() {
  constructor(record: SegmentRecord = {}) {
    const { thruFlightStopsSegments, ...fields } = record;
    super({
      ...fields,
      // Without an operator, the airline that sells the flight also operates it.
      ...(!record.operatingCarrier && {
        operatingCarrier: record.marketingCarrier,
        operatingFlightCode: record.marketingFlightCode,
      }),
      flightStatus: normalizeFlightStatus(record.flightStatus),
      departureDateTime: toWallClock(record.departureDateTime),
      arrivalDateTime: toWallClock(record.arrivalDateTime),
      departureDateTimeWithoutTimeZone:
        record.departureDateTimeWithoutTimeZone ?? toLocalTimeText(record.departureDateTime),
      arrivalDateTimeWithoutTimeZone:
        record.arrivalDateTimeWithoutTimeZone ?? toLocalTimeText(record.arrivalDateTime),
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

  /**
   * True if the airline has canceled the flight. `hasCanceled` is about the segment's status in the
   * reservation.
   */
  isCanceled(): boolean {
    return this.flightStatus === SEGMENT_FLIGHT_STATUS.CANCELLED;
  }

  isTJXSegment(): boolean {
    return this.departureAirport === TJX || this.arrivalAirport === TJX;
  }

  getArrayOfMainCabinAmenities(max?: number): AmenityItem[] {
    return combineFeatures(this.amenitiesMainCabin, max);
  }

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

/** A text that is already a local time stays as it is. */
const toLocalTimeText = (value: Dayjs | string | undefined) =>
  typeof value === 'string' && !value.endsWith('Z') ? value : formatWallClock(toWallClock(value));

const readStop = (stop: ThruFlightStop<Dayjs | string>): ThruFlightStop<WallClock> => ({
  ...stop,
  departureDateTime: toWallClock(stop.departureDateTime),
  arrivalDateTime: toWallClock(stop.arrivalDateTime),
});

function combineFeatures(amenities: Amenities, max?: number): AmenityItem[] {
  const { paidFeatures = [], complimentaryFeatures = [] } = amenities;
  const items = [...paidFeatures, ...complimentaryFeatures]
    .filter((id) => AMENITY_FEATURE_MAP[id])
    .map((id) => ({ id, isPaid: paidFeatures.includes(id) }));
  return max ? items.slice(0, max) : items;
}
