/*
 * Converts a flight segment between the server record and the UI model. Reading copies the fields
 * named in FIELDS, then adds what it derives: filtered amenities, flight codes without leading
 * zeros, and terminals in short and full form. Writing doesn't mirror reading: it sends the times
 * without time zone, turns the duration into a number of minutes, and leaves out gates, terminals
 * and the amenities of the premium cabin.
 */
import type { BaseModel } from '#/models/base/BaseModel';

import { shortenTerminal } from '../boardingTexts';
import { SegmentUIModel, type Amenities, type SegmentRecord } from '../SegmentUIModel';
import { getFieldNames, readFields } from './readFields';

/**
 * Fields of SegmentRecord that FIELDS must not copy as they are. fromAPIModel builds some of them
 * itself; windowStatus and the two WithoutTimeZone times aren't set on reading at all.
 */
type OtherFields =
  | 'marketingFlightCode'
  | 'operatingFlightCode'
  | 'departureTerminalFull'
  | 'arrivalTerminalFull'
  | 'boardingTerminal'
  | 'arrivalTerminal'
  | 'amenitiesMainCabin'
  | 'amenitiesPremiumCabin'
  | 'thruFlightStopsSegments'
  | 'departureDateTimeWithoutTimeZone'
  | 'arrivalDateTimeWithoutTimeZone'
  | 'windowStatus';

const FIELDS = getFieldNames<Omit<SegmentRecord, OtherFields>>({
  segmentCode: true,
  departureAirport: true,
  arrivalAirport: true,
  departureDateTime: true,
  arrivalDateTime: true,
  estimatedDepartureTime: true,
  estimatedArrivalTime: true,
  rawOffset: true,
  dstOffset: true,
  arrivalRawOffset: true,
  arrivalDstOffset: true,
  arrivalTimeZoneId: true,
  timeZoneId: true,
  timeZoneName: true,
  layoverToNextSegmentsInMinutes: true,
  flightDurationInMinutes: true,
  aircraftType: true,
  marketingCarrier: true,
  operatingCarrier: true,
  isAltivaAvailable: true,
  isAltivaLight: true,
  isAltivaOne: true,
  flightStatus: true,
  segmentStatus: true,
  checkinStatus: true,
  thruFlightStops: true,
  boardingTime: true,
  boardingGate: true,
  capacity: true,
  cabin: true,
  domestic: true,
  bookingClass: true,
  fareBasisCode: true,
  fareFamily: true,
  fareAndCabinName: true,
});

export const SegmentTransformer = {
  // The short and the full arrival terminal come from the same server field, but boardingTerminal
  // and departureTerminalFull come from two: boardingTerminal and departureTerminal. If
  // thruFlightStops is 0 or missing, the key thruFlightStopsSegments is left out.
  fromAPIModel: (record: BaseModel): SegmentRecord => ({
    ...readFields<SegmentRecord>(record, FIELDS),
    amenitiesMainCabin: readAmenities(record, 'amenitiesMainCabin'),
    amenitiesPremiumCabin: readAmenities(record, 'amenitiesPremiumCabin'),
    marketingFlightCode: readFlightCode(record, 'marketingFlightCode'),
    operatingFlightCode: readFlightCode(record, 'operatingFlightCode'),
    boardingTerminal: shortenTerminal(record.get('boardingTerminal')),
    arrivalTerminal: shortenTerminal(record.get('arrivalTerminal')),
    arrivalTerminalFull: record.get<string>('arrivalTerminal'),
    departureTerminalFull: record.get<string>('departureTerminal'),
    ...(record.get('thruFlightStops') && {
      thruFlightStopsSegments:
        record.get<SegmentRecord['thruFlightStopsSegments']>('thruFlightStopsSegments'),
    }),
  }),

  // Throws for anything but a SegmentUIModel, before a field is read. The server's
  // departureDateTime and arrivalDateTime are filled from the WithoutTimeZone values, while the
  // offsets travel in fields of their own.
  toAPIModel: (segment: SegmentUIModel) => {
    if (!(segment instanceof SegmentUIModel)) throw new Error('Expecting a Segment UI model.');
    // Throws if amenitiesMainCabin is undefined; readAmenities gives an empty object when the
    // server sends none. The two lists go out at the top level of the segment, each only if
    // present.
    const { complimentaryFeatures, paidFeatures } = segment.amenitiesMainCabin;
    return {
      _meta: { class: 'Segment' },
      segmentCode: segment.segmentCode,
      departureAirport: segment.departureAirport,
      departureDateTime: segment.departureDateTimeWithoutTimeZone,
      arrivalAirport: segment.arrivalAirport,
      arrivalDateTime: segment.arrivalDateTimeWithoutTimeZone,
      arrivalDstOffset: segment.arrivalDstOffset,
      arrivalRawOffset: segment.arrivalRawOffset,
      arrivalTimeZoneId: segment.arrivalTimeZoneId,
      dstOffset: segment.dstOffset,
      rawOffset: segment.rawOffset,
      flightDurationInMinutes: segment.flightDurationInMinutes?.asMinutes(),
      layoverToNextSegmentsInMinutes: segment.layoverToNextSegmentsInMinutes,
      aircraftType: segment.aircraftType,
      operatingCarrier: segment.operatingCarrier,
      operatingFlightCode: segment.operatingFlightCode,
      marketingCarrier: segment.marketingCarrier,
      marketingFlightCode: segment.marketingFlightCode,
      isAltivaAvailable: segment.isAltivaAvailable,
      flightStatus: segment.flightStatus,
      thruFlightStops: segment.thruFlightStops,
      segmentStatus: segment.segmentStatus,
      checkinStatus: segment.checkinStatus,
      isAltivaLight: segment.isAltivaLight,
      fareFamily: segment.fareFamily,
      fareAndCabinName: segment.fareAndCabinName,
      isAltivaOne: segment.isAltivaOne,
      ...(segment.thruFlightStops
        ? { thruFlightStopsSegments: segment.thruFlightStopsSegments }
        : {}),
      ...(complimentaryFeatures && { complimentaryFeatures }),
      ...(paidFeatures && { paidFeatures }),
    };
  },
};

/**
 * Drops amenities without a list, so a key that is present has one: with complimentaryFeatures
 * ['wifi'] and paidFeatures null, only complimentaryFeatures is kept. An empty list is truthy and
 * stays.
 */
const readAmenities = (record: BaseModel, name: string): Amenities =>
  Object.fromEntries(
    Object.entries(record.record(name)?.toJson<Amenities>() ?? {}).filter(([, list]) => list),
  );

/** Removes leading zeros. Throws if the number is missing, because every segment has one. */
function readFlightCode(record: BaseModel, name: string): string {
  // Can be a text or a number, hence the String call below: '0042' and 42 both give '42', while
  // the zeros at the end of '400' stay.
  const code = record.get<string | number>(name);
  if (code === undefined || code === null) throw new TypeError(`The segment has no ${name}`);
  return String(code).replace(/^0+/, '');
}
