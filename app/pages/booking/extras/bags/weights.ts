import type { BaggageAllowance } from '#/models/booking/baggageAllowance';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';

/** Weights come in kilograms, then in pounds, which the United States count in. */
const pick = <Weight>(weights: readonly Weight[] | null | undefined, storefront: string) =>
  weights?.[storefront === 'us' ? 1 : 0];

/** The space keeps both on one line. */
const describe = (weight?: number | null, unit?: string | null): string | undefined =>
  weight ? `${weight}\u00a0${unit?.toLowerCase() ?? ''}` : undefined;

/** How heavy a bag may be that is bought. */
export const weighBag = (bag: AncillaryUIModel, storefront: string): string | undefined => {
  const weight = pick(bag.baggageWeightCollection, storefront);
  return describe(weight?.baggageMaxWeight, weight?.baggageWeightUnit);
};

/** How heavy one of the bags may be that the fare includes. */
export const weighIncluded = (
  allowance: BaggageAllowance | null,
  isCarryOn: boolean,
  storefront: string,
): string | undefined => {
  if (isCarryOn) {
    const weight = pick(allowance?.carryOnWeightCollection, storefront);
    return describe(weight?.carryOnWeight, weight?.carryOnWeightUnit);
  }
  const weight = pick(allowance?.checkedWeightCollection, storefront);
  return describe(weight?.checkedFreeWeight, weight?.checkedWeightUnit);
};
