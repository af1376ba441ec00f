import type { BookedLegUIModel } from './BookedLegUIModel';
import { BookedSegmentUIModel } from './BookedSegmentCollectionUIModel';
import { shortenTerminal } from './boardingTexts';
import { type WallClock, writeWallClock } from './dates';
import { normalizeFlightStatus, SEGMENT_FLIGHT_STATUS } from './segmentFlightStatus';
import type { SegmentStatusUIModel } from './SegmentStatusUIModel';
import type { SegmentRecord, SegmentUIModel } from './SegmentUIModel';

/** Whether a live status is that of the flight: its time may have changed, its airports have not. */
const isOfFlight =
  ({ departureAirport, arrivalAirport }: SegmentUIModel) =>
  ({ segment }: SegmentStatusUIModel): boolean =>
    segment.departureAirport === departureAirport && segment.arrivalAirport === arrivalAirport;

/** What a live status tells of the flight. What it leaves out stays as it is known. */
const toLiveFields = (status: SegmentStatusUIModel): SegmentRecord => {
  const { segment: planned } = status;
  /** Without an estimate a flight on time keeps to its plan: a delay told before is over. */
  const expect = (estimated?: WallClock, time?: WallClock) =>
    writeWallClock(
      estimated ?? (status.status === SEGMENT_FLIGHT_STATUS.ON_TIME ? time : undefined),
    );
  return Object.fromEntries(
    Object.entries({
      flightStatus: normalizeFlightStatus(status.status),
      estimatedDepartureTime: expect(status.estimatedDepartureTime, planned.departureDateTime),
      estimatedArrivalTime: expect(status.estimatedArrivalTime, planned.arrivalDateTime),
      boardingTime: status.boardingTime,
      boardingGate: status.boardingGate,
      boardingTerminal: shortenTerminal(status.boardingTerminal) || planned.boardingTerminal,
      arrivalTerminal: shortenTerminal(status.arrivalTerminal) || planned.arrivalTerminal,
    }).filter(([, value]) => value),
  );
};

/** The leg with the live status of its flights; the same leg when there is no news. */
export function withLiveStatus(
  leg: BookedLegUIModel,
  statuses: readonly SegmentStatusUIModel[],
): BookedLegUIModel {
  const segments = leg.segmentCollection.segments.map((booked) => {
    const status = statuses.find(isOfFlight(booked.segment));
    const live = Object.entries(status ? toLiveFields(status) : {});
    const hasNews = live.some(([name, value]) => booked.segment[name as 'flightStatus'] !== value);
    return hasNews
      ? { ...booked, segment: booked.segment.change(Object.fromEntries(live)) }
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
