import { ancillaryTypes } from '../cart/ancillaryTypes';
import { type Cover, COVER_CODES, type InsuredTraveler, resolveCovers } from '../rules/covers';
import { isInsurable } from '../rules/insurable';
import type { AncillaryOfferCollectionUIModel } from './bookingOffers';
import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import { isIncludedInFullKit, getTravelerPrice, getAddedPrice } from './ancillaryPrices';
import type { FareType } from './fareTypes';
import type { Product } from './TravelerAncillaryUIModel';

const FLEXIBLE_FARES: readonly FareType[] = [
  'COACH_CF',
  'COACH_AF',
  'COACH_FL',
  'FIRST_FF',
  'FIRST_PF',
];

export const hasBags = (traveler: BookingTravelerUIModel): boolean =>
  traveler.hasBaggageAncillary() ||
  (traveler.freeBaggageAllowancePerLegsArray?.[0]?.freeBaggageAllowance?.checked ?? 0) > 0;

export const hasFlexibleFare = (cart: BookingShoppingCartUIModel): boolean =>
  cart.getAllSegments().some((_leg, index) => {
    const legFareType = cart.getLegFareType(index);
    return FLEXIBLE_FARES.some((fareType) => fareType === legFareType);
  });

/** Leaves out travelers who have another insurance, such as the one of a kit. */
export const getTravelersForGroupInsurance = (
  cart: BookingShoppingCartUIModel,
  product: Product,
): BookingTravelerUIModel[] =>
  (cart.getNonInfantAndNonOlderAdultsTravelersCollection() ?? []).filter(
    (traveler) => traveler.hasAncillary(product) || !traveler.hasInsurance(),
  );

export const getInsuredTravelers = (
  cart: BookingShoppingCartUIModel,
  offers: AncillaryOfferCollectionUIModel | null,
): InsuredTraveler[] => {
  const products = COVER_CODES.flatMap((code) => {
    const product = offers?.getAncillaryByType(code)?.ancillary;
    return product ? [{ code, product }] : [];
  });
  const isFlexible = hasFlexibleFare(cart);
  const travelers = cart.getTravelersCollection() ?? [];
  return travelers
    .filter((traveler) => isInsurable(traveler, ancillaryTypes.QVS))
    .map((traveler) =>
      resolveCovers({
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
            isSelected: !isIncluded && traveler.hasAncillary(product),
            isShown: true,
          };
        }),
      }),
    );
};

/** Returns the same cart if the selection has not changed. */
export const applyCoversToCart = (
  cart: BookingShoppingCartUIModel,
  offers: AncillaryOfferCollectionUIModel | null,
  travelers: readonly InsuredTraveler[],
): BookingShoppingCartUIModel =>
  travelers.reduce(
    (next, { travelerIndex, covers }) =>
      covers.reduce((changed, { code, isPaid, isSelected }) => {
        const product = offers?.getAncillaryByType(code)?.ancillary;
        const isInCart =
          product && changed.getTravelerInfoByIndex(travelerIndex)?.hasAncillary(product);
        return !product || isPaid || isInCart === isSelected
          ? changed
          : changed.setTravelerAncillary(travelerIndex, product, isSelected ? 1 : 0);
      }, next),
    cart,
  );
