import type { Member } from '../members/types';
import { isBridgeCrossing } from '../network/bridge';
import type { Flight } from '../network/flight';
import { canBeUpgraded, type FareType, hasPremiumCabin } from '../sales/fares';
import { addPrices, type Currency, getCurrency } from '../sales/money';
import { cabinUpgradePrice, type SeatContext } from '../seats/prices';
import {
  type Ancillary,
  getFirstFlight,
  type AssignedSeat,
  type Leg,
  getSegmentCodes,
  type Traveler,
  type Trip,
} from './types';

interface SelectedSeat {
  code: string;
  /** The number of the member whose points pay for it. */
  pointsOf?: string;
  /** The same seat as a companion has paid for it, who changes places: it goes over with what it has cost. */
  paid?: AssignedSeat;
}

/** What a traveller has put into the cart and not yet paid. */
interface Choices {
  isSelected: boolean;
  /** By segment code. */
  seats: Map<string, SelectedSeat>;
  extras: Ancillary[];
  upgradedSegments: Set<string>;
}

export interface CartWarning {
  code: string;
  msg: string;
}

/** The cart with which one leg is checked in, or the whole trip is managed. */
export interface TripCart {
  id: string;
  kind: 'checkin' | 'manage';
  trip: Trip;
  legs: Leg[];
  store: string;
  language: string;
  /** Whoever goes on with it has as long again. */
  usedAt: number;
  /** How many seats of the front cabin are left for the trip, those of its own travellers among them. */
  countFreePremiumSeats: (flight: Flight) => number;
  /** Whether nobody boards the flight any more: it has left or is canceled, while others of the trip are ahead. */
  isBoardingClosed: (flight: Flight) => boolean;
  /** Whether an extra is good for nothing any more on a flight that people still board. */
  isTooLateToBuy: (type: string, flight: Flight) => boolean;
  choices: Map<string, Choices>;
  warnings: CartWarning[];
  /** The segments on which a chosen seat in front has brought everybody a better fare. */
  seatUpgradedSegments?: Set<string>;
  /** Whose points pay for what is chosen for points. */
  member?: Member;
  /** The last order. One that is sent again charges nothing; a save begins a new one. */
  order?: Promise<object>;
  /** Nothing may change while the bank is asked. */
  isBeingPaid?: boolean;
  /** What was in it is bought: further purchases need a new cart. */
  isPaid?: boolean;
  /** What travellers have got by other carts since this one was opened. */
  boughtElsewhere: Set<string>;
  /** Where they sat when this cart was last read: its phone knows no better. */
  knownSeats: ReadonlySet<string>;
}

export const seatKey = ({ id }: Traveler, flightCode: string, seat: string): string =>
  [id, flightCode, seat].join(' ');

export const getSeatKeys = ({ travellers }: Trip): ReadonlySet<string> =>
  new Set(
    travellers.flatMap((traveller) =>
      [...traveller.seats].map(([flightCode, { code }]) => seatKey(traveller, flightCode, code)),
    ),
  );

export const getCartCurrency = ({ store }: TripCart): Currency => getCurrency(store);

const createEmptyChoices = (): Omit<Choices, 'isSelected'> => ({
  seats: new Map(),
  extras: [],
  upgradedSegments: new Set(),
});

export const getChoices = (cart: TripCart, traveller: Traveler): Choices => {
  const known = cart.choices.get(traveller.id);
  if (known) return known;
  const choices = { isSelected: true, ...createEmptyChoices() };
  cart.choices.set(traveller.id, choices);
  return choices;
};

export const clearChoices = (cart: TripCart, traveller: Traveler) =>
  Object.assign(getChoices(cart, traveller), createEmptyChoices());

export const getCartFlights = (cart: TripCart): Flight[] =>
  cart.legs.flatMap(({ flights }) => flights);

/** The flights that can still be boarded: only for these anything is sold. Nobody boards the way over the bridge. */
export const getOpenFlights = (cart: TripCart): Flight[] =>
  getCartFlights(cart).filter(
    (flight) => !isBridgeCrossing(flight) && !cart.isBoardingClosed(flight),
  );

