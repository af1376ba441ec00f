import { TJX } from '#/models/trips/SegmentUIModel';

import { createRecordClass } from '../base/ComposableImmutable';
import { QV_OPERATING_CARRIERS } from '../cart/carriers';

/** Codes of amenities, see `AMENITY_FEATURE_MAP`. */
export interface CabinAmenities {
  complimentaryFeatures: readonly string[] | null;
  paidFeatures: readonly string[] | null;
}

/** One section of a flight with stops. `stopDuration` is in minutes. */
interface ThruFlightStop {
  departureAirport?: string;
  departureDateTime?: string;
  arrivalAirport?: string;
  arrivalDateTime?: string;
  departureAirportCode?: string;
  departureTerminal?: string;
  stopDuration?: number;
  flightDurationInMinutes?: number;
}

export interface BookingSegmentFields {
  segmentCode: string | null;
  departureAirport: string | null;
  departureTerminal: string | null;
  /** Local time at the airport, such as 2026-05-01T08:30:00. */
  departureDateTime: string | null;
  arrivalAirport: string | null;
  arrivalTerminal: string | null;
  arrivalDateTime: string | null;
  flightDurationInMinutes: number | null;
  layoverToNextSegmentsInMinutes: number | null;
  aircraftType: string | null;
  operatingCarrier: string | null;
  operatingFlightCode: string | null;
  marketingCarrier: string | null;
  marketingFlightCode: string | null;
  amenitiesPremiumCabin: CabinAmenities | null;
  amenitiesMainCabin: CabinAmenities | null;
  isAltivaAvailable: boolean | null;
  thruFlightStops: number | null;
  thruFlightStopsSegments: readonly ThruFlightStop[];
  bookingClass: string | null;
  regionCode: string | null;
  isAltivaLight: boolean | null;
  isAltivaOne: boolean | null;
}

export const segmentDefaults: BookingSegmentFields = {
  segmentCode: null,
  departureAirport: null,
  departureTerminal: null,
  departureDateTime: null,
  arrivalAirport: null,
  arrivalTerminal: null,
  arrivalDateTime: null,
  flightDurationInMinutes: null,
  layoverToNextSegmentsInMinutes: null,
  aircraftType: null,
  operatingCarrier: null,
  operatingFlightCode: null,
  marketingCarrier: null,
  marketingFlightCode: null,
  amenitiesPremiumCabin: null,
  amenitiesMainCabin: null,
  isAltivaAvailable: null,
  thruFlightStops: null,
  thruFlightStopsSegments: [],
  bookingClass: null,
  regionCode: null,
  isAltivaLight: null,
  isAltivaOne: null,
};

export class BookingSegmentUIModel extends createRecordClass(segmentDefaults) {
  static create(data: Partial<BookingSegmentFields>): BookingSegmentUIModel {
    return new BookingSegmentUIModel({
      ...data,
      thruFlightStopsSegments: data.thruFlightStopsSegments ?? [],
    });
  }

  static isCodeshare({ operatingCarrier }: Partial<BookingSegmentFields>): boolean {
    return !QV_OPERATING_CARRIERS.includes(operatingCarrier ?? '');
  }

  /**
   * Returns the code with which the app requests the amenities of a flight, such as
   * MEX_CUN_500_738.
   */
  static getAmenitiesFlightCode(segment: Partial<BookingSegmentFields>): string {
    const parts = [
      segment.departureAirport,
      segment.arrivalAirport,
      segment.operatingFlightCode,
      segment.aircraftType,
      ...(BookingSegmentUIModel.isCodeshare(segment)
        ? [segment.operatingCarrier, segment.flightDurationInMinutes]
        : []),
    ];
    return parts.map((part) => String(part ?? null)).join('_');
  }

  getDepartureAirport(): string | null {
    return this.departureAirport;
  }

  getArrivalAirport(): string | null {
    return this.arrivalAirport;
  }

  getOperatingFlightNumber(): string {
    return this.operatingCarrier && this.operatingFlightCode
      ? `${this.operatingCarrier} ${this.operatingFlightCode}`
      : `${this.marketingCarrier} ${this.marketingFlightCode}`;
  }

  /** True for the walk across the border bridge in Tijuana, which has no seats. */
  isTJXSegment(): boolean {
    return this.arrivalAirport === TJX || this.departureAirport === TJX;
  }
}

export interface SegmentCollection {
  collection: readonly BookingSegmentUIModel[];
  /** "NON-STOP", "CONNECTING", or "TRANSFER" if the traveler has to change airports. */
  legType: string | null;
  totalFlightTimeInMinutes: number | null;
  legCode: string | null;
  marketType: string | null;
  regionCode: string | null;
}
