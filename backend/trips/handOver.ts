/*
 * Turns what a cart holds into the travellers' own seats, extras and upgrades, and finds free
 * seats for people who need another one. The order matters: given seats have to be cleared while
 * the cart still knows who chose them, because handing over erases those choices. Moving to the
 * front reads the upgrades that the handover has stored on the travellers.
 */
import type { Flight } from '../network/flight';
import { FARES, isPremium } from '../sales/fares';
import { convertPrice, currencyOf, totalOf } from '../sales/money';
import { findSeat, type SectionCode } from '../seats/cabins';
import { findFreeSeats } from '../seats/freeSeats';
import { isContested, priceOfSeat } from '../seats/seatMap';
import {
  choicesOf,
  currencyOfCart,
  dropChoices,
  flightsOf,
  keptSeat,
  type LegCart,
  seatContext,
} from './legCart';
import type { TripBook } from './tripBook';
import type { Extra, Traveller } from './types';

const isSameExtra = (one: Extra, other: Extra): boolean =>
  one.type === other.type &&
  one.legCode === other.legCode &&
  one.segmentCode === other.segmentCode &&
  one.benefitCodeId === other.benefitCodeId &&
  one.isPaidByCompany === other.isPaidByCompany;

/** Those whose seat a companion takes leave it, and get another one. */
export const leaveGivenSeats = (cart: LegCart) =>
  flightsOf(cart).map((flight) => {
    // After handOver has dropped a companion's choices, keptSeat no longer sees that the seat was
    // given away, so this has to run before it.
    const travellers = cart.trip.travellers.filter(
      (one) => one.seats.has(flight.code) && !keptSeat(cart, one, flight),
    );
    travellers.forEach(({ seats }) => seats.delete(flight.code));
    // The list is the only trace of who lost a seat, as their maps no longer tell.
    return { flight, travellers };
  });

/** Seats, extras and upgrades of the cart become the traveller's own. */
export function handOver(cart: LegCart, traveller: Traveller, book: TripBook) {
  const choices = choicesOf(cart, traveller);
  choices.upgradedSegments.forEach((code) => traveller.upgradedSegments.add(code));
  for (const flight of flightsOf(cart)) {
    const seat = choices.seats.get(flight.code);
    if (!seat) continue;
    // A companion has paid for this seat already, so it goes over with its old price and is not
    // priced again.
    if (seat.paid) {
      book.holdSeat(traveller, flight, seat.paid);
      continue;
    }
    const due = priceOfSeat(seat.code, seatContext(cart, traveller, flight));
    // The cart's store may use another currency than the trip's, and the trip keeps its own.
    const price = convertPrice(due, currencyOfCart(cart), currencyOf(cart.trip.store));
    // A seat that costs nothing here, with a total of 0, is held as unpaid.
    book.holdSeat(traveller, flight, { ...seat, isPaid: totalOf(due) > 0, price });
  }
  for (const extra of choices.extras.filter(({ isIncluded }) => !isIncluded)) {
    // The same extra bought again adds up: 1 held and 2 in the cart make one entry with 3.
    const held = traveller.extras.find((one) => isSameExtra(one, extra));
    if (held) held.quantity += extra.quantity;
    else traveller.extras.push({ ...extra });
  }
  dropChoices(cart, traveller);
}

/** Those who had a seat further back and have bought the premium cabin get one there, side by side. */
export function moveToFront(cart: LegCart, travellers: Traveller[], book: TripBook) {
  for (const flight of flightsOf(cart)) {
    const movers = travellers.filter(({ seats, upgradedSegments }) => {
      const held = seats.get(flight.code);
      const isUpgraded = upgradedSegments.has(flight.code);
      // People without a seat on this flight are left out. If the front has no room, movers simply
      // keep the seat they have.
      return held && isUpgraded && findSeat(flight.aircraft, held.code)?.code !== 'FIRST_CLASS';
    });
    assignFreeSeats(cart, movers, flight, book);
  }
}

/** Gives people who travel together seats of the part of the cabin that each has paid for. */
export function assignFreeSeats(
  cart: LegCart,
  travellers: Traveller[],
  flight: Flight,
  book: TripBook,
) {
  const held = cart.trip.travellers.flatMap(({ seats }) => {
    const { code, keptFree } = seats.get(flight.code) ?? {};
    return [code, keptFree];
  });
  // What the order keeps for its own people is theirs.
  const isFree = (seat: string) =>
    !isContested(seat) &&
    !held.includes(seat) &&
    !book.seats.isSeatTaken(flight, seat, cart.trip.code);
  const partsFor = (traveller: Traveller): SectionCode[] => {
    const { fareType, isUpgraded } = seatContext(cart, traveller, flight);
    // There is no second choice here: whoever belongs in front stays without a new seat when the
    // front is full.
    if (isPremium(fareType) || isUpgraded) return ['FIRST_CLASS'];
    return FARES[fareType].family === 'DAZAVI' ? ['QV_PLUS', 'COACH'] : ['COACH'];
  };
  let seatless = travellers;
  for (const part of ['FIRST_CLASS', 'QV_PLUS', 'COACH'] as const) {
    const party = seatless.filter((traveller) => partsFor(traveller).includes(part));
    const seats = findFreeSeats(flight.aircraft, part, party.length, isFree);
    // Fewer seats than people may be found. With 3 in the party and 2 seats in QV_PLUS, the first
    // two sit there and the third is tried again in COACH.
    const seated = party.slice(0, seats.length);
    seated.forEach((traveller, place) =>
      book.holdSeat(traveller, flight, { code: seats[place]!, isPaid: false }),
    );
    seatless = seatless.filter((traveller) => !seated.includes(traveller));
  }
}
