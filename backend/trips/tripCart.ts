import type { Member } from '../members/types';
import { isBridgeCrossing } from '../network/bridge';
import type { Flight } from '../network/flight';
import { getSimulatedStatus } from '../network/liveFlight';
import { canBeUpgraded, type FareType, hasPremiumCabin } from '../sales/fares';
import { addPrices, type Currency, getCurrency } from '../sales/money';
import { cabinUpgradePrice, type SeatContext } from '../seats/prices';
import {
  type Ancillary,
  getFirstFlight,
  type AssignedSeat,
  type Leg,
  getSegmentCodes,
  requestedServices,
  type Traveler,
  type Trip,
} from './types';

interface SelectedSeat {
  code: string;
  /** Number of the member who pays with points. */
  pointsOf?: string;
  /**
   * Set if another traveler of the trip has paid for the seat, and the two swap seats. The payment
   * moves with the seat.
   */
  paid?: AssignedSeat;
}

interface Choices {
  isSelected: boolean;
  seats: Map<string, SelectedSeat>;
  extras: Ancillary[];
  upgradedSegments: Set<string>;
}

export interface CartWarning {
  code: string;
  msg: string;
}

export interface TripCart {
  id: string;
  kind: 'checkin' | 'manage';
  trip: Trip;
  legs: Leg[];
  store: string;
  usedAt: number;
  countFreePremiumSeats: (flight: Flight) => number;
  isBoardingClosed: (flight: Flight) => boolean;
  isTooLateToBuy: (type: string, flight: Flight) => boolean;
  choices: Map<string, Choices>;
  warnings: CartWarning[];
  seatUpgradedSegments?: Set<string>;
  member?: Member;
  /** The last order. Sending it again does not charge again. Saving the cart removes it. */
  order?: Promise<object>;
  isBeingPaid?: boolean;
  /** The items were bought, and further purchases need a new cart. */
  isPaid?: boolean;
  boughtElsewhere: Set<string>;
  /** Copies of the travelers as the app last read them. It may not know about later changes. */
  knownTravelers: Traveler[];
}

export const getKnownTraveler = ({ knownTravelers }: TripCart, { id }: Traveler): Traveler =>
  knownTravelers.find((known) => known.id === id)!;

export const getCartCurrency = ({ store }: TripCart): Currency => getCurrency(store);

const createEmptyChoices = (): Omit<Choices, 'isSelected'> => ({
  seats: new Map(),
  extras: [],
  upgradedSegments: new Set(),
});

export const getChoices = (cart: TripCart, traveler: Traveler): Choices => {
  const existing = cart.choices.get(traveler.id);
  if (existing) return existing;
  const choices = { isSelected: true, ...createEmptyChoices() };
  cart.choices.set(traveler.id, choices);
  return choices;
};

export const clearChoices = (cart: TripCart, traveler: Traveler) =>
  Object.assign(getChoices(cart, traveler), createEmptyChoices());

export const isCheckedIn = ({ legs }: TripCart, { checkedInLegs }: Traveler): boolean =>
  legs.every(({ code }) => checkedInLegs.has(code));

export const getCartFlights = (cart: TripCart): Flight[] =>
  cart.legs.flatMap(({ flights }) => flights);

/**
 * Returns the flights that can still be boarded, without bridge crossings. Ancillaries are sold
 * only for these.
 */
export const getOpenFlights = (cart: TripCart): Flight[] =>
  getCartFlights(cart).filter(
    (flight) => !isBridgeCrossing(flight) && !cart.isBoardingClosed(flight),
  );

export const getOpenLegs = (cart: TripCart): Leg[] =>
  cart.legs.filter((leg) => !cart.isBoardingClosed(getFirstFlight(leg)));

export const findLegBySegment = (cart: TripCart, segmentCode: string): Leg | undefined =>
  cart.legs.find((leg) => getSegmentCodes(leg).includes(segmentCode));

export const getFlightsForAncillary = (cart: TripCart, type: string): Flight[] =>
  getOpenFlights(cart).filter((flight) => !cart.isTooLateToBuy(type, flight));

export const getLegsForAncillary = (cart: TripCart, type: string): Leg[] =>
  getOpenLegs(cart).filter((leg) => !cart.isTooLateToBuy(type, getFirstFlight(leg)));

/**
 * If a traveler selects a premium seat on this flight, all travelers are upgraded on the returned
 * flights.
 */
