import { randomUUID } from 'node:crypto';
import { ApiError } from '../server/responses';
import { findAdjacentSeat } from '../seats/cabins';
import { MINUTE } from '../network/clock';
import type { Flight } from '../network/flight';
import type { TripCart } from './tripCart';
import { isBoardingClosed, isTooLateToBuy } from './legStatus';
import { SeatInventory } from './seatInventory';
import { isSameName } from './ticketName';
import {
  type AssignedSeat,
  type Leg,
  requestedServices,
  getSegmentCodes,
  type Traveler,
  type Trip,
} from './types';

export const CART_LIFETIME = 20 * MINUTE;

const FREE_NEXT_SEAT_SERVICE = 'NFST';

const CODE_LETTERS = 'ABCDEFGHJKLMNPQRSTUVWXYZ';

const getPassengers = ({ travellers }: Trip) =>
  travellers.flatMap((traveler) => (traveler.infant ? [traveler, traveler.infant] : [traveler]));

interface CartRequest {
  trip: Trip;
  kind: TripCart['kind'];
  legs: Leg[];
  store: string;
}

export class TripRepository {
  readonly seats = new SeatInventory(this);
  private readonly trips = new Map<string, Trip>();
  private readonly carts = new Map<string, TripCart>();
  private lastTicket = 9012100000000;

  constructor(private readonly now: () => Date) {}

  /** Replaces a trip with the same code and closes its carts. */
  add(trip: Trip): Trip {
    const older = this.trips.get(trip.code);
    if (older) this.closeCarts(older);
    this.trips.set(trip.code, trip);
    for (const { ticketNumber, infant } of trip.travellers) {
      const tickets = [ticketNumber, infant?.ticketNumber ?? 0].map(Number);
      this.lastTicket = Math.max(this.lastTicket, ...tickets);
    }
    return trip;
  }

  all(): Trip[] {
    return [...this.trips.values()];
  }

  closeCarts(trip: Trip) {
    for (const [id, cart] of this.carts) if (cart.trip === trip) this.carts.delete(id);
  }

  getOtherCarts(cart: TripCart): TripCart[] {
    return [...this.carts.values()].filter(
      (otherCart) => otherCart !== cart && otherCart.trip === cart.trip,
    );
  }

  isBooked({ code }: Flight, exceptTrip: string): boolean {
    return [...this.trips.values()].some(
      (trip) =>
        trip.code !== exceptTrip &&
        trip.legs.some(({ flights }) => flights.some((flight) => flight.code === code)),
    );
  }

  /**
   * True if a traveler of an unpaid hold also has a paid booking for one of its flights. Travelers
   * may book again after a declined payment.
   */
  hasPaidDuplicate(hold: Trip): boolean {
    const isSame = (a: Traveler) => (b: Traveler) =>
      isSameName(a.firstName, b.firstName) && isSameName(a.lastName, b.lastName);
    const flights = hold.legs.flatMap(getSegmentCodes);
    return this.all().some(
      ({ status, legs, travellers }) =>
        status === 'PAID' &&
        legs.flatMap(getSegmentCodes).some((code) => flights.includes(code)) &&
        travellers.some((traveler) => hold.travellers.some(isSame(traveler))),
    );
  }

  nextTicketNumber(): string {
    this.lastTicket += 1;
    return String(this.lastTicket);
  }

  newCode(): string {
    const letter = () => CODE_LETTERS[Math.floor(Math.random() * CODE_LETTERS.length)];
    const code = Array.from({ length: 6 }, letter).join('');
    return this.trips.has(code) ? this.newCode() : code;
  }

  byCode(code: string): Trip | undefined {
    return this.trips.get(code.toUpperCase());
  }

  isValid({ expiresAt = Infinity }: Trip): boolean {
    return this.now().getTime() <= expiresAt;
  }

  markAsPaid(trip: Trip) {
    trip.status = 'PAID';
    trip.expiresAt = undefined;
    trip.owedExtras = undefined;
  }

  findHoldByReference(number: string): Trip | undefined {
    return this.all().find(
      (trip) =>
        trip.status !== 'PAID' &&
        this.isValid(trip) &&
        trip.shopPayment?.referenceNumbers.some(
          ({ referenceNumber }) => referenceNumber === number,
        ),
    );
  }

