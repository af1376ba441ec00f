import type { BaggageWeight } from '../cart/AncillaryUIModel';
import type { CarryOnWeight, CheckedWeight } from '../cart/benefits';

export interface Weight {
  weight?: number | null;
  unit?: string | null;
}

export type WeightUnit = 'kg' | 'lb';

/** What a fare includes. */
interface Allowance {
  checkedWeightCollection?: readonly CheckedWeight[];
  carryOnWeightCollection?: readonly CarryOnWeight[];
}

export const getCheckedWeights = (allowance?: Allowance | null): Weight[] =>
  (allowance?.checkedWeightCollection ?? []).map((one) => ({
    weight: one.checkedFreeWeight,
    unit: one.checkedWeightUnit,
  }));

export const getCarryOnWeights = (allowance?: Allowance | null): Weight[] =>
  (allowance?.carryOnWeightCollection ?? []).map((one) => ({
    weight: one.carryOnWeight,
    unit: one.carryOnWeightUnit,
  }));

export const getProductWeights = (
  bag?: { baggageWeightCollection?: readonly BaggageWeight[] | null } | null,
): Weight[] =>
  (bag?.baggageWeightCollection ?? []).map((one) => ({
    weight: one.baggageFreeWeight,
    unit: one.baggageWeightUnit,
  }));

/** What is paid for may weigh this, also where the airline no longer tells it. */
export const DEFAULT_BAG_WEIGHTS: readonly Weight[] = [
  { weight: 25, unit: 'kg' },
  { weight: 55, unit: 'lb' },
];

/** The United States count in pounds, all other markets in kilograms. */
export const getWeightUnit = (storefront: string): WeightUnit =>
  storefront === 'us' ? 'lb' : 'kg';

/** The product that lets a carry-on bag weigh more. */
export const HEAVIER_CARRY_ON_TYPE = '07X';

/** The product that is one more carry-on bag, as heavy as that of the fare. */
export const ADDITIONAL_CARRY_ON_TYPE = '0CZ';

/** How much more a heavier one may weigh, once that is bought. */
export const CARRY_ON_WEIGHT_INCREASE: readonly Weight[] = [
  { weight: 5, unit: 'kg' },
  { weight: 11, unit: 'lb' },
];

/** The airline writes its units both ways. */
export const findWeight = (weights: readonly Weight[], unit: WeightUnit) =>
  weights.find((one) => one.unit?.toLowerCase() === unit)?.weight;

/** How heavy a bag may be in both systems, the one of the market first: "25 kg/55 lb". */
export const formatWeights = (weights: readonly Weight[], storefront: string): string => {
  const write = (unit: WeightUnit) => {
    const weight = findWeight(weights, unit);
    return weight ? [`${weight} ${unit}`] : [];
  };
  const parts = [...write('kg'), ...write('lb')];
  return (getWeightUnit(storefront) === 'lb' ? parts.reverse() : parts).join('/');
};

/** How heavy it may be, as the market counts: "25 kg". The space keeps both on one line. */
export const formatWeight = (
  weight: number | null | undefined,
  unit: string | null | undefined,
): string | undefined => (weight ? `${weight}\u00a0${unit?.toLowerCase() ?? ''}` : undefined);

/** How much more a heavier carry-on bag may weigh: "+5 kg/11 lb". */
export const formatCarryOnWeightIncrease = (storefront: string): string =>
  `+${formatWeights(CARRY_ON_WEIGHT_INCREASE, storefront)}`;
