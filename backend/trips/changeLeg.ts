import { isBridgeCrossing } from '../network/bridge';
import { hasCanceledOrMissedFlight, isCanceledOrMissed } from '../network/connections';
import { liveFlight } from '../network/liveFlight';
import { getAirport } from '../network/airports';
import { isDomestic } from '../network/market';
import type { Flight } from '../network/flight';
import { isPartner } from '../network/routes';
import { CHANGE_FEE_IN_PESOS } from '../sales/changeFees';
import { farePrice, isBasic, isFlexible } from '../sales/fares';
import { PRIORITY_BOARDING } from '../sales/inclusionRules';
import type { PaxType } from '../sales/paxType';
import { addPrices, getCurrency, fromPesos, toPoints, roundMoney, getTotal } from '../sales/money';
import type { TransferPlan } from './transferPlan';
import { pairFlights } from './pairFlights';
import { isBoardingClosed } from './legStatus';
import { getLegTravelers } from './tripCart';
import type { TripRepository } from './tripRepository';
import {
  getDestination,
  type Ancillary,
  type Leg,
  getLegCode,
  getOrigin,
  getPaxTypes,
  type Traveler,
  type Trip,
} from './types';

/** A bridge crossing counts as departed when the flight next to it has departed. */
const hasLeft = (flights: Flight[], index: number, now: number): boolean => {
  const segment = flights[index]!;
  const flight = isBridgeCrossing(segment)
    ? (flights[index + 1] ?? flights[index - 1] ?? segment)
    : segment;
  return ['FLOWN', 'ARRIVED'].includes(liveFlight(flight, now).status);
};

/**
 * Returns the leg from the first flight that the travelers have not taken yet. That flight may have
 * left without them.
 */
export function getRemainingLeg(leg: Leg, now: number): Leg {
  const next = leg.flights.findIndex(
    (_, index) => !hasLeft(leg.flights, index, now) || isCanceledOrMissed(leg.flights, index, now),
  );
  return { ...leg, flights: next === -1 ? [] : leg.flights.slice(next) };
}

/**
 * True if the airline has moved, delayed or canceled a flight, or caused a missed connection, and
 * the leg is not completed.
 */
const isDisrupted = (leg: Leg, now: number): boolean =>
  getRemainingLeg(leg, now).flights.length > 0 &&
  (leg.movedBy !== undefined ||
    hasCanceledOrMissedFlight(leg.flights, now) ||
    leg.flights.some((flight) => liveFlight(flight, now).status === 'DELAYED'));

/**
 * Returns whether the leg can be changed for free. This is the case if the airline has disrupted it
 * or an earlier leg.
 */
export const isChangeFree = ({ legs }: Trip, leg: Leg, now: number): boolean =>
  leg.isFreeToMove === true ||
  legs.slice(0, legs.indexOf(leg) + 1).some((earlierLeg) => isDisrupted(earlierLeg, now));

/**
 * Flights can be changed until the departure, except with a Basic fare. After a disruption, they
 * can be changed with every fare, even during the journey.
 */
export function canChange(trip: Trip, leg: Leg, now: number): boolean {
  if (trip.status !== 'PAID') return false;
  const { flights } = getRemainingLeg(leg, now);
  return isChangeFree(trip, leg, now)
    ? flights.length > 0
    : !isBasic(leg.fareType) && flights.length === leg.flights.length;
}

export function hasChangeFee({ legs: [first], hasChanged }: Trip, { fareType }: Leg): boolean {
  const [from, to] = [getOrigin, getDestination].map((end) => getAirport(end(first!)).country);
  return !isFlexible(fareType) && (hasChanged || from !== 'US' || to !== 'MX');
}

const getFareTotal = (
  { store }: Trip,
  { fareType }: Leg,
  { journey, paxType, now }: { journey: Flight[]; paxType: PaxType; now: number },
): number => getTotal(farePrice({ journey, fareType, paxType, currency: getCurrency(store), now }));

/**
 * Returns the fare on the day of the booking, or the highest fare that an earlier change has led
 * to.
 */
const getPaidFare = (trip: Trip, leg: Leg, paxType: PaxType): number =>
  leg.paidFares?.[paxType] ??
  getFareTotal(trip, leg, { journey: leg.flights, paxType, now: trip.createdAt });

export const getRemainingTravelers = (trip: Trip, leg: Leg, now: number): Traveler[] =>
  getLegTravelers(trip, leg, (flight) => isBoardingClosed({ flights: [flight] }, now));

/** Returns the fee for all travelers. Infants pay none. */
export function getChangeFee(trip: Trip, leg: Leg, now: number): number {
  if (!hasChangeFee(trip, leg)) return 0;
  const route = isDomestic(getOrigin(leg), getDestination(leg)) ? 'domestic' : 'international';
  const fee = fromPesos(CHANGE_FEE_IN_PESOS[route], getCurrency(trip.store));
  return roundMoney(fee * getRemainingTravelers(trip, leg, now).length);
}

