import { sumAmounts } from '#/models/base/money';
import type { CurrencyValue } from '#/models/base/CurrencyValueUIModel';
import type { AncillaryOfferCollectionUIModel } from '#/models/cart/ancillaryOffers';
import { ancillaryTypes, travelInsuranceAncillaries } from '#/models/cart/ancillaryTypes';
import { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import { isLapInfant } from '#/models/cart/BookedInfantUIModel';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import { isInsurable } from '#/models/rules/insurable';

const { SVI } = ancillaryTypes;

/** What the insurer asks of each passenger. */
export interface InsurerPrices {
  type?: string;
  currencyPerPassengerArray?: readonly { passengerId?: string; currency?: CurrencyValue }[];
}

export interface InsuranceOffer {
  product: AncillaryUIModel;
  offer: InsurerPrices;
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

const getInsuranceItems = (traveler: BookedTraveler) =>
  traveler.ancillaries.extras().filter((item) => item.getType() === SVI);

/** Also one that came with a kit. */
const hasPaidInsurance = (traveler: BookedTraveler): boolean =>
  traveler.ancillaries
    .extras()
    .some((item) => item.isPaid && item.getType() in travelInsuranceAncillaries);

/** Those whom the insurer takes and who have no insurance yet, by their place in the cart. */
export const getTravelersForGroupInsurance = (
  cart: CartPNR,
): { who: number; traveler: BookedTraveler }[] =>
  cart.travelerInfo
    .toArray()
    .map((traveler, who) => ({ who, traveler }))
    .filter(({ traveler }) => isInsurable(traveler, SVI) && !hasPaidInsurance(traveler));

/** What each of them pays: the insurer's own price, or else that of the leg's offer. */
const getTravelerPrices = (cart: CartPNR, { product, offer }: InsuranceOffer) =>
  getTravelersForGroupInsurance(cart).map(({ who, traveler: { nameRefNumber } }) => ({
    who,
    price:
      offer.currencyPerPassengerArray?.find(
        ({ passengerId }) => passengerId && passengerId === nameRefNumber,
      )?.currency ?? product.currency,
  }));

export const getInsuranceTotal = (cart: CartPNR, insurance: InsuranceOffer): number =>
  sumAmounts(getTravelerPrices(cart, insurance).map(({ price }) => price.total));

/**
 * Insures everybody who can be and is not insured yet, at their own prices. It covers the whole trip, so it belongs to
 * no leg, or the next one would sell it again.
 */
export const addInsurance = (cart: CartPNR, insurance: InsuranceOffer): CartPNR =>
  getTravelerPrices(cart, insurance).reduce((next, { who, price }) => {
    const { product, stateCode = '' } = insurance;
    const own = new AncillaryUIModel({ ...product, _ravlinJSON: { ...product._ravlinJSON } });
    own.setCurrency(price);
    own.setIsChubbPrice(true);
    own.setValidateStateChubb(stateCode);
    return next.setTravelerAncillary(who, own, true, '', 1);
  }, cart);

const hasSelectedInsurance = (traveler: BookedTraveler): boolean =>
  getInsuranceItems(traveler).some(({ isPaid, quantity }) => !isPaid && quantity > 0);

/** Takes out what anybody would pay. Without such a thing the cart stays the same object. */
export const removeInsurance = (cart: CartPNR): CartPNR =>
  cart.travelerInfo
    .toArray()
    .reduce(
      (next, traveler, who) =>
        hasSelectedInsurance(traveler) ? next.removeTravelerAncillary(SVI, '', who) : next,
      cart,
    );

/** Everybody who can be insured here is going to be. */
export const isEveryoneInsured = (cart: CartPNR): boolean => {
  const people = getTravelersForGroupInsurance(cart);
  return people.length > 0 && people.every(({ traveler }) => hasSelectedInsurance(traveler));
};

/** The names of those without insurance, where others have one. Infants are among them, as nobody insures them. */
export const getUninsuredNames = (cart: CartPNR): string | undefined => {
  const people = cart.getTravelersListToTravelerForm();
  const uninsured = people.filter(
    (person) => isLapInfant(person) || (!hasPaidInsurance(person) && !hasSelectedInsurance(person)),
  );
  return uninsured.length < people.length
    ? uninsured.map((traveler) => traveler.getTravelerName()).join(', ')
    : undefined;
};
