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
      carryOnWeightUnit: unit,
    })),
  };
}

/** On international flights an infant has one free bag if the fare includes any. */
export const countInfantBags = (leg: Pick<Leg, 'fareType' | 'flights'>): number =>
  isDomesticItinerary({ legs: [leg] }) ? 0 : Math.min(FARES[leg.fareType].checkedBags, 1);

/**
 * Returns the leg with the fare that counts for bags. An upgraded traveler has the allowance of the
 * premium cabin, even before paying for the upgrade.
 */
function applyCabinUpgrade(cart: TripCart, traveler: Traveler, leg: Leg): Leg {
  const cabins = [traveler, getChoices(cart, traveler)];
  const isUpgraded = getSegmentCodes(leg).some((code) =>
    cabins.some(({ upgradedSegments }) => upgradedSegments.has(code)),
  );
  return isUpgraded && !isPremium(leg.fareType) ? { ...leg, fareType: 'FIRST_FL' } : leg;
}

export const getFreeBagKilograms = (cart: TripCart, traveler: Traveler, leg: Leg): number =>
  kilosOfBag(applyCabinUpgrade(cart, traveler, leg));

export const countCarriedInfantBags = (cart: TripCart, traveler: Traveler, leg: Leg): number =>
  traveler.infant ? countInfantBags(applyCabinUpgrade(cart, traveler, leg)) : 0;

export function getTravelerBagAllowance(cart: TripCart, traveler: Traveler, leg: Leg) {
  const allowance = getFareBagAllowance(applyCabinUpgrade(cart, traveler, leg));
  return {
    ...allowance,
    checked: allowance.checked + countCarriedInfantBags(cart, traveler, leg),
  };
}
