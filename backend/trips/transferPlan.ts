import { toText } from '../jsonRecords';
import type { Flight } from '../network/flight';
import { isPartner } from '../network/routes';
import { FARES, getPremiumCabinName, hasPremiumCabin, isPremium } from '../sales/fares';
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

interface SeatTransfer {
  traveler: Traveler;
  to: Flight;
  previousSeat: AssignedSeat;
  code: string;
}

interface LostPurchase {
  price: Price;
  /** Number of the member who paid with points. */
  pointsOf?: string;
  kind: 'upgrade' | 'seat' | 'priority';
}

export interface TransferPlan {
  seats: SeatTransfer[];
  /**
   * Travelers who stay in the premium cabin. `isFree` is true on additional flights, for which
   * nothing was paid or will be refunded.
   */
  upgrades: { traveler: Traveler; to: Flight; isFree: boolean }[];
  /**
   * New flights on which an upgraded traveler sits in the main cabin without a refund, because
   * another new flight has a premium seat.
   */
  flightsWithoutPremiumSeats: Set<Flight>;
  /** Flights on which premium travelers change to another premium cabin, such as Altiva Light. */
  cabinChanges: { from: Flight; to: Flight }[];
  lostPurchases: LostPurchase[];
}

/** Sections with seats that are at least as good. Some aircraft lack a section. */
const EQUIVALENT_SECTIONS: Record<SectionCode, SectionCode[]> = {
  FIRST_CLASS: ['FIRST_CLASS'],
  QV_PLUS: ['QV_PLUS'],
  PREFERRED: ['PREFERRED', 'QV_PLUS'],
  EXIT_ROW: ['EXIT_ROW', 'QV_PLUS'],
  COACH: ['COACH'],
};
/**
 * Sections for travelers who cannot get an equivalent seat, the best match for their fare first.
 */
const getFallbackSections = ({ fareType }: Leg): SectionCode[] =>
  FARES[fareType].family === 'DAZAVI'
    ? ['QV_PLUS', 'PREFERRED', 'COACH']
    : ['COACH', 'PREFERRED', 'QV_PLUS'];

type IsFree = (flight: Flight, seat: string) => boolean;

const getRowNumber = (seat: string): string => seat.slice(0, -1);

/**
 * Finds seats for travelers from one row: the same seats, the same letters in another row, or any
 * seats of one row.
 */
function findRow(to: Flight, seats: string[], part: SectionCode, isFree: IsFree) {
  const free = getSeats(to.aircraft, part).filter((seat) => isFree(to, seat));
  const alike = [...seats, ...free]
    .map((candidate) => seats.map((seat) => getRowNumber(candidate) + seat.at(-1)))
    .find((candidates) => candidates.every((seat) => free.includes(seat)));
  if (alike) return alike;
  const found = findFreeSeats(to.aircraft, part, seats.length, (seat) => free.includes(seat));
  const areInOneRow =
    found.length === seats.length &&
    found.every((seat) => getRowNumber(seat) === getRowNumber(found[0]!));
  return areInOneRow ? found : undefined;
}

/**
 * Finds seats for travelers from one row. If no row has enough free seats, the first travelers stay
 * together and the others sit elsewhere.
 */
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
  const isStillFree: IsFree = (flight, seat) => !others.includes(seat) && isFree(flight, seat);
  const [last] = findSeatsTogether(to, seats.slice(-1), parts, isStillFree);
  return [...seats.slice(0, -1).map((_, index) => others[index]), last];
}

interface Change {
  trip: Trip;
  leg: Leg;
  from: Flight;
  to?: Flight;
  /**
   * True if another new flight has already replaced the old one. The travelers had no seats on this
   * one.
   */
  isAdditionalFlight?: boolean;
  hasPremiumSeats: boolean;
  isFree: IsFree;
  transferPlan: TransferPlan;
}

function transferPriorityBoarding(changes: Change[], { extras }: Traveler) {
  const { trip, from, transferPlan } = changes[0]!;
  if (changes.some(({ to }) => to && !isPartner(to))) return;
  for (const extra of extras) {
    const { type, segmentCode, isIncluded } = extra;
    if (type !== PRIORITY_BOARDING || segmentCode !== from.code || isIncluded) continue;
    const price = getAncillaryPrice(extra, getCurrency(trip.store));
    transferPlan.lostPurchases.push({ price, pointsOf: extra.pointsOf, kind: 'priority' });
  }
}

function transferUpgrade(changes: Change[], traveler: Traveler) {
  const { trip, from, transferPlan } = changes[0]!;
  if (!traveler.upgradedSegments.has(from.code)) return;
  const wasFree = traveler.freeUpgrades?.has(from.code) ?? false;
  const newFlights = changes.flatMap(({ to, hasPremiumSeats }) =>
    to ? [{ to, hasPremium: hasPremiumSeats }] : [],
  );
  const premiumFlights = newFlights.filter(({ hasPremium }) => hasPremium);
  premiumFlights.forEach(({ to }, index) =>
    transferPlan.upgrades.push({ traveler, to, isFree: wasFree || index > 0 }),
  );
  if (premiumFlights.length > 0 || wasFree) {
    newFlights.forEach(
      ({ to, hasPremium }) => !hasPremium && transferPlan.flightsWithoutPremiumSeats.add(to),
    );
    return;
  }
  const price = cabinUpgradePrice(from, getCurrency(trip.store));
  transferPlan.lostPurchases.push({ price, kind: 'upgrade' });
}

