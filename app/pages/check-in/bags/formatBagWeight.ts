import {
  findWeight,
  getCheckedWeights,
  getWeightUnit,
  DEFAULT_BAG_WEIGHTS,
  formatWeight,
} from '#/models/base/bagWeights';
import type { BaggageAncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import type { LegBaggageAllowance } from '#/models/cart/benefits';
import { extraBaggageLightArray, specialBaggageTypeArray } from '#/models/cart/ancillaryTypes';

import type { Bag } from './bagSelection';

export const formatOfferWeight = (offer: AncillaryUIModel | undefined, storefront: string) => {
  const { baggageMaxWeight, baggageWeightUnit } = offer?.getBagWeight(storefront) ?? {};
  return formatWeight(baggageMaxWeight, baggageWeightUnit);
};

export const formatFreeBagWeight = (
  allowance: LegBaggageAllowance | undefined,
  storefront: string,
) => {
  const unit = getWeightUnit(storefront);
  return formatWeight(findWeight(getCheckedWeights(allowance), unit), unit);
};

interface BagWeightOptions {
  allowance?: LegBaggageAllowance;
  offer?: BaggageAncillaryOfferUIModel;
  storefront: string;
}

export const isSpecialBag = ({ type = '' }: Bag): boolean => specialBaggageTypeArray.includes(type);

export const formatBagWeight = (bag: Bag, { allowance, offer, storefront }: BagWeightOptions) => {
  if (bag.isFree) return formatFreeBagWeight(allowance, storefront);
  if (bag.offer) return formatOfferWeight(bag.offer, storefront);
  if (isSpecialBag(bag)) {
    return getWeightUnit(storefront) === 'lb' ? formatWeight(70.5, 'lb') : formatWeight(32, 'kg');
  }
  const soldWeight = offer?.getBagWeightByCode(bag.type ?? '', storefront);
  const soldText = formatWeight(soldWeight?.baggageMaxWeight, soldWeight?.baggageWeightUnit);
  // The default is too heavy for a light bag. Its weight is known only while it is on sale.
  if (soldText || extraBaggageLightArray.includes(bag.type ?? '')) return soldText;
  const unit = getWeightUnit(storefront);
  return formatWeight(findWeight(DEFAULT_BAG_WEIGHTS, unit), unit);
};
