import type { Flight } from '../network/flight';
import { isCarryOn, isIncluded, PRIORITY_BOARDING } from '../sales/included';
import { findSeat } from '../seats/cabins';
import { tierOf } from '../trips/travelAs';
import { type Extra, legCodeOf } from '../trips/types';
import type { BookingCart, BookingTraveller, ChosenLeg } from './bookingCart';

const comesWith =
  (type: string, { fareType }: ChosenLeg, { aircraft, code }: Flight) =>
  ({ seats, member }: BookingTraveller): boolean =>
    isIncluded(type, {
      fareType,
      section: findSeat(aircraft, seats.get(code) ?? '')?.code,
      tier: member && tierOf(member),
    });

/** The flights for which priority boarding is on sale: somebody needs it there. */
export const flightsWithPriority = ({ legs, travellers }: BookingCart): Flight[] => {
  const party = travellers.filter(({ paxType }) => paxType !== 'INFANT');
  return legs.flatMap((leg) =>
    leg.flights.filter((flight) => !party.every(comesWith(PRIORITY_BOARDING, leg, flight))),
  );
};

/** Nobody pays for what comes with their fare, seat or tier by now. */
export function waiveIncludedExtras(cart: BookingCart) {
  for (const traveller of cart.travellers) {
    const isWaived = ({ type, legCode, segmentCode }: Extra): boolean =>
      cart.legs.some((leg) => {
        const isMeant = ({ code }: Flight) =>
          type === PRIORITY_BOARDING
            ? code === segmentCode
            : isCarryOn(type) && legCodeOf(leg.flights) === legCode;
        return leg.flights.some(
          (flight) => isMeant(flight) && comesWith(type, leg, flight)(traveller),
        );
      });
    traveller.extras = traveller.extras.map((extra) => ({
      ...extra,
      isIncluded: isWaived(extra) || undefined,
    }));
  }
}