const birthday = ({ details }: Traveler): string => toText(details.dateOfBirth);

/**
 * Groups travelers by row. The first traveler of a row is followed by the youngest, because the
 * last ones may have to sit elsewhere.
 */
function rowsOfTrip({ travellers }: Trip, { code }: Flight): Traveler[][] {
  const rows = new Map<string, Traveler[]>();
  for (const traveler of travellers) {
    const seat = traveler.seats.get(code);
    if (seat)
      rows.set(getRowNumber(seat.code), [...(rows.get(getRowNumber(seat.code)) ?? []), traveler]);
  }
  return [...rows.values()].map(([first, ...others]) => [
    first!,
    ...others.toSorted((a, b) => birthday(b).localeCompare(birthday(a))),
  ]);
}

function seatRow(
  { from, to, isAdditionalFlight, isFree, transferPlan }: Change,
  row: Traveler[],
  parts: SectionCode[],
  isAsGood: boolean,
): Traveler[] {
  if (!to || isPartner(to)) return row;
  const getOldSeat = ({ seats }: Traveler) => seats.get(from.code)!;
  const seats = row.map((traveler) => getOldSeat(traveler).code);
  const newSeats = findSeatsTogether(to, seats, parts, isFree);
  for (const [index, traveler] of row.entries()) {
    const code = newSeats[index];
    if (!code) continue;
    const unpaidSeat = { code: isAdditionalFlight ? code : seats[index]!, isPaid: false };
    const previousSeat = isAsGood && !isAdditionalFlight ? getOldSeat(traveler) : unpaidSeat;
    transferPlan.seats.push({ traveler, to, previousSeat, code });
  }
  return row.filter((_, index) => !newSeats[index]);
}

function refundSeat({ trip, leg, from, transferPlan }: Change, { seats }: Traveler) {
  const seat = seats.get(from.code)!;
  const paid = seat.isPaid ? seat : seat.left;
  if (!paid) return;
  const { code, pointsOf, price } = paid;
  const currency = getCurrency(trip.store);
  const context = { flight: from, fareType: leg.fareType, currency, isUpgraded: false };
  transferPlan.lostPurchases.push({
    price: price ?? getSeatPrice(code, context),
    pointsOf,
    kind: 'seat',
  });
}

function transferRow(change: Change, row: Traveler[]) {
  const { from, isAdditionalFlight, hasPremiumSeats } = change;
  const section = findSeatSection(from.aircraft, row[0]!.seats.get(from.code)!.code)?.code;
  const canStay = section && (section !== 'FIRST_CLASS' || hasPremiumSeats);
  const others = canStay ? seatRow(change, row, EQUIVALENT_SECTIONS[section], true) : row;
  seatRow(change, others, getFallbackSections(change.leg), false);
  if (!isAdditionalFlight) others.forEach((traveler) => refundSeat(change, traveler));
}

/**
 * Plans how seats, cabin upgrades and priority boarding move to the new flights, and lists what
 * these cannot offer, to be refunded. Returns undefined if a paid seat or upgrade would be lost and
 * the change is not free, or if the premium cabin is too full for a premium fare.
 */
export function planTransfer(
  trip: Trip,
  leg: Leg,
  flights: Flight[],
  inventory: Pick<SeatInventory, 'isSeatTaken' | 'countFreePremiumSeats'>,
  isOwed = false,
): TransferPlan | undefined {
  const transferPlan: TransferPlan = {
    seats: [],
    upgrades: [],
    flightsWithoutPremiumSeats: new Set(),
    cabinChanges: [],
    lostPurchases: [],
  };
  const isFree: IsFree = (flight, seat) =>
    !transferPlan.seats.some(({ to, code }) => to === flight && code === seat) &&
    !inventory.isSeatTaken(flight, seat, trip.code);
  for (const { from, places } of pairFlights(leg.flights, flights)) {
    const premiumTravelerCount = getPremiumTravelers(trip, from).length;
    const hasEnoughSeats = (to: Flight) =>
      premiumTravelerCount <= inventory.countFreePremiumSeats(to, trip.code);
    const cabins = places.filter(hasPremiumCabin);
    // With a premium fare, the travelers need premium seats on all flights.
    if (isPremium(leg.fareType) && !cabins.every(hasEnoughSeats)) return undefined;
    if (premiumTravelerCount > 0 && hasPremiumCabin(from)) {
      const hasChanged = (to: Flight) =>
        hasEnoughSeats(to) && getPremiumCabinName(to) !== getPremiumCabinName(from);
      transferPlan.cabinChanges.push(...cabins.filter(hasChanged).map((to) => ({ from, to })));
    }
    const changes = (places.length > 0 ? places : [undefined]).map((to, index): Change => {
      const hasPremiumSeats = to !== undefined && cabins.includes(to) && hasEnoughSeats(to);
      return {
        trip,
        leg,
        from,
        to,
        isAdditionalFlight: index > 0,
        hasPremiumSeats,
        isFree,
        transferPlan,
      };
    });
    for (const traveler of trip.travellers) {
      transferPriorityBoarding(changes, traveler);
      transferUpgrade(changes, traveler);
    }
    for (const change of changes)
      for (const row of rowsOfTrip(trip, from)) transferRow(change, row);
  }
  return isOwed || transferPlan.lostPurchases.every(({ kind }) => kind === 'priority')
    ? transferPlan
    : undefined;
}
