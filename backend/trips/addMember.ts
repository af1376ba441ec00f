import type { Member } from '../members/types';
import { isIncluded, PRIORITY_BOARDING } from '../sales/included';
import { currencyOf, type Price, subtractPrice, totalOf } from '../sales/money';
import { priceOfSeat } from '../seats/seatMap';
import { priceOfExtra } from './cartPrice';
import { travelAs } from './travelAs';
import type { Leg, Traveller, Trip } from './types';

/** What the traveller owes on the leg and has free by their tier now. */
function waiveOnLeg(trip: Trip, { flights, fareType }: Leg, traveller: Traveller): Price[] {
  const { tier, seats } = traveller;
  const currency = currencyOf(trip.store);
  const isOfCompany = trip.company !== undefined;
  return flights.flatMap((flight) => {
    const waived: Price[] = [];
    const seat = seats.get(flight.code);
    const usual = { flight, fareType, currency, isUpgraded: false, isOfCompany };
    if (seat?.isPaid && totalOf(priceOfSeat(seat.code, { ...usual, tier })) === 0) {
      waived.push(seat.price ?? priceOfSeat(seat.code, usual));
      seats.set(flight.code, { ...seat, isPaid: false, price: undefined });
    }
    const isFree = isIncluded(PRIORITY_BOARDING, { fareType, tier });
    traveller.extras = traveller.extras.filter((extra) => {
      const { type, segmentCode } = extra;
      if (!isFree || type !== PRIORITY_BOARDING || segmentCode !== flight.code) return true;
      waived.push(priceOfExtra(extra, currency));
      return false;
    });
    return waived;
  });
}

/** Puts a member's number on a trip. While it is held, nobody owes what the member's tier gives. */
export function addMember(trip: Trip, traveller: Traveller, member: Member) {
  travelAs(traveller, member);
  if (!trip.owedExtras) return;
  const waived = trip.legs.flatMap((leg) => waiveOnLeg(trip, leg, traveller));
  trip.owedExtras = waived.reduce(subtractPrice, trip.owedExtras);
}
