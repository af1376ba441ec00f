/*
 * Turns a line of the schedule and a date into a concrete flight, with its code, times, terminals
 * and gates. Nothing is stored: random choices are seeded with the flight's code, so creating the
 * same flight again gives the same result. Local times are converted with the zone of the airport
 * they belong to.
 */
import { seededRandom } from '../seededRandom';
import { getAirport, type Terminal } from './airports';
import { fromLocal, MINUTE, toLocal } from './clock';
import type { ScheduledFlight } from './routes';

export interface Flight extends ScheduledFlight {
  /** The segment code, such as MEX_CUN_QV_2026-12-24_0830. */
  code: string;
  date: string;
  /** Local times of the two airports. */
  departure: string;
  arrival: string;
  /** The same times in milliseconds. */
  departsAt: number;
  arrivesAt: number;
  departureTerminal: string;
  arrivalTerminal: string;
  gate: string;
  arrivalGate: string;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');
/**
 * Expects 0 to 1439, since larger values give hours beyond 23. For example, 510 becomes "08:30".
 */
const formatMinuteOfDay = (minute: number) =>
  `${twoDigits(Math.floor(minute / 60))}:${twoDigits(minute % 60)}`;

/** Regional flights use the first terminal, all others the last one. */
function getTerminal(airport: string, scheduledFlight: ScheduledFlight): Terminal {
  const { terminals } = getAirport(airport);
  return (scheduledFlight.operator === 'Q7' ? terminals[0] : terminals.at(-1))!;
}

function getGate({ name, gates: [first, last] }: Terminal, key: string): string {
  // Both ends of the range are included: for gates 10 to 12, a random value of 0.5 gives 10 +
  // floor(1.5) = 11.
  const gate = first + Math.floor(seededRandom(`${key}gate`) * (last - first + 1));
  // Only terminals named by a single letter put it before the gate, such as "B11".
  return /^[A-Z]$/.test(name) ? `${name}${gate}` : String(gate);
}

/** Uses the code of the operating airline, as airport displays and boarding passes do. */
export const formatFlightNumber = ({
  operator,
  number,
}: Pick<Flight, 'operator' | 'number'>): string => `${operator} ${number}`;

export function createFlight(scheduledFlight: ScheduledFlight, date: string): Flight {
  const { origin, destination } = scheduledFlight;
  const clock = formatMinuteOfDay(scheduledFlight.departsAtMinute);
  const departure = `${date}T${clock}:00`;
  const departsAt = fromLocal(departure, getAirport(origin).zone);
  // Adds the duration to the absolute time, so differences between time zones only matter when
  // `arrival` is formatted.
  const arrivesAt = departsAt + scheduledFlight.minutes * MINUTE;
  // Has QV whoever operates the flight, and the local departure time without its colon.
  // `Timetable.byCode` relies on this format.
  const code = `${origin}_${destination}_QV_${date}_${clock.replace(':', '')}`;
  const [from, to] = [
    getTerminal(origin, scheduledFlight),
    getTerminal(destination, scheduledFlight),
  ];
  return {
    ...scheduledFlight,
    code,
    date,
    departure,
    departsAt,
    arrivesAt,
    arrival: toLocal(arrivesAt, getAirport(destination).zone),
    departureTerminal: from.name,
    arrivalTerminal: to.name,
    gate: getGate(from, code),
    arrivalGate: getGate(to, `${code}arrival`),
  };
}
