/*
 * Finds flights by route, number or code, and combines them into journeys with at most one
 * connection. The schedule is indexed by route and by number, and concrete flights are created
 * from it on demand for a date. Searches by route are cached per day, so each change to the
 * schedule or to a flight has to drop the affected days. Updates are kept apart by flight code and
 * applied whenever flights are created.
 */
import { BORDER_TERMINAL, BRIDGE_AIRPORT } from './airports';
import { appendBridgeCrossing, prependBridgeCrossing, crossingByCode } from './bridge';
import { addDays, getDatePart, HOUR, isDate, MINUTE } from './clock';
import { type Flight, createFlight } from './flight';
import { isDomestic } from './market';
import { type ScheduledFlight, scheduledFlights } from './routes';

const MIN_CONNECTION_MS = 55 * MINUTE;
/** After an international flight, travelers go through passport control and customs. */
const MIN_CONNECTION_AFTER_BORDER_MS = 90 * MINUTE;

/**
 * Depends on the flight that lands, not on the one that follows.
 */
export const getMinConnectionMs = ({ origin, destination }: Flight): number =>
  isDomestic(origin, destination) ? MIN_CONNECTION_MS : MIN_CONNECTION_AFTER_BORDER_MS;

/** Long enough for a night between flights, because some long-haul flights land late. */
const MAX_CONNECTION_MS = 13 * HOUR;
const CONNECTING_AIRPORTS = ['MEX', 'GDL', 'MTY', 'CUN'];
/**
 * Limits how many connections are added, not the nonstop flights.
 */
const MAX_JOURNEYS = 8;
const MAX_CACHED_DAYS = 20_000;

const getRouteKey = ({ origin, destination }: Pick<ScheduledFlight, 'origin' | 'destination'>) =>
  origin + destination;

const appendFlight = (
  lists: Map<string | number, ScheduledFlight[]>,
  key: string | number,
  flight: ScheduledFlight,
) => lists.set(key, [...(lists.get(key) ?? []), flight]);

export type FlightUpdate = Partial<Pick<Flight, 'gate' | 'plan'>>;

export class Timetable {
  private readonly byRoute = new Map<string | number, ScheduledFlight[]>();
  private readonly byNumber = new Map<string | number, ScheduledFlight[]>();
  /**
   * Flights by route and date, such as MEXCUN2026-12-24, with updates already applied.
   */
  private readonly days = new Map<string, Flight[]>();
  /**
   * The only record of changed gates and plans, so unlike `days` it must not be cleared to free
   * memory.
   */
  private readonly updates = new Map<string, FlightUpdate>();

  constructor() {
    scheduledFlights.forEach((line) => this.add(line));
  }

  addFlight(scheduledFlight: ScheduledFlight & { date: string }): Flight {
    const flight = createFlight(scheduledFlight, scheduledFlight.date);
    const sameNumber = this.byFlightNumber(scheduledFlight.number, scheduledFlight.date);
    // Adding the same flight twice returns the one already there. The code has no flight number,
    // so number and code must both match.
    const existing = sameNumber.find(({ code }) => code === flight.code);
    if (existing) return existing;
    this.add(scheduledFlight);
    // The day may have been cached without the new flight.
    this.days.delete(getRouteKey(scheduledFlight) + scheduledFlight.date);
    return flight;
  }

  removeFlight({ number, date, departsAtMinute, ...flight }: Flight) {
    // Removes only flights that were added for a single date. Daily ones have no `date` in the
    // schedule, so they never match and stay.
    const isOther = (scheduled: ScheduledFlight) =>
      scheduled.number !== number ||
      scheduled.date !== date ||
      scheduled.departsAtMinute !== departsAtMinute;
    const route = getRouteKey(flight);
    this.byRoute.set(route, (this.byRoute.get(route) ?? []).filter(isOther));
    this.byNumber.set(number, (this.byNumber.get(number) ?? []).filter(isOther));
    this.days.delete(route + date);
  }

  updateFlight(code: string, update: FlightUpdate) {
    // Merges with earlier updates, so a new gate does not undo a plan set before.
    this.updates.set(code, { ...this.updates.get(code), ...update });
    this.days.clear();
  }

