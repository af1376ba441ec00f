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

const isSameAncillary = (a: Ancillary, b: Ancillary): boolean =>
  a.type === b.type &&
  a.legCode === b.legCode &&
  a.segmentCode === b.segmentCode &&
  a.benefitCodeId === b.benefitCodeId &&
  a.isPaidByCompany === b.isPaidByCompany;

/**
 * Frees the seats that travelers give to a companion in this cart. Returns these travelers, because
 * they need other seats.
 */
export const releaseSwappedSeats = (cart: TripCart) =>
  getCartFlights(cart).map((flight) => {
    const travelers = cart.trip.travellers.filter(
      (traveler) => traveler.seats.has(flight.code) && !getRetainedSeat(cart, traveler, flight),
    );
    travelers.forEach(({ seats }) => seats.delete(flight.code));
    return { flight, travellers: travelers };
  });

export function applyCartChoices(
  cart: TripCart,
  traveler: Traveler,
  tripRepository: TripRepository,
) {
  const choices = getChoices(cart, traveler);
  choices.upgradedSegments.forEach((code) => traveler.upgradedSegments.add(code));
  for (const flight of getCartFlights(cart)) {
    const seat = choices.seats.get(flight.code);
    if (!seat) continue;
    if (seat.paid) {
      tripRepository.assignSeat(traveler, flight, seat.paid);
      continue;
    }
    const due = getSeatPrice(seat.code, getTripSeatContext(cart, traveler, flight));
    const price = convertPrice(due, getCartCurrency(cart), getCurrency(cart.trip.store));
    tripRepository.assignSeat(traveler, flight, { ...seat, isPaid: getTotal(due) > 0, price });
  }
  for (const extra of choices.extras.filter(({ isIncluded }) => !isIncluded)) {
    const existing = traveler.extras.find((ownedExtra) => isSameAncillary(ownedExtra, extra));
    if (existing) existing.quantity += extra.quantity;
    else traveler.extras.push({ ...extra });
  }
  clearChoices(cart, traveler);
}

export function moveToPremiumCabin(
  cart: TripCart,
  travelers: Traveler[],
  tripRepository: TripRepository,
) {
  for (const flight of getCartFlights(cart)) {
    const travelersToMove = travelers.filter(({ seats, upgradedSegments }) => {
      const seat = seats.get(flight.code);
      const isUpgraded = upgradedSegments.has(flight.code);
      return (
        seat && isUpgraded && findSeatSection(flight.aircraft, seat.code)?.code !== 'FIRST_CLASS'
      );
    });
    assignFreeSeats(cart, travelersToMove, flight, tripRepository);
  }
}

export function assignFreeSeats(
  cart: TripCart,
  travelers: Traveler[],
  flight: Flight,
  tripRepository: TripRepository,
) {
  const seatsOfTrip = cart.trip.travellers.flatMap(({ seats }) => {
    const { code, keptFree } = seats.get(flight.code) ?? {};
    return [code, keptFree];
  });
  // Seats that are reserved for this trip's order count as free.
  const isFree = (seat: string) =>
    !isContested(seat) &&
    !seatsOfTrip.includes(seat) &&
    !tripRepository.seats.isSeatTaken(flight, seat, cart.trip.code);
  const getSections = (traveler: Traveler): SectionCode[] => {
    const { fareType, isUpgraded } = getTripSeatContext(cart, traveler, flight);
    if (isPremium(fareType) || isUpgraded) return ['FIRST_CLASS'];
    return FARES[fareType].family === 'DAZAVI' ? ['QV_PLUS', 'COACH'] : ['COACH'];
  };
  let travelersWithoutSeat = travelers;
  for (const section of ['FIRST_CLASS', 'QV_PLUS', 'COACH'] as const) {
    const group = travelersWithoutSeat.filter((traveler) =>
      getSections(traveler).includes(section),
    );
    const seats = findFreeSeats(flight.aircraft, section, group.length, isFree);
    const seated = group.slice(0, seats.length);
    seated.forEach((traveler, index) =>
      tripRepository.assignSeat(traveler, flight, { code: seats[index]!, isPaid: false }),
    );
    travelersWithoutSeat = travelersWithoutSeat.filter((traveler) => !seated.includes(traveler));
  }
}
