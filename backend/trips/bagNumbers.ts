import { extraBagCodes, LIGHT_BAG_CODES, getBagNumber } from '../sales/products';
import { getTravelerBagAllowance, countCarriedInfantBags } from './bagAllowance';
import { isForCompany } from './benefits';
import { getChoices, type TripCart } from './tripCart';
import { type Ancillary, isDomesticItinerary, type Leg, type Traveler } from './types';

interface BagSale {
  legCode: string;
  owned: number;
  isDomestic: boolean;
}

/**
 * The price of a bag depends on its number, so new bags are numbered after those that the traveler
 * already has.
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
    .sort((a, b) => getBagNumber(a.type) - getBagNumber(b.type))
    .slice(0, onSale.length)
    .map((bag, index) => {
      const lightBagCode = LIGHT_BAG_CODES.includes(bag.type) && LIGHT_BAG_CODES[owned + index];
      return { ...bag, type: lightBagCode || onSale[index]! };
    });
  return [...extras.filter((extra) => !isBag(extra)), ...bags];
}

function countBags(cart: TripCart, traveler: Traveler, leg: Leg): number {
  const free =
    getTravelerBagAllowance(cart, traveler, leg).checked -
    countCarriedInfantBags(cart, traveler, leg);
  const numbers = traveler.extras
    .filter(({ legCode }) => legCode === leg.code)
    .map(({ type }) => getBagNumber(type))
    .filter((number) => number > 0);
  return Math.max(free + numbers.length, ...numbers);
}

/**
 * Updates the numbers of the bags in a cart, because the travelers may have bought others in the
 * meantime.
 */
export function renumberCartBags(cart: TripCart) {
  const isDomestic = isDomesticItinerary(cart);
  for (const traveler of cart.trip.travellers) {
    const choices = getChoices(cart, traveler);
    for (const leg of cart.legs) {
      const owned = countBags(cart, traveler, leg);
      choices.extras = assignBagCodes(choices.extras, { legCode: leg.code, owned, isDomestic });
      // If a bag has become the first one, the company pays for it, so it no longer uses points or
      // a benefit.
      choices.extras = choices.extras.map((extra) =>
        extra.legCode === leg.code && isForCompany(cart, traveler, extra)
          ? { ...extra, isPaidByCompany: true, pointsOf: undefined, benefitCodeId: undefined }
          : extra,
      );
    }
  }
}
