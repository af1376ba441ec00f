import { seededRandom } from '../seededRandom';
import { getAirport, type Terminal } from './airports';
import { fromLocal, MINUTE, toLocal } from './clock';
import type { ScheduledFlight } from './routes';

/** One line on one date. */
export interface Flight extends ScheduledFlight {
  /** The segment code: MEX_CUN_QV_2026-12-24_0830. */
  code: string;
  date: string;
  /** Local wall clocks of the two airports. */
  departure: string;
  arrival: string;
  /** The same as moments. */
  departsAt: number;
  arrivesAt: number;
  departureTerminal: string;
  arrivalTerminal: string;
  gate: string;
  arrivalGate: string;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');
const formatMinuteOfDay = (minute: number) =>
  `${twoDigits(Math.floor(minute / 60))}:${twoDigits(minute % 60)}`;

/** Regional flights use the first terminal, all others the last one. */
function getTerminal(airport: string, line: ScheduledFlight): Terminal {
  const { terminals } = getAirport(airport);
  return (line.operator === 'Q7' ? terminals[0] : terminals.at(-1))!;
}

/** Terminals that are named by a letter put it before their gates. */
function getGate({ name, gates: [first, last] }: Terminal, key: string): string {
  const gate = first + Math.floor(seededRandom(`${key}gate`) * (last - first + 1));
  return /^[A-Z]$/.test(name) ? `${name}${gate}` : String(gate);
}

/** As boards and passes name it: by the airline that flies. */
export const formatFlightNumber = ({
  operator,
  number,
}: Pick<Flight, 'operator' | 'number'>): string => `${operator} ${number}`;

export function createFlight(line: ScheduledFlight, date: string): Flight {
  const { origin, destination } = line;
  const clock = formatMinuteOfDay(line.departsAtMinute);
  const departure = `${date}T${clock}:00`;
  const departsAt = fromLocal(departure, getAirport(origin).zone);
  const arrivesAt = departsAt + line.minutes * MINUTE;
  const code = `${origin}_${destination}_QV_${date}_${clock.replace(':', '')}`;
  const [from, to] = [getTerminal(origin, line), getTerminal(destination, line)];
  return {
    ...line,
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
