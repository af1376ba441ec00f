import { handleFormat } from '#/config/dates';
import type { Market } from '#/config/Market';

import type { BookedLegUIModel } from './BookedLegUIModel';
import { getNow, toInstant, toWallClock, type WallClock } from './dates';
import { getLegDaysDifference } from './legProgress';
import type { LegTimeStatus } from './legTimeStatus';
import { SEGMENT_FLIGHT_STATUS } from './segmentFlightStatus';
import type { SegmentUIModel } from './SegmentUIModel';

export const getActiveFlight = (
  leg: BookedLegUIModel,
  times: Pick<LegTimeStatus, 'activeSegment'> | undefined,
): SegmentUIModel | undefined => leg.segments[times?.activeSegment ?? 0] ?? leg.segments[0];

/** The server provides the live status of a flight from 72 hours before its departure. */
const HOURS_WITH_STATUS = 72;

/** Also true for a flight that has left. */
export const hasLiveStatus = (flight: SegmentUIModel | undefined): boolean => {
  const { departureDateTime, rawOffset, dstOffset } = flight ?? {};
  if (!departureDateTime) return false;
  const departure = toInstant(departureDateTime, rawOffset, dstOffset);
  return departure.diff(getNow(), 'hour', true) <= HOURS_WITH_STATUS;
};

export interface ShownTime {
  time: string;
  /** The time that is expected now. It contains the date if that differs from the planned one. */
  estimatedTime?: string;
}

export function getShownTime(
  status: string | undefined,
  { estimated, scheduled }: { estimated?: string; scheduled: string },
): ShownTime | undefined {
  switch (status) {
    case 'ARRIVED':
    case 'FLOWN':
    case 'IN_THE_AIR':
    case 'LANDED':
      return { time: estimated || scheduled };
    case 'ON_TIME':
    case 'CANCELED':
    case 'CANCELLED':
      return { time: scheduled };
    case 'DELAYED':
      return { time: scheduled, estimatedTime: estimated };
    default:
      return undefined;
  }
}

export const formatDay = (time: WallClock | undefined, language: string): string =>
  time?.locale(language).format(language === 'en' ? 'ddd, MMM D' : 'ddd D MMM') ?? '';

interface FlightEndpoint {
  status?: string;
  planned?: WallClock;
  expected?: WallClock | string | null;
}

const toShownTime = ({ status, planned, expected }: FlightEndpoint, market: Market) => {
  const formatTime = (time?: WallClock) => (time ? handleFormat({ date: time, ...market }) : '');
  const expectedAt = toWallClock(expected);
  const scheduled = formatTime(planned);
  const estimated = formatTime(expectedAt);
  const { time, estimatedTime } = getShownTime(status, { estimated, scheduled }) ?? {
    time: scheduled,
  };
  const isMoved = estimatedTime && expectedAt && planned && !expectedAt.isSame(planned, 'day');
  const expectation = isMoved
    ? `${formatDay(expectedAt, market.language)}, ${estimatedTime}`
    : estimatedTime;
  const shown: ShownTime =
    expectation && expectation !== time ? { time, estimatedTime: expectation } : { time };
  // After the departure or arrival, the card shows only the actual time.
  const at = expectedAt && !estimatedTime && time === estimated ? expectedAt : planned;
  return { shown, at, isDated: Boolean(isMoved) };
};

export interface ShownTimes {
  departure: ShownTime;
  arrival: ShownTime;
  leavesAt?: WallClock;
  /** Number of days between departure and arrival, by the times that the card shows first. */
  plusDays: number;
  /**
   * Like `plusDays`, but for screen readers, which read only the new times. An additional day is not
   * counted if the date is part of a time.
   */
  accessiblePlusDays: number;
}

/** True if the flight is earlier than planned. The server still reports it as on time. */
const isEarly = ({ status, planned, expected }: FlightEndpoint): boolean =>
  status === SEGMENT_FLIGHT_STATUS.ON_TIME &&
  (toWallClock(expected)?.isBefore(planned ?? null) ?? false);

export const getShownTimes = (
  start: FlightEndpoint,
  end: FlightEndpoint,
  market: Market,
): ShownTimes => {
  const delayedStatus = { status: SEGMENT_FLIGHT_STATUS.DELAYED };
  const departure = toShownTime({ ...start, ...(isEarly(start) && delayedStatus) }, market);
  const hasMovedEnd = isEarly(start) || isEarly(end);
  const arrival = toShownTime({ ...end, ...(hasMovedEnd && delayedStatus) }, market);
  const plusDays = departure.at && arrival.at ? getLegDaysDifference(departure.at, arrival.at) : 0;
  const accessiblePlusDays = arrival.isDated ? 0 : plusDays - (departure.isDated ? 1 : 0);
  return {
    departure: departure.shown,
    arrival: arrival.shown,
    leavesAt: departure.at,
    plusDays,
    accessiblePlusDays,
  };
};
