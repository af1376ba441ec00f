import { toText } from '../memory/text';
import { DAY } from '../network/clock';
import { liveFlight } from '../network/live';
import { checkinStatusOf } from '../trips/legStatus';
import type { Trip } from '../trips/types';
import type { World } from '../world';
import { createDemoTrip } from './createTrip';
import { DEMO_TRIPS, type NumberedTrip } from './trips';

const TIME_BETWEEN_CHECKS = 60_000;

/** What a traveller would say of a trip: it changes when check-in opens, a flight leaves, a hold ends. */
function situationOf({ legs, expiresAt = Infinity }: Trip, now: number): string {
  const ofLegs = legs.map((leg) => {
    const { status, departsAt, arrivesAt } = liveFlight(leg.flights.at(-1)!, now);
    return [checkinStatusOf(leg, now), status, now > departsAt, now > arrivesAt + DAY];
  });
  return JSON.stringify([ofLegs, now > expiresAt]);
}

/** Nobody has any use for the trip: it lapsed, or its last flight landed a day ago. */
const isOver = ({ legs, expiresAt = Infinity }: Trip, now: number): boolean =>
  expiresAt < now || legs.every(({ flights }) => flights.at(-1)!.arrivesAt + DAY < now);

/** Everything that people can change about a trip. In whose profile it stands does not count. */
const contentOf = (trip: Trip): string => toText({ ...trip, members: undefined });

interface Kept {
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
  private readonly kept: Kept[];
  private checkedAt: number;

  constructor(private readonly world: World) {
    this.kept = DEMO_TRIPS.map((demo) => {
      const changed = world.trips.byCode(demo.code);
      return changed && !isOver(changed, world.now().getTime())
        ? { demo, trip: changed, situation: '', content: '' }
        : this.create(demo);
    });
    this.checkedAt = world.now().getTime();
  }

  /** Cheap enough to be asked before every answer. */
  renew() {
    const now = this.world.now().getTime();
    if (now - this.checkedAt < TIME_BETWEEN_CHECKS) return;
    this.checkedAt = now;
    for (const [index, { demo, trip, situation, content }] of this.kept.entries()) {
      const isFresh = situationOf(trip, now - (demo.staysFor ?? 0)) === situation;
      if (isFresh || (contentOf(trip) !== content && !isOver(trip, now))) continue;
      this.removeFlights(trip);
      this.kept[index] = this.create(demo);
      this.kept[index].trip.members = trip.members;
    }
  }

  /** Whether the trip stands as it was created. */
  isUntouched(trip: Trip): boolean {
    return this.kept.some((kept) => kept.trip === trip && kept.content === contentOf(trip));
  }

  private removeFlights({ code, legs }: Trip) {
    const { timetable, trips } = this.world;
    legs
      .flatMap(({ flights }) => flights)
      .filter((flight) => !trips.isBooked(flight, code))
      .forEach((flight) => timetable.removeFlight(flight));
  }

  private create(demo: NumberedTrip): Kept {
    const trip = this.world.trips.add(createDemoTrip(this.world, demo));
    const situation = situationOf(trip, this.world.now().getTime());
    return { demo, trip, situation, content: contentOf(trip) };
  }
}
