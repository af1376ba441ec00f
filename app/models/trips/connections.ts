import connections from '#/static/seeds/connections.json';

import { toWallClock, type WallClock, formatWallClock } from './dates';
import type { SegmentUIModel } from './SegmentUIModel';

/** Returns the delay in minutes. It is negative if the flight is early. */
export const getDelay = (planned?: WallClock, expected?: string): number => {
  const minutes = toWallClock(expected)?.diff(planned, 'minute') ?? 0;
  return Number.isNaN(minutes) ? 0 : minutes;
};

const MINUTES_TO_TRAIN = 15;

/**
 * True if the train between the terminals in Mexico City still runs when a traveler who lands at
 * this local time reaches it. The texts about the train name its hours, too.
 */
export const isTerminalTrainRunning = (landsAt?: WallClock | string | null): boolean => {
  const hour = toWallClock(landsAt)?.add(MINUTES_TO_TRAIN, 'minute').hour() ?? 12;
  return hour >= 5 && hour < 23;
};

export const applyDelayToBridgeWalk = (
  walk: SegmentUIModel,
  flightBefore?: SegmentUIModel,
): SegmentUIModel => {
  const delay = getDelay(flightBefore?.arrivalDateTime, flightBefore?.estimatedArrivalTime);
  if (!walk.isTJXSegment() || delay === 0) return walk;
  const addDelay = (time?: WallClock) => formatWallClock(time?.add(delay, 'minute'));
  return walk.change({
    flightStatus: flightBefore?.flightStatus,
    estimatedDepartureTime: addDelay(walk.departureDateTime),
    estimatedArrivalTime: addDelay(walk.arrivalDateTime),
  });
};

/**
 * Returns the time between two consecutive flights, including delays. It is 0 if the traveler
 * misses the second one.
 */
export const getConnectionMinutes = (flight: SegmentUIModel, next: SegmentUIModel): number => {
  const planned = flight.layoverToNextSegmentsInMinutes ?? 0;
  const arrivesLate = getDelay(flight.arrivalDateTime, flight.estimatedArrivalTime);
  const leavesLate = getDelay(next.departureDateTime, next.estimatedDepartureTime);
  return Math.max(0, planned - arrivesLate + leavesLate);
};

/** A traveler who changes terminals takes the train and goes through security again. */
const getShortestCatchableMinutes = (flight: SegmentUIModel, next: SegmentUIModel): number => {
  const { arrivalTerminal } = flight;
  const { boardingTerminal } = next;
  const changesTerminal =
    arrivalTerminal && boardingTerminal && arrivalTerminal !== boardingTerminal;
  return changesTerminal
    ? connections.missedWithTerminalChangeBelowInMinutes
    : connections.missedBelowInMinutes;
};

/**
 * Returns the flights that leave too soon after the previous one has landed. The walk across the
 * border bridge cannot be missed.
 */
export const getMissedFlights = (segments: readonly SegmentUIModel[]): SegmentUIModel[] =>
  segments.filter((flight, index) => {
    const previous = segments[index - 1];
    const isWalk = flight.isTJXSegment() || previous?.isTJXSegment();
    if (!previous?.layoverToNextSegmentsInMinutes || isWalk) return false;
    return getConnectionMinutes(previous, flight) < getShortestCatchableMinutes(previous, flight);
  });
