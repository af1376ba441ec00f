import { type Cover, COVER_CODES, type InsuredTraveler, resolveCovers } from '../rules/covers';
import type { AncillaryOfferCollectionUIModel } from './bookingOffers';
import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import { isIncludedInFullKit, getTravelerPrice, getAddedPrice } from './ancillaryPrices';
import type { FareType } from './fareTypes';
import type { Product } from './TravelerAncillaryUIModel';

/** Fares that give back the money by themselves. */
const FLEXIBLE_FARES: readonly FareType[] = [
  'COACH_CF',
  'COACH_AF',
  'COACH_FL',
  'FIRST_FF',
  'FIRST_PF',
];

/** There is something to insure: a bag of the fare, or one that is bought. */
export const hasBags = (traveler: BookingTravelerUIModel): boolean =>
  traveler.hasBaggageAncillary() ||
  (traveler.freeBaggageAllowancePerLegsArray?.[0]?.freeBaggageAllowance?.checked ?? 0) > 0;

export const hasFlexibleFare = (cart: BookingShoppingCartUIModel): boolean =>
  cart.getAllSegments().some((_leg, index) => {
    const fareOfLeg = cart.getLegFareType(index);
    return FLEXIBLE_FARES.some((fareType) => fareType === fareOfLeg);
  });

/** Whom the insurance for a whole party is for: not those who have another one, such as that of a kit. */
export const getTravelersForGroupInsurance = (
  cart: BookingShoppingCartUIModel,
  product: Product,
): BookingTravelerUIModel[] =>
  (cart.getNonInfantAndNonOlderAdultsTravelersCollection() ?? []).filter(
    (traveler) => traveler.hasAncillary(product) || !traveler.hasInsurance(),
  );

/** Who can have covers, with those on offer as the cart has them. */
export const getInsuredTravelers = (
  cart: BookingShoppingCartUIModel,
  offers: AncillaryOfferCollectionUIModel | null,
): InsuredTraveler[] => {
  const products = COVER_CODES.flatMap((code) => {
    const product = offers?.getAncillaryByType(code)?.ancillary;
    return product ? [{ code, product }] : [];
  });
  const isFlexible = hasFlexibleFare(cart);
  return (cart.getNonInfantTravelersCollection() ?? []).map((traveler) => {
    return resolveCovers({
      travelerIndex: traveler.indexId ?? 0,
      name: traveler.getTravelerName(),
      hasBags: hasBags(traveler),
      isFlexible,
      covers: products.map(({ code, product }): Cover => {
        const isIncluded = isIncludedInFullKit(traveler, code);
        return {
          code,
          price: (isIncluded ? getTravelerPrice : getAddedPrice)(product, traveler),
          isPaid: isIncluded,
          isChosen: !isIncluded && traveler.hasAncillary(product),
          isShown: true,
        };
      }),
    });
  });
};

/** Brings the choice into the cart. Without a change the cart stays the same object. */
export const applyCoversToCart = (
  cart: BookingShoppingCartUIModel,
  offers: AncillaryOfferCollectionUIModel | null,
  people: readonly InsuredTraveler[],
): BookingShoppingCartUIModel =>
  people.reduce(
    (next, { travelerIndex, covers }) =>
      covers.reduce((changed, { code, isPaid, isChosen }) => {
        const product = offers?.getAncillaryByType(code)?.ancillary;
        const isInCart =
          product && changed.getTravelerInfoByIndex(travelerIndex)?.hasAncillary(product);
        return !product || isPaid || isInCart === isChosen
          ? changed
          : changed.setTravelerAncillary(travelerIndex, product, isChosen ? 1 : 0);
      }, next),
    cart,
  );
