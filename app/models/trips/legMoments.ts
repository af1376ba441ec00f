import type { Dayjs } from 'dayjs';

import bagDrop from '#/static/seeds/bagDrop.json';

import type { BookedLegUIModel } from './BookedLegUIModel';
import { getDelay } from './connections';
import { getNow, toInstant, toWallClock } from './dates';

/** The planned departure of the first flight. A walk across the border bridge does not count. */
export const getDepartureMoment = ({ firstFlight }: BookedLegUIModel): Dayjs | undefined => {
  const { departureDateTime, rawOffset, dstOffset } = firstFlight ?? {};
  return departureDateTime && toInstant(departureDateTime, rawOffset, dstOffset);
};

export const getArrivalMoment = (leg: BookedLegUIModel): Dayjs | undefined =>
  leg.arrivalDateTime && toInstant(leg.arrivalDateTime, leg.arrivalRawOffset, leg.arrivalDstOffset);

export function getExpectedDepartureMoment(leg: BookedLegUIModel): Dayjs | undefined {
  const estimated = toWallClock(leg.estimatedDepartureTime);
  return estimated?.isValid()
    ? toInstant(estimated, leg.rawOffset, leg.dstOffset)
    : getDepartureMoment(leg);
}

export function getExpectedArrivalMoment(leg: BookedLegUIModel): Dayjs | undefined {
  const last = leg.lastFlight;
  const delay = Math.max(
    0,
    getDelay(last?.departureDateTime, last?.estimatedDepartureTime),
    getDelay(last?.arrivalDateTime, last?.estimatedArrivalTime),
  );
  return getArrivalMoment(leg)?.add(delay, 'minute');
}

export const getHoursToDeparture = (leg: BookedLegUIModel): number =>
  getDepartureMoment(leg)?.diff(getNow(), 'hour') ?? 0;

/** True once the counter no longer accepts bags, and the airline no longer sells them. */
export const isBagDropClosed = (leg: BookedLegUIModel): boolean =>
  getExpectedDepartureMoment(leg)
    ?.subtract(bagDrop.minutesBeforeDeparture, 'minute')
    .isBefore(getNow()) ?? false;
