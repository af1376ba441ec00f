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
  zivAncillaryType,
} from '#/models/cart/ancillaryTypes';
import type { CartPNR } from '#/models/cart/CartPNR';
import { isInfant } from '#/models/cart/CartSummary';

const SOLD_ELSEWHERE: readonly string[] = [
  ...carryOnBaggageTypeArray,
  ...installmentFeeAncillaries,
  ...cabinUpgradeAncillaryTypesArray,
  ...Object.keys(travelInsuranceAncillaries),
];

export const listExtras = (
  offers: AncillaryOfferCollectionUIModel,
  descriptions: Readonly<Record<string, AncillaryDescriptionUIModel | undefined>>,
  firstTypes: readonly (string | undefined)[] = [],
): AncillaryOfferUIModel[] => {
  const getPosition = ({ ancillary }: AncillaryOfferUIModel) => {
    const position = firstTypes.indexOf(ancillary.type);
    return position < 0 ? firstTypes.length : position;
  };
  return offers
    .getNonBaggageAncillaries()
    .filter(({ ancillary: { type } }) => type && descriptions[type])
    .filter(({ ancillary: { type = '' } }) => !SOLD_ELSEWHERE.includes(type))
    .sort((a, b) => getPosition(a) - getPosition(b));
};

export interface EligibleTraveler {
  travelerIndex: number;
  name: string;
  isSelected: boolean;
  isPaid: boolean;
}

/**
 * Returns undefined for a product that applies to the whole trip, as most products do. The bridge
 * pass always belongs to its leg.
 */
const getOfferLegCode = (offer: AncillaryOfferUIModel, legCode: string): string | undefined =>
  offer.appliesToIndividualLegs || offer.ancillary.type === zivAncillaryType ? legCode : undefined;

/** Returns the price that the cart charges each traveler. */
export const getExtraPrice = (offer: AncillaryOfferUIModel, legCode: string) =>
  offer.ancillary.getCurrency(getOfferLegCode(offer, legCode));

export const listEligibleTravelers = (
  cart: CartPNR,
  offer: AncillaryOfferUIModel,
  legCode: string,
): EligibleTraveler[] =>
  cart.getTravelerArray().flatMap((traveler, travelerIndex) => {
    if (isInfant(traveler)) return [];
    const { type = '' } = offer.ancillary;
    const offerLegCode = getOfferLegCode(offer, legCode);
    const isPaid =
      traveler.checkIfPaidAncillariesByTypeAndLegCode(type, offerLegCode) ||
      // A bridge pass has a QR code as soon as it is issued.
      traveler.checkIfAncillaryIsInCartAndHasQuantityAndQrCodeByLegCode(type, legCode);
    const isSelected = !isPaid && traveler.getAncillarySelection(type, offerLegCode) > 0;
    return [{ travelerIndex, name: traveler.getTravelerName(), isSelected, isPaid }];
  });

export const setExtra = (
  cart: CartPNR,
  offer: AncillaryOfferUIModel,
  {
    travelers,
    legCode,
    shouldAdd,
  }: { travelers: readonly EligibleTraveler[]; legCode: string; shouldAdd: boolean },
): CartPNR => {
  // A product for the whole trip must not belong to a leg: the next leg would sell it again.
  const leg = getOfferLegCode(offer, legCode);
  return travelers
    .filter(({ isPaid }) => !isPaid)
    .reduce(
      (next, { travelerIndex }) =>
        next.setTravelerAncillary(travelerIndex, offer.ancillary, {
          legCode: leg ?? '',
          quantity: shouldAdd ? 1 : 0,
        }),
      cart,
    );
};

/**
 * Returns the price before a discount, and the label of the discount: "-20%". Empty without a
 * discount.
 */
export const getDiscount = (
  price: number,
  discount?: string | null,
): { oldPrice?: number; badge?: string } => {
  const percent = Number(discount);
  return percent > 0 && percent < 100
    ? { oldPrice: (price * 100) / (100 - percent), badge: `-${percent}%` }
    : {};
};
