import { BookedLegUIModel, type BookedLegRecord } from './BookedLegUIModel';
import type { SegmentRecord } from './SegmentUIModel';

const MEXICO_CITY_OFFSET = -6 * 3600;

/** A flight from Mexico City to Guadalajara, for tests. */
export const segmentRecord = (changes: SegmentRecord = {}): SegmentRecord => ({
  segmentCode: 'MEX_GDL_QV_2026-12-24_0830',
  departureAirport: 'MEX',
  arrivalAirport: 'GDL',
  departureDateTime: '2026-12-24T08:30:00',
  arrivalDateTime: '2026-12-24T10:00:00',
  rawOffset: MEXICO_CITY_OFFSET,
  dstOffset: 0,
  arrivalRawOffset: MEXICO_CITY_OFFSET,
  arrivalDstOffset: 0,
  marketingCarrier: 'QV',
  marketingFlightCode: '123',
  operatingCarrier: 'QV',
  operatingFlightCode: '123',
  ...changes,
});

/** A leg of these flights, for tests. */
export const makeLeg = (
  leg: Partial<BookedLegRecord> = {},
  segments: SegmentRecord[] = [{}],
): BookedLegUIModel =>
  new BookedLegUIModel({
    checkinStatus: 'OPEN',
    marketFlight: 'DOMESTIC',
    segmentCollection: {
      legCode: 'MEX_GDL_QV_2026-12-24_0830',
      segments: segments.map((segment) => ({ segment: segmentRecord(segment) })),
    },
    ...leg,
  });

/** What an airport's clock shows so many minutes after a moment; the offset is in seconds. */
export const clockOf = (moment: string, minutes: number, offset: number): string =>
  new Date(Date.parse(moment) + minutes * 60_000 + offset * 1000).toISOString().slice(0, 19);
