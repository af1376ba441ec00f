import type { BookedLegUIModel } from './BookedLegUIModel';
import { BookedSegmentUIModel } from './BookedSegmentCollectionUIModel';
import { writeWallClock } from './dates';
import type { SegmentStatusUIModel } from './SegmentStatusUIModel';
import type { SegmentRecord, SegmentUIModel } from './SegmentUIModel';

/** Whether a live status is that of the flight: its time may have changed, its airports have not. */
const isOfFlight =
  ({ departureAirport, arrivalAirport }: SegmentUIModel) =>
  ({ segment }: SegmentStatusUIModel): boolean =>
    segment.departureAirport === departureAirport && segment.arrivalAirport === arrivalAirport;

/** What a live status tells of the flight. What it leaves out stays as it is booked. */
const readLive = (status: SegmentStatusUIModel): SegmentRecord =>
  Object.fromEntries(
    Object.entries({
      flightStatus: status.status,
      estimatedDepartureTime: writeWallClock(status.estimatedDepartureTime),
      estimatedArrivalTime: writeWallClock(status.estimatedArrivalTime),
      boardingTime: status.boardingTime,
      boardingGate: status.boardingGate,
      boardingTerminal: status.segment.boardingTerminal,
      arrivalTerminal: status.segment.arrivalTerminal,
    }).filter(([, value]) => value),
  );

/** The leg with the live status of its flights; the same leg when there is no news. */
export function withLiveStatus(
  leg: BookedLegUIModel,
  statuses: readonly SegmentStatusUIModel[],
): BookedLegUIModel {
  const segments = leg.segmentCollection.segments.map((booked) => {
    const status = statuses.find(isOfFlight(booked.segment));
    const live = Object.entries(status ? readLive(status) : {});
    const hasNews = live.some(([name, value]) => booked.segment[name as 'flightStatus'] !== value);
    return hasNews
      ? { ...booked, segment: booked.segment.change(Object.fromEntries(live)) }
      : booked;
  });
  if (segments.every((booked, index) => booked === leg.segmentCollection.segments[index]))
    return leg;
  const [{ segment: first }] = segments;
  const { boardingTime, boardingGate, boardingTerminal, flightStatus, estimatedDepartureTime } =
    first;
  return leg.change({
    boardingTime: boardingTime ?? leg.boardingTime,
    boardingGate: boardingGate ?? leg.boardingGate,
    boardingTerminal: boardingTerminal ?? leg.boardingTerminal,
    flightStatus: flightStatus ?? leg.flightStatus,
    estimatedDepartureTime: estimatedDepartureTime ?? leg.estimatedDepartureTime,
    segmentCollection: leg.segmentCollection.change({
      segments: segments.map((booked) => new BookedSegmentUIModel(booked)),
    }),
  });
}
