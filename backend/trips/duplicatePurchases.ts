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

/** Identifies seats, upgrades and ancillaries of a traveler across all carts of the trip. */
const getItemKeys = (cart: TripCart, traveler: Traveler): string[] => {
  const { seats, upgradedSegments, extras } = getChoices(cart, traveler);
  return [
    ...[...seats.keys()].map((flight) => ['seat', flight]),
    ...[...upgradedSegments].map((flight) => ['cabin', flight]),
    // Two second bags count as the same item, even if their weights differ.
    ...extras.map(({ type, ...extra }) => [
      getBagNumber(type) || type,
      extra.legCode,
      extra.segmentCode,
    ]),
  ].map((parts) => [traveler.id, ...parts].join(' '));
};

/**
 * Marks the bought items in the other open carts of the trip, so that a second phone cannot buy
 * them again. If nothing was bought, removes the traveler's seats on the same flights from those
 * carts.
 */
export function updateOtherCarts(
  cart: TripCart,
  traveler: Traveler,
  isBought: boolean,
  tripRepository: TripRepository,
) {
  const itemKeys = isBought ? getItemKeys(cart, traveler) : [];
  const flights = isBought ? [] : [...getChoices(cart, traveler).seats.keys()];
  for (const other of tripRepository.getOtherCarts(cart)) {
    itemKeys.forEach((key) => other.boughtElsewhere.add(key));
    flights.forEach((flight) => getChoices(other, traveler).seats.delete(flight));
  }
}

/**
 * True if the traveler was upgraded in another cart, and this one contains a main-cabin seat or
 * priority boarding for the same flight.
 */
function hasItemsCoveredByUpgrade(cart: TripCart, traveler: Traveler): boolean {
  const { seats, extras } = getChoices(cart, traveler);
  const hasPriority = ({ code }: Flight) =>
    extras.some(({ type, segmentCode }) => type === PRIORITY_BOARDING && segmentCode === code);
  const hasMainCabinSeat = ({ code, aircraft }: Flight) => {
    const seat = seats.get(code);
    return seat !== undefined && findSeatSection(aircraft, seat.code)?.code !== 'FIRST_CLASS';
  };
  return getCartFlights(cart)
    .filter(({ code }) => traveler.upgradedSegments.has(code))
    .some(
      (flight) => hasMainCabinSeat(flight) || (hasPriority(flight) && !sellsPriority(cart, flight)),
    );
}

export const isEmpty = (cart: TripCart): boolean =>
  getSelectedTravelers(cart).every((traveler) => getItemKeys(cart, traveler).length === 0);

export function assertNotBoughtYet(cart: TripCart) {
  const travelers = getSelectedTravelers(cart);
  const isBought =
    travelers.some((traveler) => hasItemsCoveredByUpgrade(cart, traveler)) ||
    travelers
      .flatMap((traveler) => getItemKeys(cart, traveler))
      .some((key) => cart.isPaid || cart.boughtElsewhere.has(key));
  if (!isBought) return;
  cart.trip.travellers.forEach((traveler) => clearChoices(cart, traveler));
  throw alreadyPaidError();
}
