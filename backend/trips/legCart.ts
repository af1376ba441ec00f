import { farePrice, type FareType } from '../sales/fares';
import type { PaxType } from '../sales/paxType';
import {
  addPrices,
  type Currency,
  currencyOf,
  freeOfCharge,
  type Price,
  timesPrice,
} from '../sales/money';
import { isFirstBag, productPrice, PRODUCTS } from '../sales/products';
import { cabinUpgradePrice, type SeatContext } from '../seats/prices';
import { priceOfSeat } from '../seats/seatMap';
import type { Flight } from '../network/flight';
import {
  type Extra,
  type Leg,
  paxTypesOf,
  segmentCodesOf,
  type Traveller,
  type Trip,
} from './types';

/** What a traveller has put into the cart and not yet paid. */
export interface Choices {
  isSelected: boolean;
  /** Seat by segment code. */
  seats: Map<string, string>;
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
  createdAt: number;
  choices: Map<string, Choices>;
  warnings: CartWarning[];
}

export const currencyOfCart = ({ store }: LegCart): Currency => currencyOf(store);

export const choicesOf = (cart: LegCart, traveller: Traveller): Choices => {
  const known = cart.choices.get(traveller.id);
  if (known) return known;
  const choices: Choices = {
    isSelected: true,
    seats: new Map(),
    extras: [],
    upgradedSegments: new Set(),
  };
  cart.choices.set(traveller.id, choices);
  return choices;
};

export const flightsOf = (cart: LegCart): Flight[] => cart.legs.flatMap(({ flights }) => flights);

export const legOfSegment = (cart: LegCart, segmentCode: string): Leg | undefined =>
  cart.legs.find((leg) => segmentCodesOf(leg).includes(segmentCode));

export function seatContext(cart: LegCart, traveller: Traveller, flight: Flight): SeatContext {
  const fareType: FareType = legOfSegment(cart, flight.code)?.fareType ?? 'COACH_CL';
  const isUpgraded =
    traveller.upgradedSegments.has(flight.code) ||
    choicesOf(cart, traveller).upgradedSegments.has(flight.code);
  const isOfCompany = cart.trip.company !== undefined;
  return { flight, fareType, currency: currencyOfCart(cart), isUpgraded, isOfCompany };
}

/** A benefit pays for bags only. */
export function priceOfExtra({ type, quantity, benefitCodeId }: Extra, currency: Currency): Price {
  if (benefitCodeId && PRODUCTS[type]?.groupCode === 'BG') return freeOfCharge;
  return timesPrice(productPrice(type, currency), quantity);
}

export const isPaidByCompany = ({ trip }: LegCart, { type }: Extra): boolean =>
  trip.company !== undefined && isFirstBag(type);

function priceOfChoices(cart: LegCart, traveller: Traveller): Price {
  const choices = choicesOf(cart, traveller);
  const currency = currencyOfCart(cart);
  const flights = flightsOf(cart);
  const find = (code: string) => flights.find((flight) => flight.code === code);
  return addPrices([
    ...choices.extras
      .filter((extra) => !isPaidByCompany(cart, extra))
      .map((extra) => priceOfExtra(extra, currency)),
    ...[...choices.upgradedSegments].map((code) => {
      const flight = find(code);
      return flight ? cabinUpgradePrice(flight, currency) : freeOfCharge;
    }),
    ...[...choices.seats].map(([code, seat]) => {
      const flight = find(code);
      return flight ? priceOfSeat(seat, seatContext(cart, traveller, flight)) : freeOfCharge;
    }),
  ]);
}

/** What the flights of a held trip cost, by kind of traveller: as much as when it was booked. */
export function heldFares({ trip, legs, store }: LegCart): Map<PaxType, Price[]> {
  const { createdAt: now, discount } = trip;
  const currency = currencyOf(store);
  const fares = new Map<PaxType, Price[]>();
  for (const paxType of trip.travellers.flatMap(paxTypesOf)) {
    const prices = legs.map(({ flights: journey, fareType }) =>
      farePrice({ journey, fareType, paxType, currency, now, discount }),
    );
    fares.set(paxType, [...(fares.get(paxType) ?? []), ...prices]);
  }
  return fares;
}

const isHeld = ({ kind, trip }: LegCart): boolean => kind === 'manage' && trip.status !== 'PAID';

/** What is to be paid. Travellers who are not selected pay nothing; a held trip owes its fares. */
export const cartPrice = (cart: LegCart): Price =>
  addPrices([
    ...(isHeld(cart) ? [...heldFares(cart).values()].flat() : []),
    ...cart.trip.travellers
      .filter((traveller) => choicesOf(cart, traveller).isSelected)
      .map((traveller) => priceOfChoices(cart, traveller)),
  ]);
