import { handleFormat } from '#/config/dates';
import type { Market } from '#/config/Market';

import type { BookedLegUIModel } from './BookedLegUIModel';
import { getExpectedDeparture } from './boardingTexts';
import { getNow, toInstant, toWallClock, type WallClock } from './dates';
import { getLegDaysDifference } from './legProgress';
import type { LegTimeStatus } from './legTimeStatus';
import { SEGMENT_FLIGHT_STATUS } from './segmentFlightStatus';
import type { SegmentUIModel } from './SegmentUIModel';

/** The flight of the leg that is under way or next. */
export const getActiveFlight = (
  leg: BookedLegUIModel,
  times: Pick<LegTimeStatus, 'activeSegment'> | undefined,
): SegmentUIModel | undefined => leg.segments[times?.activeSegment ?? 0] ?? leg.segments[0];

/** The airline tells the live status of a flight in the three days before it departs. */
const HOURS_WITH_STATUS = 72;

/** Whether the live status of a flight can be asked for. One that has left counts. */
export const hasLiveStatus = (flight: SegmentUIModel | undefined): boolean => {
  const { departureDateTime, rawOffset, dstOffset } = flight ?? {};
  if (!departureDateTime) return false;
  const departure = toInstant(departureDateTime, rawOffset, dstOffset);
  return departure.diff(getNow(), 'hour', true) <= HOURS_WITH_STATUS;
};

/** A time as a card shows it. */
export interface ShownTime {
  /** Empty where nobody knows. */
  time: string;
  /** What is expected now, with its day where that is another one. */
  estimatedTime?: string;
}

/** Which time of a flight to show by its status, for departures and arrivals; nothing for an unknown status. */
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

/** "Thu, Dec 24", "jue. 24 dic" */
export const formatDay = (time: WallClock | undefined, language: string): string =>
  time?.locale(language).format(language === 'en' ? 'ddd, MMM D' : 'ddd D MMM') ?? '';

/** The day on which a leg leaves, as it stands now: a late one may do so on the day after. */
export const formatDepartureDay = (leg: BookedLegUIModel | undefined, language: string): string => {
  const flight = leg?.segments[0];
  return formatDay(flight && getExpectedDeparture(flight), language);
};

/** The begin or the end of a flight. */
interface FlightEndpoint {
  status?: string;
  planned?: WallClock;
  expected?: WallClock | string | null;
}

/** When a flight departs or arrives, as it stands now: in words, and with its day. */
const toShownTime = ({ status, planned, expected }: FlightEndpoint, market: Market) => {
  const write = (time?: WallClock) => (time ? handleFormat({ date: time, ...market }) : '');
  const expectedAt = toWallClock(expected);
  const scheduled = write(planned);
  const estimated = write(expectedAt);
  const { time, estimatedTime } = getShownTime(status, { estimated, scheduled }) ?? {
    time: scheduled,
  };
  // A late flight may leave on the day after.
  const isMoved = estimatedTime && expectedAt && planned && !expectedAt.isSame(planned, 'day');
  const expectation = isMoved
    ? `${formatDay(expectedAt, market.language)}, ${estimatedTime}`
    : estimatedTime;
  const shown: ShownTime =
    expectation && expectation !== time ? { time, estimatedTime: expectation } : { time };
  // Once it is in the air, it has done so.
  const at = expectedAt && !estimatedTime && time === estimated ? expectedAt : planned;
  return { shown, at, isDated: Boolean(isMoved) };
};

export interface ShownTimes {
  departure: ShownTime;
  arrival: ShownTime;
  /** Both go by the times that are shown first. */
  leavesAt?: WallClock;
  /** How many days after its departure it arrives. */
  plusDays: number;
  /** The same for who hears of the new times alone, some with their day. */
  accessiblePlusDays: number;
}

/** Nobody calls it late, but it does not keep to its plan either. */
const isEarly = ({ status, planned, expected }: FlightEndpoint): boolean =>
  status === SEGMENT_FLIGHT_STATUS.ON_TIME &&
  (toWallClock(expected)?.isBefore(planned ?? null) ?? false);

/** When a flight, or several in a row, departs and arrives, as it stands now. */
export const getShownTimes = (
  start: FlightEndpoint,
  end: FlightEndpoint,
  market: Market,
): ShownTimes => {
  const moved = { status: SEGMENT_FLIGHT_STATUS.DELAYED };
  const departure = toShownTime({ ...start, ...(isEarly(start) && moved) }, market);
  const hasMovedEnd = isEarly(start) || isEarly(end);
  const arrival = toShownTime({ ...end, ...(hasMovedEnd && moved) }, market);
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
