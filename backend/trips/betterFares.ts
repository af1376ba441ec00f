import type { Flight } from '../network/flight';
import { isPremium } from '../sales/fares';
import { findSeat } from '../seats/cabins';
import {
  choicesOf,
  flightsOf,
  flightsToFront,
  type LegCart,
  seatContext,
  selectedTravellers,
} from './legCart';
import { cabinFull } from './seatBook';
import type { Traveller } from './types';

const isInFront = ({ aircraft }: Flight, seat: string): boolean =>
  findSeat(aircraft, seat)?.code === 'FIRST_CLASS';

/** Whether the traveller has chosen a seat in front without having paid for the cabin. */
function asksForFront(cart: LegCart, traveller: Traveller, flight: Flight): boolean {
  const seat = choicesOf(cart, traveller).seats.get(flight.code);
  return (
    seat !== undefined &&
    isInFront(flight, seat.code) &&
    !seatContext(cart, traveller, flight).isUpgraded
  );
}

function moveToFront(cart: LegCart, traveller: Traveller, flight: Flight) {
  if (traveller.upgradedSegments.has(flight.code)) return;
  choicesOf(cart, traveller).upgradedSegments.add(flight.code);
}

/** Who is about to change cabin does not pay for a seat further back. */
function leaveBehind(cart: LegCart, traveller: Traveller) {
  const { seats, upgradedSegments } = choicesOf(cart, traveller);
  for (const flight of flightsOf(cart)) {
    const seat = upgradedSegments.has(flight.code) && seats.get(flight.code);
    if (seat && !isInFront(flight, seat.code)) seats.delete(flight.code);
  }
}

/**
 * A seat in front comes with a better fare: everybody who travels changes cabin, and pays for it. The fare
 * goes again with the last such seat, though the app still sends what it brought.
 */
export function changeFares(cart: LegCart) {
  const party = selectedTravellers(cart);
  for (const traveller of party) {
    const { upgradedSegments } = choicesOf(cart, traveller);
    cart.betterFares?.forEach((code) => upgradedSegments.delete(code));
  }
  const better = cart.legs
    .filter(({ fareType }) => !isPremium(fareType))
    .flatMap((leg) =>
      leg.flights
        .filter((flight) => party.some((one) => asksForFront(cart, one, flight)))
        .flatMap((flight) => flightsToFront(cart, leg, flight)),
    );
  cart.betterFares = new Set(better.map(({ code }) => code));
  for (const flight of better) party.forEach((one) => moveToFront(cart, one, flight));
  party.forEach((one) => leaveBehind(cart, one));
}

/** How many have a place in front once the cart is paid, where it buys somebody one. */
export function countInFront(cart: LegCart, { code }: Flight): number {
  const movers = selectedTravellers(cart).filter((one) =>
    choicesOf(cart, one).upgradedSegments.has(code),
  );
  const others = cart.trip.travellers.filter(({ upgradedSegments }) => upgradedSegments.has(code));
  return movers.length > 0 ? movers.length + others.length : 0;
}

/** Nobody pays for a cabin that has no seat for them. */
export function refuseFullCabin(cart: LegCart) {
  const full = flightsOf(cart).filter(
    (flight) => countInFront(cart, flight) > cart.countSeatsInFront(flight),
  );
  if (full.length === 0) return;
  for (const traveller of selectedTravellers(cart)) {
    const { seats, upgradedSegments } = choicesOf(cart, traveller);
    for (const flight of full) {
      upgradedSegments.delete(flight.code);
      if (isInFront(flight, seats.get(flight.code)?.code ?? '')) seats.delete(flight.code);
    }
  }
  throw cabinFull();
}
