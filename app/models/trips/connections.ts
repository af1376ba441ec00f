import connections from '#/static/seeds/connections.json';

import { toWallClock, type WallClock, writeWallClock } from './dates';
import type { SegmentUIModel } from './SegmentUIModel';

/** How many minutes later than planned; fewer than none where it is earlier. */
export const getDelay = (planned?: WallClock, expected?: string): number => {
  const minutes = toWallClock(expected)?.diff(planned, 'minute') ?? 0;
  return Number.isNaN(minutes) ? 0 : minutes;
};

/** The way over the bridge with its times as they stand now: it begins as late as the flight before it lands. */
export const applyDelayToBridgeWalk = (
  walk: SegmentUIModel,
  before?: SegmentUIModel,
): SegmentUIModel => {
  const delay = getDelay(before?.arrivalDateTime, before?.estimatedArrivalTime);
  if (!walk.isTJXSegment() || delay === 0) return walk;
  const move = (time?: WallClock) => writeWallClock(time?.add(delay, 'minute'));
  return walk.change({
    flightStatus: before?.flightStatus,
    estimatedDepartureTime: move(walk.departureDateTime),
    estimatedArrivalTime: move(walk.arrivalDateTime),
  });
};

/** The minutes between two flights in a row, as both stand now: none for who misses the second one. */
export const getConnectionMinutes = (flight: SegmentUIModel, next: SegmentUIModel): number => {
  const planned = flight.layoverToNextSegmentsInMinutes ?? 0;
  const arrivesLate = getDelay(flight.arrivalDateTime, flight.estimatedArrivalTime);
  const leavesLate = getDelay(next.departureDateTime, next.estimatedDepartureTime);
  return Math.max(0, planned - arrivesLate + leavesLate);
};

/** The flights that leave too soon after the one ahead of them has landed. The bridge waits for everybody. */
export const getMissedFlights = (segments: readonly SegmentUIModel[]): SegmentUIModel[] =>
  segments.filter((flight, place) => {
    const before = segments[place - 1];
    const isWalk = flight.isTJXSegment() || before?.isTJXSegment();
    if (!before?.layoverToNextSegmentsInMinutes || isWalk) return false;
    return getConnectionMinutes(before, flight) < connections.missedBelowInMinutes;
  });
