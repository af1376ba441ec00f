import {
  findWeight,
  getCheckedWeights,
  getWeightUnit,
  writeWeight,
} from '#/models/base/bagWeights';
import type { BaggageAncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import type { LegBaggageAllowance } from '#/models/cart/benefits';
import { specialBaggageTypeArray } from '#/models/cart/ancillaryTypes';

import { type Bag, findNextBag } from './chosenBags';

/** How heavy a product may be: "25 kg". */
export const weighOffer = (offer: AncillaryUIModel | undefined, storefront: string) => {
  const { baggageMaxWeight, baggageWeightUnit } = offer?.getBagWeight(storefront) ?? {};
  return writeWeight(baggageMaxWeight, baggageWeightUnit);
};

/** How heavy a bag may be that the fare or a benefit includes. */
const weighFreeBag = (allowance: LegBaggageAllowance | undefined, storefront: string) => {
  const unit = getWeightUnit(storefront);
  return writeWeight(findWeight(getCheckedWeights(allowance), unit), unit);
};

interface Scales {
  allowance?: LegBaggageAllowance;
  offer?: BaggageAncillaryOfferUIModel;
  storefront: string;
}

export const isSpecialBag = ({ type = '' }: Bag): boolean => specialBaggageTypeArray.includes(type);

/** How heavy a bag is that the airline no longer weighs. */
const weighUsualBag = (storefront: string) =>
  getWeightUnit(storefront) === 'lb' ? writeWeight(55, 'lb') : writeWeight(25, 'kg');

/** How heavy a bag of a traveller may be, bought or not. */
export const weighBag = (bag: Bag, { allowance, offer, storefront }: Scales) => {
  if (bag.offer) return weighOffer(bag.offer, storefront);
  if (isSpecialBag(bag)) {
    return getWeightUnit(storefront) === 'lb' ? writeWeight(70.5, 'lb') : writeWeight(32, 'kg');
  }
  if (bag.status === 'included') return weighFreeBag(allowance, storefront);
  const sold = offer?.getBagWeightByCode(bag.type ?? '', storefront);
  return writeWeight(sold?.baggageMaxWeight, sold?.baggageWeightUnit) ?? weighUsualBag(storefront);
};

/** How heavy the bag may be that comes next: it is what a benefit gives. */
export const weighNextBag = (bags: readonly Bag[], scales: Scales) => {
  const next = findNextBag(bags);
  return next ? weighBag(next, scales) : weighFreeBag(scales.allowance, scales.storefront);
};
