import type { BookedLegUIModel } from './BookedLegUIModel';
import { getDeviceWallClock, getNow, type WallClock } from './dates';
import { LEG_CHECKIN_STATUS } from './legCheckinStatus';
import { getArrivalMoment, getExpectedDepartureMoment } from './legMoments';
import type { Reservation } from './Reservation';
import { SEGMENT_FLIGHT_STATUS, type SegmentFlightStatus } from './segmentFlightStatus';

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
export const isFirstSegmentFlown = (leg: BookedLegUIModel): boolean =>
  leg.flightStatus === SEGMENT_FLIGHT_STATUS.FLOWN ||
  leg.flightStatus === SEGMENT_FLIGHT_STATUS.ARRIVED ||
  (getExpectedDepartureMoment(leg)?.isBefore(getNow()) ?? false);

export const getHasLegTakenOfOrFlown = (leg: BookedLegUIModel): boolean =>
  leg.isLegFlown || isFirstSegmentFlown(leg);

export const isBoarding = (leg: BookedLegUIModel): boolean => {
  if (getHasLegTakenOfOrFlown(leg)) return false;
  const boarding = getExpectedDepartureMoment(leg)?.subtract(
    BOARDING_BEFORE_DEPARTURE_IN_MINUTES,
    'minute',
  );
  return (
    leg.checkinStatus === LEG_CHECKIN_STATUS.BOARDING || (boarding?.isBefore(getNow()) ?? false)
  );
};

export const isOldFlight = (_pnr: Reservation, leg: BookedLegUIModel): boolean => hasLanded(leg);

/** Whether the clocks of the airports put the device's clock between departure and arrival. */
export const getIsLegFlying = ({
  departureDateTime,
  arrivalDateTime,
}: Pick<BookedLegUIModel, 'departureDateTime' | 'arrivalDateTime'>): boolean => {
  const time = getDeviceWallClock();
  return Boolean(departureDateTime?.isBefore(time) && arrivalDateTime?.isAfter(time));
};

/** The place of the flight that the traveller boards next or is on; 0 before the journey. */
export const getActiveSegment = ({ segmentCollection }: BookedLegUIModel): number => {
  const time = getDeviceWallClock();
  const lastBegun = segmentCollection.segments.findLastIndex(({ segment }) =>
    segment.departureDateTime
      ?.subtract(BOARDING_BEFORE_DEPARTURE_IN_MINUTES, 'minute')
      .isBefore(time),
  );
  return Math.max(lastBegun, 0);
};

/** Until two hours after its arrival a leg stays on the home screen. */
export const getShouldShowLeg = (arrivalDateTime: WallClock | undefined): boolean =>
  arrivalDateTime !== undefined &&
  arrivalDateTime.add(1, 'hour').diff(getDeviceWallClock(), 'hour') > -1;

/** Whether the departure lies more than the seven days ahead from which the home screen shows a leg. */
export const getLegIsBeforeSevenDays = (departureDateTime: WallClock | undefined): boolean =>
  departureDateTime !== undefined && departureDateTime.diff(getDeviceWallClock(), 'day') > 7;

const isFlightStatus = (status: string | undefined): status is SegmentFlightStatus =>
  status !== undefined && status in SEGMENT_FLIGHT_STATUS;

/** The live status of the leg, or of its flight at this place. */
export const getLegFlighStatus = (
  leg: BookedLegUIModel,
  segmentIndex?: number,
): SegmentFlightStatus | undefined => {
  const ofSegment = leg.segments[segmentIndex ?? 0]?.flightStatus;
  const statuses =
    segmentIndex === undefined ? [leg.flightStatus, ofSegment] : [ofSegment, leg.flightStatus];
  return statuses.find(isFlightStatus);
};

/** The airports at which the traveller is yet to arrive. */
export const getNextAirportCodesAsString = (leg: BookedLegUIModel, segmentIndex = 0): string =>
  leg.getArrivalAirports().slice(segmentIndex).join(' - ');

/** How many calendar days after its departure a flight arrives. */
export const getLegDaysDifference = (departure: WallClock, arrival: WallClock): number =>
  arrival.startOf('day').diff(departure.startOf('day'), 'day');
