import { chance } from '../chance';
import { airportOf, type Terminal } from './airports';
import { fromLocal, MINUTE, toLocal } from './clock';
import type { Line } from './routes';

/** One line on one date. */
export interface Flight extends Line {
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
const clockOf = (minute: number) =>
  `${twoDigits(Math.floor(minute / 60))}:${twoDigits(minute % 60)}`;

/** Regional flights use the first terminal, all others the last one. */
function terminalOf(airport: string, line: Line): Terminal {
  const { terminals } = airportOf(airport);
  return (line.operator === 'Q7' ? terminals[0] : terminals.at(-1))!;
}

/** Terminals that are named by a letter put it before their gates. */
function gateOf({ name, gates: [first, last] }: Terminal, key: string): string {
  const gate = first + Math.floor(chance(`${key}gate`) * (last - first + 1));
  return /^[A-Z]$/.test(name) ? `${name}${gate}` : String(gate);
}

/** As boards and passes name it: by the airline that flies. */
export const flightName = ({ operator, number }: Pick<Flight, 'operator' | 'number'>): string =>
  `${operator} ${number}`;

export function flightOf(line: Line, date: string): Flight {
  const { origin, destination } = line;
  const clock = clockOf(line.departsAtMinute);
  const departure = `${date}T${clock}:00`;
  const departsAt = fromLocal(departure, airportOf(origin).zone);
  const arrivesAt = departsAt + line.minutes * MINUTE;
  const code = `${origin}_${destination}_QV_${date}_${clock.replace(':', '')}`;
  const [from, to] = [terminalOf(origin, line), terminalOf(destination, line)];
  return {
    ...line,
    code,
    date,
    departure,
    departsAt,
    arrivesAt,
    arrival: toLocal(arrivesAt, airportOf(destination).zone),
    departureTerminal: from.name,
    arrivalTerminal: to.name,
    gate: gateOf(from, code),
    arrivalGate: gateOf(to, `${code}arrival`),
  };
}
