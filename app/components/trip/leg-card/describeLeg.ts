import type { Market } from '#/config/Market';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getMissedFlights, timeWalk } from '#/models/trips/connections';
import { describeWay, type ShownWay } from '#/models/trips/flightTimes';

/** When a leg departs and arrives, as it stands now. Who misses a flight arrives with another one. */
export const describeTimes = (leg: BookedLegUIModel, market: Market): ShownWay => {
  const first = leg.segments[0];
  const end = leg.segments.at(-1);
  const last = end && timeWalk(end, leg.lastFlight);
  const way = describeWay(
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
    ? { ...way, arrival: { time: '' }, plusDays: 0, heardPlusDays: 0 }
    : way;
};

/** The seat of a traveller on a flight; one that is kept free beside it counts. */
export const describeSeat = ({ segmentChoices }: BookedTraveler, segmentCode = ''): string => {
  const seat = segmentChoices.getSelectedSeat(segmentCode);
  const blocked = seat && 'blocked' in seat ? seat.blocked : undefined;
  return [seat?.code, blocked].filter(Boolean).join(', ');
};

/** The seats of these travellers on a flight. */
export const describeSeats = (travelers: readonly BookedTraveler[], segmentCode = ''): string =>
  travelers
    .map((traveler) => describeSeat(traveler, segmentCode))
    .filter(Boolean)
    .join(', ');
