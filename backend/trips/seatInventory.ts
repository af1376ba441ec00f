import type { Flight } from '../network/flight';
import { isPremium } from '../sales/fares';
import { getSeats } from '../seats/cabins';
import { isContested, isTakenByOthers } from '../seats/seatMap';
import { ApiError } from '../server/responses';
import type { Traveler, Trip } from './types';

/**
 * `premiumSeatCount` includes travelers who pay for the premium cabin but have not selected a seat.
 */
interface SeatRequest {
  flight: Flight;
  seats: string[];
  premiumSeatCount?: number;
}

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

export class SeatInventory {
  /**
   * Reserved seats as flight code and seat, each with the reservation code of the order. A new
   * booking has no code yet, so it is empty.
   */
  private readonly pendingSeats = new Map<string, string>();
  /** Seats that a simulated passenger took at the moment when a traveler selected them. */
  private readonly contestedSeats = new Set<string>();

  constructor(private readonly trips: Reservations) {}

  findTripsWithSeat({ code }: Flight, seat: string): Trip[] {
    const hasSeat = ({ seats }: Traveler) => {
      const assigned = seats.get(code);
      return assigned?.code === seat || assigned?.keptFree === seat;
    };
    return this.trips
      .all()
      .filter((trip) => trip.travellers.some(hasSeat) && this.trips.isValid(trip));
  }

  /** Seats of `exceptTrip` count as free, so that its travelers can swap seats. */
  isSeatTaken(flight: Flight, seat: string, exceptTrip?: string): boolean {
    const reservedFor = this.pendingSeats.get(flight.code + seat);
    if (reservedFor !== undefined && reservedFor !== exceptTrip) return true;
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

  /** Excludes seats for travelers who have paid for the cabin and get a seat at check-in. */
  countFreePremiumSeats(flight: Flight, exceptTrip?: string): number {
    const premiumSeats = getSeats(flight.aircraft, 'FIRST_CLASS');
    const withoutSeat = this.trips
      .all()
      .filter((trip) => trip.code !== exceptTrip && this.trips.isValid(trip))
      .flatMap((trip) => getPremiumTravelers(trip, flight))
      .filter(({ seats }) => !premiumSeats.includes(seats.get(flight.code)?.code ?? ''));
    return Math.max(0, this.getFreePremiumSeats(flight, exceptTrip).length - withoutSeat.length);
  }

  /** Call this when a traveler selects a seat, because a contested seat is taken at that moment. */
  isTakenOnSelection(flight: Flight, seat: string, exceptTrip?: string): boolean {
    if (isContested(seat)) this.contestedSeats.add(flight.code + seat);
    return this.isSeatTaken(flight, seat, exceptTrip);
  }

  /**
   * Reserves the seats until `order` has completed. Two carts can contain the same seat: the first
   * order gets it.
   */
  async withReservedSeats<Answer>(
    seatRequests: SeatRequest[],
    order: () => Promise<Answer>,
    exceptTrip?: string,
  ): Promise<Answer> {
    for (const { flight, seats } of seatRequests) this.assertSeatsFree(flight, seats, exceptTrip);
    const keys = seatRequests.flatMap((request) =>
      [...request.seats, ...this.findUnassignedPremiumSeats(request, exceptTrip)].map(
        (seat) => request.flight.code + seat,
      ),
    );
    keys.forEach((key) => this.pendingSeats.set(key, exceptTrip ?? ''));
    try {
      return await order();
    } finally {
      keys.forEach((key) => this.pendingSeats.delete(key));
    }
  }

  private findUnassignedPremiumSeats(
    { flight, seats, premiumSeatCount = 0 }: SeatRequest,
    exceptTrip?: string,
  ) {
    const premiumSeats = this.getFreePremiumSeats(flight, exceptTrip);
    const free = premiumSeats.filter((seat) => !seats.includes(seat));
    const missingCount = premiumSeatCount - (premiumSeats.length - free.length);
    // This count excludes seats for travelers of other trips who have paid for the cabin.
    if (premiumSeatCount > this.countFreePremiumSeats(flight, exceptTrip)) throw cabinFullError();
    return missingCount > 0 ? free.slice(-missingCount) : [];
  }

  private assertSeatsFree(flight: Flight, seats: string[], exceptTrip?: string) {
    const taken = seats.find(
      (seat, index) => seats.indexOf(seat) !== index || this.isSeatTaken(flight, seat, exceptTrip),
    );
    if (!taken) return;
    throw new ApiError(409, 'SEAT_TAKEN', `Seat ${taken} was sold a moment ago.`, 'FIX');
  }
}

export const cabinFullError = () =>
  new ApiError(409, 'CABIN_FULL', 'There are not enough seats left in front.', 'FIX');
