import { FARES } from '../sales/fares';
import { extraBagCodes, isFirstBag, LIGHT_BAG_CODES, numberOfBag } from '../sales/products';
import { findCompany } from '../members/companies';
import { textOf } from '../jsonRecords';
import { listBenefitBags } from '../trips/benefits';
import { tierOf } from '../trips/travelAs';
import { type Extra, isHome, legCodeOf } from '../trips/types';
import type { BookingCart, BookingTraveller, ChosenLeg } from './bookingCart';

export const companyOf = ({ travellers }: BookingCart) =>
  travellers
    .flatMap(({ fields, member }) => [
      textOf(fields.corporateFrequentFlyerNumber),
      member?.corporateNumber ?? '',
    ])
    .map(findCompany)
    .find(Boolean);

/** The bags that company, tier and partner cards give beside those of the fare, as they stand on the ticket. */
export function givenBags(
  cart: BookingCart,
  { member, paxType }: BookingTraveller,
  leg: ChosenLeg,
) {
  if (paxType === 'INFANT') return [];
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
  FARES[leg.fareType].checkedBags + givenBags(cart, traveller, leg).length;

/** How many everybody has on every leg. The bags on sale are numbered from there. */
export const countFreeBagsOfAll = (cart: BookingCart): number =>
  Math.min(
    ...cart.travellers
      .filter(({ paxType }) => paxType !== 'INFANT')
      .flatMap((traveller) => cart.legs.map((leg) => countFreeBags(cart, traveller, leg))),
  );

/** Bags that are bought are numbered after the free ones: whoever gets more of those buys so many fewer. */
export function renumberBags(cart: BookingCart) {
  const codes = extraBagCodes(isHome(cart));
  for (const traveller of cart.travellers) {
    for (const leg of cart.legs) {
      const free = countFreeBags(cart, traveller, leg);
      const isBag = ({ legCode, type }: Extra) =>
        legCode === legCodeOf(leg.flights) && numberOfBag(type) > 0;
      const bags = traveller.extras
        .filter((extra) => isBag(extra) && numberOfBag(extra.type) > free)
        .sort((one, other) => numberOfBag(one.type) - numberOfBag(other.type))
        .slice(0, codes.length - free)
        .map((bag, index) => {
          const light = LIGHT_BAG_CODES.includes(bag.type) && LIGHT_BAG_CODES[free + index];
          return { ...bag, type: light || codes[free + index]! };
        });
      traveller.extras = [...traveller.extras.filter((extra) => !isBag(extra)), ...bags];
    }
  }
}
