import { sumAmounts } from '#/models/base/money';
import type { CurrencyValue } from '#/models/base/CurrencyValueUIModel';
import type { AncillaryOfferCollectionUIModel } from '#/models/cart/ancillaryOffers';
import { ancillaryTypes } from '#/models/cart/ancillaryTypes';
import { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';

const { SVI } = ancillaryTypes;

/** What the insurer asks of each passenger. */
export interface InsurerOffer {
  type?: string;
  currencyPerPassengerArray?: readonly { passengerId?: string; currency?: CurrencyValue }[];
}

export interface InsuranceOffer {
  product: AncillaryUIModel;
  offer: InsurerOffer;
  /** The state that the price was asked for. */
  stateCode?: string;
}

/** The insurance that the airline sells here. The first place among its offers is that of the bags. */
export const findInsurance = (
  offers: AncillaryOfferCollectionUIModel,
): AncillaryUIModel | undefined => {
  const [first] = offers.getAllAncillaries();
  return offers
    .getNonBaggageAncillaries()
    .find((offer) => offer !== first && offer.ancillary.type === SVI)?.ancillary;
};

const itemsOf = (traveler: BookedTraveler) =>
  traveler.ancillaries.extras().filter((item) => item.getType() === SVI);

/** Those who have no insurance yet, by their place in the cart. Some may have paid one before. */
export const listUninsured = (cart: CartPNR): { who: number; traveler: BookedTraveler }[] =>
  cart.travelerInfo
    .toArray()
    .map((traveler, who) => ({ who, traveler }))
    .filter(({ traveler }) => !itemsOf(traveler).some(({ isPaid }) => isPaid));

/** What each of them pays: the insurer's own price, or else that of the leg's offer. */
const pricesOf = (cart: CartPNR, { product, offer }: InsuranceOffer) =>
  listUninsured(cart).map(({ who, traveler: { nameRefNumber } }) => ({
    who,
    price:
      offer.currencyPerPassengerArray?.find(
        ({ passengerId }) => passengerId && passengerId === nameRefNumber,
      )?.currency ?? product.currency,
  }));

export const getInsuranceTotal = (cart: CartPNR, insurance: InsuranceOffer): number =>
  sumAmounts(pricesOf(cart, insurance).map(({ price }) => price.total));

/**
 * Insures everybody who is not insured yet at their own prices, or nobody. It covers the whole trip, so it
 * belongs to no leg, or the next one would sell it again.
 */
export const setInsurance = (
  cart: CartPNR,
  insurance: InsuranceOffer,
  isWanted: boolean,
): CartPNR =>
  pricesOf(cart, insurance).reduce((next, { who, price }) => {
    const { product, stateCode = '' } = insurance;
    const own = new AncillaryUIModel({ ...product, _ravlinJSON: { ...product._ravlinJSON } });
    own.setCurrency(price);
    own.setIsChubbPrice(isWanted);
    own.setValidateStateChubb(stateCode);
    return next.setTravelerAncillary(who, own, true, '', isWanted ? 1 : 0);
  }, cart);

/** Everybody who can be insured here is going to be. */
export const isInsured = (cart: CartPNR): boolean => {
  const people = listUninsured(cart);
  return (
    people.length > 0 &&
    people.every(({ traveler }) => itemsOf(traveler).some(({ quantity }) => quantity > 0))
  );
};
