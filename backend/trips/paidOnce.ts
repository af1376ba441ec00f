import { alreadyPaid } from '../sales/payment';
import { type Choices, choicesOf, dropChoices, type LegCart } from './legCart';
import type { TripBook } from './tripBook';
import type { Traveller } from './types';

const thingsOf = ({ seats, upgradedSegments, extras }: Choices): string[] => [
  ...[...seats.keys()].map((flight) => `seat ${flight}`),
  ...[...upgradedSegments].map((flight) => `cabin ${flight}`),
  ...extras.map(({ type, legCode, segmentCode }) => [type, legCode, segmentCode].join(' ')),
];

/** A second phone may have the same seat, cabin or extra for the traveller in a cart of its own. */
export function closeSameChoices(cart: LegCart, traveller: Traveller, book: TripBook) {
  const bought = thingsOf(choicesOf(cart, traveller));
  for (const other of book.otherCarts(cart)) {
    const chosen = thingsOf(choicesOf(other, traveller));
    other.isPaid ||= chosen.some((thing) => bought.includes(thing));
  }
}

/** A seat that a second phone chose before this one was taken would undo it when that phone goes on. */
export function dropOlderSeats(cart: LegCart, traveller: Traveller, book: TripBook) {
  const taken = choicesOf(cart, traveller).seats.keys();
  const others = book.otherCarts(cart).map((other) => choicesOf(other, traveller));
  for (const flight of taken) others.forEach(({ seats }) => seats.delete(flight));
}

export function refuseSecondPayment(cart: LegCart) {
  const { travellers } = cart.trip;
  const buysMore = travellers.some((one) => thingsOf(choicesOf(cart, one)).length > 0);
  if (!cart.isPaid || !buysMore) return;
  travellers.forEach((traveller) => dropChoices(cart, traveller));
  throw alreadyPaid();
}
