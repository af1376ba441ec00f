import connections from '../../app/static/seeds/connections.json';
import { BORDER_TERMINAL, BRIDGE_AIRPORT } from './airports';
import { crossAfter, crossBefore, crossingByCode } from './bridge';
import { addDays, dateOf, HOUR, isDate, MINUTE } from './clock';
import { type Flight, flightOf } from './flight';
import { type Line, lines } from './routes';

export const SHORTEST_CONNECTION = connections.shortestInMinutes * MINUTE;
/** A night, after the flights that land late from other continents. */
const LONGEST_CONNECTION = 11 * HOUR;
const CONNECTING_AIRPORTS = ['MEX', 'GDL', 'MTY', 'CUN'];
const LARGEST_OFFER = 8;
const MOST_KEPT_DAYS = 20_000;

const routeOf = ({ origin, destination }: Pick<Line, 'origin' | 'destination'>) =>
  origin + destination;

const withLine = (lists: Map<string | number, Line[]>, key: string | number, line: Line) =>
  lists.set(key, [...(lists.get(key) ?? []), line]);

/** What the day of travel may bring. */
export type FlightNews = Partial<Pick<Flight, 'gate' | 'plan'>>;

/** The flights of every date: daily lines, and those that were added for one date. */
export class Timetable {
  private readonly byRoute = new Map<string | number, Line[]>();
  private readonly byNumber = new Map<string | number, Line[]>();
  /** By route and date, as they were asked for. */
  private readonly days = new Map<string, Flight[]>();
  /** By the flight's code. */
  private readonly news = new Map<string, FlightNews>();

  constructor() {
    lines.forEach((line) => this.add(line));
  }

  /** Adds a flight that exists on one date only, unless it is there already, and answers it. */
  addFlight(line: Line & { date: string }): Flight {
    const flight = flightOf(line, line.date);
    const sameNumber = this.byFlightNumber(line.number, line.date);
    const known = sameNumber.find(({ code }) => code === flight.code);
    if (known) return known;
    this.add(line);
    this.days.delete(routeOf(line) + line.date);
    return flight;
  }

  /** Takes back a flight that was added for one date. */
  removeFlight({ number, date, departsAtMinute, ...flight }: Flight) {
    const isOther = (line: Line) =>
      line.number !== number || line.date !== date || line.departsAtMinute !== departsAtMinute;
    const route = routeOf(flight);
    this.byRoute.set(route, (this.byRoute.get(route) ?? []).filter(isOther));
    this.byNumber.set(number, (this.byNumber.get(number) ?? []).filter(isOther));
    this.days.delete(route + date);
  }

  /** Changes one flight on its date. */
  change(code: string, news: FlightNews) {
    this.news.set(code, { ...this.news.get(code), ...news });
    this.days.clear();
  }

  onRoute(origin: string, destination: string, date: string): Flight[] {
    const key = origin + destination + date;
    const known = this.days.get(key);
    if (known) return known;
    const flights = this.flightsOn(this.byRoute.get(origin + destination), date);
    if (this.days.size >= MOST_KEPT_DAYS) this.days.clear();
    this.days.set(key, flights);
    return flights;
  }

  byFlightNumber(number: number, date: string): Flight[] {
    return this.flightsOn(this.byNumber.get(number), date);
  }

  byCode(code: string): Flight | undefined {
    if (!/^[A-Z]{3}_[A-Z]{3}_QV_[\d-]{10}_([01]\d|2[0-3])[0-5]\d$/.test(code)) return undefined;
    const [origin, destination, , date] = code.split('_') as [string, string, string, string];
    if (!isDate(date)) return undefined;
    if (isOverBridge(origin, destination)) return crossingByCode(code);
    return this.onRoute(origin, destination, date).find((flight) => flight.code === code);
  }

  /** Ways to travel on a date: non-stop flights first, then those with one connection. */
  journeys(origin: string, destination: string, date: string): Flight[][] {
    if (origin === destination || isOverBridge(origin, destination)) return [];
    if (destination === BORDER_TERMINAL) {
      return this.journeys(origin, BRIDGE_AIRPORT, date).map(crossAfter);
    }
    if (origin === BORDER_TERMINAL) {
      return this.journeys(BRIDGE_AIRPORT, destination, date).map(crossBefore);
    }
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
        .find(({ departsAt }) => {
          const wait = departsAt - first.arrivesAt;
          return wait >= SHORTEST_CONNECTION && wait <= LONGEST_CONNECTION;
        });
      return next ? [[first, next]] : [];
    });
  }

  /** In the order in which they leave. */
  private flightsOn(found: Line[] | undefined, date: string): Flight[] {
    return (found ?? [])
      .filter((line) => !line.date || line.date === date)
      .map((line) => flightOf(line, date))
      .map((flight) => ({ ...flight, ...this.news.get(flight.code) }))
      .toSorted((a, b) => a.departsAt - b.departsAt);
  }

  private add(line: Line) {
    withLine(this.byRoute, routeOf(line), line);
    withLine(this.byNumber, line.number, line);
  }
}

const isOverBridge = (...ends: string[]): boolean =>
  ends.includes(BORDER_TERMINAL) && ends.includes(BRIDGE_AIRPORT);
