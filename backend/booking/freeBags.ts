/*
 * Determines how many checked bags are free for a traveler on a leg, and which bag codes the
 * benefits cover. The bags of the fare come first, then one paid by the company, then those from
 * tier and partner cards. The lowest count in the cart feeds the offers, and renumberBags applies
 * each traveler's own count to the extras.
 */
import { FARES } from '../sales/fares';
import { extraBagCodes, isFirstBag } from '../sales/products';
import { countInfantBags } from '../trips/bagAllowance';
import { assignBagCodes } from '../trips/bagNumbers';
import { listBenefitBags } from '../trips/benefits';
import { getTierCode } from '../trips/membership';
import { type Ancillary, isDomesticItinerary, getLegCode } from '../trips/types';
import {
  type BookingCart,
  type BookingTraveler,
  type SelectedLeg,
  findCorporateCompany,
} from './bookingCart';

export function getBenefitBags(cart: BookingCart, { member }: BookingTraveler, leg: SelectedLeg) {
  const payers = listBenefitBags({
    tier: member && getTierCode(member),
    partnerCards: member?.cobrandCards,
  }).map((benefitCodeId): Partial<Ancillary> => ({ benefitCodeId }));
  const { checkedBags } = FARES[leg.fareType];
  // Skips the codes that the fare already uses up: with one included bag, benefits start at the
  // second code.
  const nextBagCodes = extraBagCodes(isDomesticItinerary(cart)).slice(checkedBags);
  // The company pays only if the fare includes no bag. Its bag goes to the front, so that benefits
  // of the member cover the bags after it.
  if (findCorporateCompany(cart) && isFirstBag(nextBagCodes[0]!))
    payers.unshift({ isPaidByCompany: true });
  // Benefits beyond the last available code are dropped.
  return payers.slice(0, nextBagCodes.length).map((payer, index): Ancillary => ({
    type: nextBagCodes[index]!,
    quantity: 1,
    legCode: getLegCode(leg.flights),
    ...payer,
  }));
}

/**
 * Infants have an allowance of their own and get no benefit bags.
 */
export const countFreeBags = (cart: BookingCart, traveler: BookingTraveler, leg: SelectedLeg) =>
  traveler.paxType === 'INFANT'
    ? countInfantBags(leg)
    : FARES[leg.fareType].checkedBags + getBenefitBags(cart, traveler, leg).length;

export const getMinFreeBags = (cart: BookingCart): number =>
  Math.min(
    ...cart.travelers
      .filter(({ paxType }) => paxType !== 'INFANT')
      .flatMap((traveler) => cart.legs.map((leg) => countFreeBags(cart, traveler, leg))),
  );

/** Bag numbers depend on the number of free bags, which differs between travelers. */
export function renumberBags(cart: BookingCart) {
  const isDomestic = isDomesticItinerary(cart);
  for (const traveler of cart.travelers) {
    for (const leg of cart.legs) {
      const [legCode, owned] = [getLegCode(leg.flights), countFreeBags(cart, traveler, leg)];
      // Each leg continues with the extras that the previous leg returned, so the result has to be
      // stored before the next round.
      traveler.extras = assignBagCodes(traveler.extras, { legCode, owned, isDomestic });
    }
  }
}
