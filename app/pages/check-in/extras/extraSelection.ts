import type { AncillaryDescriptionUIModel } from '#/models/cart/AncillaryDescriptionUIModel';
import type {
  AncillaryOfferCollectionUIModel,
  AncillaryOfferUIModel,
} from '#/models/cart/ancillaryOffers';
import {
  cabinUpgradeAncillaryTypesArray,
  carryOnBaggageTypeArray,
  installmentFeeAncillaries,
  travelInsuranceAncillaries,
} from '#/models/cart/ancillaryTypes';
import type { BaseTraveler } from '#/models/cart/BaseTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import { isInfant } from '#/models/cart/CartSummary';

/** Bags, seats and insurance have places of their own. */
const SOLD_ELSEWHERE: readonly string[] = [
  ...carryOnBaggageTypeArray,
  ...installmentFeeAncillaries,
  ...cabinUpgradeAncillaryTypesArray,
  ...Object.keys(travelInsuranceAncillaries),
];

/** The products that have a card: first those named, in their order, then all others. */
export const listExtras = (
  offers: AncillaryOfferCollectionUIModel,
  descriptions: Readonly<Record<string, AncillaryDescriptionUIModel | undefined>>,
  firstTypes: readonly (string | undefined)[] = [],
): AncillaryOfferUIModel[] => {
  const placeOf = ({ ancillary }: AncillaryOfferUIModel) => {
    const place = firstTypes.indexOf(ancillary.type);
    return place < 0 ? firstTypes.length : place;
  };
  return offers
    .getNonBaggageAncillaries()
    .filter(({ ancillary: { type } }) => type && descriptions[type])
    .filter(({ ancillary: { type = '' } }) => !SOLD_ELSEWHERE.includes(type))
    .sort((one, other) => placeOf(one) - placeOf(other));
};

/** How a traveller stands to a product. */
export interface EligibleTraveler {
  /** The traveller's place in the cart. */
  travelerIndex: number;
  name: string;
  isSelected: boolean;
  /** It is paid: nothing can be changed. */
  isPaid: boolean;
}

/** Most products are good for the whole trip. */
const getOfferLegCode = (offer: AncillaryOfferUIModel, legCode: string): string | undefined =>
  offer.appliesToIndividualLegs ? legCode : undefined;

const hasPaid = (traveler: BaseTraveler, offer: AncillaryOfferUIModel, legCode: string): boolean =>
  traveler.ancillaries
    .extras()
    .some(
      (item) =>
        item.isPaid &&
        item.getType() === offer.ancillary.type &&
        (!getOfferLegCode(offer, legCode) || item.legCode === legCode),
    );

/** Everybody who can have the product; infants need none. */
export const listEligibleTravelers = (
  cart: CartPNR,
  offer: AncillaryOfferUIModel,
  legCode: string,
): EligibleTraveler[] =>
  cart.getTravelerArray().flatMap((traveler, travelerIndex) => {
    if (isInfant(traveler)) return [];
    const { type = '' } = offer.ancillary;
    const isPaid = hasPaid(traveler, offer, legCode);
    const isSelected =
      !isPaid && traveler.getAncillarySelection(type, getOfferLegCode(offer, legCode)) > 0;
    return [{ travelerIndex, name: traveler.getTravelerName(), isSelected, isPaid }];
  });

/** Gives the product to these travellers, or takes it back. What is paid stays. */
export const setExtra = (
  cart: CartPNR,
  offer: AncillaryOfferUIModel,
  {
    holders,
    legCode,
    isWanted,
  }: { holders: readonly EligibleTraveler[]; legCode: string; isWanted: boolean },
): CartPNR => {
  // What is good for the whole trip belongs to none of its legs, or the next one would sell it again.
  const leg = getOfferLegCode(offer, legCode);
  return holders
    .filter(({ isPaid }) => !isPaid)
    .reduce(
      (next, { travelerIndex }) =>
        next.setTravelerAncillary(
          travelerIndex,
          offer.ancillary,
          leg !== undefined,
          leg ?? '',
          isWanted ? 1 : 0,
        ),
      cart,
    );
};

/** What a product cost before its discount, and how that is called: "-20%". Empty without one. */
export const getDiscount = (
  price: number,
  discount?: string | null,
): { oldPrice?: number; badge?: string } => {
  const percent = Number(discount);
  return percent > 0 && percent < 100
    ? { oldPrice: (price * 100) / (100 - percent), badge: `-${percent}%` }
    : {};
};
