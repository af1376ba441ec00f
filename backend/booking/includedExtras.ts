import type { Flight } from '../network/flight';
import { isCarryOn, isIncluded, PRIORITY_BOARDING } from '../sales/included';
import { findSeat } from '../seats/cabins';
import { tierOf } from '../trips/travelAs';
import { type Extra, legCodeOf } from '../trips/types';
import { type BookingCart, type BookingTraveller, type ChosenLeg, companyOf } from './bookingCart';

const comesWith = (cart: BookingCart, type: string, { fareType }: ChosenLeg, flight: Flight) => {
  const isOfCompany = companyOf(cart) !== undefined;
  return ({ seats, member }: BookingTraveller): boolean =>
    isIncluded(type, {
      fareType,
      section: findSeat(flight.aircraft, seats.get(flight.code) ?? '')?.code,
      tier: member && tierOf(member),
      isOfCompany,
    });
};

/** The flights for which priority boarding is on sale: somebody needs it there. */
export const flightsWithPriority = (cart: BookingCart): Flight[] => {
  const party = cart.travellers.filter(({ paxType }) => paxType !== 'INFANT');
  return cart.legs.flatMap((leg) =>
    leg.flights.filter((flight) => !party.every(comesWith(cart, PRIORITY_BOARDING, leg, flight))),
  );
};

/** Nobody pays for what comes with their fare, seat, tier or company by now. */
export function waiveIncludedExtras(cart: BookingCart) {
  for (const traveller of cart.travellers) {
    const isWaived = ({ type, legCode, segmentCode }: Extra): boolean =>
      cart.legs.some((leg) => {
        const isMeant = ({ code }: Flight) =>
          type === PRIORITY_BOARDING
            ? code === segmentCode
            : isCarryOn(type) && legCodeOf(leg.flights) === legCode;
        return leg.flights.some(
          (flight) => isMeant(flight) && comesWith(cart, type, leg, flight)(traveller),
        );
      });
    traveller.extras = traveller.extras.map((extra) => ({
      ...extra,
      isIncluded: isWaived(extra) || undefined,
    }));
  }
}
