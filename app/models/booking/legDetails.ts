import { dayjs } from '#/config/dates';

import type { BookingSegmentUIModel } from './BookingSegmentUIModel';
import type { Leg } from './Leg';
import { AIRCRAFT_MODEL_BY_TYPE } from '../trips/aircraftModelByType';
import { getOperatorLabel } from '../trips/getOperatorLabel';

/** Terminals are shown only for this airport, because they are far apart. */
const LARGE_AIRPORT = 'MEX';

interface ConnectionCity {
  city: string | null;
  terminal: string | null;
}

export interface LegDetails {
  departsAt: string;
  arrivesAt: string;
  arrivalDayOffset: number;
  departureCity: string | null;
  arrivalCity: string | null;
  departureTerminal: string | null;
  arrivalTerminal: string | null;
  connectionsCities: readonly ConnectionCity[];
  terminalChange: readonly string[] | null;
  airportChange: { from: string | null; to: string | null } | null;
  stops: number;
  connectionMinutes: number;
  travelMinutes: number;
  airplaneType: string;
  operatedBy?: string;
}

type Segment = BookingSegmentUIModel;

const formatTerminal = (airport?: string | null, terminal?: string | null): string | null =>
  airport === LARGE_AIRPORT && terminal ? `T${terminal}` : null;

/** Returns the airports of all stops, including those of technical stops. */
export const getConnectionsCities = (segments: readonly Segment[]): ConnectionCity[] => {
  const createConnectionCity = (
    city?: string | null,
    terminal?: string | null,
  ): ConnectionCity => ({
    city: city ?? null,
    terminal: city === LARGE_AIRPORT ? (terminal ?? null) : null,
  });
  return segments.flatMap((segment, index) => [
    ...(index > 0
      ? [createConnectionCity(segment.departureAirport, segment.departureTerminal)]
      : []),
    ...segment.thruFlightStopsSegments
      .slice(1)
      .map((stop) => createConnectionCity(stop.departureAirportCode, stop.departureTerminal)),
  ]);
};

const getTerminalChange = (segments: readonly Segment[]): string[] | null => {
  const terminals: string[] = [];
  let arrivedAt: string | null = null;
  for (const segment of segments) {
    const leavesFrom = formatTerminal(segment.departureAirport, segment.departureTerminal);
    if (leavesFrom && arrivedAt && leavesFrom !== arrivedAt) terminals.push(leavesFrom);
    const landsAt = formatTerminal(segment.arrivalAirport, segment.arrivalTerminal);
    if (landsAt) {
      arrivedAt = landsAt;
      terminals.push(landsAt);
    }
  }
  return terminals.length > 1 ? terminals : null;
};

const getAirportChange = (segments: readonly Segment[]): LegDetails['airportChange'] => {
  for (const [index, { departureAirport: to }] of segments.slice(1).entries()) {
    const from = segments[index]!.arrivalAirport;
    if (from !== to) return { from, to };
  }
  return null;
};

const sum = (numbers: readonly (number | null | undefined)[]): number =>
  numbers.reduce<number>((total, number) => total + (number ?? 0), 0);

export const getLegDetails = (leg: Leg): LegDetails => {
  const segments = leg.segments?.collection ?? [];
  const [first, last] = [segments[0], segments.at(-1)];
  const departsAt = first?.departureDateTime ?? '';
  const arrivesAt = last?.arrivalDateTime ?? '';
  return {
    departsAt,
    arrivesAt,
    arrivalDayOffset: dayjs(arrivesAt.slice(0, 10)).diff(departsAt.slice(0, 10), 'day'),
    departureCity: first?.departureAirport ?? null,
    arrivalCity: last?.arrivalAirport ?? null,
    departureTerminal: formatTerminal(first?.departureAirport, first?.departureTerminal),
    arrivalTerminal: formatTerminal(last?.arrivalAirport, last?.arrivalTerminal),
    connectionsCities: segments.length > 1 ? getConnectionsCities(segments) : [],
    terminalChange: getTerminalChange(segments),
    airportChange: getAirportChange(segments),
    stops: leg.getConnectionsQty(),
    connectionMinutes: sum(
      segments.flatMap((segment) => [
        segment.layoverToNextSegmentsInMinutes,
        ...segment.thruFlightStopsSegments.map(({ stopDuration }) => stopDuration),
      ]),
    ),
    travelMinutes: leg.segments?.totalFlightTimeInMinutes ?? 0,
    airplaneType: segments
      .filter((segment) => !segment.isTJXSegment())
      .map(({ aircraftType }) => AIRCRAFT_MODEL_BY_TYPE[aircraftType ?? ''] ?? aircraftType)
      .join(' • '),
    operatedBy: getOperatorLabel(segments),
  };
};