export const getFlightsToUpgrade = (cart: TripCart, leg: Leg, flight: Flight): Flight[] =>
  canBeUpgraded(leg.fareType)
    ? [flight]
    : leg.flights.filter(
        (other) => hasPremiumCabin(other) && (other === flight || !cart.isBoardingClosed(other)),
      );

const countSeatsForUpgrades = (cart: TripCart, flight: Flight): number =>
  cart.countFreePremiumSeats(flight) -
  cart.trip.travellers.filter(({ upgradedSegments }) => upgradedSegments.has(flight.code)).length;

export function getTripSeatContext(
  cart: TripCart,
  traveler: Traveler,
  flight: Flight,
): SeatContext {
  const leg = findLegBySegment(cart, flight.code);
  const fareType: FareType = leg?.fareType ?? 'COACH_CL';
  const currency = getCartCurrency(cart);
  const flightsToUpgrade = leg && getFlightsToUpgrade(cart, leg, flight);
  return {
    flight,
    fareType,
    currency,
    legUpgrade: flightsToUpgrade && {
      fareType: 'FIRST_FL',
      price: addPrices(
        flightsToUpgrade.map((upgradeFlight) => cabinUpgradePrice(upgradeFlight, currency)),
      ),
      countSeats: () =>
        Math.min(
          ...flightsToUpgrade.map((upgradeFlight) => countSeatsForUpgrades(cart, upgradeFlight)),
        ),
    },
    isUpgraded:
      traveler.upgradedSegments.has(flight.code) ||
      getChoices(cart, traveler).upgradedSegments.has(flight.code),
    isCorporate: cart.trip.company !== undefined,
    tier: traveler.tier,
  };
}

/**
 * True for requests such as a wheelchair or a pet. `specialServiceAvailable` is a wheelchair that was
 * requested in the app. Codes of meals end in ML.
 */
const needsCounterForService = (traveler: Traveler): boolean =>
  traveler.details.specialServiceAvailable === true ||
  requestedServices(traveler).some((code) => !code.endsWith('ML'));

/**
 * Leaves out travelers who did not take an earlier leg with the others, because their next flights
 * are canceled. Those who had to go to the counter count as checked in there.
 */
export function getLegTravelers(
  { legs, travellers }: Trip,
  leg: Leg,
  isBoardingClosed: (flight: Flight) => boolean,
): Traveler[] {
  const legsTaken = legs.slice(0, legs.indexOf(leg)).filter((earlierLeg) => {
    const flight = getFirstFlight(earlierLeg);
    return (
      isBoardingClosed(flight) &&
      getSimulatedStatus(flight) !== 'cancelled' &&
      travellers.some(({ checkedInLegs }) => checkedInLegs.has(earlierLeg.code))
    );
  });
  return travellers.filter(
    (traveler) =>
      legsTaken.every(
        ({ code }) => traveler.checkedInLegs.has(code) || traveler.counterLegs?.has(code),
      ) || needsCounterForService(traveler),
  );
}

export const getCartTravelers = ({ trip, legs, isBoardingClosed }: TripCart): Traveler[] =>
  getLegTravelers(trip, legs[0]!, isBoardingClosed);

export const getSelectedTravelers = (cart: TripCart): Traveler[] =>
  getCartTravelers(cart).filter((traveler) => getChoices(cart, traveler).isSelected);

export function getParticipants(cart: TripCart): Traveler[] {
  const selected = getSelectedTravelers(cart);
  return selected.length > 0 ? selected : getCartTravelers(cart);
}

/**
 * Returns the traveler's seat, or undefined if a companion takes it over in this cart. That is
 * possible only if the cart was read after the seat was assigned.
 */
export function getRetainedSeat(
  cart: TripCart,
  traveler: Traveler,
  flight: Flight,
): AssignedSeat | undefined {
  const seat = traveler.seats.get(flight.code);
  const isSwapped =
    seat &&
    getKnownTraveler(cart, traveler).seats.get(flight.code)?.code === seat.code &&
    getSelectedTravelers(cart).some(
      (other) =>
        other !== traveler && getChoices(cart, other).seats.get(flight.code)?.code === seat.code,
    );
  return isSwapped ? undefined : seat;
}

/** Travelers can swap seats, but only with others who take part in this cart. */
export function isOccupiedByCompanion(cart: TripCart, flight: Flight, seat: string): boolean {
  const participants = getParticipants(cart);
  return cart.trip.travellers.some(
    (other) => !participants.includes(other) && other.seats.get(flight.code)?.code === seat,
  );
}
