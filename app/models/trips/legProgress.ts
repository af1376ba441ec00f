import type { Dayjs } from 'dayjs';

import type { BookedLegUIModel } from './BookedLegUIModel';
import { getExpectedDeparture, getBoardingMinutes } from './boardingTexts';
import { getMissedFlights } from './connections';
import { getNow, toInstant, toWallClock, type WallClock } from './dates';
import {
  getArrivalMoment,
  getDepartureMoment,
  getExpectedArrivalMoment,
  getExpectedDepartureMoment,
} from './legMoments';
import { isPaidPNR } from './onHold';
import type { PNRUIModel } from './PNRUIModel';
import { SEGMENT_FLIGHT_STATUS, type SegmentFlightStatus } from './segmentFlightStatus';
import type { SegmentUIModel } from './SegmentUIModel';

const BOARDING_BEFORE_DEPARTURE_IN_MINUTES = 30;

export const hasLanded = (leg: BookedLegUIModel): boolean => leg.isLegFlown;

export const hadAllLegsLanded = (legs: readonly BookedLegUIModel[]): boolean =>
  legs.every(hasLanded);

/**
 * True if the trip was fetched after its last landing. Until then, a trip must not count as over:
 * its flights may have been moved to a later day.
 */
export const isFetchedAfterLanding = (pnr: PNRUIModel): boolean => {
  const lastLeg = pnr.getAllLegs().at(-1);
  return !(lastLeg && pnr.updatedTime?.isBefore(getExpectedArrivalMoment(lastLeg)));
};

/** The device removes a trip ten days and one hour after its arrival. */
export const hasLandedMoreThanTenDaysBeforeNow = (leg: BookedLegUIModel): boolean => {
  const end = getArrivalMoment(leg)
    ?.add(1, 'hour')
    .add(10 * 24, 'hour');
  return end !== undefined && !getNow().isBefore(end);
};

const isFirstSegmentFlown = (leg: BookedLegUIModel): boolean =>
  leg.flightStatus === SEGMENT_FLIGHT_STATUS.FLOWN ||
  leg.flightStatus === SEGMENT_FLIGHT_STATUS.ARRIVED ||
  (getExpectedDepartureMoment(leg)?.isBefore(getNow()) ?? false);

export const getHasLegTakenOfOrFlown = (leg: BookedLegUIModel): boolean =>
  leg.isLegFlown || isFirstSegmentFlown(leg);

/** Also true for a flight that has left. */
const leavesWithin = (minutes: number, flight: SegmentUIModel): boolean =>
  getFlightDeparture(flight)?.subtract(minutes, 'minute').isBefore(getNow()) ?? false;

/**
 * Returns the index of the flight that the traveler is on, or boards next. After landing at a
 * connection, this is the next flight, however long the layover is. A flight cannot be active
 * before the previous one has left, nor if the traveler has missed it. A walk across the border
 * bridge is never active.
 */
export const getActiveSegment = (leg: BookedLegUIModel): number => {
  const [missed] = getMissedFlights(leg.segments);
  const segments = missed ? leg.segments.slice(0, leg.segments.indexOf(missed)) : leg.segments;
  const currentIndex = segments.findLastIndex(
    (segment, index) =>
      !segment.isTJXSegment() &&
      leavesWithin(BOARDING_BEFORE_DEPARTURE_IN_MINUTES, segment) &&
      segments
        .slice(0, index)
        .every((previous) => !previous.isCanceled() && leavesWithin(0, previous)),
  );
  const nextIndex = segments.findIndex(
    (segment, index) => index > currentIndex && !segment.isTJXSegment(),
  );
  const current = segments[currentIndex];
  const isOver = !current || getCurrentFlightStatus(current) === SEGMENT_FLIGHT_STATUS.ARRIVED;
  return Math.max(isOver && nextIndex !== -1 ? nextIndex : currentIndex, 0);
};

export const hasEndedLongAgo = (leg: BookedLegUIModel): boolean =>
  getExpectedArrivalMoment(leg)?.add(2, 'hour').isAfter(getNow()) !== true;

/**
 * True from less than eight days before the departure until two hours after the arrival, including
 * delays. A paid leg with a canceled or missed flight stays until the travelers have selected
 * another flight.
 */
export const getShouldBeVisibleInHome = (
  { reservationStatus }: Pick<PNRUIModel, 'reservationStatus'>,
  leg: BookedLegUIModel,
): boolean => {
  const departure = getDepartureMoment(leg);
  const isNear = departure !== undefined && departure.diff(getNow(), 'day') < 8;
  return isNear && (!hasEndedLongAgo(leg) || (leg.needsRebooking && isPaidPNR(reservationStatus)));
};

