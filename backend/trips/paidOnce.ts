import { alreadyPaid } from '../sales/payment';
import { numberOfBag } from '../sales/products';
import { choicesOf, dropChoices, type LegCart, selectedTravellers } from './legCart';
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

/** A second phone that has read the trip before knows nothing of what is bought now, and may choose it too. */
export function tellOtherCarts(cart: LegCart, traveller: Traveller, book: TripBook) {
  const bought = thingsOf(cart, traveller);
  for (const { boughtElsewhere } of book.otherCarts(cart)) {
    bought.forEach((thing) => boughtElsewhere.add(thing));
  }
}

/** A seat that a second phone chose before this one was taken would undo it when that phone goes on. */
export function dropOlderSeats(cart: LegCart, traveller: Traveller, book: TripBook) {
  const taken = choicesOf(cart, traveller).seats.keys();
  const others = book.otherCarts(cart).map((other) => choicesOf(other, traveller));
  for (const flight of taken) others.forEach(({ seats }) => seats.delete(flight));
}

export function refuseSecondPayment(cart: LegCart) {
  const isBought = selectedTravellers(cart)
    .flatMap((traveller) => thingsOf(cart, traveller))
    .some((thing) => cart.isPaid || cart.boughtElsewhere.has(thing));
  if (!isBought) return;
  cart.trip.travellers.forEach((traveller) => dropChoices(cart, traveller));
  throw alreadyPaid();
}
