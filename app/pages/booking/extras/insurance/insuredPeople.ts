import {
  chooseAllCovers,
  type Cover,
  COVER_CODES,
  type CoverCode,
  getShownCovers,
  type Insured,
  settle,
  toggleCover,
} from '#/components/extras/insurance/covers';
import type { AncillaryOfferCollectionUIModel } from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { FareType } from '#/models/booking/fareTypes';

import { isPartOfWholeKit, priceFor, priceToAdd } from '#/models/booking/extraPrices';

/** Fares that give back the money by themselves. */
const FLEXIBLE_FARES: readonly FareType[] = [
  'COACH_CF',
  'COACH_AF',
  'COACH_FL',
  'FIRST_FF',
  'FIRST_PF',
];

/** Everybody but infants, with the covers on offer as the cart has them. */
export const listInsured = (
  cart: BookingShoppingCartUIModel,
  offers: AncillaryOfferCollectionUIModel | null,
): Insured[] => {
  const products = COVER_CODES.flatMap((code) => {
    const product = offers?.getAncillaryByType(code)?.ancillary;
    return product ? [{ code, product }] : [];
  });
  const isFlexible = cart
    .getAllSegments()
    .some((_leg, index) =>
      FLEXIBLE_FARES.some((fareType) => fareType === cart.getLegFareByIndex(index)?.fareType),
    );
  return (cart.getNonInfantTravelersCollection() ?? []).map((traveler) => {
    const [firstLeg] = traveler.freeBaggageAllowancePerLegsArray ?? [];
    return settle({
      who: traveler.indexId ?? 0,
      name: traveler.getTravelerName(),
      hasBags: traveler.hasBaggageAncillary() || (firstLeg?.freeBaggageAllowance?.checked ?? 0) > 0,
      isFlexible,
      covers: products.map(({ code, product }): Cover => {
        const isIncluded = isPartOfWholeKit(traveler, code);
        return {
          code,
          price: (isIncluded ? priceFor : priceToAdd)(product, traveler),
          isPaid: isIncluded,
          isChosen: !isIncluded && traveler.hasAncillary(product),
          isShown: true,
        };
      }),
    });
  });
};

/** Brings the choice into the cart. Without a change the cart stays the same object. */
export const putCoversInCart = (
  cart: BookingShoppingCartUIModel,
  offers: AncillaryOfferCollectionUIModel | null,
  people: readonly Insured[],
): BookingShoppingCartUIModel =>
  people.reduce(
    (next, { who, covers }) =>
      covers.reduce((changed, { code, isPaid, isChosen }) => {
        const product = offers?.getAncillaryByType(code)?.ancillary;
        const isInCart = product && changed.getTravelerInfoByIndex(who)?.hasAncillary(product);
        return !product || isPaid || isInCart === isChosen
          ? changed
          : changed.setTravelerAncillary(who, product, isChosen ? 1 : 0);
      }, next),
    cart,
  );

/** The basic insurance, and the two covers that can be added to it, each in two versions. */
const COVER_GROUPS = {
  basic: ['QVS'],
  baggage: ['SDE', 'SEP'],
  cancellation: ['SXC', 'SXP'],
} as const satisfies Record<string, readonly CoverCode[]>;
export type CoverGroup = keyof typeof COVER_GROUPS;
export const GROUPS = Object.keys(COVER_GROUPS) as CoverGroup[];

/** The version of the cover that this passenger can have or has; nothing where it is of no use. */
export const findCover = (insured: Insured, group: CoverGroup): Cover | undefined =>
  getShownCovers(insured).find(({ code }) =>
    (COVER_GROUPS[group] as readonly CoverCode[]).includes(code),
  );

const hasCover = (insured: Insured, group: CoverGroup): boolean => {
  const cover = findCover(insured, group);
  return cover !== undefined && (cover.isPaid || cover.isChosen);
};

/** Whether all of them have the cover, or only some. */
export const getGroupState = (people: readonly Insured[], group: CoverGroup): boolean | 'mixed' => {
  const count = people.filter((insured) => hasCover(insured, group)).length;
  return count > 0 && count < people.length ? 'mixed' : count > 0;
};

export const toggleGroup = (insured: Insured, group: CoverGroup): Insured => {
  const cover = findCover(insured, group);
  return cover ? toggleCover(insured, cover.code) : insured;
};

/** Takes a cover for everybody who can have it, or from everybody. */
export const toggleGroupForAll = (people: readonly Insured[], group: CoverGroup): Insured[] => {
  const state = getGroupState(people, group);
  // Not everybody has a bag to insure, so that a second press gives back what some have.
  const isWanted = group === 'baggage' ? state === false : state !== true;
  return people.map((insured) =>
    hasCover(insured, group) === isWanted ? insured : toggleGroup(insured, group),
  );
};

export const chooseAll = (people: readonly Insured[], isWanted: boolean): Insured[] =>
  people.map((insured) => chooseAllCovers(insured, isWanted));
