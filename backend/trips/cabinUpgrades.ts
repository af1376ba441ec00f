import type { Flight } from '../network/flight';
import { isPremium } from '../sales/fares';
import { findSeatSection } from '../seats/cabins';
import {
  getChoices,
  getCartFlights,
  getFlightsToUpgrade,
  type TripCart,
  getTripSeatContext,
  getSelectedTravelers,
} from './tripCart';
import { cabinFullError } from './seatInventory';
import type { Traveler } from './types';

const isPremiumSeat = ({ aircraft }: Flight, seat: string): boolean =>
  findSeatSection(aircraft, seat)?.code === 'FIRST_CLASS';

/** Whether the traveller has chosen a seat in front without having paid for the cabin. */
function needsCabinUpgrade(cart: TripCart, traveller: Traveler, flight: Flight): boolean {
  const seat = getChoices(cart, traveller).seats.get(flight.code);
  return (
    seat !== undefined &&
    isPremiumSeat(flight, seat.code) &&
    !getTripSeatContext(cart, traveller, flight).isUpgraded
  );
}

function selectCabinUpgrade(cart: TripCart, traveller: Traveler, flight: Flight) {
  if (traveller.upgradedSegments.has(flight.code)) return;
  getChoices(cart, traveller).upgradedSegments.add(flight.code);
}

/** Who is about to change cabin does not pay for a seat further back. */
function dropCoachSeats(cart: TripCart, traveller: Traveler) {
  const { seats, upgradedSegments } = getChoices(cart, traveller);
  for (const flight of getCartFlights(cart)) {
    const seat = upgradedSegments.has(flight.code) && seats.get(flight.code);
    if (seat && !isPremiumSeat(flight, seat.code)) seats.delete(flight.code);
  }
}

/**
 * A seat in front comes with a better fare: everybody who travels changes cabin, and pays for it. The fare
 * goes again with the last such seat, though the app still sends what it brought.
 */
export function updateCabinUpgrades(cart: TripCart) {
  const party = getSelectedTravelers(cart);
  for (const traveller of party) {
    const { upgradedSegments } = getChoices(cart, traveller);
    cart.seatUpgradedSegments?.forEach((code) => upgradedSegments.delete(code));
  }
  const better = cart.legs
    .filter(({ fareType }) => !isPremium(fareType))
    .flatMap((leg) =>
      leg.flights
        .filter((flight) => party.some((one) => needsCabinUpgrade(cart, one, flight)))
        .flatMap((flight) => getFlightsToUpgrade(cart, leg, flight)),
    );
  cart.seatUpgradedSegments = new Set(better.map(({ code }) => code));
  for (const flight of better) party.forEach((one) => selectCabinUpgrade(cart, one, flight));
  party.forEach((one) => dropCoachSeats(cart, one));
}

/** How many have a place in front once the cart is paid, where it buys somebody one. */
export function countPremiumPassengers(cart: TripCart, { code }: Flight): number {
  const movers = getSelectedTravelers(cart).filter((one) =>
    getChoices(cart, one).upgradedSegments.has(code),
  );
  const others = cart.trip.travellers.filter(({ upgradedSegments }) => upgradedSegments.has(code));
  return movers.length > 0 ? movers.length + others.length : 0;
}

/** Nobody pays for a cabin that has no seat for them. */
export function assertPremiumSeatsAvailable(cart: TripCart) {
  const full = getCartFlights(cart).filter(
    (flight) => countPremiumPassengers(cart, flight) > cart.countFreePremiumSeats(flight),
  );
  if (full.length === 0) return;
  for (const traveller of getSelectedTravelers(cart)) {
    const { seats, upgradedSegments } = getChoices(cart, traveller);
    for (const flight of full) {
      upgradedSegments.delete(flight.code);
      if (isPremiumSeat(flight, seats.get(flight.code)?.code ?? '')) seats.delete(flight.code);
    }
  }
  throw cabinFullError();
}
