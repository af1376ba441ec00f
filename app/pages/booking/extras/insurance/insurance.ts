import { sumAmounts } from '#/models/base/money';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import type {
  AncillaryOfferCollectionUIModel,
  AncillaryOfferUIModel,
} from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import type { Product } from '#/models/booking/TravelerAncillaryUIModel';
import { isSelected, getAncillaryType } from '#/models/booking/ancillarySelection';
import { ancillaryTypes, travelInsuranceAncillaries } from '#/models/cart/ancillaryTypes';
import { isIncludedInFullKit, getAncillaryPrice } from '#/models/booking/ancillaryPrices';
import { getTravelersForGroupInsurance } from '#/models/booking/insuredTravelers';
import { getTravelersNameToShow } from '#/store/bookingSelectors';

type Cart = BookingShoppingCartUIModel;

/** How the market sells insurance: covers to choose from, or one for the whole party. */
type InsuranceSale = { kind: 'covers' } | { kind: 'party'; offer: AncillaryOfferUIModel };

export const findInsuranceSale = (
  offers: AncillaryOfferCollectionUIModel | null,
  storefront: string,
): InsuranceSale | undefined => {
  if (storefront === 'mx') {
    return offers?.getAncillaryByType(ancillaryTypes.QVS) ? { kind: 'covers' } : undefined;
  }
  const offer = offers?.getAncillaryByType(ancillaryTypes.SVI);
  return offer?.ancillary?.isChubbPrice ? { kind: 'party', offer } : undefined;
};

/**
 * What each insurance of a traveller costs, but for those that come with a kit. Where one product insures the whole
 * party, only that one counts: a part of a kit is no answer to its question.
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

/** Who has no insurance, not even one that comes with a kit and answers no question. */
export const getUninsuredTravelers = (cart: Cart): BookingTravelerUIModel[] =>
  (cart.getNonInfantTravelersCollection() ?? []).filter((traveler) => !traveler.hasInsurance());

/** The names of those without insurance, where others have one. Infants are among them, as nobody insures them. */
export const getUninsuredNames = (cart: Cart): string | undefined => {
  const travelers = cart.getTravelersCollection() ?? [];
  const uninsured = travelers.filter((traveler) => !traveler.hasInsurance());
  const isMixed = uninsured.length > 0 && uninsured.length < travelers.length;
  return isMixed ? getTravelersNameToShow(uninsured).join(', ') : undefined;
};

export const getInsuranceCost = (cart: Cart, product?: Product | null): number =>
  sumAmounts(getInsurancePrices(cart, product));

/** Insures everybody who has no insurance yet and can have this one, or nobody. */
export const setInsurance = (cart: Cart, product: AncillaryUIModel, isWanted: boolean): Cart => {
  const ids = getTravelersForGroupInsurance(cart, product).map(({ indexId }) => indexId ?? 0);
  return cart.setTravelerAncillaryToMultipleTravelers(ids, [], product, isWanted ? 1 : 0);
};
