/*
 * Decides which priority boarding and carry-on extras travelers already have through fare, seat
 * section, tier or company. One check, created for a leg and a flight, serves both the list of
 * flights that still sell priority and the marking of extras in the cart.
 */
import type { Flight } from '../network/flight';
import { isCarryOn, isIncluded, PRIORITY_BOARDING } from '../sales/inclusionRules';
import { findSeatSection } from '../seats/cabins';
import { getTierCode } from '../trips/membership';
import { type Ancillary, getLegCode } from '../trips/types';
import {
  type BookingCart,
  type BookingTraveler,
  type SelectedLeg,
  findCorporateCompany,
} from './bookingCart';

/**
 * The seat can differ on each flight, so each flight needs a check of its own.
 */
const createInclusionCheck = (
  cart: BookingCart,
  type: string,
  { fareType }: SelectedLeg,
  flight: Flight,
) => {
  const isCorporate = findCorporateCompany(cart) !== undefined;
  return ({ seats, member }: BookingTraveler): boolean =>
    isIncluded(type, {
      fareType,
      section: findSeatSection(flight.aircraft, seats.get(flight.code) ?? '')?.code,
      tier: member && getTierCode(member),
      isCorporate,
    });
};

export const getFlightsSellingPriority = (cart: BookingCart): Flight[] => {
  // Infants are left out, or they could keep priority on sale when everybody else has it.
  const travelersWithSeat = cart.travelers.filter(({ paxType }) => paxType !== 'INFANT');
  return cart.legs.flatMap((leg) =>
    leg.flights.filter(
      (flight) =>
        !travelersWithSeat.every(createInclusionCheck(cart, PRIORITY_BOARDING, leg, flight)),
    ),
  );
};

/** Travelers do not pay for what their fare, seat, tier or company includes. */
export function waiveIncludedAncillaries(cart: BookingCart) {
  for (const traveler of cart.travelers) {
    const isWaived = ({ type, legCode, segmentCode }: Ancillary): boolean =>
      cart.legs.some((leg) => {
        // Priority belongs to one flight, a carry-on to a whole leg. For a carry-on, one flight
        // that includes it is therefore enough to waive it on the leg.
        const isForFlight = ({ code }: Flight) =>
          type === PRIORITY_BOARDING
            ? code === segmentCode
            : isCarryOn(type) && getLegCode(leg.flights) === legCode;
        return leg.flights.some(
          (flight) =>
            isForFlight(flight) && createInclusionCheck(cart, type, leg, flight)(traveler),
        );
      });
    // The mark is set anew for each extra, so one that is no longer included, such as after a
    // change of seat, loses it on the next call.
    traveler.extras = traveler.extras.map((extra) => ({
      ...extra,
      isIncluded: isWaived(extra) || undefined,
    }));
  }
}
