import { isInsurable } from '../rules/insurable';
import { type CartChange, findMisfit } from '../rules/misfits';
import { fareBoardsFirst, seatBoardsFirst } from '../rules/priorityBoarding';
import type { AncillaryOfferCollectionUIModel } from './bookingOffers';
import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import { isPartOfWholeKit, priceOfKit } from './extraPrices';
import { getReservedFamily, isBasicFareType } from './fareTypes';
import { hasBags, hasFlexibleFare, listInsured, putCoversInCart } from './insuredTravelers';
import type { TravelerAncillaryUIModel } from './TravelerAncillaryUIModel';
import { isHeld, typeOf } from './travelerExtras';

type Cart = BookingShoppingCartUIModel;

/** Everybody has chosen a seat on the flight with which one boards first. */
export const doSeatsBoardFirst = (cart: Cart, segmentCode: string): boolean =>
  (cart.getNonInfantTravelersCollection() ?? []).every((traveler) =>
    seatBoardsFirst(traveler.getSegmentChoiceBySegmentCode(segmentCode)?.seat),
  );

const boardsFirst = (cart: Cart, segmentCode: string): boolean => {
  const leg = cart
    .getAllSegments()
    .findIndex((flights) => flights.some((flight) => flight.segmentCode === segmentCode));
  return (
    fareBoardsFirst(getReservedFamily(cart.getLegFareType(leg))) ||
    doSeatsBoardFirst(cart, segmentCode)
  );
};

/** Whoever would pay as much for some parts of a kit gets all of them. */
const completeKits = (cart: Cart): Cart =>
  (cart.getTravelersCollection() ?? []).reduce((changed, traveler) => {
    const kit = traveler.getAncillaries().find(({ options }) => options?.some(isHeld));
    const options = kit?.options ?? [];
    return kit?.ancillary && !options.every(isHeld) && priceOfKit(kit).isWhole
      ? changed.setOptionTravelerAncillaryToMultipleTravelers(
          kit.ancillary,
          { [traveler.indexId ?? 0]: options.map(({ ancillary }) => ancillary) },
          {},
        )
      : changed;
  }, cart);

/**
 * The cart of a new booking without what no longer fits its seats, fares, bags and travellers, and why each of that
 * went. Covers that stay are those on offer with the others.
 */
export const withoutMisfits = (
  chosen: Cart,
  offers: AncillaryOfferCollectionUIModel | null,
): { cart: Cart; changes: readonly CartChange[] } => {
  const cart = completeKits(chosen);
  const isFlexible = hasFlexibleFare(cart);
  const sellsCarryOn = cart
    .getAllSegments()
    .some((_flights, leg) => isBasicFareType(cart.getLegFareType(leg)));
  const misfitOf = (traveler: BookingTravelerUIModel, extra: TravelerAncillaryUIModel) =>
    findMisfit(typeOf(extra) ?? '', {
      boardsFirst: Boolean(extra.segmentCode) && boardsFirst(cart, extra.segmentCode ?? ''),
      hasBags: hasBags(traveler),
      isFlexible,
      isInsurable: isInsurable(traveler),
      sellsCarryOn,
    });

  const found = (cart.getTravelersCollection() ?? []).flatMap((traveler) =>
    traveler
      .getAncillaries()
      // What comes with a whole kit costs nothing.
      .filter((extra) => isHeld(extra) && !isPartOfWholeKit(traveler, typeOf(extra) ?? ''))
      .flatMap((extra) => {
        const misfit = misfitOf(traveler, extra);
        return misfit ? [{ extra, misfit }] : [];
      }),
  );
  const fitting = found.length > 0 ? cart.giveBackExtras(found.map(({ extra }) => extra)) : cart;
  return {
    cart: putCoversInCart(fitting, offers, listInsured(fitting, offers)),
    changes: [
      ...new Set(found.map(({ misfit }) => misfit)),
      ...(cart === chosen ? [] : (['KIT'] as const)),
    ],
  };
};
