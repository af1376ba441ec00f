import type { Member } from '../members/types';
import { isIncluded, PRIORITY_BOARDING } from '../sales/inclusionRules';
import { getCurrency, type Price, subtractPrice, getTotal } from '../sales/money';
import { getBagNumber } from '../sales/products';
import { getSeatPrice } from '../seats/seatMap';
import { listBenefitBags } from './benefits';
import { getAncillaryPrice } from './cartPrice';
import { applyMembership } from './membership';
import type { Leg, Traveler, Trip } from './types';

/**
 * Marks unpaid bags as free, as many as the tier and the partner cards still cover. Returns their
 * prices.
 */
function waiveBags(trip: Trip, leg: Leg, traveler: Traveler): Price[] {
  const bags = traveler.extras
    .filter(({ type, legCode }) => legCode === leg.code && getBagNumber(type) > 0)
    .sort((a, b) => getBagNumber(a.type) - getBagNumber(b.type));
  const unpaidBags = bags.filter(
    ({ benefitCodeId, isPaidByCompany }) => !benefitCodeId && !isPaidByCompany,
  );
  const usedCount = bags.filter(({ benefitCodeId }) => benefitCodeId).length;
  const benefitCodes = listBenefitBags(traveler).slice(usedCount);
  return unpaidBags.slice(0, benefitCodes.length).map((bag, index) => {
    const price = getAncillaryPrice(bag, getCurrency(trip.store));
    bag.benefitCodeId = benefitCodes[index];
    return price;
  });
}

/**
 * Makes unpaid seats and priority boarding free if the traveler's tier includes them. Returns their
 * prices.
 */
function waiveOnFlights(trip: Trip, { flights, fareType }: Leg, traveler: Traveler): Price[] {
  const { tier, seats } = traveler;
  const currency = getCurrency(trip.store);
  const isCorporate = trip.company !== undefined;
  return flights.flatMap((flight) => {
    const waived: Price[] = [];
    const seat = seats.get(flight.code);
    const contextWithoutTier = { flight, fareType, currency, isUpgraded: false, isCorporate };
    if (seat?.isPaid && getTotal(getSeatPrice(seat.code, { ...contextWithoutTier, tier })) === 0) {
      waived.push(seat.price ?? getSeatPrice(seat.code, contextWithoutTier));
      seats.set(flight.code, { ...seat, isPaid: false, price: undefined });
    }
    const isFree = isIncluded(PRIORITY_BOARDING, { fareType, tier });
    traveler.extras = traveler.extras.filter((extra) => {
      const { type, segmentCode } = extra;
      if (!isFree || type !== PRIORITY_BOARDING || segmentCode !== flight.code) return true;
      waived.push(getAncillaryPrice(extra, currency));
      return false;
    });
    return waived;
  });
}

/**
 * Adds a member's number to a traveler. If the trip is an unpaid hold, its price no longer contains
 * what the member's tier and cards cover.
 */
export function addMember(trip: Trip, traveler: Traveler, member: Member) {
  applyMembership(traveler, member);
  if (!trip.owedExtras) return;
  const waived = trip.legs.flatMap((leg) => [
    ...waiveOnFlights(trip, leg, traveler),
    ...waiveBags(trip, leg, traveler),
  ]);
  trip.owedExtras = waived.reduce(subtractPrice, trip.owedExtras);
}
