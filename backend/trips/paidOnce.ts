import type { Flight } from '../network/flight';
import { PRIORITY_BOARDING } from '../sales/included';
import { alreadyPaid } from '../sales/payment';
import { numberOfBag } from '../sales/products';
import { findSeat } from '../seats/cabins';
import { sellsPriority } from './includedExtras';
import { choicesOf, dropChoices, flightsOf, type LegCart, selectedTravellers } from './legCart';
import type { TripBook } from './tripBook';
import type { Traveller } from './types';

/** A traveller's seat, cabin or extra, whichever cart buys it. */
const thingsOf = (cart: LegCart, traveller: Traveller): string[] => {
  const { seats, upgradedSegments, extras } = choicesOf(cart, traveller);
  return [
    ...[...seats.keys()].map((flight) => ['seat', flight]),
    ...[...upgradedSegments].map((flight) => ['cabin', flight]),
    // A second bag is the same one whatever it weighs.
    ...extras.map(({ type, ...extra }) => [
      numberOfBag(type) || type,
      extra.legCode,
      extra.segmentCode,
    ]),
  ].map((thing) => [traveller.id, ...thing].join(' '));
};

/**
 * A second phone that has read the trip before knows nothing of what is bought now, and may choose it too. Nor may a seat
 * that it chose earlier undo a free one that is taken now.
 */
export function tellOtherCarts(
  cart: LegCart,
  traveller: Traveller,
  isBought: boolean,
  book: TripBook,
) {
  const things = isBought ? thingsOf(cart, traveller) : [];
  const flights = isBought ? [] : [...choicesOf(cart, traveller).seats.keys()];
  for (const other of book.otherCarts(cart)) {
    things.forEach((thing) => other.boughtElsewhere.add(thing));
    flights.forEach((flight) => choicesOf(other, traveller).seats.delete(flight));
  }
}

/** Who sits in front since another phone has paid that cabin gets neither a seat behind nor what the cabin brings. */
function isUselessInFront(cart: LegCart, traveller: Traveller): boolean {
  const { seats, extras } = choicesOf(cart, traveller);
  const hasPriority = ({ code }: Flight) =>
    extras.some(({ type, segmentCode }) => type === PRIORITY_BOARDING && segmentCode === code);
  const sitsBehind = ({ code, aircraft }: Flight) => {
    const seat = seats.get(code);
    return seat !== undefined && findSeat(aircraft, seat.code)?.code !== 'FIRST_CLASS';
  };
  return flightsOf(cart)
    .filter(({ code }) => traveller.upgradedSegments.has(code))
    .some((flight) => sitsBehind(flight) || (hasPriority(flight) && !sellsPriority(cart, flight)));
}

/** Nothing is chosen: the cart of a held trip that another phone has paid has nothing left to pay. */
export const isEmpty = (cart: LegCart): boolean =>
  selectedTravellers(cart).every((traveller) => thingsOf(cart, traveller).length === 0);

export function refuseSecondPayment(cart: LegCart) {
  const party = selectedTravellers(cart);
  const isBought =
    party.some((traveller) => isUselessInFront(cart, traveller)) ||
    party
      .flatMap((traveller) => thingsOf(cart, traveller))
      .some((thing) => cart.isPaid || cart.boughtElsewhere.has(thing));
  if (!isBought) return;
  cart.trip.travellers.forEach((traveller) => dropChoices(cart, traveller));
  throw alreadyPaid();
}
