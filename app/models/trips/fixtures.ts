import type { BookedTravelerRecord } from '#/models/cart/BookedTraveler';
import { CartPNR, type CartPNRRecord } from '#/models/cart/CartPNR';
import { now } from '#/platform/clock';

import { BookedLegUIModel, type BookedLegRecord } from './BookedLegUIModel';
import { PNRUIModel, type PNRRecord } from './PNRUIModel';
import type { SegmentRecord } from './SegmentUIModel';

const MEXICO_CITY_OFFSET = -6 * 3600;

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

export const formatLocalTime = (moment: string, minutes: number, offset: number): string =>
  new Date(Date.parse(moment) + minutes * 60_000 + offset * 1000).toISOString().slice(0, 19);

interface LegInOptions extends Partial<BookedLegRecord> {
  from?: string;
  to?: string;
  flyingHours?: number;
  segment?: SegmentRecord;
}

export function makeLegIn(hours: number, options: LegInOptions = {}): BookedLegUIModel {
  const { from = 'MEX', to = 'GDL', flyingHours = 2, segment, ...leg } = options;
  const toLocal = (hoursFromNow: number) =>
    formatLocalTime(now().toISOString(), hoursFromNow * 60, MEXICO_CITY_OFFSET);
  const departureDateTime = toLocal(hours);
  const segmentCode = `${from}_${to}_QV_${departureDateTime.slice(0, 10)}_${departureDateTime.slice(11, 16).replace(':', '')}`;
  const flight: SegmentRecord = {
    segmentCode,
    departureAirport: from,
    arrivalAirport: to,
    departureDateTime,
    arrivalDateTime: toLocal(hours + flyingHours),
    ...segment,
  };
  return makeLeg(
    {
      segmentCollection: {
        legCode: segmentCode,
        segments: [{ segment: segmentRecord(flight) }],
      },
      ...leg,
    },
    [],
  );
}

interface TripOptions extends Omit<PNRRecord, 'legs'> {
  legs?: readonly (BookedLegUIModel | number)[];
  /** The travelers on every leg. If the list is empty, the trip has no carts. */
  travelers?: readonly BookedTravelerRecord[];
}

export function makeTrip({
  legs = [5],
  travelers = [{ firstName: 'Ana', lastName: 'Rivera' }],
  ...record
}: TripOptions = {}): PNRUIModel {
  const models = legs.map((leg) => (typeof leg === 'number' ? makeLegIn(leg) : leg));
  return new PNRUIModel({
    pnrCode: 'ABC123',
    lastName: 'Rivera',
    legs: models,
    carts:
      travelers.length > 0 ? models.map(({ legCode }) => makeCart(travelers, { legCode })) : [],
    ...record,
  });
}

export const makeCart = (
  travelers: readonly BookedTravelerRecord[] = [{ firstName: 'Ana', lastName: 'Rivera' }],
  cart: Omit<CartPNRRecord, 'travelerInfo'> = {},
): CartPNR =>
  CartPNR.create({
    id: 'C1',
    type: 'CHECKIN',
    travelerInfo: travelers.map((traveler, index) => ({ id: String(index + 1), ...traveler })),
    ...cart,
  });
