import {
  type Cover,
  COVER_CODES,
  type CoverCode,
  type Insured,
  settle,
} from '#/models/rules/covers';
import type {
  AncillaryOfferCollectionUIModel,
  AncillaryOfferUIModel,
} from '#/models/cart/ancillaryOffers';
import { ancillaryTypes } from '#/models/cart/ancillaryTypes';
import type { AncillaryRecord } from '#/models/cart/AncillaryUIModel';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getHeldExtras, hasBags, hasFlexibleFare } from '#/models/cart/tripMisfits';
import { isInsurable } from '#/models/rules/insurable';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

const readCover =
  (traveler: BookedTraveler) =>
  (offer: AncillaryOfferUIModel): Cover => {
    const code = offer.ancillary.type as CoverCode;
    const held = getHeldExtras(traveler).filter((item) => item.getType() === code);
    const isPaid = held.some((item) => item.isPaid);
    return {
      code,
      price: priceFor(offer, traveler).total ?? 0,
      isPaid,
      isChosen: !isPaid && held.length > 0,
      isShown: true,
    };
  };

const priceFor = ({ ancillary }: AncillaryOfferUIModel, { id, nameRefNumber }: BookedTraveler) =>
  ancillary.currencyPerPassengerArray?.find(
    ({ passengerId }) => passengerId && (passengerId === id || passengerId === nameRefNumber),
  )?.currency ?? ancillary.currency;

export const findCover = (
  offers: AncillaryOfferCollectionUIModel,
  code: CoverCode,
): AncillaryOfferUIModel | undefined =>
  offers.getNonBaggageAncillaries().find(({ ancillary }) => ancillary.type === code);

/** The insurance that other markets sell covers all that these do. */
const isCoveredAbroad = (traveler: BookedTraveler): boolean =>
  getHeldExtras(traveler).some((item) => item.isPaid && item.getType() === ancillaryTypes.SVI);

/** Everybody who can be insured and is not yet, with the covers on offer, as the cart has them. */
export const listInsured = (
  cart: CartPNR,
  offers: AncillaryOfferCollectionUIModel,
  pnr: PNRUIModel,
): Insured[] => {
  const ofInsurance = COVER_CODES.flatMap((code) => findCover(offers, code) ?? []);
  const isFlexible = hasFlexibleFare(pnr);
  return cart.travelerInfo.toArray().flatMap((traveler, who) =>
    isInsurable(traveler, 'QVS') && !isCoveredAbroad(traveler)
      ? settle({
          who,
          name: traveler.getTravelerName(),
          hasBags: hasBags(traveler),
          isFlexible,
          covers: ofInsurance.map(readCover(traveler)),
        })
      : [],
  );
};

/** The product at the price that this passenger pays. */
const asPricedFor = (offer: AncillaryOfferUIModel, traveler: BookedTraveler): AncillaryRecord => {
  const { ancillary } = offer;
  const currency = priceFor(offer, traveler);
  return { ...ancillary, currency, _ravlinJSON: { ...ancillary._ravlinJSON, currency } };
};

/** Brings the choice of covers into the cart. Without a change the cart stays the same object. */
export const putCoversInCart = (
  cart: CartPNR,
  offers: AncillaryOfferCollectionUIModel,
  people: readonly Insured[],
): CartPNR =>
  people.reduce(
    (next, { who, covers }) =>
      covers.reduce((changed, { code, isPaid, isChosen }) => {
        const traveler = changed.travelerInfo.get(who);
        const offer = findCover(offers, code);
        if (!traveler || !offer || isPaid) return changed;
        const isInCart = traveler.getAncillarySelection(code) > 0;
        if (isInCart === isChosen) return changed;
        return isChosen
          ? changed.setTravelerAncillary(who, asPricedFor(offer, traveler), true, '', 1)
          : changed.removeTravelerAncillary(code, '', who);
      }, next),
    cart,
  );
