import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import { DAY_NUMBER_MONTH } from '#/models/cart/dateFormats';
import type { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import type { WallClock } from '#/models/trips/dates';
import { describeTime } from '#/models/trips/flightTimes';
import type { SegmentStatusUIModel } from '#/models/trips/SegmentStatusUIModel';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';

import { nameCity } from './describeRoute';
import { showPlace } from './segmentStatus';

/** "QV 108" */
export const nameFlight = (segment?: SegmentUIModel): string =>
  segment ? `${segment.marketingCarrier} ${segment.marketingFlightCode}` : '';

interface Options {
  airports: AirportsMapUIModel;
  status?: TranslationKey;
  storefront: string;
  language: string;
}

const { get } = TranslateManager;

/** "Terminal 1, Gate 12", as far as it is known. */
const describePlace = (terminal?: string, gate?: string): string[] => [
  ...(showPlace(terminal) === '-'
    ? []
    : [get('NATIVE_FLIGHT_STATUS_TERMINAL', { terminal: showPlace(terminal) })]),
  ...(showPlace(gate) === '-' ? [] : [get('NATIVE_FLIGHT_STATUS_GATE', { gate: showPlace(gate) })]),
];

/**
 * "QV 108, On time, Dec 22. Leaves Mérida at 10:00, Terminal 1, Gate 12. Arrives in Cancún at 11:05." A delayed
 * flight is told with its new times.
 */
export const describeSegment = (
  leg: SegmentStatusUIModel,
  { airports, status, ...market }: Options,
): string => {
  const { segment } = leg;
  const { departureAirport, arrivalAirport, departureDateTime, arrivalDateTime } = segment;
  const date = departureDateTime
    ?.locale(market.language)
    .format(DAY_NUMBER_MONTH[market.storefront]);
  const read = (planned?: WallClock, expected?: WallClock): string => {
    const { time, newTime } = describeTime({ status: leg.status, planned, expected }, market);
    return newTime ?? time;
  };
  const leaves = get('NATIVE_A11Y_FLIGHT_LEAVES', {
    city: nameCity(airports, departureAirport),
    time: read(departureDateTime, leg.estimatedDepartureTime),
  });
  const arrives = get('NATIVE_A11Y_FLIGHT_ARRIVES', {
    city: nameCity(airports, arrivalAirport),
    time: read(arrivalDateTime, leg.estimatedArrivalTime),
  });
  return [
    [nameFlight(segment), status && get(status), date],
    [leaves, ...describePlace(leg.boardingTerminal, leg.boardingGate)],
    [arrives, ...describePlace(leg.arrivalTerminal, leg.arrivalGate)],
  ]
    .map((parts) => `${parts.filter(Boolean).join(', ')}.`)
    .join(' ');
};
