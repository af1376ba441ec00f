import type { Flight } from '../network/flight';
import { FARES, isPremium } from '../sales/fares';
import { convertPrice, getCurrency, getTotal } from '../sales/money';
import { findSeatSection, type SectionCode } from '../seats/cabins';
import { findFreeSeats } from '../seats/findFreeSeats';
import { isContested, getSeatPrice } from '../seats/seatMap';
import {
  getChoices,
  getCartCurrency,
  clearChoices,
  getCartFlights,
  getRetainedSeat,
  type TripCart,
  getTripSeatContext,
} from './tripCart';
import type { TripRepository } from './tripRepository';
import type { Ancillary, Traveler } from './types';

const isSameAncillary = (one: Ancillary, other: Ancillary): boolean =>
  one.type === other.type &&
  one.legCode === other.legCode &&
  one.segmentCode === other.segmentCode &&
  one.benefitCodeId === other.benefitCodeId &&
  one.isPaidByCompany === other.isPaidByCompany;

/** Those whose seat a companion takes leave it, and get another one. */
export const releaseSwappedSeats = (cart: TripCart) =>
  getCartFlights(cart).map((flight) => {
    const travellers = cart.trip.travellers.filter(
      (one) => one.seats.has(flight.code) && !getRetainedSeat(cart, one, flight),
    );
    travellers.forEach(({ seats }) => seats.delete(flight.code));
    return { flight, travellers };
  });

/** Seats, extras and upgrades of the cart become the traveller's own. */
export function applyCartChoices(cart: TripCart, traveller: Traveler, book: TripRepository) {
  const choices = getChoices(cart, traveller);
  choices.upgradedSegments.forEach((code) => traveller.upgradedSegments.add(code));
  for (const flight of getCartFlights(cart)) {
    const seat = choices.seats.get(flight.code);
    if (!seat) continue;
    if (seat.paid) {
      book.assignSeat(traveller, flight, seat.paid);
      continue;
    }
    const due = getSeatPrice(seat.code, getTripSeatContext(cart, traveller, flight));
    const price = convertPrice(due, getCartCurrency(cart), getCurrency(cart.trip.store));
    book.assignSeat(traveller, flight, { ...seat, isPaid: getTotal(due) > 0, price });
  }
  for (const extra of choices.extras.filter(({ isIncluded }) => !isIncluded)) {
    const held = traveller.extras.find((one) => isSameAncillary(one, extra));
    if (held) held.quantity += extra.quantity;
    else traveller.extras.push({ ...extra });
  }
  clearChoices(cart, traveller);
}

/** Those who had a seat further back and have bought the premium cabin get one there, side by side. */
export function moveToPremiumCabin(cart: TripCart, travellers: Traveler[], book: TripRepository) {
  for (const flight of getCartFlights(cart)) {
    const movers = travellers.filter(({ seats, upgradedSegments }) => {
      const held = seats.get(flight.code);
      const isUpgraded = upgradedSegments.has(flight.code);
      return (
        held && isUpgraded && findSeatSection(flight.aircraft, held.code)?.code !== 'FIRST_CLASS'
      );
    });
    assignFreeSeats(cart, movers, flight, book);
  }
}

/** Gives people who travel together seats of the part of the cabin that each has paid for. */
export function assignFreeSeats(
  cart: TripCart,
  travellers: Traveler[],
  flight: Flight,
  book: TripRepository,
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
  const partsFor = (traveller: Traveler): SectionCode[] => {
    const { fareType, isUpgraded } = getTripSeatContext(cart, traveller, flight);
    if (isPremium(fareType) || isUpgraded) return ['FIRST_CLASS'];
    return FARES[fareType].family === 'DAZAVI' ? ['QV_PLUS', 'COACH'] : ['COACH'];
  };
  let seatless = travellers;
  for (const part of ['FIRST_CLASS', 'QV_PLUS', 'COACH'] as const) {
    const party = seatless.filter((traveller) => partsFor(traveller).includes(part));
    const seats = findFreeSeats(flight.aircraft, part, party.length, isFree);
    const seated = party.slice(0, seats.length);
    seated.forEach((traveller, place) =>
      book.assignSeat(traveller, flight, { code: seats[place]!, isPaid: false }),
    );
    seatless = seatless.filter((traveller) => !seated.includes(traveller));
  }
}
