import type { BaggageWeight } from '../cart/AncillaryUIModel';
import type { CarryOnWeight, CheckedWeight } from '../cart/benefits';

export interface Weight {
  weight?: number | null;
  unit?: string | null;
}

export type WeightUnit = 'kg' | 'lb';

interface Allowance {
  checkedWeightCollection?: readonly CheckedWeight[];
  carryOnWeightCollection?: readonly CarryOnWeight[];
}

export const getCheckedWeights = (allowance?: Allowance | null): Weight[] =>
  (allowance?.checkedWeightCollection ?? []).map((limit) => ({
    weight: limit.checkedFreeWeight,
    unit: limit.checkedWeightUnit,
  }));

export const getCarryOnWeights = (allowance?: Allowance | null): Weight[] =>
  (allowance?.carryOnWeightCollection ?? []).map((limit) => ({
    weight: limit.carryOnWeight,
    unit: limit.carryOnWeightUnit,
  }));

export const getProductWeights = (
  bag?: { baggageWeightCollection?: readonly BaggageWeight[] | null } | null,
): Weight[] =>
  (bag?.baggageWeightCollection ?? []).map((limit) => ({
    weight: limit.baggageFreeWeight,
    unit: limit.baggageWeightUnit,
  }));

export const DEFAULT_BAG_WEIGHTS: readonly Weight[] = [
  { weight: 25, unit: 'kg' },
  { weight: 55, unit: 'lb' },
];

export const getWeightUnit = (storefront: string): WeightUnit =>
  storefront === 'us' ? 'lb' : 'kg';

export const HEAVIER_CARRY_ON_TYPE = '07X';

/**
 * Product for an additional carry-on bag, with the same weight limit as the one that the fare
 * includes.
 */
export const ADDITIONAL_CARRY_ON_TYPE = '0CZ';

export const HEAVIER_CARRY_ON_WEIGHTS: readonly Weight[] = [
  { weight: 15, unit: 'kg' },
  { weight: 33, unit: 'lb' },
];

export const CARRY_ON_WEIGHT_INCREASE: readonly Weight[] = [
  { weight: 5, unit: 'kg' },
  { weight: 11, unit: 'lb' },
];

export const findWeight = (weights: readonly Weight[], unit: WeightUnit) =>
  weights.find((entry) => entry.unit?.toLowerCase() === unit)?.weight;

export const formatWeights = (weights: readonly Weight[], storefront: string): string => {
  const formatUnit = (unit: WeightUnit) => {
    const weight = findWeight(weights, unit);
    return weight ? [`${weight} ${unit}`] : [];
  };
  const parts = [...formatUnit('kg'), ...formatUnit('lb')];
  return (getWeightUnit(storefront) === 'lb' ? parts.reverse() : parts).join('/');
};

export const formatWeight = (
  weight: number | null | undefined,
  unit: string | null | undefined,
): string | undefined => (weight ? `${weight}\u00a0${unit?.toLowerCase() ?? ''}` : undefined);

export const formatCarryOnWeightIncrease = (storefront: string): string =>
  `+${formatWeights(CARRY_ON_WEIGHT_INCREASE, storefront)}`;
