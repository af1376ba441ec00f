import type { CarryOnWeight, FreeBaggageAllowance } from '../cart/benefits';

interface CheckedBagWeight {
  checkedFreeWeight?: number;
  checkedMaxWeight?: number;
  checkedWeightUnit?: string;
}

/** The bags that a fare includes on a leg. Weights come once in kilograms and once in pounds. */
export interface BaggageAllowance extends FreeBaggageAllowance {
  /** Bags of the lower weight; the airline spells it so. */
  ckeckedLight?: number;
  checkedWeightCollection?: readonly CheckedBagWeight[];
  carryOnWeightCollection?: readonly CarryOnWeight[];
}

export interface LegBaggageAllowance {
  legCode: string | null;
  freeBaggageAllowance: BaggageAllowance | null;
}

/** How heavy a bag may be: a checked one at all, or free of charge. */
export function getBaggageWeightObjectFromBaggageAllowance(
  allowance: BaggageAllowance | null | undefined,
  kind: 'checked' | 'carryOn',
  isFree = false,
): { weight?: number | null; unit?: string | null } | null {
  if (kind === 'carryOn') {
    const weight = allowance?.carryOnWeightCollection?.[0];
    return weight ? { weight: weight.carryOnWeight, unit: weight.carryOnWeightUnit } : null;
  }
  const weight = allowance?.checkedWeightCollection?.[0];
  if (!weight) return null;
  return {
    weight: isFree ? weight.checkedFreeWeight : weight.checkedMaxWeight,
    unit: weight.checkedWeightUnit,
  };
}
