import type { Flight } from '../network/flight';
import { PRIORITY_BOARDING } from '../sales/inclusionRules';
import { alreadyPaidError } from '../sales/payment';
import { getBagNumber } from '../sales/products';
import { findSeatSection } from '../seats/cabins';
import { sellsPriority } from './includedAncillaries';
import {
  getChoices,
  clearChoices,
  getCartFlights,
  type TripCart,
  getSelectedTravelers,
} from './tripCart';
import type { TripRepository } from './tripRepository';
import type { Traveler } from './types';

/** A traveller's seat, cabin or extra, whichever cart buys it. */
const getItemKeys = (cart: TripCart, traveller: Traveler): string[] => {
  const { seats, upgradedSegments, extras } = getChoices(cart, traveller);
  return [
    ...[...seats.keys()].map((flight) => ['seat', flight]),
    ...[...upgradedSegments].map((flight) => ['cabin', flight]),
    // A second bag is the same one whatever it weighs.
    ...extras.map(({ type, ...extra }) => [
      getBagNumber(type) || type,
      extra.legCode,
      extra.segmentCode,
    ]),
  ].map((thing) => [traveller.id, ...thing].join(' '));
};

/**
 * A second phone that has read the trip before knows nothing of what is bought now, and may choose it too. Nor may a seat
 * that it chose earlier undo a free one that is taken now.
 */
export function updateOtherCarts(
  cart: TripCart,
  traveller: Traveler,
  isBought: boolean,
  book: TripRepository,
) {
  const things = isBought ? getItemKeys(cart, traveller) : [];
  const flights = isBought ? [] : [...getChoices(cart, traveller).seats.keys()];
  for (const other of book.otherCarts(cart)) {
    things.forEach((thing) => other.boughtElsewhere.add(thing));
    flights.forEach((flight) => getChoices(other, traveller).seats.delete(flight));
  }
}

/** Who sits in front since another phone has paid that cabin gets neither a seat behind nor what the cabin brings. */
function hasItemsCoveredByUpgrade(cart: TripCart, traveller: Traveler): boolean {
  const { seats, extras } = getChoices(cart, traveller);
  const hasPriority = ({ code }: Flight) =>
    extras.some(({ type, segmentCode }) => type === PRIORITY_BOARDING && segmentCode === code);
  const sitsBehind = ({ code, aircraft }: Flight) => {
    const seat = seats.get(code);
    return seat !== undefined && findSeatSection(aircraft, seat.code)?.code !== 'FIRST_CLASS';
  };
  return getCartFlights(cart)
    .filter(({ code }) => traveller.upgradedSegments.has(code))
    .some((flight) => sitsBehind(flight) || (hasPriority(flight) && !sellsPriority(cart, flight)));
}

/** Nothing is chosen: the cart of a held trip that another phone has paid has nothing left to pay. */
export const isEmpty = (cart: TripCart): boolean =>
  getSelectedTravelers(cart).every((traveller) => getItemKeys(cart, traveller).length === 0);

export function assertNotBoughtYet(cart: TripCart) {
  const party = getSelectedTravelers(cart);
  const isBought =
    party.some((traveller) => hasItemsCoveredByUpgrade(cart, traveller)) ||
    party
      .flatMap((traveller) => getItemKeys(cart, traveller))
      .some((thing) => cart.isPaid || cart.boughtElsewhere.has(thing));
  if (!isBought) return;
  cart.trip.travellers.forEach((traveller) => clearChoices(cart, traveller));
  throw alreadyPaidError();
}
