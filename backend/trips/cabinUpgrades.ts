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

function needsCabinUpgrade(cart: TripCart, traveler: Traveler, flight: Flight): boolean {
  const seat = getChoices(cart, traveler).seats.get(flight.code);
  return (
    seat !== undefined &&
    isPremiumSeat(flight, seat.code) &&
    !getTripSeatContext(cart, traveler, flight).isUpgraded
  );
}

function selectCabinUpgrade(cart: TripCart, traveler: Traveler, flight: Flight) {
  if (traveler.upgradedSegments.has(flight.code)) return;
  getChoices(cart, traveler).upgradedSegments.add(flight.code);
}

/** A traveler with an upgrade in the cart must not pay for a main-cabin seat as well. */
function dropCoachSeats(cart: TripCart, traveler: Traveler) {
  const { seats, upgradedSegments } = getChoices(cart, traveler);
  for (const flight of getCartFlights(cart)) {
    const seat = upgradedSegments.has(flight.code) && seats.get(flight.code);
    if (seat && !isPremiumSeat(flight, seat.code)) seats.delete(flight.code);
  }
}

/**
 * If one traveler selects a premium seat, all selected travelers are upgraded and pay for it. The
 * upgrade is removed together with the last such seat, although the app still sends it.
 */
export function updateCabinUpgrades(cart: TripCart) {
  const travelers = getSelectedTravelers(cart);
  for (const traveler of travelers) {
    const { upgradedSegments } = getChoices(cart, traveler);
    cart.seatUpgradedSegments?.forEach((code) => upgradedSegments.delete(code));
  }
  const flightsToUpgrade = cart.legs
    .filter(({ fareType }) => !isPremium(fareType))
    .flatMap((leg) =>
      leg.flights
        .filter((flight) => travelers.some((traveler) => needsCabinUpgrade(cart, traveler, flight)))
        .flatMap((flight) => getFlightsToUpgrade(cart, leg, flight)),
    );
  cart.seatUpgradedSegments = new Set(flightsToUpgrade.map(({ code }) => code));
  for (const flight of flightsToUpgrade)
    travelers.forEach((traveler) => selectCabinUpgrade(cart, traveler, flight));
  travelers.forEach((traveler) => dropCoachSeats(cart, traveler));
}

export function countPremiumPassengers(cart: TripCart, { code }: Flight): number {
  const newPassengers = getSelectedTravelers(cart).filter((traveler) =>
    getChoices(cart, traveler).upgradedSegments.has(code),
  );
  const others = cart.trip.travellers.filter(({ upgradedSegments }) => upgradedSegments.has(code));
  return newPassengers.length > 0 ? newPassengers.length + others.length : 0;
}

export function assertPremiumSeatsAvailable(cart: TripCart) {
  const fullFlights = getCartFlights(cart).filter(
    (flight) => countPremiumPassengers(cart, flight) > cart.countFreePremiumSeats(flight),
  );
  if (fullFlights.length === 0) return;
  for (const traveler of getSelectedTravelers(cart)) {
    const { seats, upgradedSegments } = getChoices(cart, traveler);
    for (const flight of fullFlights) {
      upgradedSegments.delete(flight.code);
      if (isPremiumSeat(flight, seats.get(flight.code)?.code ?? '')) seats.delete(flight.code);
    }
  }
  throw cabinFullError();
}
