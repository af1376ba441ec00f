import { FARES, isPremium } from '../sales/fares';
import { type Leg, segmentCodesOf, type Traveller } from './types';

const weights = (kg: number, unitFields: (weight: number, unit: string) => object) => [
  unitFields(kg, 'KG'),
  unitFields(Math.round(kg * 2.2046), 'LB'),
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
    carryOnWeightCollection: weights(10, (weight, unit) => ({
      carryOnWeight: weight,
      carryOnFreeWeight: weight,
      carryOnMaxWeight: weight,
      carryOnWeightUnit: unit,
    })),
  };
}

type Cabins = Pick<Traveller, 'upgradedSegments'>;

/** Who has the premium cabin on the way takes its bags along. */
export const allowanceOf = ({ upgradedSegments }: Cabins, leg: Leg) =>
  bagAllowance(
    segmentCodesOf(leg).some((code) => upgradedSegments.has(code)) && !isPremium(leg.fareType)
      ? { fareType: 'FIRST_FL' }
      : leg,
  );

export const allowancePerLeg = (cabins: Cabins, legs: Leg[]) =>
  legs.map((leg) => ({
    legCode: leg.code,
    freeBaggageAllowance: allowanceOf(cabins, leg),
  }));
