import type { Dayjs } from 'dayjs';

import type { BookedLegUIModel } from './BookedLegUIModel';
import { getDelay } from './connections';
import { getNow, toInstant, toWallClock } from './dates';

/** The moment at which the first aircraft of the leg is to depart. */
export const getDepartureMoment = ({ firstFlight }: BookedLegUIModel): Dayjs | undefined => {
  const { departureDateTime, rawOffset, dstOffset } = firstFlight ?? {};
  return departureDateTime && toInstant(departureDateTime, rawOffset, dstOffset);
};

/** The moment at which the leg is to arrive. */
export const getArrivalMoment = (leg: BookedLegUIModel): Dayjs | undefined =>
  leg.arrivalDateTime && toInstant(leg.arrivalDateTime, leg.arrivalRawOffset, leg.arrivalDstOffset);

/** The moment at which the leg departs as it stands now, late or early. */
export function getExpectedDepartureMoment(leg: BookedLegUIModel): Dayjs | undefined {
  const estimated = toWallClock(leg.estimatedDepartureTime);
  return estimated?.isValid()
    ? toInstant(estimated, leg.rawOffset, leg.dstOffset)
    : getDepartureMoment(leg);
}

/** The moment at which the leg arrives, with the delay that its last flight has or gains on the way. */
export function getExpectedArrivalMoment(leg: BookedLegUIModel): Dayjs | undefined {
  const last = leg.lastFlight;
  const delay = Math.max(
    0,
    getDelay(last?.departureDateTime, last?.estimatedDepartureTime),
    getDelay(last?.arrivalDateTime, last?.estimatedArrivalTime),
  );
  return getArrivalMoment(leg)?.add(delay, 'minute');
}

/** Whole hours until the leg departs; less than a whole one counts as none. */
export const getHoursToDeparture = (leg: BookedLegUIModel): number =>
  getDepartureMoment(leg)?.diff(getNow(), 'hour') ?? 0;