export const getFareDifference = (trip: Trip, leg: Leg, to: Flight[], now: number): number =>
  getRemainingTravelers(trip, leg, now)
    .flatMap(getPaxTypes)
    .reduce((sum, paxType) => {
      const difference =
        getFareTotal(trip, leg, { journey: to, paxType, now }) - getPaidFare(trip, leg, paxType);
      return roundMoney(sum + Math.max(0, difference));
    }, 0);

export const getCredit = ({ lostPurchases }: TransferPlan): number =>
  getTotal(addPrices(lostPurchases.filter(({ pointsOf }) => !pointsOf).map(({ price }) => price)));

/**
 * Returns a negative price if the travelers get a refund. Purchases that the new flights cannot
 * offer reduce the price, even if the change is free.
 */
export function changePrice(
  trip: Trip,
  leg: Leg,
  to: Flight[],
  transferPlan: TransferPlan,
  now: number,
): number {
  const price = isChangeFree(trip, leg, now)
    ? 0
    : getFareDifference(trip, leg, to, now) + getChangeFee(trip, leg, now);
  return roundMoney(price - getCredit(transferPlan));
}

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

/**
 * Returns the ancillary for the new flights, once for each flight that replaces its own, or an
 * empty list.
 */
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
  const places = pair.places.filter((to) => extra.type !== PRIORITY_BOARDING || !isPartner(to));
  // An ancillary for the last flight is valid on all flights that replace it.
  return places.map(({ code: segmentCode }, index) => ({
    ...moved,
    segmentCode,
    ...(index > 0 && { isIncluded: true, pointsOf: undefined }),
  }));
}

/**
 * Stores the highest fare so far, so that later changes do not charge the same difference again.
 */
function updatePaidFares(trip: Trip, leg: Leg, to: Flight[], now: number) {
  const paxTypes = [...new Set(trip.travellers.flatMap(getPaxTypes))];
  leg.paidFares = Object.fromEntries(
    paxTypes.map((paxType) => {
      const fare = getFareTotal(trip, leg, { journey: to, paxType, now });
      return [paxType, Math.max(fare, getPaidFare(trip, leg, paxType))];
    }),
  );
}

const CLEARED_LEG_FIELDS = {
  movedBy: undefined,
  isFreeToMove: undefined,
  handledBy: undefined,
  isStandByFull: undefined,
  isCheckinHeld: undefined,
  seamlessCheckin: undefined,
} satisfies Partial<Leg>;

/**
 * Checked-in travelers stay checked in if their first flight stays the same, also if they have
 * already taken it. Otherwise, they have to check in again.
 */
export const keepsCheckin = (leg: Leg, flights: Flight[], now: number): boolean =>
  getRemainingLeg(leg, now).flights.length < leg.flights.length ||
  flights[0]!.code === leg.flights[0]!.code;

/** Moves ancillaries to the new flights, and seats and upgrades as planned. */
export function changeLeg(
  trip: Trip,
  leg: Leg,
  flights: Flight[],
  { seats, upgrades }: TransferPlan,
  { now, tripRepository }: { now: number; tripRepository: Pick<TripRepository, 'assignSeat'> },
) {
  const wasFree = isChangeFree(trip, leg, now);
  trip.hasChanged ||= !wasFree;
  if (wasFree) {
    for (const later of trip.legs.slice(trip.legs.indexOf(leg) + 1)) later.isFreeToMove = true;
  }
  updatePaidFares(trip, leg, flights, now);
  const remaining = getRemainingLeg(leg, now);
  const flown = leg.flights.slice(0, leg.flights.length - remaining.flights.length);
  const code = getLegCode([...flown, ...flights]);
  const staysCheckedIn = keepsCheckin(leg, flights, now);
  for (const traveler of trip.travellers) {
    const { checkedInLegs, counterLegs, upgradedSegments } = traveler;
    traveler.extras = traveler.extras.flatMap((extra) =>
      transferAncillary(extra, remaining, code, flights),
    );
    for (const flight of remaining.flights) {
      traveler.seats.delete(flight.code);
      upgradedSegments.delete(flight.code);
      traveler.freeUpgrades?.delete(flight.code);
    }
    for (const legCodes of [checkedInLegs, counterLegs])
      if (legCodes?.delete(leg.code) && staysCheckedIn) legCodes.add(code);
  }
  for (const { traveler, to, previousSeat, code: seat } of seats) {
    tripRepository.assignSeat(traveler, to, { ...previousSeat, code: seat, keptFree: undefined });
  }
  for (const { traveler, to, isFree } of upgrades) {
    traveler.upgradedSegments.add(to.code);
    if (isFree) (traveler.freeUpgrades ??= new Set()).add(to.code);
  }
  Object.assign(leg, { flights: [...flown, ...flights], code, ...CLEARED_LEG_FIELDS });
}
