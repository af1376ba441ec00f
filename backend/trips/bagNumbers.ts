import { extraBagCodes, LIGHT_BAG_CODES, getBagNumber } from '../sales/products';
import { getTravelerBagAllowance, countCarriedInfantBags } from './bagAllowance';
import { isForCompany } from './benefits';
import { getChoices, type TripCart } from './tripCart';
import { type Ancillary, isDomesticItinerary, type Leg, type Traveler } from './types';

interface BagSale {
  legCode: string;
  /** How many the traveller has on the leg. */
  owned: number;
  isDomestic: boolean;
}

/**
 * Each bag has a price by its number, which follows from what its traveller has: nobody buys two second ones,
 * and none that they have already.
 */
export function assignBagCodes(
  extras: Ancillary[],
  { legCode, owned, isDomestic }: BagSale,
): Ancillary[] {
  const onSale = extraBagCodes(isDomestic).slice(owned);
  const isBag = (extra: Ancillary) => extra.legCode === legCode && getBagNumber(extra.type) > 0;
  const bags = extras
    .filter((extra) => isBag(extra) && getBagNumber(extra.type) > owned)
    .flatMap((bag) => Array.from({ length: bag.quantity }, () => ({ ...bag, quantity: 1 })))
    .sort((one, other) => getBagNumber(one.type) - getBagNumber(other.type))
    .slice(0, onSale.length)
    .map((bag, index) => {
      const light = LIGHT_BAG_CODES.includes(bag.type) && LIGHT_BAG_CODES[owned + index];
      return { ...bag, type: light || onSale[index]! };
    });
  return [...extras.filter((extra) => !isBag(extra)), ...bags];
}

/** How many bags the traveller has on the leg, without that of an infant. Sports equipment is none of them. */
function countBags(cart: TripCart, traveller: Traveler, leg: Leg): number {
  const free =
    getTravelerBagAllowance(cart, traveller, leg).checked -
    countCarriedInfantBags(cart, traveller, leg);
  const numbers = traveller.extras
    .filter(({ legCode }) => legCode === leg.code)
    .map(({ type }) => getBagNumber(type))
    .filter((number) => number > 0);
  return Math.max(free + numbers.length, ...numbers);
}

/** Numbers the bags of a cart after those that its travellers have by now. */
export function renumberCartBags(cart: TripCart) {
  const isDomestic = isDomesticItinerary(cart);
  for (const traveller of cart.trip.travellers) {
    const choices = getChoices(cart, traveller);
    for (const leg of cart.legs) {
      const owned = countBags(cart, traveller, leg);
      choices.extras = assignBagCodes(choices.extras, { legCode: leg.code, owned, isDomestic });
      // A bag that has become the first one is the company's, and leaves points and free bags for others.
      choices.extras = choices.extras.map((extra) =>
        extra.legCode === leg.code && isForCompany(cart, traveller, extra)
          ? { ...extra, isPaidByCompany: true, pointsOf: undefined, benefitCodeId: undefined }
          : extra,
      );
    }
  }
}
