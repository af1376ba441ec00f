import { toText } from '../jsonRecords';
import type { Flight } from '../network/flight';
import { isPartner } from '../network/routes';
import { FARES, hasPremiumCabin, isPremium } from '../sales/fares';
import { PRIORITY_BOARDING } from '../sales/inclusionRules';
import { getCurrency, type Price } from '../sales/money';
import { findSeatSection, getSeats, type SectionCode } from '../seats/cabins';
import { cabinUpgradePrice } from '../seats/prices';
import { findFreeSeats } from '../seats/findFreeSeats';
import { getSeatPrice } from '../seats/seatMap';
import { getAncillaryPrice } from './cartPrice';
import { pairFlights } from './pairFlights';
import { type SeatInventory, getPremiumTravelers } from './seatInventory';
import type { AssignedSeat, Leg, Traveler, Trip } from './types';

/** A seat on the flight that is left, and the one that takes its place. */
interface SeatTransfer {
  traveller: Traveler;
  to: Flight;
  previousSeat: AssignedSeat;
  code: string;
}

/** What somebody has paid for and the new flights have no place for. */
interface LostPurchase {
  price: Price;
  /** The number of the member whose points paid for it. */
  pointsOf?: string;
  kind: 'front' | 'seat' | 'priority';
}

export interface TransferPlan {
  seats: SeatTransfer[];
  /** Who keeps the cabin in front, and on which flight. What was paid for one flight is given back for one. */
  upgrades: { traveller: Traveler; to: Flight; isFree: boolean }[];
  /** Where somebody who sits in front on another new flight does not. */
  flightsWithoutPremiumSeats: Set<Flight>;
  lostPurchases: LostPurchase[];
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

const getRowNumber = (seat: string): string => seat.slice(0, -1);

/** The same seats for people of one row, those with the same letters in another row, or any others of one row. */
function findRow(to: Flight, seats: string[], part: SectionCode, isFree: IsFree) {
  const free = getSeats(to.aircraft, part).filter((place) => isFree(to, place));
  const alike = [...seats, ...free]
    .map((place) => seats.map((seat) => getRowNumber(place) + seat.at(-1)))
    .find((places) => places.every((place) => free.includes(place)));
  if (alike) return alike;
  const found = findFreeSeats(to.aircraft, part, seats.length, (place) => free.includes(place));
  const isRow =
    found.length === seats.length &&
    found.every((seat) => getRowNumber(seat) === getRowNumber(found[0]!));
  return isRow ? found : undefined;
}

/** Seats for people of one row. Where no row in these parts of the cabin has room for all, the first ones stay together. */
function findSeatsTogether(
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
  const others = findSeatsTogether(to, seats.slice(0, -1), parts, isFree);
  const isLeft: IsFree = (flight, seat) => !others.includes(seat) && isFree(flight, seat);
  const [last] = findSeatsTogether(to, seats.slice(-1), parts, isLeft);
  return [...seats.slice(0, -1).map((_, index) => others[index]), last];
}

/** One flight that is left, and what takes its place, if anything does. */
interface Change {
  trip: Trip;
  leg: Leg;
  from: Flight;
  to?: Flight;
  /** The new way has more flights: on this one nobody had a seat yet. */
  isAdditionalFlight?: boolean;
  /** The new flight has room in front for all who have a place there. */
  hasPremiumSeats: boolean;
  isFree: IsFree;
  move: TransferPlan;
}

function transferPriorityBoarding({ trip, from, to, move }: Change, { extras }: Traveler) {
  if (to) return;
  for (const extra of extras) {
    if (extra.type !== PRIORITY_BOARDING || extra.segmentCode !== from.code) continue;
    const price = getAncillaryPrice(extra, getCurrency(trip.store));
    move.lostPurchases.push({ price, pointsOf: extra.pointsOf, kind: 'priority' });
  }
}

/** Whoever has paid for the front of a flight sits there on all that take its place, as far as they have room. */
function transferUpgrade(changes: Change[], traveller: Traveler) {
  const { trip, from, move } = changes[0]!;
  if (!traveller.upgradedSegments.has(from.code)) return;
  const wasFree = traveller.freeUpgrades?.has(from.code) ?? false;
  const places = changes.flatMap(({ to, hasPremiumSeats }) =>
    to ? [{ to, hasFront: hasPremiumSeats }] : [],
  );
  const inFront = places.filter(({ hasFront }) => hasFront);
  inFront.forEach(({ to }, index) =>
    move.upgrades.push({ traveller, to, isFree: wasFree || index > 0 }),
  );
  if (inFront.length > 0 || wasFree) {
    places.forEach(({ to, hasFront }) => !hasFront && move.flightsWithoutPremiumSeats.add(to));
    return;
  }
  const price = cabinUpgradePrice(from, getCurrency(trip.store));
  move.lostPurchases.push({ price, kind: 'front' });
}

const birthday = ({ details }: Traveler): string => toText(details.dateOfBirth);

/** Who sits in which row of a flight: an adult, then the youngest first. Whoever is last may have to sit apart. */
function rowsOfTrip({ travellers }: Trip, { code }: Flight): Traveler[][] {
  const rows = new Map<string, Traveler[]>();
  for (const traveller of travellers) {
    const seat = traveller.seats.get(code);
    if (seat)
      rows.set(getRowNumber(seat.code), [...(rows.get(getRowNumber(seat.code)) ?? []), traveller]);
  }
  return [...rows.values()].map(([first, ...others]) => [
    first!,
    ...others.toSorted((one, other) => birthday(other).localeCompare(birthday(one))),
  ]);
}

/** Seats people of one row in these parts of the new flight's cabin, and answers who finds no place there. */
function seatRow(
  { from, to, isAdditionalFlight, isFree, move }: Change,
  row: Traveler[],
  parts: SectionCode[],
  isAsGood: boolean,
): Traveler[] {
  if (!to || isPartner(to)) return row;
  const heldBy = ({ seats }: Traveler) => seats.get(from.code)!;
  const seats = row.map((traveller) => heldBy(traveller).code);
  const places = findSeatsTogether(to, seats, parts, isFree);
  for (const [index, traveller] of row.entries()) {
    const code = places[index];
    if (!code) continue;
    const free = { code: isAdditionalFlight ? code : seats[index]!, isPaid: false };
    const previousSeat = isAsGood && !isAdditionalFlight ? heldBy(traveller) : free;
    move.seats.push({ traveller, to, previousSeat, code });
  }
  return row.filter((_, index) => !places[index]);
}

function giveSeatBack({ trip, leg, from, move }: Change, { seats }: Traveler) {
  const held = seats.get(from.code)!;
  const paid = held.isPaid ? held : held.left;
  if (!paid) return;
  const { code, pointsOf, price } = paid;
  const currency = getCurrency(trip.store);
  const usual = { flight: from, fareType: leg.fareType, currency, isUpgraded: false };
  move.lostPurchases.push({ price: price ?? getSeatPrice(code, usual), pointsOf, kind: 'seat' });
}

/** Whoever finds no seat as good gets another one, and back what theirs has cost. */
function transferRow(change: Change, row: Traveler[]) {
  const { from, isAdditionalFlight, hasPremiumSeats } = change;
  const section = findSeatSection(from.aircraft, row[0]!.seats.get(from.code)!.code)?.code;
  const canStay = section && (section !== 'FIRST_CLASS' || hasPremiumSeats);
  const others = canStay ? seatRow(change, row, AS_GOOD[section], true) : row;
  seatRow(change, others, anywhereFor(change.leg), false);
  if (!isAdditionalFlight) others.forEach((traveller) => giveSeatBack(change, traveller));
}

/**
 * Takes seats, upgrades and priority boarding along to other flights, and tells what has no place there. Whoever is
 * owed another flight is given that back. For all others flights without their paid seats or cabin are none to change
 * to, and it answers nothing.
 */
export function planTransfer(
  trip: Trip,
  leg: Leg,
  flights: Flight[],
  book: Pick<SeatInventory, 'isSeatTaken' | 'countFreePremiumSeats'>,
  isOwed = false,
): TransferPlan | undefined {
  const move: TransferPlan = {
    seats: [],
    upgrades: [],
    flightsWithoutPremiumSeats: new Set(),
    lostPurchases: [],
  };
  const isFree: IsFree = (flight, seat) =>
    !move.seats.some(({ to, code }) => to === flight && code === seat) &&
    !book.isSeatTaken(flight, seat, trip.code);
  for (const { from, places } of pairFlights(leg.flights, flights)) {
    const inFront = getPremiumTravelers(trip, from).length;
    const hasRoom = (to: Flight) => inFront <= book.countFreePremiumSeats(to, trip.code);
    const cabins = places.filter(hasPremiumCabin);
    // Nobody whose fare is that of the cabin in front is moved to the back.
    if (isPremium(leg.fareType) && !cabins.every(hasRoom)) return undefined;
    const changes = (places.length > 0 ? places : [undefined]).map((to, index): Change => {
      const hasPremiumSeats = to !== undefined && cabins.includes(to) && hasRoom(to);
      return { trip, leg, from, to, isAdditionalFlight: index > 0, hasPremiumSeats, isFree, move };
    });
    for (const traveller of trip.travellers) {
      transferPriorityBoarding(changes[0]!, traveller);
      transferUpgrade(changes, traveller);
    }
    for (const change of changes)
      for (const row of rowsOfTrip(trip, from)) transferRow(change, row);
  }
  return isOwed || move.lostPurchases.every(({ kind }) => kind === 'priority') ? move : undefined;
}
