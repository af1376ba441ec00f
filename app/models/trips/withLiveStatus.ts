import type { BookedLegUIModel } from './BookedLegUIModel';
import { BookedSegmentUIModel } from './BookedSegmentCollectionUIModel';
import { shortenTerminal } from './boardingTexts';
import { type WallClock, formatWallClock, toWallClock } from './dates';
import { normalizeFlightStatus, SEGMENT_FLIGHT_STATUS } from './segmentFlightStatus';
import type { SegmentStatusUIModel } from './SegmentStatusUIModel';
import type { SegmentRecord, SegmentUIModel } from './SegmentUIModel';

/** Compares only the airports, because the departure time may have changed. */
const isStatusOf =
  ({ departureAirport, arrivalAirport }: SegmentUIModel) =>
  ({ segment }: SegmentStatusUIModel): boolean =>
    segment.departureAirport === departureAirport && segment.arrivalAirport === arrivalAirport;

const getFlightStatus = ({ segment, status }: SegmentStatusUIModel): string | undefined =>
  normalizeFlightStatus(status) ?? segment.flightStatus;

/** For one flight number, the airline can return the flights of several days. */
const findStatus = (
  flight: SegmentUIModel,
  statuses: readonly SegmentStatusUIModel[],
): SegmentStatusUIModel | undefined => {
  const matches = statuses.filter(isStatusOf(flight));
  const day = flight.departureDateTime;
  return (
    matches.find(({ segment }) => day && segment.departureDateTime?.isSame(day, 'day')) ??
    matches.find((status) => getFlightStatus(status) !== SEGMENT_FLIGHT_STATUS.ARRIVED) ??
    matches[0]
  );
};

const toLiveFields = (status: SegmentStatusUIModel): SegmentRecord => {
  const { segment: planned } = status;
  const flightStatus = getFlightStatus(status);
  /**
   * A flight that is on time again has no estimate. Its planned time then replaces the previous
   * estimate.
   */
  const getExpectedTime = (estimated?: WallClock, time?: WallClock) =>
    formatWallClock(
      estimated ?? (flightStatus === SEGMENT_FLIGHT_STATUS.ON_TIME ? time : undefined),
    );
  return Object.fromEntries(
    Object.entries({
      flightStatus,
      estimatedDepartureTime: getExpectedTime(
        status.estimatedDepartureTime ?? toWallClock(planned.estimatedDepartureTime),
        planned.departureDateTime,
      ),
      estimatedArrivalTime: getExpectedTime(
        status.estimatedArrivalTime ?? toWallClock(planned.estimatedArrivalTime),
        planned.arrivalDateTime,
      ),
      boardingTime: status.boardingTime,
      boardingGate: status.boardingGate,
      boardingTerminal: shortenTerminal(status.boardingTerminal) || planned.boardingTerminal,
      arrivalTerminal: shortenTerminal(status.arrivalTerminal) || planned.arrivalTerminal,
    }).filter(([, value]) => value),
  );
};

export function withLiveStatus(
  leg: BookedLegUIModel,
  statuses: readonly SegmentStatusUIModel[],
): BookedLegUIModel {
  const segments = leg.segmentCollection.segments.map((booked) => {
    const status = findStatus(booked.segment, statuses);
    const liveFields = Object.entries(status ? toLiveFields(status) : {});
    const hasChanges = liveFields.some(
      ([name, value]) => booked.segment[name as 'flightStatus'] !== value,
    );
    return hasChanges
      ? { ...booked, segment: booked.segment.change(Object.fromEntries(liveFields)) }
      : booked;
  });
  if (segments.every((booked, index) => booked === leg.segmentCollection.segments[index]))
    return leg;
  const segmentCollection = leg.segmentCollection.change({
    segments: segments.map((booked) => new BookedSegmentUIModel(booked)),
  });
  const { boardingTime, boardingGate, boardingTerminal, flightStatus, estimatedDepartureTime } =
    leg.change({ segmentCollection }).firstFlight ?? {};
  return leg.change({
    boardingTime: boardingTime ?? leg.boardingTime,
    boardingGate: boardingGate ?? leg.boardingGate,
    boardingTerminal: boardingTerminal ?? leg.boardingTerminal,
    flightStatus: flightStatus ?? leg.flightStatus,
    estimatedDepartureTime: estimatedDepartureTime ?? leg.estimatedDepartureTime,
    segmentCollection,
  });
}
