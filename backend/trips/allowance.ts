import { FARES, isPremium } from '../sales/fares';
import { poundsOf } from '../content/weights';
import { choicesOf, type LegCart } from './legCart';
import { isHome, type Leg, segmentCodesOf, type Traveller } from './types';

const weights = (kg: number, unitFields: (weight: number, unit: string) => object) => [
  unitFields(kg, 'KG'),
  unitFields(poundsOf(kg), 'LB'),
];

export function bagAllowance(leg: Pick<Leg, 'fareType'>) {
  return {
    _meta: { class: 'FreeBaggageAllowance' },
    carryOn: 1,
    personal: 1,
    checked: FARES[leg.fareType].checkedBags,
    checkedWeightCollection: weights(isPremium(leg.fareType) ? 32 : 25, (weight, unit) => ({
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

/**
 * The premium cabin brings its bags along, also for who is about to buy it. The bag of an infant counts among those of
 * who carries it.
 */
export function allowanceOf(cart: LegCart, traveller: Traveller, leg: Leg) {
  const cabins = [traveller, choicesOf(cart, traveller)];
  const isUpgraded = segmentCodesOf(leg).some((code) =>
    cabins.some(({ upgradedSegments }) => upgradedSegments.has(code)),
  );
  const allowance = bagAllowance(
    isUpgraded && !isPremium(leg.fareType) ? { fareType: 'FIRST_FL' } : leg,
  );
  const ofInfant = traveller.infant ? countInfantBags(leg) : 0;
  return { ...allowance, checked: allowance.checked + ofInfant };
}
