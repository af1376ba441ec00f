import { airportOf } from './airports';
import { addDays, dateOf, fromLocal, HOUR, toLocal } from './clock';
import { type Line, lines } from './routes';
import { chance, pick } from '../chance';

const MINUTE = 60_000;
const SHORTEST_CONNECTION = 55 * MINUTE;
const LONGEST_CONNECTION = 6 * HOUR;
const CONNECTING_AIRPORTS = ['MEX', 'GDL', 'MTY', 'CUN'];
const LARGEST_OFFER = 8;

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

const routeOf = (origin: string, destination: string) => `${origin}${destination}`;

const twoDigits = (value: number) => String(value).padStart(2, '0');
const clockOf = (minute: number) =>
  `${twoDigits(Math.floor(minute / 60))}:${twoDigits(minute % 60)}`;

/** Regional flights use the first terminal, all others the last one. */
function terminalOf(airport: string, line: Line): string {
  const { terminals } = airportOf(airport);
  return (line.operator === 'Q7' ? terminals[0] : terminals.at(-1))!;
}

const gateOf = (key: string) =>
  `${pick(['A', 'B', 'C', 'D'], key)}${1 + Math.floor(chance(`${key}gate`) * 28)}`;

function flightOf(line: Line, date: string): Flight {
  const { origin, destination } = line;
  const departure = `${date}T${clockOf(line.departsAtMinute)}:00`;
  const departsAt = fromLocal(departure, airportOf(origin).zone);
  const arrivesAt = departsAt + line.minutes * MINUTE;
  const code = `${origin}_${destination}_QV_${date}_${clockOf(line.departsAtMinute).replace(':', '')}`;
  return {
    ...line,
    code,
    date,
    departure,
    departsAt,
    arrivesAt,
    arrival: toLocal(arrivesAt, airportOf(destination).zone),
    departureTerminal: terminalOf(origin, line),
    arrivalTerminal: terminalOf(destination, line),
    gate: gateOf(code),
    arrivalGate: gateOf(`${code}arrival`),
  };
}

/** The flights of every date: daily lines, and those that were added for one date. */
export class Timetable {
  private readonly byRoute = new Map<string, Line[]>();
  private readonly byNumber = new Map<number, Line[]>();

  constructor() {
    lines.forEach((line) => this.add(line));
  }

  add(line: Line) {
    const route = routeOf(line.origin, line.destination);
    this.byRoute.set(route, [...(this.byRoute.get(route) ?? []), line]);
    this.byNumber.set(line.number, [...(this.byNumber.get(line.number) ?? []), line]);
  }

  /** Adds a flight that exists on one date only, and answers it. */
  addFlight(line: Line & { date: string }): Flight {
    this.add(line);
    return flightOf(line, line.date);
  }

  onRoute(origin: string, destination: string, date: string): Flight[] {
    return this.flightsOf(this.byRoute.get(routeOf(origin, destination)), date);
  }

  byFlightNumber(number: number, date: string): Flight[] {
    return this.flightsOf(this.byNumber.get(number), date);
  }

  byCode(code: string): Flight | undefined {
    const [origin, destination, , date] = code.split('_');
    if (!origin || !destination || !/^\d{4}-\d\d-\d\d$/.test(date ?? '')) return undefined;
    return this.onRoute(origin, destination, date!).find((flight) => flight.code === code);
  }

  destinationsFrom(origin: string): string[] {
    return [...this.byRoute.keys()]
      .filter((route) => route.startsWith(origin))
      .map((route) => route.slice(3));
  }

  /** Ways to travel on a date: non-stop flights first, then those with one connection. */
  journeys(origin: string, destination: string, date: string): Flight[][] {
    const direct = this.onRoute(origin, destination, date).map((flight) => [flight]);
    if (direct.length >= LARGEST_OFFER) return direct;
    const connecting = CONNECTING_AIRPORTS.filter(
      (airport) => airport !== origin && airport !== destination,
    ).flatMap((airport) => this.connections(origin, airport, destination, date));
    const duration = (journey: Flight[]) => journey.at(-1)!.arrivesAt - journey[0]!.departsAt;
    return [
      ...direct,
      ...connecting
        .toSorted((a, b) => duration(a) - duration(b))
        .slice(0, LARGEST_OFFER - direct.length),
    ];
  }

  private connections(origin: string, via: string, destination: string, date: string): Flight[][] {
    return this.onRoute(origin, via, date).flatMap((first) => {
      const landed = dateOf(first.arrival);
      const next = [landed, addDays(landed, 1)]
        .flatMap((day) => this.onRoute(via, destination, day))
        .filter(({ departsAt }) => {
          const wait = departsAt - first.arrivesAt;
          return wait >= SHORTEST_CONNECTION && wait <= LONGEST_CONNECTION;
        })
        .toSorted((a, b) => a.departsAt - b.departsAt)[0];
      return next ? [[first, next]] : [];
    });
  }

  private flightsOf(found: Line[] | undefined, date: string): Flight[] {
    return (found ?? [])
      .filter((line) => !line.date || line.date === date)
      .map((line) => flightOf(line, date))
      .toSorted((a, b) => a.departsAt - b.departsAt);
  }
}
