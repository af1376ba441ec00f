import { isSelected } from '#/models/booking/ancillarySelection';
import { getPriorityBoardingPayers } from '#/models/booking/bookingAncillaryRules';
import {
  AncillaryOfferUIModel,
  type BaggageAncillaryOfferUIModel,
  type BookingAncillaryOffer,
  findBagOffer,
  getOfferProduct,
} from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { BookingSegmentUIModel } from '#/models/booking/BookingSegmentUIModel';
import { ancillaryTypes, zivAncillaryType } from '#/models/cart/ancillaryTypes';
import { MARKETS } from '#/models/cart/markets';

import { getTravelersForKit } from './traveler-selection/kits';

type Cart = BookingShoppingCartUIModel;

/** On domestic flights, carry-on and checked bags have a box each. */
export type BookingAncillaryBoxTypeEnum =
  'GENERAL_ANCILLARY' | 'DOCUMENTED_BAGGAGE' | 'CARRY_ON_BAGGAGE';

interface Boxes {
  baggage?: BaggageAncillaryOfferUIModel;
  priority?: BookingAncillaryOffer;
  others: readonly BookingAncillaryOffer[];
}

/** False if another airline operates one of the flights, as it sells its own bags. */
const canSellBags = (cart: Cart): boolean =>
  cart.getAllSegments().every((leg) => !leg.some(BookingSegmentUIModel.isCodeshare));

/**
 * True if a traveler could get a better seat on one of Norvane's flights. QV Plus and the premium
 * cabin are the seats that include priority boarding.
 */
const canSellSeatUpgrades = (cart: Cart): boolean =>
  cart.allowsUpgradeInAnyLeg() === true &&
  cart
    .getAllSegments()
    .some((leg) =>
      leg.some(
        (flight) =>
          !BookingSegmentUIModel.isCodeshare(flight) &&
          getPriorityBoardingPayers(cart, flight.segmentCode, { hasTier: false }).length > 0,
      ),
    );

export const arrangeBoxes = (offers: readonly BookingAncillaryOffer[], cart: Cart): Boxes => {
  const kitOffer = offers.find(({ isZondaKitAncillary }) => isZondaKitAncillary);
  const kit = kitOffer && getOfferProduct(kitOffer);
  const partsOfKit = kit ? cart.getAncillaryOptionsTypesForTraveler(kit, 0) : [];
  const isShown = (offer: BookingAncillaryOffer): boolean => {
    if (offer.isUpgradeAncillary) return canSellSeatUpgrades(cart);
    if (offer.isZondaKitAncillary) return getTravelersForKit(cart).length > 0;
    const type = getOfferProduct(offer)?.type;
    // The basic insurance is offered when the user continues to the payment.
    if (!type || type === ancillaryTypes.PRI || offer.cms?.type === ancillaryTypes.QVS)
      return false;
    return type === ancillaryTypes.SVI
      ? cart.getNonInfantAndNonOlderAdultsTravelersCollection()?.length !== 0
      : !partsOfKit.includes(type);
  };
  return {
    baggage: canSellBags(cart) ? findBagOffer(offers) : undefined,
    priority: offers.find((offer) => getOfferProduct(offer)?.type === ancillaryTypes.PRI),
    others: offers.filter((offer) => !offer.isBaggageAncillary && isShown(offer)),
  };
};

export const hasTwoBagBoxes = (offer: BaggageAncillaryOfferUIModel, cart: Cart): boolean =>
  offer.includesCarryOnAncillary() && cart.typeFlightMarket === MARKETS.DOMESTIC;

export const getBoxPrice = (
  offer: BookingAncillaryOffer,
  type: BookingAncillaryBoxTypeEnum = 'GENERAL_ANCILLARY',
): number => {
  if (type === 'CARRY_ON_BAGGAGE' && 'getMinimumCarryOnOfferTotal' in offer) {
    return offer.getMinimumCarryOnOfferTotal() ?? 0;
  }
  const product = getOfferProduct(offer);
  const perLeg = product?.currencyPerLegArray ?? [];
  // The bridge pass is sold without tax.
  return product?.type === zivAncillaryType && perLeg.length > 1
    ? Math.min(...perLeg.map(({ currency }) => Number(currency?.base ?? offer.getTotal())))
    : (offer.getTotal() ?? 0);
};

export const isSoldPerLeg = (offer: BookingAncillaryOffer, cart: Cart): boolean =>
  cart.getAllSegments().length > 1 &&
  (offer.isBaggageAncillary ||
    (offer instanceof AncillaryOfferUIModel && offer.appliesToIndividualLegs === true));

export const hasSeveralPrices = (
  offer: BookingAncillaryOffer,
  type: BookingAncillaryBoxTypeEnum = 'GENERAL_ANCILLARY',
): boolean => {
  if (offer.isBaggageAncillary) return type !== 'CARRY_ON_BAGGAGE';
  const product = getOfferProduct(offer);
  const prices = [
    ...(product?.currencyPerLegArray ?? []),
    ...(product?.currencyPerSegmentArray ?? []),
    ...(product?.currencyPerPassengerArray ?? []),
  ].map(({ currency }) => currency?.total ?? product?.currency?.total);
  return new Set(prices).size > 1;
};

/** Returns what the parts of a kit cost separately, for the traveler whose parts cost most. */
export const getKitPartsPrice = (offer: BookingAncillaryOffer, cart: Cart): number => {
  const kit = getOfferProduct(offer);
  if (!kit || !offer.isZondaKitAncillary) return 0;
  const sums = (cart.getTravelersCollection() ?? []).map(
    (traveler) => traveler.getOptionsSumForTravelerAncillary(kit) ?? 0,
  );
  return Math.max(0, ...sums);
};

export const hasIncludedBridgePass = (cart: Cart): boolean => {
  const extras = cart.getTravelerInfoByIndex(0)?.getAncillaries() ?? [];
  const passes = extras.filter(({ ancillary }) => ancillary?.type === zivAncillaryType);
  return (
    passes.length > 0 &&
    passes.length === cart.getAllSegments().length &&
    passes.every((pass) => isSelected(pass) && !pass.ancillary?.currency?.total)
  );
};