/** The legs that nobody has set out on. */
export const getOpenLegs = (cart: TripCart): Leg[] =>
  cart.legs.filter((leg) => !cart.isBoardingClosed(getFirstFlight(leg)));

export const findLegBySegment = (cart: TripCart, segmentCode: string): Leg | undefined =>
  cart.legs.find((leg) => getSegmentCodes(leg).includes(segmentCode));

/** Those on which an extra is still good for something. */
export const getFlightsForAncillary = (cart: TripCart, type: string): Flight[] =>
  getOpenFlights(cart).filter((flight) => !cart.isTooLateToBuy(type, flight));

/** The same for what is bought for a leg. */
export const getLegsForAncillary = (cart: TripCart, type: string): Leg[] =>
  getOpenLegs(cart).filter((leg) => !cart.isTooLateToBuy(type, getFirstFlight(leg)));

/** The flights on which everybody changes cabin when one of them takes a seat in front on this one. */
export const getFlightsToUpgrade = (cart: TripCart, leg: Leg, flight: Flight): Flight[] =>
  canBeUpgraded(leg.fareType)
    ? [flight]
    : leg.flights.filter(
        (one) => hasPremiumCabin(one) && (one === flight || !cart.isBoardingClosed(one)),
      );

/** Some of the trip may have their place in front already. */
const countSeatsForMovers = (cart: TripCart, flight: Flight): number =>
  cart.countFreePremiumSeats(flight) -
  cart.trip.travellers.filter(({ upgradedSegments }) => upgradedSegments.has(flight.code)).length;

export function getTripSeatContext(
  cart: TripCart,
  traveller: Traveler,
  flight: Flight,
): SeatContext {
  const leg = findLegBySegment(cart, flight.code);
  const fareType: FareType = leg?.fareType ?? 'COACH_CL';
  const currency = getCartCurrency(cart);
  const toFront = leg && getFlightsToUpgrade(cart, leg, flight);
  return {
    flight,
    fareType,
    currency,
    legUpgrade: toFront && {
      fareType: 'FIRST_FL',
      price: addPrices(toFront.map((one) => cabinUpgradePrice(one, currency))),
      countSeats: () => Math.min(...toFront.map((one) => countSeatsForMovers(cart, one))),
    },
    isUpgraded:
      traveller.upgradedSegments.has(flight.code) ||
      getChoices(cart, traveller).upgradedSegments.has(flight.code),
    isCorporate: cart.trip.company !== undefined,
    tier: traveller.tier,
  };
}

export const getSelectedTravelers = (cart: TripCart): Traveler[] =>
  cart.trip.travellers.filter((one) => getChoices(cart, one).isSelected);

/** Who takes part in the cart: everybody, until some are chosen. */
export function getParticipants(cart: TripCart): Traveler[] {
  const selected = getSelectedTravelers(cart);
  return selected.length > 0 ? selected : cart.trip.travellers;
}

/** The seat that the traveller has and keeps. A companion may have chosen it, and knows whose it was. */
export function getRetainedSeat(
  cart: TripCart,
  traveller: Traveler,
  flight: Flight,
): AssignedSeat | undefined {
  const held = traveller.seats.get(flight.code);
  const isGiven =
    held &&
    cart.knownSeats.has(seatKey(traveller, flight.code, held.code)) &&
    getSelectedTravelers(cart).some(
      (one) =>
        one !== traveller && getChoices(cart, one).seats.get(flight.code)?.code === held.code,
    );
  return isGiven ? undefined : held;
}

/** People who travel together change places, but not with somebody who takes no part now. */
export function isOccupiedByCompanion(cart: TripCart, flight: Flight, seat: string): boolean {
  const party = getParticipants(cart);
  return cart.trip.travellers.some(
    (one) => !party.includes(one) && one.seats.get(flight.code)?.code === seat,
  );
}
