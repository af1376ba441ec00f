import type { Flight } from '../network/flight';
import { isPremium } from '../sales/fares';
import { getSeats } from '../seats/cabins';
import { isContested, isTakenByOthers } from '../seats/seatMap';
import { ApiError } from '../server/responses';
import type { Traveler, Trip } from './types';

/** Where the people of an order sit on a flight, and how many have a place in front, with a seat there or without. */
interface SeatRequest {
  flight: Flight;
  seats: string[];
  premiumSeatCount?: number;
}

/** Who has a place in the cabin in front, with a seat there or without. */
export const getPremiumTravelers = ({ legs, travellers }: Trip, flight: Flight): Traveler[] => {
  const leg = legs.find(({ flights }) => flights.some(({ code }) => code === flight.code));
  if (!leg) return [];
  return isPremium(leg.fareType)
    ? travellers
    : travellers.filter(({ upgradedSegments }) => upgradedSegments.has(flight.code));
};

interface Reservations {
  all(): Trip[];
  isValid(trip: Trip): boolean;
}

/** Which seats of each flight are taken, and which an order keeps until it is settled. */
export class SeatInventory {
  /** Flights and seats about whose order a bank is being asked, each with its trip; a new one has no code yet. */
  private readonly pendingSeats = new Map<string, string>();
  /** Flights and seats that went to somebody without a name here, who was quicker. */
  private readonly contestedSeats = new Set<string>();

  constructor(private readonly trips: Reservations) {}

  findTripsWithSeat({ code }: Flight, seat: string): Trip[] {
    const holds = ({ seats }: Traveler) => {
      const held = seats.get(code);
      return held?.code === seat || held?.keptFree === seat;
    };
    return this.trips
      .all()
      .filter((trip) => trip.travellers.some(holds) && this.trips.isValid(trip));
  }

  /** Seats of the same trip count as free, or nobody could change places with a companion. */
  isSeatTaken(flight: Flight, seat: string, exceptTrip?: string): boolean {
    const orderedFor = this.pendingSeats.get(flight.code + seat);
    if (orderedFor !== undefined && orderedFor !== exceptTrip) return true;
    if (this.contestedSeats.has(flight.code + seat)) return true;
    const holders = this.findTripsWithSeat(flight, seat);
    if (holders.length > 0) return holders.some(({ code }) => code !== exceptTrip);
    return isTakenByOthers(flight, seat);
  }

  private getFreePremiumSeats(flight: Flight, exceptTrip?: string): string[] {
    return getSeats(flight.aircraft, 'FIRST_CLASS').filter(
      (seat) => !this.isSeatTaken(flight, seat, exceptTrip),
    );
  }

  /** How many seats in front are left. Some have paid for the cabin, and get their seat at check-in. */
  countFreePremiumSeats(flight: Flight, exceptTrip?: string): number {
    const places = getSeats(flight.aircraft, 'FIRST_CLASS');
    const awaited = this.trips
      .all()
      .filter((trip) => trip.code !== exceptTrip && this.trips.isValid(trip))
      .flatMap((trip) => getPremiumTravelers(trip, flight))
      .filter(({ seats }) => !places.includes(seats.get(flight.code)?.code ?? ''));
    return Math.max(0, this.getFreePremiumSeats(flight, exceptTrip).length - awaited.length);
  }

  /** Whether someone else is quicker in the moment of the choice. The seat is theirs from then on. */
  isTakenOnSelection(flight: Flight, seat: string, exceptTrip?: string): boolean {
    if (isContested(seat)) this.contestedSeats.add(flight.code + seat);
    return this.isSeatTaken(flight, seat, exceptTrip);
  }

  /**
   * Takes the seats of everybody who travels together, and keeps them until the order is settled. Two carts may
   * hold one seat: who pays first gets it.
   */
  async withReservedSeats<Answer>(
    party: SeatRequest[],
    order: () => Promise<Answer>,
    exceptTrip?: string,
  ): Promise<Answer> {
    for (const { flight, seats } of party) this.assertSeatsFree(flight, seats, exceptTrip);
    const keys = party.flatMap((seated) =>
      [...seated.seats, ...this.findUnassignedPremiumSeats(seated, exceptTrip)].map(
        (seat) => seated.flight.code + seat,
      ),
    );
    keys.forEach((key) => this.pendingSeats.set(key, exceptTrip ?? ''));
    try {
      return await order();
    } finally {
      keys.forEach((key) => this.pendingSeats.delete(key));
    }
  }

  /** For those who pay for the cabin in front and choose their seat there later. */
  private findUnassignedPremiumSeats(
    { flight, seats, premiumSeatCount = 0 }: SeatRequest,
    exceptTrip?: string,
  ) {
    const places = this.getFreePremiumSeats(flight, exceptTrip);
    const free = places.filter((seat) => !seats.includes(seat));
    const awaited = premiumSeatCount - (places.length - free.length);
    // Others have paid for the cabin too, and wait for their seat.
    if (premiumSeatCount > this.countFreePremiumSeats(flight, exceptTrip)) throw cabinFullError();
    return awaited > 0 ? free.slice(-awaited) : [];
  }

  private assertSeatsFree(flight: Flight, seats: string[], exceptTrip?: string) {
    const taken = seats.find(
      (seat, place) => seats.indexOf(seat) !== place || this.isSeatTaken(flight, seat, exceptTrip),
    );
    if (!taken) return;
    throw new ApiError(409, 'SEAT_TAKEN', `Seat ${taken} was sold a moment ago.`, 'FIX');
  }
}

export const cabinFullError = () =>
  new ApiError(409, 'CABIN_FULL', 'There are not enough seats left in front.', 'FIX');
