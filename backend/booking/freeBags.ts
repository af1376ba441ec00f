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

/** The bags that company, tier and partner cards give beside those of the fare, as they stand on the ticket. */
export function getBenefitBags(cart: BookingCart, { member }: BookingTraveler, leg: SelectedLeg) {
  const payers = listBenefitBags({
    tier: member && getTierCode(member),
    partnerCards: member?.cobrandCards,
  }).map((benefitCodeId): Partial<Ancillary> => ({ benefitCodeId }));
  const { checkedBags } = FARES[leg.fareType];
  const next = extraBagCodes(isDomesticItinerary(cart)).slice(checkedBags);
  if (findCorporateCompany(cart) && isFirstBag(next[0]!)) payers.unshift({ isPaidByCompany: true });
  return payers.slice(0, next.length).map((payer, index): Ancillary => ({
    type: next[index]!,
    quantity: 1,
    legCode: getLegCode(leg.flights),
    ...payer,
  }));
}

/** How many bags are free of charge on a leg. */
export const countFreeBags = (cart: BookingCart, traveler: BookingTraveler, leg: SelectedLeg) =>
  traveler.paxType === 'INFANT'
    ? countInfantBags(leg)
    : FARES[leg.fareType].checkedBags + getBenefitBags(cart, traveler, leg).length;

/** How many everybody has on every leg. The bags on sale are numbered from there. */
export const getMinFreeBags = (cart: BookingCart): number =>
  Math.min(
    ...cart.travellers
      .filter(({ paxType }) => paxType !== 'INFANT')
      .flatMap((traveler) => cart.legs.map((leg) => countFreeBags(cart, traveler, leg))),
  );

/** Whoever gets more free bags buys so many fewer. */
export function renumberBags(cart: BookingCart) {
  const isDomestic = isDomesticItinerary(cart);
  for (const traveler of cart.travellers) {
    for (const leg of cart.legs) {
      const [legCode, owned] = [getLegCode(leg.flights), countFreeBags(cart, traveler, leg)];
      traveler.extras = assignBagCodes(traveler.extras, { legCode, owned, isDomestic });
    }
  }
}
