import { sumAmounts } from '#/models/base/money';
import type { CurrencyValue } from '#/models/base/CurrencyValueUIModel';
import type { AncillaryOfferCollectionUIModel } from '#/models/cart/ancillaryOffers';
import { ancillaryTypes } from '#/models/cart/ancillaryTypes';
import { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { TravelersResidenceState } from '#/reducers/ancillaryChubb';

const { SVI } = ancillaryTypes;

/** Where the insurer may not sell. */
const RESTRICTED_STATES = ['NY', 'HI'];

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

export const findInsurance = (
  offers: AncillaryOfferCollectionUIModel,
): AncillaryUIModel | undefined =>
  offers.getNonBaggageAncillaries().find(({ ancillary }) => ancillary.type === SVI)?.ancillary;

/** One policy covers everybody: all live in the same state, and the insurer may sell there. */
export const canBeInsured = (residences: TravelersResidenceState): boolean => {
  const stateOf = ({ selectedUSAState }: TravelersResidenceState[number]) =>
    selectedUSAState ? selectedUSAState.value : '';
  const [first] = residences;
  return residences.every(
    (residence) =>
      first !== undefined &&
      residence.isLivingInUSA &&
      stateOf(residence) === stateOf(first) &&
      stateOf(residence) !== '' &&
      !RESTRICTED_STATES.includes(stateOf(residence)),
  );
};

/** The price of each traveller: the insurer's own, or else that of the leg's offer. */
const pricesOf = (cart: CartPNR, { product, offer }: InsuranceOffer) =>
  cart.travelerInfo
    .toArray()
    .map(
      ({ nameRefNumber }) =>
        offer.currencyPerPassengerArray?.find(
          ({ passengerId }) => passengerId && passengerId === nameRefNumber,
        )?.currency ?? product.currency,
    );

export const getInsuranceTotal = (cart: CartPNR, insurance: InsuranceOffer): number =>
  sumAmounts(pricesOf(cart, insurance).map(({ total }) => total));

/**
 * Insures all travellers of the cart at their own prices, or nobody. It covers the whole trip, so it
 * belongs to no leg, or the next one would sell it again.
 */
export const setInsurance = (
  cart: CartPNR,
  insurance: InsuranceOffer,
  isWanted: boolean,
): CartPNR =>
  pricesOf(cart, insurance).reduce((next, price, who) => {
    const { product, stateCode = '' } = insurance;
    const own = new AncillaryUIModel({ ...product, _ravlinJSON: { ...product._ravlinJSON } });
    own.setCurrency(price);
    own.setIsChubbPrice(isWanted);
    own.setValidateStateChubb(stateCode);
    return next.setTravelerAncillary(who, own, true, '', isWanted ? 1 : 0);
  }, cart);

export const isInsured = (cart: CartPNR): boolean =>
  cart.travelerInfo.some((traveler) => traveler.getAncillarySelection(SVI) > 0);

/** There is nothing left to ask. */
export const hasPaidInsurance = (cart: CartPNR): boolean =>
  cart.travelerInfo.every((traveler) =>
    traveler.ancillaries.extras().some((item) => item.isPaid && item.getType() === SVI),
  );
