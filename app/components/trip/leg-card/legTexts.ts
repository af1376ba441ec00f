import type { Market } from '#/config/Market';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getMissedFlights, applyDelayToBridgeWalk } from '#/models/trips/connections';
import { getShownTimes, type ShownTimes } from '#/models/trips/flightTimes';

/** When a leg departs and arrives, as it stands now. Who misses a flight arrives with another one. */
export const getLegSchedule = (leg: BookedLegUIModel, market: Market): ShownTimes => {
  const first = leg.segments[0];
  const end = leg.segments.at(-1);
  const last = end && applyDelayToBridgeWalk(end, leg.lastFlight);
  const way = getShownTimes(
    {
      status: first?.flightStatus,
      planned: leg.departureDateTime,
      expected: first?.estimatedDepartureTime,
    },
    {
      status: last?.flightStatus,
      planned: leg.arrivalDateTime,
      expected: last?.estimatedArrivalTime,
    },
    market,
  );
  return getMissedFlights(leg.segments).length > 0
    ? { ...way, arrival: { time: '' }, plusDays: 0, accessiblePlusDays: 0 }
    : way;
};

/** The seat of a traveller on a flight; one that is kept free beside it counts. */
export const formatSeat = ({ segmentChoices }: BookedTraveler, segmentCode = ''): string => {
  const seat = segmentChoices.getSelectedSeat(segmentCode);
  const blocked = seat && 'blocked' in seat ? seat.blocked : undefined;
  return [seat?.code, blocked].filter(Boolean).join(', ');
};

/** The seats of these travellers on a flight. */
export const formatSeats = (travelers: readonly BookedTraveler[], segmentCode = ''): string =>
  travelers
    .map((traveler) => formatSeat(traveler, segmentCode))
    .filter(Boolean)
    .join(', ');
