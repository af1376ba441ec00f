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

/** Whether the trip is so old that it can go: ten days and an hour after its arrival. */
export const hasLandedMoreThanTenDaysBeforeNow = (leg: BookedLegUIModel): boolean => {
  const end = getArrivalMoment(leg)
    ?.add(1, 'hour')
    .add(10 * 24, 'hour');
  return end !== undefined && !getNow().isBefore(end);
};

/** Whether the first aircraft has left; a late one has not, whatever the timetable says. */
const isFirstSegmentFlown = (leg: BookedLegUIModel): boolean =>
  leg.flightStatus === SEGMENT_FLIGHT_STATUS.FLOWN ||
  leg.flightStatus === SEGMENT_FLIGHT_STATUS.ARRIVED ||
  (getExpectedDepartureMoment(leg)?.isBefore(getNow()) ?? false);

export const getHasLegTakenOfOrFlown = (leg: BookedLegUIModel): boolean =>
  leg.isLegFlown || isFirstSegmentFlown(leg);

/** Whether the flight leaves within so many minutes, or has left. */
const leavesWithin = (minutes: number, flight: SegmentUIModel): boolean =>
  getFlightDeparture(flight)?.subtract(minutes, 'minute').isBefore(getNow()) ?? false;

/**
 * The place of the flight that the traveller boards next or is on. Who has landed halfway looks for the next gate,
 * however long it is until then; the way over the border bridge has none. Nobody boards before the flight ahead of
 * it has left, however late that is, nor a flight that leaves without them.
 */
export const getActiveSegment = (leg: BookedLegUIModel): number => {
  const [missed] = getMissedFlights(leg.segments);
  const segments = missed ? leg.segments.slice(0, leg.segments.indexOf(missed)) : leg.segments;
  const begun = segments.findLastIndex(
    (segment, place) =>
      !segment.isTJXSegment() &&
      leavesWithin(BOARDING_BEFORE_DEPARTURE_IN_MINUTES, segment) &&
      segments.slice(0, place).every((each) => !each.isCanceled() && leavesWithin(0, each)),
  );
  const next = segments.findIndex((segment, place) => place > begun && !segment.isTJXSegment());
  const current = segments[begun];
  const isOver = !current || getCurrentFlightStatus(current) === SEGMENT_FLIGHT_STATUS.ARRIVED;
  return Math.max(isOver && next !== -1 ? next : begun, 0);
};

/** Whether the leg arrived, or was to arrive, at least two hours ago. */
export const hasEndedLongAgo = (leg: BookedLegUIModel): boolean =>
  getExpectedArrivalMoment(leg)?.add(2, 'hour').isAfter(getNow()) !== true;

/**
 * From less than eight days before its departure until two hours after its arrival, however late. Whoever could not
 * take a flight that they have paid finds it there until they have chosen another one.
 */
export const getShouldBeVisibleInHome = (
  { reservationStatus }: Pick<PNRUIModel, 'reservationStatus'>,
  leg: BookedLegUIModel,
): boolean => {
  const departure = getDepartureMoment(leg);
  const isNear = departure !== undefined && departure.diff(getNow(), 'day') < 8;
  return isNear && (!hasEndedLongAgo(leg) || (leg.needsRebooking && isPaidPNR(reservationStatus)));
};

/** Whether the leg is the one that somebody takes next, or is on: one that they have lost counts on its day only. */
export const isCurrentOrUpcoming = (leg: BookedLegUIModel): boolean =>
  !hasLanded(leg) && !hasEndedLongAgo(leg);

const isFlightStatus = (status: string | undefined): status is SegmentFlightStatus =>
  status !== undefined && status in SEGMENT_FLIGHT_STATUS;

const getFlightDeparture = (flight: SegmentUIModel): Dayjs | undefined => {
  const departure = getExpectedDeparture(flight);
  return departure && toInstant(departure, flight.rawOffset, flight.dstOffset);
};

/** So long after its departure a flight has left, although nobody could tell the device: on board there is no network. */
const ASSUMED_DEPARTURE_DELAY_MINUTES = 20;

/** How a flight stands by the first of these that tells it, and by the clock. It is on time as long as nobody says otherwise. */
const deriveFlightStatus = (
  flight: SegmentUIModel | undefined,
  ...told: (string | undefined)[]
): SegmentFlightStatus => {
  const { ARRIVED, CANCELLED, ON_TIME } = SEGMENT_FLIGHT_STATUS;
  const status = told.find(isFlightStatus) ?? ON_TIME;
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

/**
 * Whether the last flight of the leg has left with its travellers. Until then a pass is needed, on the way too, and also
 * past the time that was told last: a phone without network does not hear that its flight is late.
 */
export const hasLastFlightLeft = (leg: BookedLegUIModel): boolean => {
  const flight = leg.lastFlight;
  if (leg.needsRebooking) return false;
  if (!flight?.departureDateTime || hasLanded(leg)) return true;
  const status = getCurrentFlightStatus(flight);
  return status === SEGMENT_FLIGHT_STATUS.FLOWN || status === SEGMENT_FLIGHT_STATUS.ARRIVED;
};

/** The live status of the leg's flight at this place; where that has none, what is known of the leg. */
export const getLegFlightStatus = (
  leg: BookedLegUIModel,
  segmentIndex: number,
): SegmentFlightStatus => {
  const flight = leg.segments[segmentIndex];
  return deriveFlightStatus(flight, flight?.flightStatus, leg.flightStatus);
};

/** How a card says that a flight stands. */
export type ShownStatus = SegmentFlightStatus | 'BOARDING';

/** The same for a card, which also tells that the flight boards. */
export const getShownStatus = (leg: BookedLegUIModel, segmentIndex = 0): ShownStatus => {
  const status = getLegFlightStatus(leg, segmentIndex);
  const flight = leg.segments[segmentIndex];
  const departure = flight && getFlightDeparture(flight);
  const { CANCELLED, FLOWN, ARRIVED } = SEGMENT_FLIGHT_STATUS;
  if (!departure || status === CANCELLED || status === FLOWN || status === ARRIVED) return status;
  const boarding = departure.subtract(getBoardingMinutes(flight), 'minute');
  return boarding.isBefore(getNow()) ? 'BOARDING' : status;
};

/** How many calendar days after its departure a flight arrives. */
export const getLegDaysDifference = (departure: WallClock, arrival: WallClock): number =>
  arrival.startOf('day').diff(departure.startOf('day'), 'day');