  findTripsWithLeg(legCode: string): Trip[] {
    return [...this.trips.values()].filter(({ legs }) => legs.some(({ code }) => code === legCode));
  }

  /**
   * Includes expired holds until their first departure, so that the member learns that they have
   * expired.
   */
  getMemberTrips(ffNumber: string): Trip[] {
    const isAhead = ({ legs }: Trip) => legs[0]!.flights[0]!.departsAt > this.now().getTime();
    return [...this.trips.values()]
      .filter((trip) => this.isValid(trip) || isAhead(trip))
      .filter(({ members }) => members.has(ffNumber))
      .toSorted((a, b) => a.legs[0]!.flights[0]!.departsAt - b.legs[0]!.flights[0]!.departsAt);
  }

  requireTrip(reference: string, lastName: string): Trip {
    const trip = this.findTrip(reference, lastName);
    if (!trip) throw tripNotFoundError();
    return trip;
  }

  findTrip(reference: string, lastName: string): Trip | undefined {
    const trip = this.findAny(reference, lastName);
    return trip && this.isValid(trip) ? trip : undefined;
  }

  isExpiredHold(reference: string, lastName: string): boolean {
    const trip = this.findAny(reference, lastName);
    return trip !== undefined && !this.isValid(trip);
  }

  private findAny(reference: string, lastName: string): Trip | undefined {
    const trip =
      this.byCode(reference) ??
      this.all().find((candidate) =>
        getPassengers(candidate).some(({ ticketNumber }) => ticketNumber === reference),
      );
    const isPassenger =
      trip && getPassengers(trip).some((person) => isSameName(person.lastName, lastName));
    return isPassenger ? trip : undefined;
  }

  findByFrequentFlyer(ffNumber: string, lastName: string): Trip[] {
    const isMatch = ({ details, ...traveler }: Traveler) =>
      String(details.frequentFlyerNumber ?? '') === ffNumber &&
      isSameName(traveler.lastName, lastName);
    const trips = [...this.trips.values()].filter(
      (trip) => trip.travellers.some(isMatch) && this.isValid(trip),
    );
    if (trips.length === 0) throw tripNotFoundError();
    return trips;
  }

  openCart(request: CartRequest): TripCart {
    const usedAt = this.now().getTime();
    for (const [id, cart] of this.carts) {
      if (usedAt - cart.usedAt > CART_LIFETIME) this.carts.delete(id);
    }
    const cart: TripCart = {
      ...request,
      id: randomUUID(),
      usedAt,
      countFreePremiumSeats: (flight) =>
        this.seats.countFreePremiumSeats(flight, request.trip.code),
      isBoardingClosed: (flight) => isBoardingClosed({ flights: [flight] }, this.now().getTime()),
      isTooLateToBuy: (type, flight) => isTooLateToBuy(type, flight, this.now().getTime()),
      choices: new Map(),
      warnings: [],
      boughtElsewhere: new Set(),
      knownTravelers: structuredClone(request.trip.travellers),
    };
    this.carts.set(cart.id, cart);
    return cart;
  }

  getCart(id: string | null): TripCart {
    const usedAt = this.now().getTime();
    const cart = this.carts.get(id ?? '');
    if (!cart || usedAt - cart.usedAt > CART_LIFETIME || !this.isValid(cart.trip)) {
      throw new ApiError(
        404,
        'CART_EXPIRATION_ERROR',
        'The cart has expired. Look the trip up again.',
        'ABORT',
      );
    }
    cart.usedAt = usedAt;
    return cart;
  }

  /** Travelers with a request for an empty next seat also get that one, if it is free. */
  assignSeat(traveler: Traveler, flight: Flight, seat: AssignedSeat) {
    const beside =
      requestedServices(traveler).includes(FREE_NEXT_SEAT_SERVICE) &&
      findAdjacentSeat(flight.aircraft, seat.code);
    const keptFree =
      beside && this.seats.findTripsWithSeat(flight, beside).length === 0 ? beside : undefined;
    const previous = traveler.seats.get(flight.code);
    const left = previous?.isPaid ? previous : previous?.left;
    traveler.seats.set(flight.code, {
      ...seat,
      ...(keptFree && { keptFree }),
      ...(left && traveler.upgradedSegments.has(flight.code) && { left }),
    });
  }
}

export const tripNotFoundError = () =>
  new ApiError(404, '22111303', 'No reservation has this code and last name.', 'FIX');
