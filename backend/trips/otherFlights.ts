import { getLocalDate } from '../network/airports';
import { addDays } from '../network/clock';
import type { Flight } from '../network/flight';
import { getEarliestNextDeparture, isCanceledOrMissed } from '../network/connections';
import { getFareTypes, isPremium } from '../sales/fares';
import { journeysOnSale } from '../sales/onSale';
import type { AirlineState } from '../airlineState';
import { isChangeFree, getRemainingLeg, getRemainingTravelers } from './changeLeg';
import { type TransferPlan, planTransfer } from './transferPlan';
import { getDestination, type Leg, getLegCode, getOrigin, type Trip } from './types';

const MAX_OTHER_FLIGHTS = 12;
const DAYS_AHEAD = 7;

export interface OtherFlights {
  flights: Flight[];
  transferPlan: TransferPlan;
  isAlreadyBooked: boolean;
}

export function planChange({ trips, now }: AirlineState, trip: Trip, leg: Leg, flights: Flight[]) {
  const moment = now().getTime();
  return planTransfer(
    { ...trip, travellers: getRemainingTravelers(trip, leg, moment) },
    getRemainingLeg(leg, moment),
    flights,
    trips.seats,
    isChangeFree(trip, leg, moment),
  );
}

/**
 * Returns when the travelers can take another flight: after the last flight that they have taken,
 * or after the previous leg.
 */
function getEarliestDeparture({ legs }: Trip, leg: Leg, now: number): number {
  const flown = leg.flights.slice(0, leg.flights.length - getRemainingLeg(leg, now).flights.length);
  const before = flown.length > 0 ? flown : legs[legs.indexOf(leg) - 1]?.flights;
  return before ? getEarliestNextDeparture(before, now) : 0;
}

/**
 * Returns whether the flights offer the leg's fare. For a free change from the premium cabin, any
 * premium fare is enough.
 */
const isFareAvailable = ({ fareType }: Leg, flights: Flight[], isFree: boolean): boolean =>
  getFareTypes(flights).some(
    (type) => type === fareType || (isFree && isPremium(type) && isPremium(fareType)),
  );

/**
 * Returns other connections from the airport where a flight is canceled or missed. The travelers
 * keep their flights to that airport.
 */
function listOtherConnections({ timetable }: AirlineState, leg: Leg, now: number): Flight[][] {
  const { flights } = getRemainingLeg(leg, now);
  const lost = leg.flights.find((_, index) => isCanceledOrMissed(leg.flights, index, now));
  const kept = lost ? flights.slice(0, flights.indexOf(lost)) : [];
  if (!lost || kept.length === 0) return [];
  const route = { origin: lost.origin, destination: getDestination(leg) };
  const earliestDeparture = getEarliestNextDeparture(kept, now);
  const date = getLocalDate(lost.origin, earliestDeparture);
  const connections = [date, addDays(date, 1)]
    .map((day) =>
      journeysOnSale(timetable, { ...route, date: day }, now).filter(
        ([next]) => next!.departsAt >= earliestDeparture,
      ),
    )
    .find(({ length }) => length > 0);
  return (connections ?? []).map((connection) => [...kept, ...connection]);
}

/** Returns only flights that fit between the previous and the next leg. */
export function listOtherFlights(
  state: AirlineState,
  trip: Trip,
  leg: Leg,
  date: string,
): OtherFlights[] {
  const { legs } = trip;
  const now = state.now().getTime();
  const remaining = getRemainingLeg(leg, now);
  const route = { origin: getOrigin(remaining), destination: getDestination(remaining), date };
  const earliestDeparture = getEarliestDeparture(trip, leg, now);
  const nextLegDepartsAt = legs[legs.indexOf(leg) + 1]?.flights[0]?.departsAt ?? Infinity;
  const otherConnections =
    date === remaining.flights[0]!.date ? listOtherConnections(state, leg, now) : [];
  const keptFlight = otherConnections[0]?.[0];
  const otherJourneys = journeysOnSale(state.timetable, route, now).filter(
    ([first]) => first!.code !== keptFlight?.code,
  );
  return [...otherConnections, ...otherJourneys]
    .filter((flights) => isFareAvailable(leg, flights, isChangeFree(trip, leg, now)))
    .filter(
      (flights) =>
        flights[0]!.departsAt >= earliestDeparture &&
        getEarliestNextDeparture(flights, now) <= nextLegDepartsAt,
    )
    .flatMap((flights) => {
      const transferPlan = planChange(state, trip, leg, flights);
      const isAlreadyBooked = getLegCode(flights) === getLegCode(remaining.flights);
      return transferPlan ? [{ flights, transferPlan, isAlreadyBooked }] : [];
    })
    .slice(0, MAX_OTHER_FLIGHTS)
    .sort(
      ({ flights: a }, { flights: b }) =>
        a[0]!.departsAt - b[0]!.departsAt || a.at(-1)!.arrivesAt - b.at(-1)!.arrivesAt,
    );
}

/**
 * Returns the day of the flight, or the next day that has another flight. If the next leg leaves
 * too soon for that, returns the day of that leg.
 */
export function findDayOfChange(state: AirlineState, trip: Trip, leg: Leg): string {
  const now = state.now().getTime();
  const { origin, date } = getRemainingLeg(leg, now).flights[0]!;
  const today = getLocalDate(origin, now);
  const planned = date < today ? today : date;
  const days = Array.from({ length: DAYS_AHEAD }, (_, index) => addDays(planned, index));
  const hasOther = (day: string) =>
    listOtherFlights(state, trip, leg, day).some(({ isAlreadyBooked }) => !isAlreadyBooked);
  const next = trip.legs[trip.legs.indexOf(leg) + 1]?.flights[0]?.date ?? '';
  return days.find(hasOther) ?? (days.includes(next) ? next : planned);
}
