import { getLocalDate } from '../network/airports';
import { addDays } from '../network/clock';
import type { Flight } from '../network/flight';
import { getEarliestNextDeparture } from '../network/connections';
import { getFareTypes, isPremium } from '../sales/fares';
import { journeysOnSale } from '../sales/onSale';
import type { AirlineState } from '../airlineState';
import { isChangeFree, getRemainingLeg } from './changeLeg';
import { type TransferPlan, planTransfer } from './transferPlan';
import { getDestination, type Leg, getLegCode, getOrigin, type Trip } from './types';

const MAX_OTHER_FLIGHTS = 12;
/** So far somebody is led who has yet to choose a day. */
const DAYS_AHEAD = 7;

/** Flights to which a leg can be changed, and what that does to the seats. */
export interface OtherFlights {
  flights: Flight[];
  move: TransferPlan;
  /** The travellers have them already. */
  isAlreadyBooked: boolean;
}

export function planChange({ trips, now }: AirlineState, trip: Trip, leg: Leg, flights: Flight[]) {
  const moment = now().getTime();
  return planTransfer(
    trip,
    getRemainingLeg(leg, moment),
    flights,
    trips.seats,
    isChangeFree(trip, leg, moment),
  );
}

/** When the travellers can take their next flight: after the leg before, and on the way after their last one. */
function getEarliestDeparture({ legs }: Trip, leg: Leg, now: number): number {
  const flown = leg.flights.slice(0, leg.flights.length - getRemainingLeg(leg, now).flights.length);
  const before = flown.length > 0 ? flown : legs[legs.indexOf(leg) - 1]?.flights;
  return before ? getEarliestNextDeparture(before, now) : 0;
}

/** Whether the journey has the leg's fare; for those who are owed one its cabin will do. */
const isFareAvailable = ({ fareType }: Leg, flights: Flight[], isFree: boolean): boolean =>
  getFareTypes(flights).some(
    (type) => type === fareType || (isFree && isPremium(type) && isPremium(fareType)),
  );

/** The flights of a day to which a leg can be changed, between the legs before and after it. */
export function listOtherFlights(
  world: AirlineState,
  trip: Trip,
  leg: Leg,
  date: string,
): OtherFlights[] {
  const { legs } = trip;
  const now = world.now().getTime();
  const left = getRemainingLeg(leg, now);
  const route = { origin: getOrigin(left), destination: getDestination(left), date };
  const readyFrom = getEarliestDeparture(trip, leg, now);
  const leavesAt = legs[legs.indexOf(leg) + 1]?.flights[0]?.departsAt ?? Infinity;
  return journeysOnSale(world.timetable, route, now)
    .filter((flights) => isFareAvailable(leg, flights, isChangeFree(trip, leg, now)))
    .filter(
      (flights) =>
        flights[0]!.departsAt >= readyFrom && getEarliestNextDeparture(flights, now) <= leavesAt,
    )
    .flatMap((flights) => {
      const move = planChange(world, trip, leg, flights);
      const isAlreadyBooked = getLegCode(flights) === getLegCode(left.flights);
      return move ? [{ flights, move, isAlreadyBooked }] : [];
    })
    .slice(0, MAX_OTHER_FLIGHTS)
    .sort((one, other) => one.flights[0]!.departsAt - other.flights[0]!.departsAt);
}

/**
 * The day of the flight, or the next one on which there is another. Where the flight after it leaves too soon for any,
 * it is that one's day.
 */
export function findDayOfChange(world: AirlineState, trip: Trip, leg: Leg): string {
  const now = world.now().getTime();
  const { origin, date } = getRemainingLeg(leg, now).flights[0]!;
  const today = getLocalDate(origin, now);
  const planned = date < today ? today : date;
  const days = Array.from({ length: DAYS_AHEAD }, (_, index) => addDays(planned, index));
  const hasOther = (day: string) =>
    listOtherFlights(world, trip, leg, day).some(({ isAlreadyBooked }) => !isAlreadyBooked);
  const next = trip.legs[trip.legs.indexOf(leg) + 1]?.flights[0]?.date ?? '';
  return days.find(hasOther) ?? (days.includes(next) ? next : planned);
}
