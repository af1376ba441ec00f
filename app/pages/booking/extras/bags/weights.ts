import {
  findWeight,
  getCarryOnWeights,
  getCheckedWeights,
  getWeightUnit,
  formatWeight,
} from '#/models/base/bagWeights';
import type { BaggageAllowance } from '#/models/booking/baggageAllowance';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';

export const formatBagWeight = (bag: AncillaryUIModel, storefront: string): string | undefined => {
  const unit = getWeightUnit(storefront);
  const weight = bag.baggageWeightCollection?.find(
    ({ baggageWeightUnit }) => baggageWeightUnit.toLowerCase() === unit,
  );
  return formatWeight(weight?.baggageMaxWeight, unit);
};

export const formatIncludedBagWeight = (
  allowance: BaggageAllowance | null,
  isCarryOn: boolean,
  storefront: string,
): string | undefined => {
  const unit = getWeightUnit(storefront);
  const weights = isCarryOn ? getCarryOnWeights(allowance) : getCheckedWeights(allowance);
  return formatWeight(findWeight(weights, unit), unit);
};
