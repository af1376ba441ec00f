import {
  type Cover,
  COVER_CODES,
  type CoverCode,
  type InsuredTraveler,
  resolveCovers,
} from '#/models/rules/covers';
import type {
  AncillaryOfferCollectionUIModel,
  AncillaryOfferUIModel,
} from '#/models/cart/ancillaryOffers';
import { ancillaryTypes } from '#/models/cart/ancillaryTypes';
import type { AncillaryRecord } from '#/models/cart/AncillaryUIModel';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getActiveAncillaries, hasBags, hasFlexibleFare } from '#/models/cart/tripAncillaryRules';
import { isInsurable } from '#/models/rules/insurable';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

const createCoverReader =
  (traveler: BookedTraveler) =>
  (offer: AncillaryOfferUIModel): Cover => {
    const code = offer.ancillary.type as CoverCode;
    const cartItems = getActiveAncillaries(traveler).filter((item) => item.getType() === code);
    const isPaid = cartItems.some((item) => item.isPaid);
    return {
      code,
      price: getTravelerPrice(offer, traveler).total ?? 0,
      isPaid,
      isSelected: !isPaid && cartItems.length > 0,
      isShown: true,
    };
  };

const getTravelerPrice = (
  { ancillary }: AncillaryOfferUIModel,
  { id, nameRefNumber }: BookedTraveler,
) =>
  ancillary.currencyPerPassengerArray?.find(
    ({ passengerId }) => passengerId && (passengerId === id || passengerId === nameRefNumber),
  )?.currency ?? ancillary.currency;

export const findCoverOffer = (
  offers: AncillaryOfferCollectionUIModel,
  code: CoverCode,
): AncillaryOfferUIModel | undefined =>
  offers.getNonBaggageAncillaries().find(({ ancillary }) => ancillary.type === code);

/** The group insurance of other markets includes all of these covers. */
const hasPaidGroupInsurance = (traveler: BookedTraveler): boolean =>
  getActiveAncillaries(traveler).some(
    (item) => item.isPaid && item.getType() === ancillaryTypes.SVI,
  );

export const getInsuredTravelers = (
  cart: CartPNR,
  offers: AncillaryOfferCollectionUIModel,
  pnr: PNRUIModel,
): InsuredTraveler[] => {
  const coverOffers = COVER_CODES.flatMap((code) => findCoverOffer(offers, code) ?? []);
  const isFlexible = hasFlexibleFare(pnr);
  return cart.travelerInfo.toArray().flatMap((traveler, travelerIndex) =>
    isInsurable(traveler, 'QVS') && !hasPaidGroupInsurance(traveler)
      ? resolveCovers({
          travelerIndex,
          name: traveler.getTravelerName(),
          hasBags: hasBags(traveler),
          isFlexible,
          covers: coverOffers.map(createCoverReader(traveler)),
        })
      : [],
  );
};

const withTravelerPrice = (
  offer: AncillaryOfferUIModel,
  traveler: BookedTraveler,
): AncillaryRecord => {
  const { ancillary } = offer;
  const currency = getTravelerPrice(offer, traveler);
  return { ...ancillary, currency, _ravlinJSON: { ...ancillary._ravlinJSON, currency } };
};

export const applyCoversToCart = (
  cart: CartPNR,
  offers: AncillaryOfferCollectionUIModel,
  travelers: readonly InsuredTraveler[],
): CartPNR =>
  travelers.reduce(
    (next, { travelerIndex, covers }) =>
      covers.reduce((changed, { code, isPaid, isSelected }) => {
        const traveler = changed.travelerInfo.get(travelerIndex);
        const offer = findCoverOffer(offers, code);
        if (!traveler || !offer || isPaid) return changed;
        const isInCart = traveler.getAncillarySelection(code) > 0;
        if (isInCart === isSelected) return changed;
        return isSelected
          ? changed.setTravelerAncillary(travelerIndex, withTravelerPrice(offer, traveler), {
              legCode: '',
              quantity: 1,
            })
          : changed.removeTravelerAncillary(code, '', travelerIndex);
      }, next),
    cart,
  );
