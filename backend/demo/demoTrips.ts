/*
 * Keeps a live trip in the airline state for each demo definition and renews it as time passes.
 * The constructor adopts a saved trip that is not over, or else creates one. resetEnded later
 * compares the situation of each entry with the one recorded for it; to renew a trip it removes
 * the flights that no other trip needs, creates a new trip and hands the members over.
 */
import { serialize } from '../persistence/serialize';
import { DAY } from '../network/clock';
import { liveFlight } from '../network/liveFlight';
import { getCheckinStatus } from '../trips/legStatus';
import type { Trip } from '../trips/types';
import type { AirlineState } from '../airlineState';
import { createDemoTrip } from './createDemoTrip';
import { DEMO_TRIPS, type NumberedTrip } from './trips';

const CHECK_INTERVAL_MS = 60_000;

/** Changes when check-in opens, a flight leaves or a hold expires. */
function getSituationKey({ legs, expiresAt = Infinity }: Trip, now: number): string {
  const legSituations = legs.map((leg) => {
    // The last flight stands for the whole leg, so a leg needs at least one flight.
    const { status, departsAt, arrivesAt } = liveFlight(leg.flights.at(-1)!, now);
    return [getCheckinStatus(leg, now), status, now > departsAt, now > arrivesAt + DAY];
  });
  return JSON.stringify([legSituations, now > expiresAt]);
}

/**
 * A lapsed hold ends the trip even if its flights are still ahead; otherwise the last leg must
 * have landed more than a day ago.
 */
const isOver = ({ legs, expiresAt = Infinity }: Trip, now: number): boolean =>
  expiresAt < now || legs.every(({ flights }) => flights.at(-1)!.arrivesAt + DAY < now);

/** Excludes `members`: adding a trip to a profile does not count as a change. */
const serializeTrip = (trip: Trip): string => serialize({ ...trip, members: undefined });

interface DemoTripEntry {
  demo: NumberedTrip;
  trip: Trip;
  situation: string;
  content: string;
}

/**
 * Creates the demo trips, and creates them again when their situation has changed. A trip that a
 * user has changed stays until it is over.
 */
export class DemoTrips {
  private readonly entries: DemoTripEntry[];
  private checkedAt: number;

  constructor(private readonly state: AirlineState) {
    this.entries = DEMO_TRIPS.map((demo) => {
      const saved = state.trips.byCode(demo.code);
      return saved && !isOver(saved, state.now().getTime())
        ? { demo, trip: saved, situation: '', content: '' }
        : this.create(demo);
    });
    this.checkedAt = state.now().getTime();
  }

  resetEnded() {
    const now = this.state.now().getTime();
    if (now - this.checkedAt < CHECK_INTERVAL_MS) return;
    this.checkedAt = now;
    for (const [index, { demo, trip, situation, content }] of this.entries.entries()) {
      // Looking back by the delay lets a change take effect later: with 15 minutes, what changes
      // at 10:00 counts from 10:15.
      const isFresh = getSituationKey(trip, now - (demo.resetDelayMs ?? 0)) === situation;
      if (isFresh || (serializeTrip(trip) !== content && !isOver(trip, now))) continue;
      this.removeFlights(trip);
      this.entries[index] = this.create(demo);
      // Safe to set after `content` was computed, because serializeTrip leaves the members out.
      this.entries[index].trip.members = trip.members;
    }
  }

  /**
   * Compares by reference, so a copy of a demo trip does not count.
   */
  isUntouched(trip: Trip): boolean {
    return this.entries.some(
      (entry) => entry.trip === trip && entry.content === serializeTrip(trip),
    );
  }

  private removeFlights({ code, legs }: Trip) {
    const { timetable, trips } = this.state;
    legs
      .flatMap(({ flights }) => flights)
      .filter((flight) => !trips.isBooked(flight, code))
      .forEach((flight) => timetable.removeFlight(flight));
  }

  private create(demo: NumberedTrip): DemoTripEntry {
    const trip = this.state.trips.add(createDemoTrip(this.state, demo));
    const situation = getSituationKey(trip, this.state.now().getTime());
    return { demo, trip, situation, content: serializeTrip(trip) };
  }
}
