import type { Member } from '../members/types';
import { isCrossing } from '../network/bridge';
import type { Flight } from '../network/flight';
import { canBeUpgraded, type FareType, hasOwnPremiumCabin } from '../sales/fares';
import { addPrices, type Currency, currencyOf } from '../sales/money';
import { cabinUpgradePrice, type SeatContext } from '../seats/prices';
import {
  type Extra,
  firstFlightOf,
  type HeldSeat,
  type Leg,
  segmentCodesOf,
  type Traveller,
  type Trip,
} from './types';

interface ChosenSeat {
  code: string;
  /** The number of the member whose points pay for it. */
  pointsOf?: string;
  /** The same seat as a companion has paid for it, who changes places: it goes over with what it has cost. */
  paid?: HeldSeat;
}

/** What a traveller has put into the cart and not yet paid. */
interface Choices {
  isSelected: boolean;
  /** By segment code. */
  seats: Map<string, ChosenSeat>;
  extras: Extra[];
  upgradedSegments: Set<string>;
}

export interface CartWarning {
  code: string;
  msg: string;
}

/** The cart with which one leg is checked in, or the whole trip is managed. */
export interface LegCart {
  id: string;
  kind: 'checkin' | 'manage';
  trip: Trip;
  legs: Leg[];
  store: string;
  language: string;
  /** Whoever goes on with it has as long again. */
  usedAt: number;
  /** How many seats of the front cabin are left for the trip, those of its own travellers among them. */
  countSeatsInFront: (flight: Flight) => number;
  /** Whether nobody boards the flight any more: it has left or is canceled, while others of the trip are ahead. */
  hasClosed: (flight: Flight) => boolean;
  /** Whether an extra is good for nothing any more on a flight that people still board. */
  isTooLateFor: (type: string, flight: Flight) => boolean;
  choices: Map<string, Choices>;
  warnings: CartWarning[];
  /** The segments on which a chosen seat in front has brought everybody a better fare. */
  betterFares?: Set<string>;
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

export const seatKey = ({ id }: Traveller, flightCode: string, seat: string): string =>
  [id, flightCode, seat].join(' ');

export const listSeats = ({ travellers }: Trip): ReadonlySet<string> =>
  new Set(
    travellers.flatMap((traveller) =>
      [...traveller.seats].map(([flightCode, { code }]) => seatKey(traveller, flightCode, code)),
    ),
  );

export const currencyOfCart = ({ store }: LegCart): Currency => currencyOf(store);

const nothingChosen = (): Omit<Choices, 'isSelected'> => ({
  seats: new Map(),
  extras: [],
  upgradedSegments: new Set(),
});

export const choicesOf = (cart: LegCart, traveller: Traveller): Choices => {
  const known = cart.choices.get(traveller.id);
  if (known) return known;
  const choices = { isSelected: true, ...nothingChosen() };
  cart.choices.set(traveller.id, choices);
  return choices;
};

export const dropChoices = (cart: LegCart, traveller: Traveller) =>
  Object.assign(choicesOf(cart, traveller), nothingChosen());

export const flightsOf = (cart: LegCart): Flight[] => cart.legs.flatMap(({ flights }) => flights);

/** The flights that can still be boarded: only for these anything is sold. Nobody boards the way over the bridge. */
export const openFlightsOf = (cart: LegCart): Flight[] =>
  flightsOf(cart).filter((flight) => !isCrossing(flight) && !cart.hasClosed(flight));

/** The legs that nobody has set out on. */
export const openLegsOf = (cart: LegCart): Leg[] =>
  cart.legs.filter((leg) => !cart.hasClosed(firstFlightOf(leg)));

export const legOfSegment = (cart: LegCart, segmentCode: string): Leg | undefined =>
  cart.legs.find((leg) => segmentCodesOf(leg).includes(segmentCode));

/** Those on which an extra is still good for something. */
export const flightsFor = (cart: LegCart, type: string): Flight[] =>
  openFlightsOf(cart).filter((flight) => !cart.isTooLateFor(type, flight));

/** The same for what is bought for a leg. */
export const legsFor = (cart: LegCart, type: string): Leg[] =>
  openLegsOf(cart).filter((leg) => !cart.isTooLateFor(type, firstFlightOf(leg)));

/** The flights on which everybody changes cabin when one of them takes a seat in front on this one. */
export const flightsToFront = (cart: LegCart, leg: Leg, flight: Flight): Flight[] =>
  canBeUpgraded(leg.fareType)
    ? [flight]
    : leg.flights.filter(
        (one) => hasOwnPremiumCabin(one) && (one === flight || !cart.hasClosed(one)),
      );

/** Some of the trip may have their place in front already. */
const countSeatsForMovers = (cart: LegCart, flight: Flight): number =>
  cart.countSeatsInFront(flight) -
  cart.trip.travellers.filter(({ upgradedSegments }) => upgradedSegments.has(flight.code)).length;

export function seatContext(cart: LegCart, traveller: Traveller, flight: Flight): SeatContext {
  const leg = legOfSegment(cart, flight.code);
  const fareType: FareType = leg?.fareType ?? 'COACH_CL';
  const currency = currencyOfCart(cart);
  const toFront = leg && flightsToFront(cart, leg, flight);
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
      choicesOf(cart, traveller).upgradedSegments.has(flight.code),
    isOfCompany: cart.trip.company !== undefined,
    tier: traveller.tier,
  };
}

export const selectedTravellers = (cart: LegCart): Traveller[] =>
  cart.trip.travellers.filter((one) => choicesOf(cart, one).isSelected);

/** Who takes part in the cart: everybody, until some are chosen. */
export function partyOf(cart: LegCart): Traveller[] {
  const selected = selectedTravellers(cart);
  return selected.length > 0 ? selected : cart.trip.travellers;
}

/** The seat that the traveller has and keeps. A companion may have chosen it, and knows whose it was. */
export function keptSeat(
  cart: LegCart,
  traveller: Traveller,
  flight: Flight,
): HeldSeat | undefined {
  const held = traveller.seats.get(flight.code);
  const isGiven =
    held &&
    cart.knownSeats.has(seatKey(traveller, flight.code, held.code)) &&
    selectedTravellers(cart).some(
      (one) => one !== traveller && choicesOf(cart, one).seats.get(flight.code)?.code === held.code,
    );
  return isGiven ? undefined : held;
}

/** People who travel together change places, but not with somebody who takes no part now. */
export function isKeptByCompanion(cart: LegCart, flight: Flight, seat: string): boolean {
  const party = partyOf(cart);
  return cart.trip.travellers.some(
    (one) => !party.includes(one) && one.seats.get(flight.code)?.code === seat,
  );
}
