import { sumAmounts } from '#/models/base/money';
import type { CurrencyValue } from '#/models/base/CurrencyValueUIModel';
import type { AncillaryOfferCollectionUIModel } from '#/models/cart/ancillaryOffers';
import { ancillaryTypes, travelInsuranceAncillaries } from '#/models/cart/ancillaryTypes';
import { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import { isLapInfant } from '#/models/cart/BookedInfantUIModel';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getActiveAncillaries } from '#/models/cart/tripAncillaryRules';
import { isInsurable } from '#/models/rules/insurable';

const { SVI } = ancillaryTypes;

export interface InsurerPrices {
  type?: string;
  currencyPerPassengerArray?: readonly { passengerId?: string; currency?: CurrencyValue }[];
}

export interface InsuranceOffer {
  product: AncillaryUIModel;
  offer: InsurerPrices;
  stateCode?: string;
}

/**
 * Returns the insurance that is on sale. The first offer is skipped, because it is that of the
 * bags.
 */
export const findInsurance = (
  offers: AncillaryOfferCollectionUIModel,
): AncillaryUIModel | undefined => {
  const [first] = offers.getAllAncillaries();
  return offers
    .getNonBaggageAncillaries()
    .find((offer) => offer !== first && offer.ancillary.type === SVI)?.ancillary;
};

/** Includes an insurance that was part of a kit. */
export const getPaidInsuranceTypes = (traveler: BookedTraveler): string[] =>
  getActiveAncillaries(traveler)
    .filter(({ isPaid }) => isPaid)
    .map((item) => item.getType())
    .filter((type) => type in travelInsuranceAncillaries);

const hasPaidInsurance = (traveler: BookedTraveler): boolean =>
  getPaidInsuranceTypes(traveler).length > 0;

export const getTravelersForGroupInsurance = (
  cart: CartPNR,
): { travelerIndex: number; traveler: BookedTraveler }[] =>
  cart.travelerInfo
    .toArray()
    .map((traveler, travelerIndex) => ({ travelerIndex, traveler }))
    .filter(({ traveler }) => isInsurable(traveler, SVI) && !hasPaidInsurance(traveler));

const getTravelerPrices = (cart: CartPNR, { product, offer }: InsuranceOffer) =>
  getTravelersForGroupInsurance(cart).map(({ travelerIndex, traveler: { nameRefNumber } }) => ({
    travelerIndex,
    price:
      offer.currencyPerPassengerArray?.find(
        ({ passengerId }) => passengerId && passengerId === nameRefNumber,
      )?.currency ?? product.currency,
  }));

export const getInsuranceTotal = (cart: CartPNR, insurance: InsuranceOffer): number =>
  sumAmounts(getTravelerPrices(cart, insurance).map(({ price }) => price.total));

/** Products are mutable, so each traveler gets a copy. */
const copyInsurance = (
  product: AncillaryUIModel,
  { isChubbPrice }: { isChubbPrice: boolean },
): AncillaryUIModel => {
  const copy = new AncillaryUIModel({ ...product, _ravlinJSON: { ...product._ravlinJSON } });
  copy.setIsChubbPrice(isChubbPrice);
  return copy;
};

/**
 * Insures all travelers who can be insured and are not yet, each at their own price. The insurance
 * covers the whole trip, so it must not belong to a leg: the next leg would sell it again.
 */
export const addInsurance = (cart: CartPNR, insurance: InsuranceOffer): CartPNR =>
  getTravelerPrices(cart, insurance).reduce((next, { travelerIndex, price }) => {
    const { product, stateCode = '' } = insurance;
    const travelerInsurance = copyInsurance(product, { isChubbPrice: true });
    travelerInsurance.setCurrency(price);
    travelerInsurance.setValidateStateChubb(stateCode);
    return next.setTravelerAncillary(travelerIndex, travelerInsurance, {
      legCode: '',
      quantity: 1,
    });
  }, cart);

const findSelectedInsurance = (traveler: BookedTraveler) =>
  getActiveAncillaries(traveler).find((item) => !item.isPaid && item.getType() === SVI);

const hasSelectedInsurance = (traveler: BookedTraveler): boolean =>
  findSelectedInsurance(traveler) !== undefined;

export const removeInsurance = (cart: CartPNR): CartPNR =>
  cart.travelerInfo.toArray().reduce((next, traveler, travelerIndex) => {
    const product = findSelectedInsurance(traveler)?.ancillary;
    if (!product) return next;
    const withoutInsurerPrice = copyInsurance(product, { isChubbPrice: false });
    // The cart accepts a changed product only with a quantity.
    return next
      .setTravelerAncillary(travelerIndex, withoutInsurerPrice, { legCode: '', quantity: 1 })
      .removeTravelerAncillary(SVI, '', travelerIndex);
  }, cart);

export const isEveryoneInsured = (cart: CartPNR): boolean => {
  const travelers = getTravelersForGroupInsurance(cart);
  return travelers.length > 0 && travelers.every(({ traveler }) => hasSelectedInsurance(traveler));
};

/** Returns undefined if travelers have joined since the others were insured: the user must decide. */
export const getInsuranceAnswer = (cart: CartPNR): boolean | undefined =>
  isEveryoneInsured(cart) || (cart.travelerInfo.some(hasSelectedInsurance) ? undefined : false);

/**
 * Undefined if no traveler is insured. Infants are always uninsured, because the insurer does not
 * accept them.
 */
export const getUninsuredNames = (cart: CartPNR): string | undefined => {
  const travelers = cart.getTravelersListToTravelerForm();
  const uninsured = travelers.filter(
    (traveler) =>
      isLapInfant(traveler) || (!hasPaidInsurance(traveler) && !hasSelectedInsurance(traveler)),
  );
  return uninsured.length < travelers.length
    ? uninsured.map((traveler) => traveler.getTravelerName()).join(', ')
    : undefined;
};
