/*
 * Turns a flight segment and the details of its leg into flat string attributes for the marketing
 * service. The constructor copies a record into fields in which null stands for a missing value.
 * Both public methods then pass these fields through one private method and differ only in how
 * they name the attributes. The field names become part of the attribute names, so renaming a
 * field also changes what is sent.
 */
import type { SegmentRecord } from '#/models/trips/SegmentUIModel';
import { toWallClock, type WallClock } from '#/models/trips/dates';

export const ENGAGEMENT_EMPTY_DATE_VALUE = '0000-00-00';

interface EngagementSegmentFields {
  segmentCode: string | null;
  departureAirport: string | null;
  arrivalAirport: string | null;
  departureDateTime: WallClock | null;
  timeZoneId: string | null;
  arrivalDateTime: WallClock | null;
  arrivalDstOffset: number | null;
  arrivalRawOffset: number | null;
  arrivalTimeZoneId: string | null;
  dstOffset: number | null;
  rawOffset: number | null;
  aircraftType: string | null;
  cabin: string | null;
  operatingCarrier: string | null;
  operatingFlightCode: string | null;
  checkinStatus: string | boolean | null;
  hasPaidSeats: boolean | null;
  legHasSkyPriorityTraveler: boolean | null;
  isInitialSegmentInLeg: boolean | null;
  isFinalSegmentInLeg: boolean | null;
}

/**
 * Takes the field types from SegmentRecord, limited to names that exist there. checkinStatus is
 * left out because it is read from the leg, not from the booked segment.
 */
type FlightOfSegment = Pick<
  SegmentRecord,
  Exclude<keyof EngagementSegmentFields, 'checkinStatus'> & keyof SegmentRecord
>;

export interface EngagementSegmentRecord {
  bookedSegment?: { [Field in keyof FlightOfSegment]?: FlightOfSegment[Field] | null };
  checkinStatus?: string | boolean | null;
  hasPaidSeats?: boolean | null;
  legHasSkyPriorityTraveler?: boolean | null;
  isInitialSegmentInLeg?: boolean | null;
  isFinalSegmentInLeg?: boolean | null;
}

const OFFSETS = ['arrivalDstOffset', 'arrivalRawOffset', 'dstOffset', 'rawOffset'];

/**
 * Keeps false apart from unknown: any value that is not a boolean, even the text "true", becomes
 * null.
 */
const toBoolean = (value: unknown): boolean | null => (typeof value === 'boolean' ? value : null);

/**
 * Only null and undefined become empty text; false becomes "false" and 0 becomes "0".
 */
export const toAttribute = (value: unknown): string =>
  value === null || value === undefined ? '' : String(value);

/** Without a record, it is an empty slot: the marketing service then clears its attributes. */
export class EngagementSegment implements EngagementSegmentFields {
  readonly segmentCode: string | null;
  readonly departureAirport: string | null;
  readonly arrivalAirport: string | null;
  readonly departureDateTime: WallClock | null;
  readonly timeZoneId: string | null;
  readonly arrivalDateTime: WallClock | null;
  readonly arrivalDstOffset: number | null;
  readonly arrivalRawOffset: number | null;
  readonly arrivalTimeZoneId: string | null;
  readonly dstOffset: number | null;
  readonly rawOffset: number | null;
  readonly aircraftType: string | null;
  readonly cabin: string | null;
  readonly operatingCarrier: string | null;
  readonly operatingFlightCode: string | null;
  readonly checkinStatus: string | boolean | null;
  readonly hasPaidSeats: boolean | null;
  readonly legHasSkyPriorityTraveler: boolean | null;
  readonly isInitialSegmentInLeg: boolean | null;
  readonly isFinalSegmentInLeg: boolean | null;

  /**
   * Both defaults apply to undefined only, so a call without arguments gives a segment with every
   * field null. All properties other than bookedSegment end up in ofLeg.
   */
  constructor({ bookedSegment = {}, ...ofLeg }: EngagementSegmentRecord = {}) {
    // An empty text is stored as null too, so that there is one form of a missing value.
    this.segmentCode = bookedSegment.segmentCode || null;
    this.departureAirport = bookedSegment.departureAirport || null;
    this.arrivalAirport = bookedSegment.arrivalAirport || null;
    this.departureDateTime = toWallClock(bookedSegment.departureDateTime) ?? null;
    this.timeZoneId = bookedSegment.timeZoneId || null;
    this.arrivalDateTime = toWallClock(bookedSegment.arrivalDateTime) ?? null;
    this.arrivalDstOffset = bookedSegment.arrivalDstOffset || null;
    this.arrivalRawOffset = bookedSegment.arrivalRawOffset || null;
    this.arrivalTimeZoneId = bookedSegment.arrivalTimeZoneId || null;
    this.dstOffset = bookedSegment.dstOffset || null;
    this.rawOffset = bookedSegment.rawOffset || null;
    this.aircraftType = bookedSegment.aircraftType || null;
    this.cabin = bookedSegment.cabin || null;
    this.operatingCarrier = bookedSegment.operatingCarrier || null;
    this.operatingFlightCode = bookedSegment.operatingFlightCode || null;
    // Here ?? is needed, because || would turn a status of false into null.
    this.checkinStatus = ofLeg.checkinStatus ?? null;
    this.hasPaidSeats = toBoolean(ofLeg.hasPaidSeats);
    this.legHasSkyPriorityTraveler = toBoolean(ofLeg.legHasSkyPriorityTraveler);
    this.isInitialSegmentInLeg = toBoolean(ofLeg.isInitialSegmentInLeg);
    this.isFinalSegmentInLeg = toBoolean(ofLeg.isFinalSegmentInLeg);
  }

  /**
   * With index 1, departureAirport becomes "departureAirport1".
   */
  toEngagementObjectWithIndex(index: number): Record<string, string> {
    return this.#toAttributes((name) => `${name}${index}`);
  }

  /**
   * The prefix requires a capital after it: departureAirport becomes
   * "lastLandedSegmentDepartureAirport".
   */
  toEngagementLastLandedSegmentObject(): Record<string, string> {
    return this.#toAttributes(
      (name) => `lastLandedSegment${name.charAt(0).toUpperCase()}${name.slice(1)}`,
    );
  }

  /**
   * Lists the instance's own fields, so a new public field is sent without further changes unless
   * its name is added to OFFSETS. Missing values are sent as well, as empty text or as the empty
   * date, rather than left out.
   */
  #toAttributes(toName: (field: string) => string): Record<string, string> {
    // Dates need their own texts, since toAttribute would give empty text for a missing one. For
    // other fields the lookup in this object is undefined, and toAttribute takes over.
    const dates: Record<string, string> = {
      departureDateTime: this.departureDateTime?.format() ?? ENGAGEMENT_EMPTY_DATE_VALUE,
      arrivalDateTime: this.arrivalDateTime?.format() ?? ENGAGEMENT_EMPTY_DATE_VALUE,
    };
    return Object.fromEntries(
      Object.entries(this)
        .filter(([name]) => !OFFSETS.includes(name))
        .map(([name, value]) => [toName(name), dates[name] ?? toAttribute(value)]),
    );
  }
}
