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
