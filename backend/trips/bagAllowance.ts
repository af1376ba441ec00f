import { FARES, isPremium } from '../sales/fares';
import { toPounds } from '../content/units';
import { getChoices, type TripCart } from './tripCart';
import { isDomesticItinerary, type Leg, getSegmentCodes, type Traveler } from './types';

const weights = (kg: number, unitFields: (weight: number, unit: string) => object) => [
  unitFields(kg, 'KG'),
  unitFields(toPounds(kg), 'LB'),
];

const kilosOfBag = ({ fareType }: Pick<Leg, 'fareType'>): number => (isPremium(fareType) ? 32 : 25);

export function getFareBagAllowance(leg: Pick<Leg, 'fareType'>) {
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
  isDomesticItinerary({ legs: [leg] }) ? 0 : Math.min(FARES[leg.fareType].checkedBags, 1);

/** The leg at the fare that counts for bags: the premium cabin brings its own along, also for who is about to buy it. */
function applyCabinUpgrade(cart: TripCart, traveller: Traveler, leg: Leg): Leg {
  const cabins = [traveller, getChoices(cart, traveller)];
  const isUpgraded = getSegmentCodes(leg).some((code) =>
    cabins.some(({ upgradedSegments }) => upgradedSegments.has(code)),
  );
  return isUpgraded && !isPremium(leg.fareType) ? { ...leg, fareType: 'FIRST_FL' } : leg;
}

/** How heavy a free bag may be on the leg, whoever gives it. */
export const kilosOfFreeBag = (cart: TripCart, traveller: Traveler, leg: Leg): number =>
  kilosOfBag(applyCabinUpgrade(cart, traveller, leg));

/** The bags of the infant whom the traveller carries. */
export const countCarriedInfantBags = (cart: TripCart, traveller: Traveler, leg: Leg): number =>
  traveller.infant ? countInfantBags(applyCabinUpgrade(cart, traveller, leg)) : 0;

/** The bag of an infant counts among those of who carries it. */
export function getTravelerBagAllowance(cart: TripCart, traveller: Traveler, leg: Leg) {
  const allowance = getFareBagAllowance(applyCabinUpgrade(cart, traveller, leg));
  return {
    ...allowance,
    checked: allowance.checked + countCarriedInfantBags(cart, traveller, leg),
  };
}
