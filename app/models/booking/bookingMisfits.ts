import { listIncluded } from '../rules/included';
import { isInsurable } from '../rules/insurable';
import { type CartChange, findMisfit } from '../rules/misfits';
import type { AncillaryOfferCollectionUIModel } from './bookingOffers';
import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import { isPartOfWholeKit, priceOfKit } from './extraPrices';
import { getReservedFamily, isBasicFareType } from './fareTypes';
import { hasBags, hasFlexibleFare, listInsured, putCoversInCart } from './insuredTravelers';
import type { TravelerAncillaryUIModel } from './TravelerAncillaryUIModel';
import { isHeld, PRIORITY_BOARDING, typeOf } from './travelerExtras';

type Cart = BookingShoppingCartUIModel;

/** Whether an extra comes with fare or seat of the traveller on a flight. */
const isIncludedFor = (
  traveler: BookingTravelerUIModel,
  type: string,
  { fareType }: LegOfCart,
  segmentCode: string | null,
): boolean =>
  listIncluded({
    fareFamily: getReservedFamily(fareType),
    seat: traveler.getSegmentChoiceBySegmentCode(segmentCode ?? '')?.seat,
    hasTier: traveler.benefit?.hasTier(),
  }).includes(type);

interface LegOfCart {
  legCode?: string | null;
  fareType: string | null;
  flights: readonly { segmentCode: string | null }[];
}

const listLegs = (cart: Cart): LegOfCart[] =>
  cart.getAllSegments().map((flights, index) => ({
    legCode: cart.fareChoices?.collection.get(index)?.segments?.legCode,
    fareType: cart.getLegFareType(index),
    flights,
  }));

/** Whether the traveller boards first on the flight as they travel, and pays nothing for it. */
const includesPriority = (
  legs: readonly LegOfCart[],
  traveler: BookingTravelerUIModel,
  segmentCode: string | null,
): boolean => {
  const leg = legs.find(({ flights }) =>
    flights.some((flight) => flight.segmentCode === segmentCode),
  );
  return leg !== undefined && isIncludedFor(traveler, PRIORITY_BOARDING, leg, segmentCode);
};

/** All others. */
export const listPriorityPayers = (cart: Cart, segmentCode: string | null) => {
  const legs = listLegs(cart);
  return (cart.getNonInfantTravelersCollection() ?? []).filter(
    (traveler) => !includesPriority(legs, traveler, segmentCode),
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
  const legs = listLegs(cart);
  const misfitOf = (traveler: BookingTravelerUIModel, extra: TravelerAncillaryUIModel) => {
    const type = typeOf(extra) ?? '';
    const leg = legs.find(({ legCode }) => legCode === extra.legCode);
    return findMisfit(type, {
      isIncluded:
        type === PRIORITY_BOARDING
          ? includesPriority(legs, traveler, extra.segmentCode)
          : Boolean(
              leg?.flights.some(({ segmentCode }) =>
                isIncludedFor(traveler, type, leg, segmentCode),
              ),
            ),
      hasBags: hasBags(traveler),
      isFlexible,
      isInsurable: isInsurable(traveler, type),
      sellsCarryOn: isBasicFareType(leg?.fareType),
    });
  };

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
