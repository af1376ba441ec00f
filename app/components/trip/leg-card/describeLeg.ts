import { handleFormat } from '#/config/dates';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { toWallClock, type WallClock } from '#/models/trips/dates';
import { getShownTime, type ShownTime } from '#/models/trips/flightTimes';
import { getLegDaysDifference } from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

export interface Market {
  storefront: string;
  language: string;
}

interface Times {
  departure: ShownTime;
  arrival: ShownTime;
  /** How many days after its departure the leg arrives. */
  plusDays: number;
}

/** When a leg departs and arrives, as it stands now. */
export const describeTimes = (leg: BookedLegUIModel, market: Market): Times => {
  const write = (time?: WallClock) => (time ? handleFormat({ date: time, ...market }) : '');
  const show = (status?: string, planned?: WallClock, expected?: string): ShownTime => {
    const scheduled = write(planned);
    const estimated = write(toWallClock(expected));
    const shown = getShownTime(status, { estimated, scheduled }) ?? { time: scheduled };
    return shown.newTime === shown.time ? { time: shown.time } : shown;
  };
  const first = leg.segments[0];
  const last = leg.segments.at(-1);
  const { departureDateTime, arrivalDateTime } = leg;
  return {
    departure: show(first?.flightStatus, departureDateTime, first?.estimatedDepartureTime),
    arrival: show(last?.flightStatus, arrivalDateTime, last?.estimatedArrivalTime),
    plusDays:
      departureDateTime && arrivalDateTime
        ? getLegDaysDifference(departureDateTime, arrivalDateTime)
        : 0,
  };
};

/** "jue 24 dic": the day on which a leg departs. */
export const describeDay = (leg: BookedLegUIModel, language: string): string =>
  leg.departureDateTime?.locale(language).format('ddd D MMM') ?? '';

/** Where the travellers change flights, with the terminals where those change too. */
export const describeStops = (leg: BookedLegUIModel): string => {
  const terminals = leg.getTerminalChangeAndLayoverTime()?.terminalChange.join(' – ');
  const cities = leg.getConnectionsCities().flatMap(({ city }) => city ?? []);
  return [cities.join(' · '), terminals].filter(Boolean).join(' ');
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
