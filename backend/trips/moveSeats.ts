import { textOf } from '../jsonRecords';
import type { Flight } from '../network/flight';
import { isPartner } from '../network/routes';
import { FARES, hasOwnPremiumCabin, isPremium } from '../sales/fares';
import { PRIORITY_BOARDING } from '../sales/included';
import { currencyOf, type Price } from '../sales/money';
import { findSeat, seatsOf, type SectionCode } from '../seats/cabins';
import { cabinUpgradePrice } from '../seats/prices';
import { findFreeSeats } from '../seats/freeSeats';
import { priceOfSeat } from '../seats/seatMap';
import { priceOfExtra } from './cartPrice';
import { pairFlights } from './pairFlights';
import { type SeatBook, travellersInFront } from './seatBook';
import type { HeldSeat, Leg, Traveller, Trip } from './types';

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
  of: 'front' | 'seat' | 'priority';
}

export interface Move {
  seats: SeatMove[];
  /** Who keeps the cabin in front, and on which flight. What was paid for one flight is given back for one. */
  upgrades: { traveller: Traveller; to: Flight; isFree: boolean }[];
  /** Where somebody who sits in front on another new flight does not. */
  fullInFront: Set<Flight>;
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
/** Where anybody may sit who cannot have a seat as good. Whoever has paid for the QV Plus fare sits there first. */
const anywhereFor = ({ fareType }: Leg): SectionCode[] =>
  FARES[fareType].family === 'DAZAVI'
    ? ['QV_PLUS', 'PREFERRED', 'COACH']
    : ['COACH', 'PREFERRED', 'QV_PLUS'];

type IsFree = (flight: Flight, seat: string) => boolean;

const rowOf = (seat: string): string => seat.slice(0, -1);

/** The same seats for people of one row, those with the same letters in another row, or any others of one row. */
function findRow(to: Flight, seats: string[], part: SectionCode, isFree: IsFree) {
  const free = seatsOf(to.aircraft, part).filter((place) => isFree(to, place));
  const alike = [...seats, ...free]
    .map((place) => seats.map((seat) => rowOf(place) + seat.at(-1)))
    .find((places) => places.every((place) => free.includes(place)));
  if (alike) return alike;
  const found = findFreeSeats(to.aircraft, part, seats.length, (place) => free.includes(place));
  const isRow =
    found.length === seats.length && found.every((seat) => rowOf(seat) === rowOf(found[0]!));
  return isRow ? found : undefined;
}

/** Seats for people of one row. Where no row in these parts of the cabin has room for all, the first ones stay together. */
function findPlaces(
  to: Flight,
  seats: string[],
  parts: SectionCode[],
  isFree: IsFree,
): (string | undefined)[] {
  for (const part of parts) {
    const row = findRow(to, seats, part, isFree);
    if (row) return row;
  }
  if (seats.length <= 1) return [];
  const others = findPlaces(to, seats.slice(0, -1), parts, isFree);
  const isLeft: IsFree = (flight, seat) => !others.includes(seat) && isFree(flight, seat);
  const [last] = findPlaces(to, seats.slice(-1), parts, isLeft);
  return [...seats.slice(0, -1).map((_, index) => others[index]), last];
}

/** One flight that is left, and what takes its place, if anything does. */
interface Change {
  trip: Trip;
  leg: Leg;
  from: Flight;
  to?: Flight;
  /** The new way has more flights: on this one nobody had a seat yet. */
  isMore?: boolean;
  /** The new flight has room in front for all who have a place there. */
  hasFront: boolean;
  isFree: IsFree;
  move: Move;
}

function takePriorityAlong({ trip, from, to, move }: Change, { extras }: Traveller) {
  if (to) return;
  for (const extra of extras) {
    if (extra.type !== PRIORITY_BOARDING || extra.segmentCode !== from.code) continue;
    const price = priceOfExtra(extra, currencyOf(trip.store));
    move.losses.push({ price, pointsOf: extra.pointsOf, of: 'priority' });
  }
}

/** Whoever has paid for the front of a flight sits there on all that take its place, as far as they have room. */
function takeUpgradeAlong(changes: Change[], traveller: Traveller) {
  const { trip, from, move } = changes[0]!;
  if (!traveller.upgradedSegments.has(from.code)) return;
  const wasFree = traveller.freeUpgrades?.has(from.code) ?? false;
  const places = changes.flatMap(({ to, hasFront }) => (to ? [{ to, hasFront }] : []));
  const inFront = places.filter(({ hasFront }) => hasFront);
  inFront.forEach(({ to }, index) =>
    move.upgrades.push({ traveller, to, isFree: wasFree || index > 0 }),
  );
  if (inFront.length > 0 || wasFree) {
    places.forEach(({ to, hasFront }) => !hasFront && move.fullInFront.add(to));
    return;
  }
  const price = cabinUpgradePrice(from, currencyOf(trip.store));
  move.losses.push({ price, of: 'front' });
}

const birthday = ({ details }: Traveller): string => textOf(details.dateOfBirth);

/** Who sits in which row of a flight: an adult, then the youngest first. Whoever is last may have to sit apart. */
function rowsOfTrip({ travellers }: Trip, { code }: Flight): Traveller[][] {
  const rows = new Map<string, Traveller[]>();
  for (const traveller of travellers) {
    const seat = traveller.seats.get(code);
    if (seat) rows.set(rowOf(seat.code), [...(rows.get(rowOf(seat.code)) ?? []), traveller]);
  }
  return [...rows.values()].map(([first, ...others]) => [
    first!,
    ...others.toSorted((one, other) => birthday(other).localeCompare(birthday(one))),
  ]);
}

/** Seats people of one row in these parts of the new flight's cabin, and answers who finds no place there. */
function seatRow(
  { from, to, isMore, isFree, move }: Change,
  row: Traveller[],
  parts: SectionCode[],
  isAsGood: boolean,
): Traveller[] {
  if (!to || isPartner(to)) return row;
  const heldBy = ({ seats }: Traveller) => seats.get(from.code)!;
  const seats = row.map((traveller) => heldBy(traveller).code);
  const places = findPlaces(to, seats, parts, isFree);
  for (const [index, traveller] of row.entries()) {
    const code = places[index];
    if (!code) continue;
    const free = { code: isMore ? code : seats[index]!, isPaid: false };
    const held = isAsGood && !isMore ? heldBy(traveller) : free;
    move.seats.push({ traveller, to, held, code });
  }
  return row.filter((_, index) => !places[index]);
}

function giveSeatBack({ trip, leg, from, move }: Change, { seats }: Traveller) {
  const held = seats.get(from.code)!;
  const paid = held.isPaid ? held : held.left;
  if (!paid) return;
  const { code, pointsOf, price } = paid;
  const currency = currencyOf(trip.store);
  const usual = { flight: from, fareType: leg.fareType, currency, isUpgraded: false };
  move.losses.push({ price: price ?? priceOfSeat(code, usual), pointsOf, of: 'seat' });
}

/** Whoever finds no seat as good gets another one, and back what theirs has cost. */
function takeRowAlong(change: Change, row: Traveller[]) {
  const { from, isMore, hasFront } = change;
  const section = findSeat(from.aircraft, row[0]!.seats.get(from.code)!.code)?.code;
  const canStay = section && (section !== 'FIRST_CLASS' || hasFront);
  const others = canStay ? seatRow(change, row, AS_GOOD[section], true) : row;
  seatRow(change, others, anywhereFor(change.leg), false);
  if (!isMore) others.forEach((traveller) => giveSeatBack(change, traveller));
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
  book: Pick<SeatBook, 'isSeatTaken' | 'countSeatsInFront'>,
  isOwed = false,
): Move | undefined {
  const move: Move = { seats: [], upgrades: [], fullInFront: new Set(), losses: [] };
  const isFree: IsFree = (flight, seat) =>
    !move.seats.some(({ to, code }) => to === flight && code === seat) &&
    !book.isSeatTaken(flight, seat, trip.code);
  for (const { from, places } of pairFlights(leg.flights, flights)) {
    const inFront = travellersInFront(trip, from).length;
    const hasRoom = (to: Flight) => inFront <= book.countSeatsInFront(to, trip.code);
    const cabins = places.filter(hasOwnPremiumCabin);
    // Nobody whose fare is that of the cabin in front is moved to the back.
    if (isPremium(leg.fareType) && !cabins.every(hasRoom)) return undefined;
    const changes = (places.length > 0 ? places : [undefined]).map((to, index): Change => {
      const hasFront = to !== undefined && cabins.includes(to) && hasRoom(to);
      return { trip, leg, from, to, isMore: index > 0, hasFront, isFree, move };
    });
    for (const traveller of trip.travellers) {
      takePriorityAlong(changes[0]!, traveller);
      takeUpgradeAlong(changes, traveller);
    }
    for (const change of changes)
      for (const row of rowsOfTrip(trip, from)) takeRowAlong(change, row);
  }
  return isOwed || move.losses.every(({ of }) => of === 'priority') ? move : undefined;
}
