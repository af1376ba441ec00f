import type { Flight } from '../network/flight';
import { isBasic } from '../sales/fares';
import { isCarryOn, isIncluded, PRIORITY_BOARDING } from '../sales/included';
import { findSeat } from '../seats/cabins';
import { choicesOf, flightsOf, type LegCart, seatContext } from './legCart';
import { type Extra, isHome, type Leg, type Traveller } from './types';

const comesWith = (cart: LegCart, type: string, traveller: Traveller, flight: Flight): boolean => {
  const seats = [choicesOf(cart, traveller).seats, traveller.seats];
  const seat = seats.map((held) => held.get(flight.code)).find(Boolean);
  const section = findSeat(flight.aircraft, seat?.code ?? '')?.code;
  return isIncluded(type, { ...seatContext(cart, traveller, flight), section });
};

/** One flight in front lets somebody carry more on the whole leg. */
const letsCarryMore = (cart: LegCart, traveller: Traveller, { flights }: Leg): boolean =>
  flights.some((flight) => comesWith(cart, '0MJ', traveller, flight));

/** It is sold as long as one of those who travel together needs it. */
export const sellsPriority = (cart: LegCart, flight: Flight): boolean =>
  !cart.trip.travellers.every((one) => comesWith(cart, PRIORITY_BOARDING, one, flight));

/** Abroad only the fare without bags has more weight for the cabin on sale. */
export const sellsCarryOn = (cart: LegCart, leg: Leg): boolean =>
  (isHome({ legs: [leg] }) || isBasic(leg.fareType)) &&
  !cart.trip.travellers.every((one) => letsCarryMore(cart, one, leg));

function isIncludedFor(cart: LegCart, traveller: Traveller, extra: Extra): boolean {
  const { type, legCode, segmentCode } = extra;
  if (type === PRIORITY_BOARDING) {
    const flight = flightsOf(cart).find(({ code }) => code === segmentCode);
    return flight !== undefined && comesWith(cart, type, traveller, flight);
  }
  const leg = cart.legs.find(({ code }) => code === legCode);
  return isCarryOn(type) && leg !== undefined && letsCarryMore(cart, traveller, leg);
}

/** Nobody pays for what comes with their cabin, seat, tier or company by now. */
export function waiveIncludedExtras(cart: LegCart) {
  for (const traveller of cart.trip.travellers) {
    const choices = choicesOf(cart, traveller);
    choices.extras = choices.extras.map((extra) => ({
      ...extra,
      isIncluded: isIncludedFor(cart, traveller, extra) || undefined,
    }));
  }
}
