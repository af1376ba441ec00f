import { sumAmounts } from '#/models/base/money';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import type {
  AncillaryOfferCollectionUIModel,
  AncillaryOfferUIModel,
} from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { Product } from '#/models/booking/TravelerAncillaryUIModel';
import { isSelected, getAncillaryType } from '#/models/booking/ancillarySelection';
import { ancillaryTypes, travelInsuranceAncillaries } from '#/models/cart/ancillaryTypes';
import { isIncludedInFullKit, getAncillaryPrice } from '#/models/booking/ancillaryPrices';
import { getTravelersForGroupInsurance } from '#/models/booking/insuredTravelers';
import { getTravelersNameToShow } from '#/store/booking/bookingSelectors';

type Cart = BookingShoppingCartUIModel;

type InsuranceSale = { kind: 'covers' } | { kind: 'group'; offer: AncillaryOfferUIModel };

export const findInsuranceSale = (
  offers: AncillaryOfferCollectionUIModel | null,
  storefront: string,
): InsuranceSale | undefined => {
  if (storefront === 'mx') {
    return offers?.getAncillaryByType(ancillaryTypes.QVS) ? { kind: 'covers' } : undefined;
  }
  const offer = offers?.getAncillaryByType(ancillaryTypes.SVI);
  return offer?.ancillary?.isChubbPrice ? { kind: 'group', offer } : undefined;
};

/**
 * Returns the prices of the selected insurances, without those that a full kit includes. With
 * `product`, only that insurance counts.
 */
const getInsurancePrices = (cart: Cart, product?: Product | null): number[] =>
  (cart.getTravelersCollection() ?? []).flatMap((traveler) =>
    traveler
      .getAncillaries()
      .filter((item) => {
        const type = getAncillaryType(item) ?? '';
        const isInsurance = product ? type === product.type : type in travelInsuranceAncillaries;
        return isSelected(item) && isInsurance && !isIncludedInFullKit(traveler, type);
      })
      .map((item) => getAncillaryPrice(item, traveler)),
  );

export const isInsuranceInCart = (cart: Cart, product?: Product | null): boolean =>
  getInsurancePrices(cart, product).length > 0;

/**
 * Returns the names of the uninsured travelers if others are insured. Infants are among them, as
 * they cannot be insured.
 */
export const getUninsuredNames = (cart: Cart): string | undefined => {
  const travelers = cart.getTravelersCollection() ?? [];
  const uninsured = travelers.filter((traveler) => !traveler.hasInsurance());
  const isMixed = uninsured.length > 0 && uninsured.length < travelers.length;
  return isMixed ? getTravelersNameToShow(uninsured).join(', ') : undefined;
};

export const getInsuranceCost = (cart: Cart, product?: Product | null): number =>
  sumAmounts(getInsurancePrices(cart, product));

export const setInsurance = (cart: Cart, product: AncillaryUIModel, isWanted: boolean): Cart => {
  const ids = getTravelersForGroupInsurance(cart, product).map(({ indexId }) => indexId ?? 0);
  return cart.setTravelerAncillaryToMultipleTravelers(ids, [], product, isWanted ? 1 : 0);
};
