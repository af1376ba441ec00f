import { isCrossing } from '../network/bridge';
import type { Flight } from '../network/flight';
import { isPartner } from '../network/routes';
import { hasOwnPremiumCabin, isPremium } from '../sales/fares';
import { PRIORITY_BOARDING } from '../sales/included';
import { currencyOf, type Price } from '../sales/money';
import { findSeat, seatsOf, type SectionCode } from '../seats/cabins';
import { cabinUpgradePrice } from '../seats/prices';
import { priceOfSeat } from '../seats/seatMap';
import { priceOfExtra } from './cartPrice';
import { type TripBook, travellersInFront } from './tripBook';
import type { Extra, HeldSeat, Leg, Traveller, Trip } from './types';

/** A seat on the flight that is left, and the one that takes its place. */
interface SeatMove {
  traveller: Traveller;
  to: Flight;
  held: HeldSeat;
  code: string;
}

/** What somebody has paid for and the new flights have no place for. */
interface Loss {
  price: Price;
  /** The number of the member whose points paid for it. */
  pointsOf?: string;
  /** Priority boarding is no seat and no cabin. */
  isPlace: boolean;
}

export interface Move {
  seats: SeatMove[];
  /** Who keeps the cabin in front, and on which flight. */
  upgrades: { traveller: Traveller; to: Flight }[];
  losses: Loss[];
}

/** Where a seat is at least as good; some aircraft lack a part of the cabin. */
const AS_GOOD: Record<SectionCode, SectionCode[]> = {
  FIRST_CLASS: ['FIRST_CLASS'],
  QV_PLUS: ['QV_PLUS'],
  PREFERRED: ['PREFERRED', 'QV_PLUS'],
  EXIT_ROW: ['EXIT_ROW', 'QV_PLUS'],
  COACH: ['COACH'],
};
/** Where anybody may sit who cannot have a seat as good. */
const ANYWHERE: SectionCode[] = ['COACH', 'PREFERRED', 'QV_PLUS'];

type IsFree = (flight: Flight, seat: string) => boolean;

/** The same seat, one with the same letter, or another one in these parts of the cabin. */
function findPlace(to: Flight, seat: string, parts: SectionCode[], isFree: IsFree) {
  const places = parts
    .flatMap((part) => seatsOf(to.aircraft, part))
    .filter((place) => isFree(to, place));
  return (
    places.find((place) => place === seat) ??
    places.find((place) => place.at(-1) === seat.at(-1)) ??
    places[0]
  );
}

const isPriorityFor =
  ({ code }: Flight) =>
  ({ type, segmentCode }: Extra): boolean =>
    type === PRIORITY_BOARDING && segmentCode === code;

/** One flight that is left, and what takes its place, if anything does. */
interface Change {
  trip: Trip;
  leg: Leg;
  from: Flight;
  to?: Flight;
  /** The new flight has room in front for all who have a place there. */
  hasFront: boolean;
  isFree: IsFree;
  move: Move;
}

function takePriorityAlong({ trip, from, to, move }: Change, { extras }: Traveller) {
  if (to && !isCrossing(to)) return;
  for (const extra of extras.filter(isPriorityFor(from))) {
    const price = priceOfExtra(extra, currencyOf(trip.store));
    move.losses.push({ price, pointsOf: extra.pointsOf, isPlace: false });
  }
}

function takeUpgradeAlong({ trip, from, to, hasFront, move }: Change, traveller: Traveller) {
  if (!traveller.upgradedSegments.has(from.code)) return;
  if (to && hasFront) move.upgrades.push({ traveller, to });
  else {
    const price = cabinUpgradePrice(from, currencyOf(trip.store));
    move.losses.push({ price, isPlace: true });
  }
}

function takeSeatAlong(change: Change, traveller: Traveller) {
  const { trip, leg, from, to, hasFront, isFree, move } = change;
  const held = traveller.seats.get(from.code);
  if (!held) return;
  const section = findSeat(from.aircraft, held.code)?.code;
  const isBack = section === 'FIRST_CLASS' && !hasFront;
  const place = (parts: SectionCode[]) =>
    to && !isPartner(to) ? findPlace(to, held.code, parts, isFree) : undefined;
  const asGood = section && !isBack ? place(AS_GOOD[section]) : undefined;
  const code = asGood ?? place(ANYWHERE);
  if (to && code) {
    const seat = asGood ? held : { code: held.code, isPaid: false };
    move.seats.push({ traveller, to, held: seat, code });
  }
  if (asGood || !held.isPaid) return;
  const price = priceOfSeat(held.code, {
    flight: from,
    fareType: leg.fareType,
    currency: currencyOf(trip.store),
    isUpgraded: false,
    isOfCompany: trip.company !== undefined,
    tier: traveller.tier,
  });
  move.losses.push({ price, pointsOf: held.pointsOf, isPlace: true });
}

/**
 * Takes seats, upgrades and priority boarding along to other flights, and tells what has no place there. Whoever is
 * owed another flight is given that back. For all others flights without their paid seats or cabin are none to change
 * to, and it answers nothing.
 */
export function planMove(
  trip: Trip,
  leg: Leg,
  flights: Flight[],
  book: Pick<TripBook, 'isSeatTaken' | 'countSeatsInFront'>,
  isOwed = false,
): Move | undefined {
  const move: Move = { seats: [], upgrades: [], losses: [] };
  const isFree: IsFree = (flight, seat) =>
    !move.seats.some(({ to, code }) => to === flight && code === seat) &&
    !book.isSeatTaken(flight, seat, trip.code);
  for (const [index, from] of leg.flights.entries()) {
    const to = flights[index];
    const inFront = travellersInFront(trip, from).length;
    const hasCabin = to !== undefined && hasOwnPremiumCabin(to);
    const hasFront = hasCabin && inFront <= book.countSeatsInFront(to, trip.code);
    // Nobody whose fare is that of the cabin in front is moved to the back.
    if (hasCabin && !hasFront && isPremium(leg.fareType)) return undefined;
    const change: Change = { trip, leg, from, to, hasFront, isFree, move };
    for (const traveller of trip.travellers) {
      takePriorityAlong(change, traveller);
      takeUpgradeAlong(change, traveller);
      takeSeatAlong(change, traveller);
    }
  }
  return isOwed || !move.losses.some(({ isPlace }) => isPlace) ? move : undefined;
}