  /**
   * Callers share the cached list, so they must not change it or its flights.
   */
  onRoute(origin: string, destination: string, date: string): Flight[] {
    const key = origin + destination + date;
    const cached = this.days.get(key);
    if (cached) return cached;
    const flights = this.flightsOn(this.byRoute.get(origin + destination), date);
    // Empties the whole cache once it is full, which only costs creating the flights again.
    if (this.days.size >= MAX_CACHED_DAYS) this.days.clear();
    this.days.set(key, flights);
    return flights;
  }

  byFlightNumber(number: number, date: string): Flight[] {
    return this.flightsOn(this.byNumber.get(number), date);
  }

  byCode(code: string): Flight | undefined {
    // Checks the form and the time, so 9999 is refused here. Impossible dates pass this pattern
    // and are caught by `isDate` below.
    if (!/^[A-Z]{3}_[A-Z]{3}_QV_[\d-]{10}_([01]\d|2[0-3])[0-5]\d$/.test(code)) return undefined;
    const [origin, destination, , date] = code.split('_') as [string, string, string, string];
    if (!isDate(date)) return undefined;
    // Crossings are not in the schedule, so they are rebuilt from the code.
    if (isOverBridge(origin, destination)) return crossingByCode(code);
    return this.onRoute(origin, destination, date).find((flight) => flight.code === code);
  }

  /** Returns nonstop flights first, then those with one connection. */
  journeys(origin: string, destination: string, date: string): Flight[][] {
    if (origin === destination || isOverBridge(origin, destination)) return [];
    // Searches for flights to the bridge airport instead, and adds the walk to each journey. The
    // crossing does not count as a connection.
    if (destination === BORDER_TERMINAL) {
      return this.journeys(origin, BRIDGE_AIRPORT, date).map(appendBridgeCrossing);
    }
    if (origin === BORDER_TERMINAL) {
      return this.journeys(BRIDGE_AIRPORT, destination, date).map(prependBridgeCrossing);
    }
    const direct = this.onRoute(origin, destination, date).map((flight) => [flight]);
    // With 8 or more nonstop flights no connections are searched. With 5, up to 3 are added, those
    // with the shortest total time first.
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
    // Pairs each first flight with the earliest one that fits, or drops it if there is none. Days
    // and flights are both in order of departure, so `find` stops at the earliest.
    return this.onRoute(origin, via, date).flatMap((first) => {
      // The local date at the connecting airport, which can be later than the date of departure.
      const landed = getDatePart(first.arrival);
      // The next day is included because waits may last up to 13 hours: after landing at 22:00, a
      // flight at 06:00 is 8 hours away.
      const next = [landed, addDays(landed, 1)]
        .flatMap((day) => this.onRoute(via, destination, day))
        .find(({ departsAt, stop }) => {
          const layover = departsAt - first.arrivesAt;
          // Skips flights that stop where the journey began.
          return (
            stop !== origin && layover >= getMinConnectionMs(first) && layover <= MAX_CONNECTION_MS
          );
        });
      return next ? [[first, next]] : [];
    });
  }

  private flightsOn(scheduledFlights: ScheduledFlight[] | undefined, date: string): Flight[] {
    // A route or number without flights gives an empty list. Updates are spread last, so they
    // replace the generated gate and the scheduled plan.
    return (scheduledFlights ?? [])
      .filter((scheduled) => !scheduled.date || scheduled.date === date)
      .map((scheduled) => createFlight(scheduled, date))
      .map((flight) => ({ ...flight, ...this.updates.get(flight.code) }))
      .toSorted((a, b) => a.departsAt - b.departsAt);
  }

  private add(scheduledFlight: ScheduledFlight) {
    appendFlight(this.byRoute, getRouteKey(scheduledFlight), scheduledFlight);
    appendFlight(this.byNumber, scheduledFlight.number, scheduledFlight);
  }
}

/**
 * True in both directions, but only if the two ends are the two sides of the bridge.
 */
const isOverBridge = (...ends: string[]): boolean =>
  ends.includes(BORDER_TERMINAL) && ends.includes(BRIDGE_AIRPORT);
