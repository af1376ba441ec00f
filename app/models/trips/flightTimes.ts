import { handleFormat } from '#/config/dates';

import type { BookedLegUIModel } from './BookedLegUIModel';
import { getNow, toInstant, toWallClock, type WallClock } from './dates';
import { getLegDaysDifference } from './legProgress';
import type { LegTimeStatus } from './legTimeStatus';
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

/** A time as a card shows it: the old one too when it has changed. */
export interface ShownTime {
  time: string;
  newTime?: string;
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
      return { time: scheduled, newTime: estimated };
    default:
      return undefined;
  }
}

/** Where and in which language a time is read. */
export interface Market {
  storefront: string;
  language: string;
}

/** "Thu, Dec 24", "jue. 24 dic" */
export const describeDay = (time: WallClock | undefined, language: string): string =>
  time?.locale(language).format(language === 'en' ? 'ddd, MMM D' : 'ddd D MMM') ?? '';

/** The begin or the end of a flight. */
interface End {
  status?: string;
  planned?: WallClock;
  expected?: WallClock | string | null;
}

/** When a flight departs or arrives, as it stands now. */
const describeTime = ({ status, planned, expected }: End, market: Market): ShownTime => {
  const write = (time?: WallClock) => (time ? handleFormat({ date: time, ...market }) : '');
  const scheduled = write(planned);
  const estimated = write(toWallClock(expected));
  const { time, newTime } = getShownTime(status, { estimated, scheduled }) ?? { time: scheduled };
  return newTime && newTime !== time ? { time, newTime } : { time };
};

interface ShownWay {
  departure: ShownTime;
  arrival: ShownTime;
  /** A late flight may leave on the day after. */
  leavesAt?: WallClock;
  /** How many days after its departure it arrives. */
  plusDays: number;
}

/** When a flight, or several in a row, departs and arrives, as it stands now. */
export const describeWay = (start: End, end: End, market: Market): ShownWay => {
  const departure = describeTime(start, market);
  const arrival = describeTime(end, market);
  const leavesAt = departure.newTime ? toWallClock(start.expected) : start.planned;
  const arrivesAt = arrival.newTime ? toWallClock(end.expected) : end.planned;
  const plusDays = leavesAt && arrivesAt ? getLegDaysDifference(leavesAt, arrivesAt) : 0;
  return { departure, arrival, leavesAt, plusDays };
};
