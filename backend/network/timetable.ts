import connections from '../../app/static/seeds/connections.json';
import { BORDER_TERMINAL, BRIDGE_AIRPORT } from './airports';
import { appendBridgeCrossing, prependBridgeCrossing, crossingByCode } from './bridge';
import { addDays, getDatePart, HOUR, isDate, MINUTE } from './clock';
import { type Flight, createFlight } from './flight';
import { type ScheduledFlight, lines } from './routes';

export const MIN_CONNECTION_MS = connections.shortestInMinutes * MINUTE;
/** A night, after the flights that land late from other continents. */
const MAX_CONNECTION_MS = 11 * HOUR;
const CONNECTING_AIRPORTS = ['MEX', 'GDL', 'MTY', 'CUN'];
const MAX_JOURNEYS = 8;
const MAX_CACHED_DAYS = 20_000;

const getRouteKey = ({ origin, destination }: Pick<ScheduledFlight, 'origin' | 'destination'>) =>
  origin + destination;

const withLine = (
  lists: Map<string | number, ScheduledFlight[]>,
  key: string | number,
  line: ScheduledFlight,
) => lists.set(key, [...(lists.get(key) ?? []), line]);

/** What the day of travel may bring. */
export type FlightUpdate = Partial<Pick<Flight, 'gate' | 'plan'>>;

/** The flights of every date: daily lines, and those that were added for one date. */
export class Timetable {
  private readonly byRoute = new Map<string | number, ScheduledFlight[]>();
  private readonly byNumber = new Map<string | number, ScheduledFlight[]>();
  /** By route and date, as they were asked for. */
  private readonly days = new Map<string, Flight[]>();
  /** By the flight's code. */
  private readonly news = new Map<string, FlightUpdate>();

  constructor() {
    lines.forEach((line) => this.add(line));
  }

  /** Adds a flight that exists on one date only, unless it is there already, and answers it. */
  addFlight(line: ScheduledFlight & { date: string }): Flight {
    const flight = createFlight(line, line.date);
    const sameNumber = this.byFlightNumber(line.number, line.date);
    const known = sameNumber.find(({ code }) => code === flight.code);
    if (known) return known;
    this.add(line);
    this.days.delete(getRouteKey(line) + line.date);
    return flight;
  }

  /** Takes back a flight that was added for one date. */
  removeFlight({ number, date, departsAtMinute, ...flight }: Flight) {
    const isOther = (line: ScheduledFlight) =>
      line.number !== number || line.date !== date || line.departsAtMinute !== departsAtMinute;
    const route = getRouteKey(flight);
    this.byRoute.set(route, (this.byRoute.get(route) ?? []).filter(isOther));
    this.byNumber.set(number, (this.byNumber.get(number) ?? []).filter(isOther));
    this.days.delete(route + date);
  }

  /** Changes one flight on its date. */
  change(code: string, news: FlightUpdate) {
    this.news.set(code, { ...this.news.get(code), ...news });
    this.days.clear();
  }

  onRoute(origin: string, destination: string, date: string): Flight[] {
    const key = origin + destination + date;
    const known = this.days.get(key);
    if (known) return known;
    const flights = this.flightsOn(this.byRoute.get(origin + destination), date);
    if (this.days.size >= MAX_CACHED_DAYS) this.days.clear();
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
      return this.journeys(origin, BRIDGE_AIRPORT, date).map(appendBridgeCrossing);
    }
    if (origin === BORDER_TERMINAL) {
      return this.journeys(BRIDGE_AIRPORT, destination, date).map(prependBridgeCrossing);
    }
    const direct = this.onRoute(origin, destination, date).map((flight) => [flight]);
    if (direct.length >= MAX_JOURNEYS) return direct;
    const connecting = CONNECTING_AIRPORTS.filter(
      (airport) => airport !== origin && airport !== destination,
    ).flatMap((airport) => this.connections(origin, airport, destination, date));
    const duration = (journey: Flight[]) => journey.at(-1)!.arrivesAt - journey[0]!.departsAt;
    return [
      ...direct,
      ...connecting
        .toSorted((a, b) => duration(a) - duration(b))
        .slice(0, MAX_JOURNEYS - direct.length),
    ];
  }

  private connections(origin: string, via: string, destination: string, date: string): Flight[][] {
    return this.onRoute(origin, via, date).flatMap((first) => {
      const landed = getDatePart(first.arrival);
      const next = [landed, addDays(landed, 1)]
        .flatMap((day) => this.onRoute(via, destination, day))
        .find(({ departsAt }) => {
          const wait = departsAt - first.arrivesAt;
          return wait >= MIN_CONNECTION_MS && wait <= MAX_CONNECTION_MS;
        });
      return next ? [[first, next]] : [];
    });
  }

  /** In the order in which they leave. */
  private flightsOn(found: ScheduledFlight[] | undefined, date: string): Flight[] {
    return (found ?? [])
      .filter((line) => !line.date || line.date === date)
      .map((line) => createFlight(line, date))
      .map((flight) => ({ ...flight, ...this.news.get(flight.code) }))
      .toSorted((a, b) => a.departsAt - b.departsAt);
  }

  private add(line: ScheduledFlight) {
    withLine(this.byRoute, getRouteKey(line), line);
    withLine(this.byNumber, line.number, line);
  }
}

const isOverBridge = (...ends: string[]): boolean =>
  ends.includes(BORDER_TERMINAL) && ends.includes(BRIDGE_AIRPORT);
