import { serialize } from '../persistence/serialize';
import { DAY } from '../network/clock';
import { liveFlight } from '../network/liveFlight';
import { getCheckinStatus } from '../trips/legStatus';
import type { Trip } from '../trips/types';
import type { AirlineState } from '../airlineState';
import { createDemoTrip } from './createDemoTrip';
import { DEMO_TRIPS, type NumberedTrip } from './trips';

const CHECK_INTERVAL_MS = 60_000;

/** What a traveller would say of a trip: it changes when check-in opens, a flight leaves, a hold ends. */
function getSituationKey({ legs, expiresAt = Infinity }: Trip, now: number): string {
  const ofLegs = legs.map((leg) => {
    const { status, departsAt, arrivesAt } = liveFlight(leg.flights.at(-1)!, now);
    return [getCheckinStatus(leg, now), status, now > departsAt, now > arrivesAt + DAY];
  });
  return JSON.stringify([ofLegs, now > expiresAt]);
}

/** Nobody has any use for the trip: it lapsed, or its last flight landed a day ago. */
const isOver = ({ legs, expiresAt = Infinity }: Trip, now: number): boolean =>
  expiresAt < now || legs.every(({ flights }) => flights.at(-1)!.arrivesAt + DAY < now);

/** Everything that people can change about a trip. In whose profile it stands does not count. */
const serializeTrip = (trip: Trip): string => serialize({ ...trip, members: undefined });

interface DemoTripEntry {
  demo: NumberedTrip;
  trip: Trip;
  situation: string;
  content: string;
}

/**
 * Creates the demo trips, and starts one anew when its situation is over. One that somebody has changed
 * goes its way first.
 */
export class DemoTrips {
  private readonly kept: DemoTripEntry[];
  private checkedAt: number;

  constructor(private readonly state: AirlineState) {
    this.kept = DEMO_TRIPS.map((demo) => {
      const changed = state.trips.byCode(demo.code);
      return changed && !isOver(changed, state.now().getTime())
        ? { demo, trip: changed, situation: '', content: '' }
        : this.create(demo);
    });
    this.checkedAt = state.now().getTime();
  }

  /** Cheap enough to be asked before every answer. */
  resetEnded() {
    const now = this.state.now().getTime();
    if (now - this.checkedAt < CHECK_INTERVAL_MS) return;
    this.checkedAt = now;
    for (const [index, { demo, trip, situation, content }] of this.kept.entries()) {
      const isFresh = getSituationKey(trip, now - (demo.resetDelayMs ?? 0)) === situation;
      if (isFresh || (serializeTrip(trip) !== content && !isOver(trip, now))) continue;
      this.removeFlights(trip);
      this.kept[index] = this.create(demo);
      this.kept[index].trip.members = trip.members;
    }
  }

  /** Whether the trip stands as it was created. */
  isUntouched(trip: Trip): boolean {
    return this.kept.some((kept) => kept.trip === trip && kept.content === serializeTrip(trip));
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
