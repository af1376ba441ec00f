import { getIncludedAncillaries } from '../rules/getIncludedAncillaries';
import { isInsurable } from '../rules/insurable';
import { type CartChange, findRemovalReason } from '../rules/ancillaryRules';
import type { AncillaryOfferCollectionUIModel } from './bookingOffers';
import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import { isIncludedInFullKit, getKitPrice } from './ancillaryPrices';
import { getBookedFareFamily, isBasicFareType } from './fareTypes';
import {
  hasBags,
  hasFlexibleFare,
  getInsuredTravelers,
  applyCoversToCart,
} from './insuredTravelers';
import type { TravelerAncillaryUIModel } from './TravelerAncillaryUIModel';
import { isSelected, PRIORITY_BOARDING, getAncillaryType } from './ancillarySelection';

type Cart = BookingShoppingCartUIModel;

/** Whether an extra comes with fare or seat of the traveller on a flight. */
const isIncludedFor = (
  traveler: BookingTravelerUIModel,
  type: string,
  { fareType }: CartLeg,
  segmentCode: string | null,
): boolean =>
  getIncludedAncillaries({
    fareFamily: getBookedFareFamily(fareType),
    seat: traveler.getSegmentChoiceBySegmentCode(segmentCode ?? '')?.seat,
    hasTier: traveler.benefit?.hasTier(),
  }).includes(type);

interface CartLeg {
  legCode?: string | null;
  fareType: string | null;
  flights: readonly { segmentCode: string | null }[];
}

const listLegs = (cart: Cart): CartLeg[] =>
  cart.getAllSegments().map((flights, index) => ({
    legCode: cart.fareChoices?.collection.get(index)?.segments?.legCode,
    fareType: cart.getLegFareType(index),
    flights,
  }));

/** Whether the traveller boards first on the flight as they travel, and pays nothing for it. */
const includesPriority = (
  legs: readonly CartLeg[],
  traveler: BookingTravelerUIModel,
  segmentCode: string | null,
): boolean => {
  const leg = legs.find(({ flights }) =>
    flights.some((flight) => flight.segmentCode === segmentCode),
  );
  return leg !== undefined && isIncludedFor(traveler, PRIORITY_BOARDING, leg, segmentCode);
};

/** All others. */
export const getPriorityBoardingPayers = (cart: Cart, segmentCode: string | null) => {
  const legs = listLegs(cart);
  return (cart.getNonInfantTravelersCollection() ?? []).filter(
    (traveler) => !includesPriority(legs, traveler, segmentCode),
  );
};

/** Whoever would pay as much for some parts of a kit gets all of them. */
const completeKits = (cart: Cart): Cart =>
  (cart.getTravelersCollection() ?? []).reduce((changed, traveler) => {
    const kit = traveler.getAncillaries().find(({ options }) => options?.some(isSelected));
    const options = kit?.options ?? [];
    return kit?.ancillary && !options.every(isSelected) && getKitPrice(kit).isWhole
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
export const removeObsoleteBookingAncillaries = (
  chosen: Cart,
  offers: AncillaryOfferCollectionUIModel | null,
): { cart: Cart; changes: readonly CartChange[] } => {
  const cart = completeKits(chosen);
  const isFlexible = hasFlexibleFare(cart);
  const legs = listLegs(cart);
  const misfitOf = (traveler: BookingTravelerUIModel, extra: TravelerAncillaryUIModel) => {
    const type = getAncillaryType(extra) ?? '';
    const leg = legs.find(({ legCode }) => legCode === extra.legCode);
    return findRemovalReason(type, {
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
      .filter(
        (extra) =>
          isSelected(extra) && !isIncludedInFullKit(traveler, getAncillaryType(extra) ?? ''),
      )
      .flatMap((extra) => {
        const misfit = misfitOf(traveler, extra);
        return misfit ? [{ extra, misfit }] : [];
      }),
  );
  const fitting =
    found.length > 0 ? cart.deselectAncillaries(found.map(({ extra }) => extra)) : cart;
  return {
    cart: applyCoversToCart(fitting, offers, getInsuredTravelers(fitting, offers)),
    changes: [
      ...new Set(found.map(({ misfit }) => misfit)),
      ...(cart === chosen ? [] : (['KIT'] as const)),
    ],
  };
};
