import type { BaggageAncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import type { LegBaggageAllowance } from '#/models/cart/benefits';
import { specialBaggageTypeArray } from '#/models/cart/ancillaryTypes';

import { type Bag, findNextBag } from './chosenBags';

/** The United States count in pounds, all other markets in kilograms. */
const isInPounds = (storefront: string): boolean => storefront === 'us';

/** The space keeps both on one line. */
const describe = (amount?: number, unit = ''): string | undefined =>
  amount ? `${amount}\u00a0${unit.toLowerCase()}` : undefined;

/** How heavy a product may be: "25 kg". */
export const weighOffer = (offer: AncillaryUIModel | undefined, storefront: string) => {
  const { baggageMaxWeight, baggageWeightUnit } = offer?.getBagWeight(storefront) ?? {};
  return describe(baggageMaxWeight, baggageWeightUnit);
};

/** How heavy a bag may be that the fare or a benefit includes. */
const weighFreeBag = (allowance: LegBaggageAllowance | undefined, storefront: string) => {
  const unit = isInPounds(storefront) ? 'LB' : 'KG';
  const weight = allowance?.checkedWeightCollection?.find(
    ({ checkedWeightUnit }) => checkedWeightUnit?.toUpperCase() === unit,
  );
  return describe(weight?.checkedFreeWeight, unit);
};

interface Scales {
  allowance?: LegBaggageAllowance;
  offer?: BaggageAncillaryOfferUIModel;
  storefront: string;
}

export const isSpecialBag = ({ type = '' }: Bag): boolean => specialBaggageTypeArray.includes(type);

/** How heavy a bag of a traveller may be, bought or not. */
export const weighBag = (bag: Bag, { allowance, offer, storefront }: Scales) => {
  if (bag.offer) return weighOffer(bag.offer, storefront);
  if (isSpecialBag(bag)) return isInPounds(storefront) ? describe(70, 'lb') : describe(32, 'kg');
  const sold = offer?.getBagWeightByCode(bag.type ?? '', storefront);
  return (
    describe(sold?.baggageMaxWeight, sold?.baggageWeightUnit) ?? weighFreeBag(allowance, storefront)
  );
};

/** How heavy the bag may be that comes next: it is what a benefit gives. */
export const weighNextBag = (bags: readonly Bag[], scales: Scales) => {
  const next = findNextBag(bags);
  return next ? weighBag(next, scales) : weighFreeBag(scales.allowance, scales.storefront);
};
