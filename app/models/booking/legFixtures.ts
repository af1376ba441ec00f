import { BookingSegmentUIModel, type BookingSegmentFields } from './BookingSegmentUIModel';
import { Leg } from './Leg';
import { LegFareEstimate } from './LegFareEstimate';

export const makeFare = (fareType: string, total = 1000, seatsRemaining = 9): LegFareEstimate =>
  LegFareEstimate.create({
    fareType,
    seatsRemaining,
    estimate: { currency: { total, subTotal: total - 100, currencyCode: 'MXN' } },
  } as never);

/** A flight out of "MEX 07:00 CUN 10:10", several with a bar between them; a day later "+1". */
export const makeLeg = (
  way: string,
  { fares = [], ...fields }: Partial<BookingSegmentFields> & { fares?: LegFareEstimate[] } = {},
): Leg => {
  const at = (time: string) => `2026-05-0${time.includes('+1') ? 2 : 1}T${time.slice(0, 5)}:00`;
  const flights = way.split(' | ').map((flight) => flight.split(' '));
  const collection = flights.map(([from, leaves = '', to, lands = '']) =>
    BookingSegmentUIModel.create({
      segmentCode: `${from}_${to}_${leaves}`,
      departureAirport: from,
      departureDateTime: at(leaves),
      arrivalAirport: to,
      arrivalDateTime: at(lands),
      operatingCarrier: 'QV',
      ...fields,
    }),
  );
  const [first, last] = [collection[0], collection.at(-1)];
  const minutes =
    (Date.parse(last?.arrivalDateTime ?? '') - Date.parse(first?.departureDateTime ?? '')) / 60_000;
  return Leg.create({
    segments: {
      collection,
      legType: collection.length > 1 ? 'CONNECTING' : 'NON-STOP',
      totalFlightTimeInMinutes: minutes,
      legCode: way,
      marketType: null,
      regionCode: null,
    },
    fares: { collection: fares },
  });
};
