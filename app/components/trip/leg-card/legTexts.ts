import type { Market } from '#/config/Market';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getMissedFlights, applyDelayToBridgeWalk } from '#/models/trips/connections';
import { getShownTimes, type ShownTimes } from '#/models/trips/flightTimes';

/**
 * Returns the departure and arrival times that are expected now. The arrival time is empty if the
 * travelers miss a connection.
 */
export const getLegSchedule = (leg: BookedLegUIModel, market: Market): ShownTimes => {
  const firstSegment = leg.segments[0];
  const lastSegment = leg.segments.at(-1);
  const delayedLastSegment = lastSegment && applyDelayToBridgeWalk(lastSegment, leg.lastFlight);
  const schedule = getShownTimes(
    {
      status: firstSegment?.flightStatus,
      planned: leg.departureDateTime,
      expected: firstSegment?.estimatedDepartureTime,
    },
    {
      status: delayedLastSegment?.flightStatus,
      planned: leg.arrivalDateTime,
      expected: delayedLastSegment?.estimatedArrivalTime,
    },
    market,
  );
  return getMissedFlights(leg.segments).length > 0
    ? { ...schedule, arrival: { time: '' }, plusDays: 0, accessiblePlusDays: 0 }
    : schedule;
};

/** Includes the seat beside it if the airline keeps that one free for the traveler. */
export const formatSeat = ({ segmentChoices }: BookedTraveler, segmentCode = ''): string => {
  const seat = segmentChoices.getSelectedSeat(segmentCode);
  const blocked = seat && 'blocked' in seat ? seat.blocked : undefined;
  return [seat?.code, blocked].filter(Boolean).join(', ');
};

export const formatSeats = (travelers: readonly BookedTraveler[], segmentCode = ''): string =>
  travelers
    .map((traveler) => formatSeat(traveler, segmentCode))
    .filter(Boolean)
    .join(', ');
