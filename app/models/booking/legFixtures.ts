import { BookingSegmentUIModel, type BookingSegmentFields } from './BookingSegmentUIModel';
import { Leg } from './Leg';
import { LegFareEstimate } from './LegFareEstimate';

export const makeFare = (fareType: string, total = 1000, seatsRemaining = 9): LegFareEstimate =>
  LegFareEstimate.create({
    fareType,
    seatsRemaining,
    estimate: { currency: { total, subTotal: total - 100, currencyCode: 'MXN' } },
  } as never);

/**
 * Creates a leg from a text such as "MEX 07:00 CUN 10:10". Flights are separated by " | ", and "+1"
 * after a time means the next day.
 */
export const makeLeg = (
  route: string,
  { fares = [], ...fields }: Partial<BookingSegmentFields> & { fares?: LegFareEstimate[] } = {},
): Leg => {
  const toDateTime = (time: string) =>
    `2026-05-0${time.includes('+1') ? 2 : 1}T${time.slice(0, 5)}:00`;
  const flights = route.split(' | ').map((flight) => flight.split(' '));
  const collection = flights.map(([from, leaves = '', to, lands = '']) =>
    BookingSegmentUIModel.create({
      segmentCode: `${from}_${to}_${leaves}`,
      departureAirport: from,
      departureDateTime: toDateTime(leaves),
      arrivalAirport: to,
      arrivalDateTime: toDateTime(lands),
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
      legCode: route,
      marketType: null,
      regionCode: null,
    },
    fares: { collection: fares },
  });
};
