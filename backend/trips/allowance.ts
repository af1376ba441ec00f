import { FARES, isPremium } from '../sales/fares';
import { poundsOf } from '../content/measures';
import { choicesOf, type LegCart } from './legCart';
import { isHome, type Leg, segmentCodesOf, type Traveller } from './types';

const weights = (kg: number, unitFields: (weight: number, unit: string) => object) => [
  unitFields(kg, 'KG'),
  unitFields(poundsOf(kg), 'LB'),
];

const kilosOfBag = ({ fareType }: Pick<Leg, 'fareType'>): number => (isPremium(fareType) ? 32 : 25);

export function bagAllowance(leg: Pick<Leg, 'fareType'>) {
  return {
    _meta: { class: 'FreeBaggageAllowance' },
    carryOn: 1,
    personal: 1,
    checked: FARES[leg.fareType].checkedBags,
    checkedWeightCollection: weights(kilosOfBag(leg), (weight, unit) => ({
      checkedFreeWeight: weight,
      checkedMaxWeight: weight,
      checkedWeightUnit: unit,
    })),
    carryOnWeightCollection: weights(isPremium(leg.fareType) ? 15 : 10, (weight, unit) => ({
      carryOnWeight: weight,
      carryOnFreeWeight: weight,
      carryOnMaxWeight: weight,
      carryOnWeightUnit: unit,
    })),
  };
}

/** Abroad an infant has a bag of its own, where the fare has any. */
export const countInfantBags = (leg: Pick<Leg, 'fareType' | 'flights'>): number =>
  isHome({ legs: [leg] }) ? 0 : Math.min(FARES[leg.fareType].checkedBags, 1);

/** The leg at the fare that counts for bags: the premium cabin brings its own along, also for who is about to buy it. */
function asFlown(cart: LegCart, traveller: Traveller, leg: Leg): Leg {
  const cabins = [traveller, choicesOf(cart, traveller)];
  const isUpgraded = segmentCodesOf(leg).some((code) =>
    cabins.some(({ upgradedSegments }) => upgradedSegments.has(code)),
  );
  return isUpgraded && !isPremium(leg.fareType) ? { ...leg, fareType: 'FIRST_FL' } : leg;
}

/** How heavy a free bag may be on the leg, whoever gives it. */
export const kilosOfFreeBag = (cart: LegCart, traveller: Traveller, leg: Leg): number =>
  kilosOfBag(asFlown(cart, traveller, leg));

/** The bags of the infant whom the traveller carries. */
export const infantBagsOf = (cart: LegCart, traveller: Traveller, leg: Leg): number =>
  traveller.infant ? countInfantBags(asFlown(cart, traveller, leg)) : 0;

/** The bag of an infant counts among those of who carries it. */
export function allowanceOf(cart: LegCart, traveller: Traveller, leg: Leg) {
  const allowance = bagAllowance(asFlown(cart, traveller, leg));
  return { ...allowance, checked: allowance.checked + infantBagsOf(cart, traveller, leg) };
}
