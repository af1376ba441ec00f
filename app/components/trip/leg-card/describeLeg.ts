import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { describeTime, type Market, type ShownTime } from '#/models/trips/flightTimes';
import { getLegDaysDifference } from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

interface Times {
  departure: ShownTime;
  arrival: ShownTime;
  /** How many days after its departure the leg arrives. */
  plusDays: number;
}

/** When a leg departs and arrives, as it stands now. */
export const describeTimes = (leg: BookedLegUIModel, market: Market): Times => {
  const first = leg.segments[0];
  const last = leg.segments.at(-1);
  const { departureDateTime, arrivalDateTime } = leg;
  return {
    departure: describeTime(
      first?.flightStatus,
      { planned: departureDateTime, expected: first?.estimatedDepartureTime },
      market,
    ),
    arrival: describeTime(
      last?.flightStatus,
      { planned: arrivalDateTime, expected: last?.estimatedArrivalTime },
      market,
    ),
    plusDays:
      departureDateTime && arrivalDateTime
        ? getLegDaysDifference(departureDateTime, arrivalDateTime)
        : 0,
  };
};

/** The seat of a traveller on a flight; one that is kept free beside it counts. */
export const describeSeat = ({ segmentChoices }: BookedTraveler, segmentCode = ''): string => {
  const seat = segmentChoices.getSelectedSeat(segmentCode);
  const blocked = seat && 'blocked' in seat ? seat.blocked : undefined;
  return [seat?.code, blocked].filter(Boolean).join(', ');
};

/** The seats of all travellers on a flight. */
export const describeSeats = (pnr: PNRUIModel, legCode: string, segmentCode = ''): string =>
  (pnr.getCartForLeg(legCode)?.getAllTravelers().toArray() ?? [])
    .map((traveler) => describeSeat(traveler, segmentCode))
    .filter(Boolean)
    .join(', ');
