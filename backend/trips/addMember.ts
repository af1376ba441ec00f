import type { Member } from '../members/types';
import { isIncluded, PRIORITY_BOARDING } from '../sales/inclusionRules';
import { getCurrency, type Price, subtractPrice, getTotal } from '../sales/money';
import { getBagNumber } from '../sales/products';
import { getSeatPrice } from '../seats/seatMap';
import { listBenefitBags } from './benefits';
import { getAncillaryPrice } from './cartPrice';
import { applyMembership } from './membership';
import type { Leg, Traveler, Trip } from './types';

/** The first bags that the traveller owes on the leg, as many as tier and partner cards still give. */
function waiveBags(trip: Trip, leg: Leg, traveller: Traveler): Price[] {
  const bags = traveller.extras
    .filter(({ type, legCode }) => legCode === leg.code && getBagNumber(type) > 0)
    .sort((one, other) => getBagNumber(one.type) - getBagNumber(other.type));
  const owed = bags.filter(
    ({ benefitCodeId, isPaidByCompany }) => !benefitCodeId && !isPaidByCompany,
  );
  const used = bags.filter(({ benefitCodeId }) => benefitCodeId).length;
  const given = listBenefitBags(traveller).slice(used);
  return owed.slice(0, given.length).map((bag, index) => {
    const price = getAncillaryPrice(bag, getCurrency(trip.store));
    bag.benefitCodeId = given[index];
    return price;
  });
}

/** The seats and priority boarding that the traveller owes on the leg and has free by their tier now. */
function waiveOnFlights(trip: Trip, { flights, fareType }: Leg, traveller: Traveler): Price[] {
  const { tier, seats } = traveller;
  const currency = getCurrency(trip.store);
  const isCorporate = trip.company !== undefined;
  return flights.flatMap((flight) => {
    const waived: Price[] = [];
    const seat = seats.get(flight.code);
    const usual = { flight, fareType, currency, isUpgraded: false, isCorporate };
    if (seat?.isPaid && getTotal(getSeatPrice(seat.code, { ...usual, tier })) === 0) {
      waived.push(seat.price ?? getSeatPrice(seat.code, usual));
      seats.set(flight.code, { ...seat, isPaid: false, price: undefined });
    }
    const isFree = isIncluded(PRIORITY_BOARDING, { fareType, tier });
    traveller.extras = traveller.extras.filter((extra) => {
      const { type, segmentCode } = extra;
      if (!isFree || type !== PRIORITY_BOARDING || segmentCode !== flight.code) return true;
      waived.push(getAncillaryPrice(extra, currency));
      return false;
    });
    return waived;
  });
}

/** Puts a member's number on a trip. While it is held, nobody owes what the member's tier and cards give. */
export function addMember(trip: Trip, traveller: Traveler, member: Member) {
  applyMembership(traveller, member);
  if (!trip.owedExtras) return;
  const waived = trip.legs.flatMap((leg) => [
    ...waiveOnFlights(trip, leg, traveller),
    ...waiveBags(trip, leg, traveller),
  ]);
  trip.owedExtras = waived.reduce(subtractPrice, trip.owedExtras);
}
