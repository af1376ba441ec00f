import { getFlightLabels } from '#/components/trip/getFlightLabels';
import type { Market } from '#/config/Market';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import { DAY_NUMBER_MONTH } from '#/models/cart/dateFormats';
import type { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import { getShownTimes } from '#/models/trips/flightTimes';
import type { SegmentStatusUIModel } from '#/models/trips/SegmentStatusUIModel';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';

import { getCityName } from './describeRoute';
import { formatTerminalOrGate } from './segmentStatus';

export const formatFlightNumber = (segment?: SegmentUIModel): string =>
  segment ? `${segment.marketingCarrier} ${segment.marketingFlightCode}` : '';

interface Options extends Market {
  airports: AirportsMapUIModel;
  status?: TranslationKey;
}

const { get } = TranslateManager;

const getTerminalAndGateTexts = (terminal?: string, gate?: string): string[] => [
  ...(formatTerminalOrGate(terminal) === '-'
    ? []
    : [get('NATIVE_FLIGHT_STATUS_TERMINAL', { terminal: formatTerminalOrGate(terminal) })]),
  ...(formatTerminalOrGate(gate) === '-'
    ? []
    : [get('NATIVE_FLIGHT_STATUS_GATE', { gate: formatTerminalOrGate(gate) })]),
];

export const getFlightSchedule = (leg: SegmentStatusUIModel, market: Market) => {
  const { status, segment, estimatedDepartureTime, estimatedArrivalTime } = leg;
  const times = getShownTimes(
    { status, planned: segment.departureDateTime, expected: estimatedDepartureTime },
    { status, planned: segment.arrivalDateTime, expected: estimatedArrivalTime },
    market,
  );
  const day = times.leavesAt?.locale(market.language).format(DAY_NUMBER_MONTH[market.storefront]);
  return { ...times, day };
};

/**
 * Returns "QV 108, On time, Dec 22. Leaves Mérida at 10:00, Terminal 1, Gate 12. Arrives in Cancún
 * at 11:05." for screen readers. A delayed flight has its new times.
 */
export const getSegmentLabel = (
  leg: SegmentStatusUIModel,
  { airports, status, ...market }: Options,
): string => {
  const { segment } = leg;
  const schedule = getFlightSchedule(leg, market);
  const { leaves, arrives } = getFlightLabels(schedule, {
    from: getCityName(airports, segment.departureAirport),
    to: getCityName(airports, segment.arrivalAirport),
  });
  return [
    [formatFlightNumber(segment), status && get(status), schedule.day],
    [leaves, ...getTerminalAndGateTexts(leg.boardingTerminal, leg.boardingGate)],
    [arrives, ...getTerminalAndGateTexts(leg.arrivalTerminal, leg.arrivalGate)],
  ]
    .map((parts) => `${parts.filter(Boolean).join(', ')}.`)
    .join(' ');
};
