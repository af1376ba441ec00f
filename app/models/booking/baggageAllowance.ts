import type { CarryOnWeight, FreeBaggageAllowance } from '../cart/benefits';

interface CheckedBagWeight {
  checkedFreeWeight?: number;
  checkedMaxWeight?: number;
  checkedWeightUnit?: string;
}

/** The weight collections have one entry in kilograms and one in pounds. */
export interface BaggageAllowance extends FreeBaggageAllowance {
  /** Number of bags with the lower weight limit. The API misspells the name. */
  ckeckedLight?: number;
  checkedWeightCollection?: readonly CheckedBagWeight[];
  carryOnWeightCollection?: readonly CarryOnWeight[];
}

export interface LegBaggageAllowance {
  legCode: string | null;
  freeBaggageAllowance: BaggageAllowance | null;
}
