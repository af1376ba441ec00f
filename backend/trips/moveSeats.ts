import type { Flight } from '../network/flight';
import { isPartner } from '../network/routes';
import { hasOwnPremiumCabin } from '../sales/fares';
import { findSeat, seatsOf, type SectionCode } from '../seats/cabins';
import { type TripBook, travellersInFront } from './tripBook';
import type { HeldSeat, Leg, Traveller, Trip } from './types';

/** A seat on the flight that is left, and the one that takes its place. */
interface SeatMove {
  traveller: Traveller;
  to: Flight;
  held: HeldSeat;
  code: string;
}

export interface Move {
  seats: SeatMove[];
  /** Who keeps the cabin in front, and on which flight. */
  upgrades: { traveller: Traveller; to: Flight }[];
}

/** Where a seat is at least as good; some aircraft lack a part of the cabin. */
const AS_GOOD: Record<SectionCode, SectionCode[]> = {
  FIRST_CLASS: ['FIRST_CLASS'],
  QV_PLUS: ['QV_PLUS'],
  PREFERRED: ['PREFERRED', 'QV_PLUS'],
  EXIT_ROW: ['EXIT_ROW', 'QV_PLUS'],
  COACH: ['COACH'],
};

type IsFree = (flight: Flight, seat: string) => boolean;

/** The same seat, one with the same letter, or another one there. */
function findPlace(from: Flight, to: Flight, seat: string, isFree: IsFree): string | undefined {
  const section = findSeat(from.aircraft, seat);
  const places = (section ? AS_GOOD[section.code] : [])
    .flatMap((part) => seatsOf(to.aircraft, part))
    .filter((place) => isFree(to, place));
  return (
    places.find((place) => place === seat) ??
    places.find((place) => place.at(-1) === seat.at(-1)) ??
    places[0]
  );
}

/**
 * Takes seats and upgrades along to other flights. It answers nothing when one that was paid has no place there, or the
 * cabin in front is too full: those flights are none to change to.
 */
export function planMove(
  trip: Trip,
  leg: Leg,
  flights: Flight[],
  book: Pick<TripBook, 'isSeatTaken' | 'countSeatsInFront'>,
): Move | undefined {
  const move: Move = { seats: [], upgrades: [] };
  const given = new Set<string>();
  const isFree: IsFree = (flight, seat) =>
    !given.has(flight.code + seat) && !book.isSeatTaken(flight, seat, trip.code);
  for (const [index, from] of leg.flights.entries()) {
    const to = flights[index];
    const isOwn = to !== undefined && !isPartner(to);
    const hasFront = to !== undefined && hasOwnPremiumCabin(to);
    if (hasFront && travellersInFront(trip, from).length > book.countSeatsInFront(to, trip.code)) {
      return undefined;
    }
    for (const traveller of trip.travellers) {
      if (traveller.upgradedSegments.has(from.code)) {
        if (!hasFront) return undefined;
        move.upgrades.push({ traveller, to });
      }
      const held = traveller.seats.get(from.code);
      const code = held && isOwn && findPlace(from, to, held.code, isFree);
      if (held && code) {
        given.add(to.code + code);
        move.seats.push({ traveller, to, held, code });
      } else if (held?.isPaid) return undefined;
    }
  }
  return move;
}