/** A leg with a canceled or missed flight counts until two hours after its arrival time. */
export const isCurrentOrUpcoming = (leg: BookedLegUIModel): boolean =>
  !hasLanded(leg) && !hasEndedLongAgo(leg);

const isFlightStatus = (status: string | undefined): status is SegmentFlightStatus =>
  status !== undefined && status in SEGMENT_FLIGHT_STATUS;

const getFlightDeparture = (flight: SegmentUIModel): Dayjs | undefined => {
  const departure = getExpectedDeparture(flight);
  return departure && toInstant(departure, flight.rawOffset, flight.dstOffset);
};

/**
 * So many minutes after its expected departure, a flight counts as departed even without a new
 * status: on board, the device has no network.
 */
const ASSUMED_DEPARTURE_DELAY_MINUTES = 20;

/**
 * Returns the first known status (ON_TIME if there is none), moved on to FLOWN or ARRIVED by the
 * clock: a device without network gets no updates.
 */
const deriveFlightStatus = (
  flight: SegmentUIModel | undefined,
  ...statuses: (string | undefined)[]
): SegmentFlightStatus => {
  const { ARRIVED, CANCELLED, ON_TIME } = SEGMENT_FLIGHT_STATUS;
  const status = statuses.find(isFlightStatus) ?? ON_TIME;
  if (!flight || status === ARRIVED || status === CANCELLED) return status;
  const leftAt = getFlightDeparture(flight);
  if (leftAt?.isAfter(getNow())) return status;
  const time = toWallClock(flight.estimatedArrivalTime) ?? flight.arrivalDateTime;
  const arrival = time && toInstant(time, flight.arrivalRawOffset, flight.arrivalDstOffset);
  if (arrival && !arrival.isAfter(getNow())) return ARRIVED;
  const assumedAt = leftAt?.add(ASSUMED_DEPARTURE_DELAY_MINUTES, 'minute');
  return assumedAt && !assumedAt.isAfter(getNow()) ? SEGMENT_FLIGHT_STATUS.FLOWN : status;
};

const getCurrentFlightStatus = (flight: SegmentUIModel): SegmentFlightStatus =>
  deriveFlightStatus(flight, flight.flightStatus);

const hasFlightLeft = (flight: SegmentUIModel): boolean => {
  const status = getCurrentFlightStatus(flight);
  return status === SEGMENT_FLIGHT_STATUS.FLOWN || status === SEGMENT_FLIGHT_STATUS.ARRIVED;
};

/** Like `hasLastFlightLeft`, waits for some minutes after the last known departure time. */
export const hasFirstFlightLeft = ({ firstFlight }: BookedLegUIModel): boolean =>
  firstFlight !== undefined && hasFlightLeft(firstFlight);

/**
 * True once the travelers no longer need their boarding passes. Waits for some minutes after the
 * last known departure time, because a device without network does not learn of a delay.
 */
export const hasLastFlightLeft = (leg: BookedLegUIModel): boolean => {
  const flight = leg.lastFlight;
  if (leg.needsRebooking) return false;
  return !flight?.departureDateTime || hasLanded(leg) || hasFlightLeft(flight);
};

export const getLegFlightStatus = (
  leg: BookedLegUIModel,
  segmentIndex: number,
): SegmentFlightStatus => {
  const flight = leg.segments[segmentIndex];
  return deriveFlightStatus(flight, flight?.flightStatus, leg.flightStatus);
};

export const hasBoardingBegun = (flight: SegmentUIModel): boolean =>
  getFlightDeparture(flight)?.subtract(getBoardingMinutes(flight), 'minute').isBefore(getNow()) ??
  false;

export type ShownStatus = SegmentFlightStatus | 'BOARDING';

/** Like `getLegFlightStatus`, but also returns BOARDING, which the server does not report. */
export const getShownStatus = (leg: BookedLegUIModel, segmentIndex = 0): ShownStatus => {
  const status = getLegFlightStatus(leg, segmentIndex);
  const flight = leg.segments[segmentIndex];
  const { CANCELLED, FLOWN, ARRIVED } = SEGMENT_FLIGHT_STATUS;
  if (!flight || status === CANCELLED || status === FLOWN || status === ARRIVED) return status;
  return hasBoardingBegun(flight) ? 'BOARDING' : status;
};

export const getLegDaysDifference = (departure: WallClock, arrival: WallClock): number =>
  arrival.startOf('day').diff(departure.startOf('day'), 'day');
