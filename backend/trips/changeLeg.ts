import { isBridgeCrossing } from '../network/bridge';
import { hasCanceledOrMissedFlight, isCanceledOrMissed } from '../network/connections';
import { liveFlight } from '../network/liveFlight';
import { getAirport } from '../network/airports';
import { isDomestic } from '../network/market';
import type { Flight } from '../network/flight';
import { farePrice, isBasic, isFlexible } from '../sales/fares';
import type { PaxType } from '../sales/paxType';
import { addPrices, getCurrency, fromPesos, toPoints, roundMoney, getTotal } from '../sales/money';
import type { TransferPlan } from './transferPlan';
import { pairFlights } from './pairFlights';
import type { TripRepository } from './tripRepository';
import {
  getDestination,
  type Ancillary,
  type Leg,
  getLegCode,
  getOrigin,
  getPaxTypes,
  type Trip,
} from './types';

/** The articles of the site name it, too. */
export const CHANGE_FEE_IN_PESOS = { home: 950, abroad: 1900 };

/** Who walks over the bridge has left with the flight beside it. */
const hasLeft = (flights: Flight[], index: number, now: number): boolean => {
  const own = flights[index]!;
  const flight = isBridgeCrossing(own) ? (flights[index + 1] ?? flights[index - 1] ?? own) : own;
  return ['FLOWN', 'ARRIVED'].includes(liveFlight(flight, now).status);
};

/** The flights that somebody changes: on the way those that are still ahead. */
export function getRemainingLeg(leg: Leg, now: number): Leg {
  const next = leg.flights.findIndex(
    (_, index) => !hasLeft(leg.flights, index, now) || isCanceledOrMissed(leg.flights, index, now),
  );
  return { ...leg, flights: next === -1 ? [] : leg.flights.slice(next) };
}

/** Whether the airline itself has changed a leg that is still ahead: a flight is moved, late, cancelled or missed. */
const isDisrupted = (leg: Leg, now: number): boolean =>
  getRemainingLeg(leg, now).flights.length > 0 &&
  (leg.movedBy !== undefined ||
    hasCanceledOrMissedFlight(leg.flights, now) ||
    leg.flights.some((flight) => liveFlight(flight, now).status === 'DELAYED'));

/** Whether other flights are free: who is owed the way out may move the way back too. */
export const isChangeFree = ({ legs }: Trip, leg: Leg, now: number): boolean =>
  leg.isFreeToMove === true ||
  legs.slice(0, legs.indexOf(leg) + 1).some((one) => isDisrupted(one, now));

/** Until the departure, except on the basic fare. Whoever is owed another flight gets one with every fare, on the way too. */
export function canChange(trip: Trip, leg: Leg, now: number): boolean {
  if (trip.status !== 'PAID') return false;
  const { flights } = getRemainingLeg(leg, now);
  return isChangeFree(trip, leg, now)
    ? flights.length > 0
    : !isBasic(leg.fareType) && flights.length === leg.flights.length;
}

/** Whether a change has a fee. Those who set out in the USA for Mexico change once without one. */
export function hasChangeFee({ legs: [first], hasChanged }: Trip, { fareType }: Leg): boolean {
  const [from, to] = [getOrigin, getDestination].map((end) => getAirport(end(first!)).country);
  return !isFlexible(fareType) && (hasChanged || from !== 'US' || to !== 'MX');
}

/** What flights cost a traveller at that moment, at the fare of the leg. */
const getFareTotal = (
  { store }: Trip,
  { fareType }: Leg,
  { journey, paxType, now }: { journey: Flight[]; paxType: PaxType; now: number },
): number => getTotal(farePrice({ journey, fareType, paxType, currency: getCurrency(store), now }));

/** What a traveller has paid for the leg: the fare of its day, or the dearest one that a change has led to. */
const getPaidFare = (trip: Trip, leg: Leg, paxType: PaxType): number =>
  leg.paidFares?.[paxType] ??
  getFareTotal(trip, leg, { journey: leg.flights, paxType, now: trip.createdAt });

/** Everyone pays the difference in fare, and the fee where there is one. */
function priceOfFlights(trip: Trip, leg: Leg, to: Flight[], now: number) {
  const currency = getCurrency(trip.store);
  const fee =
    CHANGE_FEE_IN_PESOS[isDomestic(getOrigin(leg), getDestination(leg)) ? 'home' : 'abroad'];
  const hasFee = hasChangeFee(trip, leg);
  return trip.travellers.flatMap(getPaxTypes).reduce((sum, paxType) => {
    const difference =
      getFareTotal(trip, leg, { journey: to, paxType, now }) - getPaidFare(trip, leg, paxType);
    const ownFee = hasFee && paxType !== 'INFANT' ? fromPesos(fee, currency) : 0;
    return roundMoney(sum + Math.max(0, difference) + ownFee);
  }, 0);
}

