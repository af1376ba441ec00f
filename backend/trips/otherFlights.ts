import { todayAt } from '../network/airports';
import { addDays } from '../network/clock';
import type { Flight } from '../network/flight';
import { readyAfter } from '../network/connections';
import { fareTypesOf, isPremium } from '../sales/fares';
import { journeysOnSale } from '../sales/onSale';
import type { World } from '../world';
import { isOwed, legAhead } from './changeLeg';
import { type Move, planMove } from './moveSeats';
import { destinationOf, type Leg, legCodeOf, originOf, type Trip } from './types';

const LARGEST_CHOICE = 12;
/** So far somebody is led who has yet to choose a day. */
const DAYS_AHEAD = 7;

/** Flights to which a leg can be changed, and what that does to the seats. */
export interface OtherFlights {
  flights: Flight[];
  move: Move;
  /** The travellers have them already. */
  isOwn: boolean;
}

export function planChange({ trips, now }: World, trip: Trip, leg: Leg, flights: Flight[]) {
  const moment = now().getTime();
  return planMove(trip, legAhead(leg, moment), flights, trips.seats, isOwed(trip, leg, moment));
}

/** When the travellers can take their next flight: after the leg before, and on the way after their last one. */
function readyAt({ legs }: Trip, leg: Leg, now: number): number {
  const flown = leg.flights.slice(0, leg.flights.length - legAhead(leg, now).flights.length);
  const before = flown.length > 0 ? flown : legs[legs.indexOf(leg) - 1]?.flights;
  return before ? readyAfter(before, now) : 0;
}

/** Whether the journey has the leg's fare; for those who are owed one its cabin will do. */
const hasFareOf = ({ fareType }: Leg, flights: Flight[], isFree: boolean): boolean =>
  fareTypesOf(flights).some(
    (type) => type === fareType || (isFree && isPremium(type) && isPremium(fareType)),
  );

/** The flights of a day to which a leg can be changed, between the legs before and after it. */
export function listOtherFlights(world: World, trip: Trip, leg: Leg, date: string): OtherFlights[] {
  const { legs } = trip;
  const now = world.now().getTime();
  const left = legAhead(leg, now);
  const route = { origin: originOf(left), destination: destinationOf(left), date };
  const readyFrom = readyAt(trip, leg, now);
  const leavesAt = legs[legs.indexOf(leg) + 1]?.flights[0]?.departsAt ?? Infinity;
  return journeysOnSale(world.timetable, route, now)
    .filter((flights) => hasFareOf(leg, flights, isOwed(trip, leg, now)))
    .filter((flights) => flights[0]!.departsAt >= readyFrom && readyAfter(flights, now) <= leavesAt)
    .flatMap((flights) => {
      const move = planChange(world, trip, leg, flights);
      const isOwn = legCodeOf(flights) === legCodeOf(left.flights);
      return move ? [{ flights, move, isOwn }] : [];
    })
    .slice(0, LARGEST_CHOICE)
    .sort((one, other) => one.flights[0]!.departsAt - other.flights[0]!.departsAt);
}

/**
 * The day of the flight, or the next one on which there is another. Where the flight after it leaves too soon for any,
 * it is that one's day.
 */
export function findDayOfChange(world: World, trip: Trip, leg: Leg): string {
  const now = world.now().getTime();
  const { origin, date } = legAhead(leg, now).flights[0]!;
  const today = todayAt(origin, now);
  const planned = date < today ? today : date;
  const days = Array.from({ length: DAYS_AHEAD }, (_, index) => addDays(planned, index));
  const hasOther = (day: string) =>
    listOtherFlights(world, trip, leg, day).some(({ isOwn }) => !isOwn);
  const next = trip.legs[trip.legs.indexOf(leg) + 1]?.flights[0]?.date ?? '';
  return days.find(hasOther) ?? (days.includes(next) ? next : planned);
}
