/*
 * Works out how a flight stands at a given moment, from its plan and the clock alone. The status
 * and the delay are drawn from seeds based on the flight's code, so repeated calls agree without
 * storing anything.
 */
import { seededRandom } from '../seededRandom';
import { getAirport } from './airports';
import { DAY, MINUTE, toLocal } from './clock';
import type { SimulatedStatus } from './routes';
import type { Flight } from './flight';

export type FlightStatus = 'ON_TIME' | 'DELAYED' | 'CANCELLED' | 'FLOWN' | 'ARRIVED';

export interface LiveFlight {
  status: FlightStatus;
  /** In milliseconds, including the delay. */
  departsAt: number;
  arrivesAt: number;
  boardsAt: number;
}

const BOARDING_LEAD_TIME_MS = 45 * MINUTE;
export const DOOR_CLOSING_LEAD_TIME_MS = 10 * MINUTE;

/**
 * Returns the flight's final status, which never changes. `liveFlight` reveals it one day before
 * the departure.
 */
export function getSimulatedStatus(flight: Flight): SimulatedStatus {
  // A plan that is set explicitly replaces the random draw.
  if (flight.plan) return flight.plan;
  const random = seededRandom(`${flight.code}fate`);
  // One draw decides both: for a replaceable flight, 0.01 cancels and 0.1 delays. For others,
  // everything below 0.14 is a delay.
  if (flight.isReplaceable && random < 0.015) return 'cancelled';
  return random < 0.14 ? 'delayed' : 'as-planned';
}

export function liveFlight(flight: Flight, now: number): LiveFlight {
  // Until then even a fixed plan stays hidden, and the flight counts as planned.
  const isStatusKnown = flight.departsAt - now < DAY;
  const plan = isStatusKnown ? getSimulatedStatus(flight) : 'as-planned';
  // Between 20 and 95 minutes in steps of 5. A draw of 0.5 gives 20 + 5 * 8 = 60.
  const delay =
    plan === 'delayed'
      ? (20 + 5 * Math.floor(seededRandom(`${flight.code}delay`) * 16)) * MINUTE
      : 0;
  const departsAt = flight.departsAt + delay;
  const arrivesAt = flight.arrivesAt + delay;
  // The order matters: a canceled flight must not become flown or arrived as time passes.
  const status =
    plan === 'cancelled'
      ? 'CANCELLED'
      : now >= arrivesAt
        ? 'ARRIVED'
        : now >= departsAt
          ? 'FLOWN'
          : delay > 0
            ? 'DELAYED'
            : 'ON_TIME';
  return { status, departsAt, arrivesAt, boardsAt: departsAt - BOARDING_LEAD_TIME_MS };
}

export const localDeparture = (flight: Flight, moment: number) =>
  toLocal(moment, getAirport(flight.origin).zone);
export const localArrival = (flight: Flight, moment: number) =>
  toLocal(moment, getAirport(flight.destination).zone);
