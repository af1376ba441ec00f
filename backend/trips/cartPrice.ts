import { farePrice } from '../sales/fares';
import {
  addPrices,
  convertPrice,
  type Currency,
  currencyOf,
  freeOfCharge,
  pointsFor,
  type Price,
  timesPrice,
  totalOf,
} from '../sales/money';
import type { PaxType } from '../sales/paxType';
import { productPrice } from '../sales/products';
import { cabinUpgradePrice } from '../seats/prices';
import { priceOfSeat } from '../seats/seatMap';
import {
  choicesOf,
  currencyOfCart,
  flightsOf,
  type LegCart,
  seatContext,
  selectedTravellers,
} from './legCart';
import { type Extra, paxTypesOf, type Traveller } from './types';

export function priceOfExtra(
  { type, quantity, benefitCodeId, isPaidByCompany, isIncluded }: Extra,
  currency: Currency,
): Price {
  const isFree = Boolean(benefitCodeId) || isPaidByCompany || isIncluded;
  return isFree ? freeOfCharge : timesPrice(productPrice(type, currency), quantity);
}

/** What one choice costs. */
interface Charge {
  price: Price;
  /** The number of the member whose points pay for it. */
  pointsOf?: string;
}

function chargesFor(cart: LegCart, traveller: Traveller): Charge[] {
  const { extras, seats, upgradedSegments } = choicesOf(cart, traveller);
  const currency = currencyOfCart(cart);
  const ofFlights = flightsOf(cart).flatMap((flight): Charge[] => {
    const seat = seats.get(flight.code);
    return [
      ...(upgradedSegments.has(flight.code)
        ? [{ price: cabinUpgradePrice(flight, currency) }]
        : []),
      ...(seat && !seat.paid
        ? [{ ...seat, price: priceOfSeat(seat.code, seatContext(cart, traveller, flight)) }]
        : []),
    ];
  });
  return [
    ...extras.map((extra) => ({ ...extra, price: priceOfExtra(extra, currency) })),
    ...ofFlights,
  ];
}

/** Travellers who are not selected pay nothing. */
const chargesOf = (cart: LegCart): Charge[] =>
  selectedTravellers(cart).flatMap((traveller) => chargesFor(cart, traveller));

/** What the flights of a held trip cost, as much as when it was booked: adults first, then children and infants. */
export function heldFares({ trip, legs, store }: LegCart): Map<PaxType, Price[]> {
  const { createdAt: now, discount } = trip;
  const currency = currencyOf(store);
  const fares = new Map<PaxType, Price[]>();
  for (const paxType of trip.travellers.flatMap(paxTypesOf).sort()) {
    const prices = legs.map(({ flights: journey, fareType }) =>
      farePrice({ journey, fareType, paxType, currency, now, discount }),
    );
    fares.set(paxType, [...(fares.get(paxType) ?? []), ...prices]);
  }
  return fares;
}

/** A held trip owes its fares, and what was chosen with them. */
function owedFor(cart: LegCart): Price[] {
  const { kind, trip } = cart;
  if (kind !== 'manage' || trip.status === 'PAID') return [];
  const extras = trip.owedExtras ?? freeOfCharge;
  return [
    ...[...heldFares(cart).values()].flat(),
    convertPrice(extras, currencyOf(trip.store), currencyOfCart(cart)),
  ];
}

/** The money to pay. */
export const cartPrice = (cart: LegCart): Price =>
  addPrices([
    ...owedFor(cart),
    ...chargesOf(cart)
      .filter(({ pointsOf }) => pointsOf === undefined)
      .map(({ price }) => price),
  ]);

/** The points to pay beside it. */
export const cartPoints = (cart: LegCart): number =>
  chargesOf(cart)
    .filter(({ pointsOf }) => pointsOf !== undefined)
    .reduce((sum, { price }) => sum + pointsFor(totalOf(price), currencyOfCart(cart)), 0);
