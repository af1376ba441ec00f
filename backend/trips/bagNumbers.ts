import { extraBagCodes, LIGHT_BAG_CODES, numberOfBag } from '../sales/products';
import { allowanceOf, infantBagsOf } from './allowance';
import { isForCompany } from './benefits';
import { choicesOf, type LegCart } from './legCart';
import { type Extra, isHome, type Leg, type Traveller } from './types';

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
export function numberBags(extras: Extra[], { legCode, owned, isDomestic }: BagSale): Extra[] {
  const onSale = extraBagCodes(isDomestic).slice(owned);
  const isBag = (extra: Extra) => extra.legCode === legCode && numberOfBag(extra.type) > 0;
  const bags = extras
    .filter((extra) => isBag(extra) && numberOfBag(extra.type) > owned)
    .flatMap((bag) => Array.from({ length: bag.quantity }, () => ({ ...bag, quantity: 1 })))
    .sort((one, other) => numberOfBag(one.type) - numberOfBag(other.type))
    .slice(0, onSale.length)
    .map((bag, index) => {
      const light = LIGHT_BAG_CODES.includes(bag.type) && LIGHT_BAG_CODES[owned + index];
      return { ...bag, type: light || onSale[index]! };
    });
  return [...extras.filter((extra) => !isBag(extra)), ...bags];
}

/** How many bags the traveller has on the leg, without that of an infant. Sports equipment is none of them. */
function countBags(cart: LegCart, traveller: Traveller, leg: Leg): number {
  const free = allowanceOf(cart, traveller, leg).checked - infantBagsOf(cart, traveller, leg);
  const numbers = traveller.extras
    .filter(({ legCode }) => legCode === leg.code)
    .map(({ type }) => numberOfBag(type))
    .filter((number) => number > 0);
  return Math.max(free + numbers.length, ...numbers);
}

/** Numbers the bags of a cart after those that its travellers have by now. */
export function numberBagsOf(cart: LegCart) {
  const isDomestic = isHome(cart);
  for (const traveller of cart.trip.travellers) {
    const choices = choicesOf(cart, traveller);
    for (const leg of cart.legs) {
      const owned = countBags(cart, traveller, leg);
      choices.extras = numberBags(choices.extras, { legCode: leg.code, owned, isDomestic });
      // A bag that has become the first one is the company's, and leaves points and free bags for others.
      choices.extras = choices.extras.map((extra) =>
        extra.legCode === leg.code && isForCompany(cart, traveller, extra)
          ? { ...extra, isPaidByCompany: true, pointsOf: undefined, benefitCodeId: undefined }
          : extra,
      );
    }
  }
}