/** What was paid for the old flights in money, and has no place on the new ones. */
export const getCredit = ({ lostPurchases }: TransferPlan): number =>
  getTotal(addPrices(lostPurchases.filter(({ pointsOf }) => !pointsOf).map(({ price }) => price)));

/**
 * What a change costs; below 0 it is given back. Other flights are free for those who are owed them, and what was paid
 * for the old ones and has no place on the new ones counts towards the price.
 */
export function changePrice(
  trip: Trip,
  leg: Leg,
  to: Flight[],
  move: TransferPlan,
  now: number,
): number {
  const price = isChangeFree(trip, leg, now) ? 0 : priceOfFlights(trip, leg, to, now);
  return roundMoney(price - getCredit(move));
}

/** Points go back to whoever has spent them: how many, by the number of the member. */
export function pointsToReturn(
  { store }: Trip,
  { lostPurchases }: TransferPlan,
): Map<string, number> {
  const points = new Map<string, number>();
  for (const { price, pointsOf } of lostPurchases) {
    if (!pointsOf) continue;
    const spent = toPoints(getTotal(price), getCurrency(store));
    points.set(pointsOf, (points.get(pointsOf) ?? 0) + spent);
  }
  return points;
}

/** The extra on the new flights; nothing when they have no place for it. */
function transferAncillary(
  extra: Ancillary,
  leg: Leg,
  code: string,
  flights: Flight[],
): Ancillary[] {
  const moved = { ...extra, ...(extra.legCode === leg.code && { legCode: code }) };
  const pair = pairFlights(leg.flights, flights).find(
    ({ from }) => from.code === extra.segmentCode,
  );
  if (!pair) return [moved];
  // What was bought for the last flight is good for all that take its place.
  return pair.places.map(({ code: segmentCode }, index) => ({
    ...moved,
    segmentCode,
    ...(index > 0 && { isIncluded: true, pointsOf: undefined }),
  }));
}

/** Nobody pays again what the old flights, or earlier changes, have cost. */
function updatePaidFares(trip: Trip, leg: Leg, to: Flight[], now: number) {
  const paxTypes = [...new Set(trip.travellers.flatMap(getPaxTypes))];
  leg.paidFares = Object.fromEntries(
    paxTypes.map((paxType) => {
      const fare = getFareTotal(trip, leg, { journey: to, paxType, now });
      return [paxType, Math.max(fare, getPaidFare(trip, leg, paxType))];
    }),
  );
}

/** What kept people from checking in for the old flights, or moved them, says nothing of the new ones. */
const CLEARED_LEG_FIELDS = {
  movedBy: undefined,
  isFreeToMove: undefined,
  handledBy: undefined,
  isStandByFull: undefined,
  isCheckinHeld: undefined,
  seamlessCheckin: undefined,
} satisfies Partial<Leg>;

/**
 * Extras move to the new flights, and seats and upgrades as planned. Whoever is checked in does that again for the new
 * flights; on the way nobody can, and the passes follow.
 */
export function changeLeg(
  trip: Trip,
  leg: Leg,
  flights: Flight[],
  { seats, upgrades }: TransferPlan,
  { now, book }: { now: number; book: Pick<TripRepository, 'assignSeat'> },
) {
  const wasOwed = isChangeFree(trip, leg, now);
  trip.hasChanged ||= !wasOwed;
  if (wasOwed) {
    for (const later of trip.legs.slice(trip.legs.indexOf(leg) + 1)) later.isFreeToMove = true;
  }
  updatePaidFares(trip, leg, flights, now);
  const left = getRemainingLeg(leg, now);
  const flown = leg.flights.slice(0, leg.flights.length - left.flights.length);
  const code = getLegCode([...flown, ...flights]);
  for (const traveller of trip.travellers) {
    const { checkedInLegs, upgradedSegments } = traveller;
    traveller.extras = traveller.extras.flatMap((extra) =>
      transferAncillary(extra, left, code, flights),
    );
    for (const flight of left.flights) {
      traveller.seats.delete(flight.code);
      upgradedSegments.delete(flight.code);
      traveller.freeUpgrades?.delete(flight.code);
    }
    if (checkedInLegs.delete(leg.code) && flown.length > 0) checkedInLegs.add(code);
  }
  for (const { traveller, to, previousSeat, code: seat } of seats) {
    book.assignSeat(traveller, to, { ...previousSeat, code: seat, keptFree: undefined });
  }
  for (const { traveller, to, isFree } of upgrades) {
    traveller.upgradedSegments.add(to.code);
    if (isFree) (traveller.freeUpgrades ??= new Set()).add(to.code);
  }
  Object.assign(leg, { flights: [...flown, ...flights], code, ...CLEARED_LEG_FIELDS });
}
