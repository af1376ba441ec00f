import { FARES } from '../sales/fares';
import { extraBagCodes, isFirstBag } from '../sales/products';
import { countInfantBags } from '../trips/allowance';
import { numberBags } from '../trips/bagNumbers';
import { listBenefitBags } from '../trips/benefits';
import { tierOf } from '../trips/travelAs';
import { type Extra, isHome, legCodeOf } from '../trips/types';
import { type BookingCart, type BookingTraveller, type ChosenLeg, companyOf } from './bookingCart';

/** The bags that company, tier and partner cards give beside those of the fare, as they stand on the ticket. */
export function givenBags(cart: BookingCart, { member }: BookingTraveller, leg: ChosenLeg) {
  const payers = listBenefitBags({
    tier: member && tierOf(member),
    partnerCards: member?.cobrandCards,
  }).map((benefitCodeId): Partial<Extra> => ({ benefitCodeId }));
  const { checkedBags } = FARES[leg.fareType];
  const next = extraBagCodes(isHome(cart)).slice(checkedBags);
  if (companyOf(cart) && isFirstBag(next[0]!)) payers.unshift({ isPaidByCompany: true });
  return payers.slice(0, next.length).map((payer, index): Extra => ({
    type: next[index]!,
    quantity: 1,
    legCode: legCodeOf(leg.flights),
    ...payer,
  }));
}

/** How many bags are free of charge on a leg. */
export const countFreeBags = (cart: BookingCart, traveller: BookingTraveller, leg: ChosenLeg) =>
  traveller.paxType === 'INFANT'
    ? countInfantBags(leg)
    : FARES[leg.fareType].checkedBags + givenBags(cart, traveller, leg).length;

/** How many everybody has on every leg. The bags on sale are numbered from there. */
export const countFreeBagsOfAll = (cart: BookingCart): number =>
  Math.min(
    ...cart.travellers
      .filter(({ paxType }) => paxType !== 'INFANT')
      .flatMap((traveller) => cart.legs.map((leg) => countFreeBags(cart, traveller, leg))),
  );

/** Whoever gets more free bags buys so many fewer. */
export function renumberBags(cart: BookingCart) {
  const isDomestic = isHome(cart);
  for (const traveller of cart.travellers) {
    for (const leg of cart.legs) {
      const [legCode, owned] = [legCodeOf(leg.flights), countFreeBags(cart, traveller, leg)];
      traveller.extras = numberBags(traveller.extras, { legCode, owned, isDomestic });
    }
  }
}
