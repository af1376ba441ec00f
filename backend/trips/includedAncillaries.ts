import type { Flight } from '../network/flight';
import { isBasic } from '../sales/fares';
import { isCarryOn, isIncluded, PRIORITY_BOARDING } from '../sales/inclusionRules';
import { findSeatSection } from '../seats/cabins';
import { getChoices, getCartFlights, type TripCart, getTripSeatContext } from './tripCart';
import { type Ancillary, isDomesticItinerary, type Leg, type Traveler } from './types';

const isIncludedOnFlight = (
  cart: TripCart,
  type: string,
  traveler: Traveler,
  flight: Flight,
): boolean => {
  const seats = [getChoices(cart, traveler).seats, traveler.seats];
  const seat = seats.map((seatsBySegment) => seatsBySegment.get(flight.code)).find(Boolean);
  const section = findSeatSection(flight.aircraft, seat?.code ?? '')?.code;
  return isIncluded(type, { ...getTripSeatContext(cart, traveler, flight), section });
};

/** One flight in the premium cabin is enough for the whole leg. */
const includesExtraCarryOnWeight = (
  cart: TripCart,
  traveler: Traveler,
  { flights }: Leg,
): boolean => flights.some((flight) => isIncludedOnFlight(cart, '0MJ', traveler, flight));

/** Priority boarding is on sale unless all travelers of the trip already have it. */
export const sellsPriority = (cart: TripCart, flight: Flight): boolean =>
  !cart.trip.travellers.every((traveler) =>
    isIncludedOnFlight(cart, PRIORITY_BOARDING, traveler, flight),
  );

/** On international flights, only Basic fares can buy more carry-on weight. */
export const sellsCarryOn = (cart: TripCart, leg: Leg): boolean =>
  (isDomesticItinerary({ legs: [leg] }) || isBasic(leg.fareType)) &&
  !cart.trip.travellers.every((traveler) => includesExtraCarryOnWeight(cart, traveler, leg));

function isIncludedFor(cart: TripCart, traveler: Traveler, extra: Ancillary): boolean {
  const { type, legCode, segmentCode } = extra;
  if (type === PRIORITY_BOARDING) {
    const flight = getCartFlights(cart).find(({ code }) => code === segmentCode);
    return flight !== undefined && isIncludedOnFlight(cart, type, traveler, flight);
  }
  const leg = cart.legs.find(({ code }) => code === legCode);
  return isCarryOn(type) && leg !== undefined && includesExtraCarryOnWeight(cart, traveler, leg);
}

/** Travelers do not pay for what their cabin, seat, tier or company includes. */
export function waiveIncludedAncillaries(cart: TripCart) {
  for (const traveler of cart.trip.travellers) {
    const choices = getChoices(cart, traveler);
    choices.extras = choices.extras.map((extra) => ({
      ...extra,
      isIncluded: isIncludedFor(cart, traveler, extra) || undefined,
    }));
  }
}
