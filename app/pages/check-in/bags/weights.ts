import {
  findWeight,
  getCheckedWeights,
  getWeightUnit,
  USUAL_BAG,
  writeWeight,
} from '#/models/base/bagWeights';
import type { BaggageAncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import type { LegBaggageAllowance } from '#/models/cart/benefits';
import { specialBaggageTypeArray } from '#/models/cart/ancillaryTypes';

import type { Bag } from './chosenBags';

/** How heavy a product may be: "25 kg". */
export const weighOffer = (offer: AncillaryUIModel | undefined, storefront: string) => {
  const { baggageMaxWeight, baggageWeightUnit } = offer?.getBagWeight(storefront) ?? {};
  return writeWeight(baggageMaxWeight, baggageWeightUnit);
};

/** How heavy a bag may be that the fare, a benefit or the company gives. */
export const weighFreeBag = (allowance: LegBaggageAllowance | undefined, storefront: string) => {
  const unit = getWeightUnit(storefront);
  return writeWeight(findWeight(getCheckedWeights(allowance), unit), unit);
};

interface Scales {
  allowance?: LegBaggageAllowance;
  offer?: BaggageAncillaryOfferUIModel;
  storefront: string;
}

export const isSpecialBag = ({ type = '' }: Bag): boolean => specialBaggageTypeArray.includes(type);

/** How heavy a bag of a traveller may be, bought or not. */
export const weighBag = (bag: Bag, { allowance, offer, storefront }: Scales) => {
  if (bag.isFree) return weighFreeBag(allowance, storefront);
  if (bag.offer) return weighOffer(bag.offer, storefront);
  if (isSpecialBag(bag)) {
    return getWeightUnit(storefront) === 'lb' ? writeWeight(70.5, 'lb') : writeWeight(32, 'kg');
  }
  const sold = offer?.getBagWeightByCode(bag.type ?? '', storefront);
  const unit = getWeightUnit(storefront);
  return (
    writeWeight(sold?.baggageMaxWeight, sold?.baggageWeightUnit) ??
    writeWeight(findWeight(USUAL_BAG, unit), unit)
  );
};
