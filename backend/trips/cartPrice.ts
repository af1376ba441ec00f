import { farePrice } from '../sales/fares';
import {
  addPrices,
  convertPrice,
  type Currency,
  getCurrency,
  ZERO_PRICE,
  toPoints,
  type Price,
  multiplyPrice,
  getTotal,
} from '../sales/money';
import type { PaxType } from '../sales/paxType';
import { productPrice } from '../sales/products';
import { cabinUpgradePrice } from '../seats/prices';
import { getSeatPrice } from '../seats/seatMap';
import {
  getChoices,
  getCartCurrency,
  getCartFlights,
  type TripCart,
  getTripSeatContext,
  getSelectedTravelers,
} from './tripCart';
import { type Ancillary, getPaxTypes, type Traveler } from './types';

export function getAncillaryPrice(
  { type, quantity, benefitCodeId, isPaidByCompany, isIncluded }: Ancillary,
  currency: Currency,
): Price {
  const isFree = Boolean(benefitCodeId) || isPaidByCompany || isIncluded;
  return isFree ? ZERO_PRICE : multiplyPrice(productPrice(type, currency), quantity);
}

interface Charge {
  price: Price;
  pointsOf?: string;
}

function getTravelerCharges(cart: TripCart, traveler: Traveler): Charge[] {
  const { extras, seats, upgradedSegments } = getChoices(cart, traveler);
  const currency = getCartCurrency(cart);
  const flightCharges = getCartFlights(cart).flatMap((flight): Charge[] => {
    const seat = seats.get(flight.code);
    return [
      ...(upgradedSegments.has(flight.code)
        ? [{ price: cabinUpgradePrice(flight, currency) }]
        : []),
      ...(seat && !seat.paid
        ? [{ ...seat, price: getSeatPrice(seat.code, getTripSeatContext(cart, traveler, flight)) }]
        : []),
    ];
  });
  return [
    ...extras.map((extra) => ({ ...extra, price: getAncillaryPrice(extra, currency) })),
    ...flightCharges,
  ];
}

const getCartCharges = (cart: TripCart): Charge[] =>
  getSelectedTravelers(cart).flatMap((traveler) => getTravelerCharges(cart, traveler));

/**
 * Returns the fares of an unpaid hold, at the prices of the day when it was booked. Adults come
 * first, then children and infants.
 */
export function getHoldFares({ trip, legs, store }: TripCart): Map<PaxType, Price[]> {
  const { createdAt: now, discount } = trip;
  const currency = getCurrency(store);
  const fares = new Map<PaxType, Price[]>();
  for (const paxType of trip.travellers.flatMap(getPaxTypes).sort()) {
    const prices = legs.map(({ flights: journey, fareType }) =>
      farePrice({ journey, fareType, paxType, currency, now, discount }),
    );
    fares.set(paxType, [...(fares.get(paxType) ?? []), ...prices]);
  }
  return fares;
}

function getHoldCharges(cart: TripCart): Price[] {
  const { kind, trip } = cart;
  if (kind !== 'manage' || trip.status === 'PAID') return [];
  const extras = trip.owedExtras ?? ZERO_PRICE;
  return [
    ...[...getHoldFares(cart).values()].flat(),
    convertPrice(extras, getCurrency(trip.store), getCartCurrency(cart)),
  ];
}

/** Excludes what is paid with points. */
export const cartPrice = (cart: TripCart): Price =>
  addPrices([
    ...getHoldCharges(cart),
    ...getCartCharges(cart)
      .filter(({ pointsOf }) => pointsOf === undefined)
      .map(({ price }) => price),
  ]);

export const cartPoints = (cart: TripCart): number =>
  getCartCharges(cart)
    .filter(({ pointsOf }) => pointsOf !== undefined)
    .reduce((sum, { price }) => sum + toPoints(getTotal(price), getCartCurrency(cart)), 0);
