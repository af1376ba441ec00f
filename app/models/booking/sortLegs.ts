import { DELTA, QV } from '../cart/carriers';
import type { BookingSegmentUIModel } from './BookingSegmentUIModel';
import type { Leg } from './Leg';

const getSegments = ({ segments }: Leg): readonly BookingSegmentUIModel[] =>
  segments?.collection ?? [];

const getOperatingCarrier = (leg: Leg): string | null =>
  getSegments(leg)[0]?.operatingCarrier ?? null;

export const getDepartureDateTime = (leg: Leg): string =>
  getSegments(leg)[0]?.departureDateTime ?? '';

const getArrivalDateTime = (leg: Leg): string => getSegments(leg).at(-1)?.arrivalDateTime ?? '';

/** Local times in the same format can be compared as text. */
const compareTexts = (a: string, b: string): number => Number(a > b) - Number(a < b);

const getDepartureDiff = (a: Leg, b: Leg) =>
  compareTexts(getDepartureDateTime(a), getDepartureDateTime(b));
const getConnectionsDiff = (a: Leg, b: Leg) => a.getConnectionsQty() - b.getConnectionsQty();
const getFlightTimeDiff = (a: Leg, b: Leg) =>
  (a.segments?.totalFlightTimeInMinutes ?? 0) - (b.segments?.totalFlightTimeInMinutes ?? 0);

const sort = <Item>(items: readonly Item[], compare: (a: Item, b: Item) => number): Item[] =>
  [...items].sort(compare);

export const divideArrayBy = <Item>(
  items: readonly Item[],
  test: (item: Item) => boolean,
): [Item[], Item[]] => {
  const end = items.findIndex((item) => !test(item));
  return end < 0 ? [[...items], []] : [items.slice(0, end), items.slice(end)];
};

/**
 * Direct flights of Norvane come first, then other direct flights, both by departure. Flights with
 * stops come last, by duration.
 */
export const sortAsRecommended = (legs: readonly Leg[]): Leg[] => {
  const isPreferredCarrier = (leg: Leg) =>
    ([QV, DELTA] as (string | null)[]).includes(getOperatingCarrier(leg));
  const byStops = sort(
    legs,
    (a, b) =>
      getConnectionsDiff(a, b) || Number(isPreferredCarrier(b)) - Number(isPreferredCarrier(a)),
  );
  const [direct, connecting] = divideArrayBy(byStops, (leg) => leg.getConnectionsQty() === 0);
  const [operatedByQV, others] = divideArrayBy(direct, (leg) => getOperatingCarrier(leg) === QV);
  return [
    ...sort(operatedByQV, getDepartureDiff),
    ...sort(others, getDepartureDiff),
    ...sort(connecting, getFlightTimeDiff),
  ];
};

/** Compares only the time of day, not the date. */
const getClockDiff = (a: Leg, b: Leg) =>
  compareTexts(
    getDepartureDateTime(a).split('T')[1] ?? '',
    getDepartureDateTime(b).split('T')[1] ?? '',
  );

const comparators = {
  nonStop: getConnectionsDiff,
  arrivalTime: (a: Leg, b: Leg) => compareTexts(getArrivalDateTime(a), getArrivalDateTime(b)),
  departureTime: getClockDiff,
} satisfies Record<string, (a: Leg, b: Leg) => number>;

export type LegSortOrder = keyof typeof comparators;

export const sortLegs = (legs: readonly Leg[], order: LegSortOrder): Leg[] =>
  sort(legs, comparators[order]);
