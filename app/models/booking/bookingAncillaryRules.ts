import { ancillaryTypes } from '../cart/ancillaryTypes';
import { getIncludedAncillaries } from '../rules/getIncludedAncillaries';
import { isInsurable } from '../rules/insurable';
import { type CartChange, findRemovalReason } from '../rules/ancillaryRules';
import type { AncillaryOfferCollectionUIModel } from './bookingOffers';
import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import { isIncludedInFullKit, getKitPrice } from './ancillaryPrices';
import { isPremiumFare } from './brandedFares';
import { getBookedFareFamily } from './fareTypes';
import {
  hasBags,
  hasFlexibleFare,
  getInsuredTravelers,
  applyCoversToCart,
} from './insuredTravelers';
import type { TravelerAncillaryUIModel } from './TravelerAncillaryUIModel';
import { isSelected, PRIORITY_BOARDING, getAncillaryType } from './ancillarySelection';

type Cart = BookingShoppingCartUIModel;

interface CartFlight {
  segmentCode: string | null;
  legCode?: string | null;
  fareType: string | null;
}

const listFlights = (cart: Cart): CartFlight[] =>
  cart.getAllSegments().flatMap((segments, legIndex) =>
    segments.map(({ segmentCode }) => ({
      segmentCode,
      legCode: cart.fareChoices?.collection.get(legIndex)?.segments?.legCode,
      fareType: cart.getLegFareType(legIndex),
    })),
  );

const isIncludedOn =
  (traveler: BookingTravelerUIModel, type: string, conditions?: { hasTier: boolean }) =>
  ({ segmentCode, fareType }: CartFlight): boolean =>
    getIncludedAncillaries({
      fareFamily: getBookedFareFamily(fareType),
      isInPremiumCabin: isPremiumFare(fareType),
      seat: traveler.getSegmentChoiceBySegmentCode(segmentCode ?? '')?.seat,
      hasTier: traveler.benefit?.hasTier(),
      ...conditions,
    }).includes(type);

/**
 * Returns the travelers whose fare, seat or tier does not include priority boarding on this
 * segment. With `{ hasTier: false }`, only fare and seat count. Infants are left out.
 */
export const getPriorityBoardingPayers = (
  cart: Cart,
  segmentCode: string | null,
  conditions?: { hasTier: boolean },
) => {
  const flights = listFlights(cart).filter((flight) => flight.segmentCode === segmentCode);
  return (cart.getNonInfantTravelersCollection() ?? []).filter(
    (traveler) => !flights.some(isIncludedOn(traveler, PRIORITY_BOARDING, conditions)),
  );
};

/** Selects all parts of a kit where the selected parts already cost as much as the whole kit. */
const completeKits = (cart: Cart): Cart =>
  (cart.getTravelersCollection() ?? []).reduce((changed, traveler) => {
    const kit = traveler.getAncillaries().find(({ options }) => options?.some(isSelected));
    const options = kit?.options ?? [];
    return kit?.ancillary && !options.every(isSelected) && getKitPrice(kit).isFullKit
      ? changed.setOptionTravelerAncillaryToMultipleTravelers(
          kit.ancillary,
          { [traveler.indexId ?? 0]: options.map(({ ancillary }) => ancillary) },
          {},
        )
      : changed;
  }, cart);

/**
 * Removes the ancillaries that no longer fit the seats, fares, bags and travelers, and returns the
 * reasons. Also updates the selected insurance covers.
 */
export const removeObsoleteBookingAncillaries = (
  originalCart: Cart,
  offers: AncillaryOfferCollectionUIModel | null,
): { cart: Cart; changes: readonly CartChange[] } => {
  const cart = completeKits(originalCart);
  const isFlexible = hasFlexibleFare(cart);
  const allFlights = listFlights(cart);
  const findReason = (traveler: BookingTravelerUIModel, extra: TravelerAncillaryUIModel) => {
    const type = getAncillaryType(extra) ?? '';
    // Priority boarding is sold for each flight, everything else for a leg.
    const code = type === PRIORITY_BOARDING ? 'segmentCode' : 'legCode';
    const flights = allFlights.filter((flight) => flight[code] === extra[code]);
    return findRemovalReason(type, {
      isIncluded: flights.some(isIncludedOn(traveler, type)),
      hasBags: hasBags(traveler),
      isFlexible,
      isInsurable: isInsurable(traveler, type),
      isInsuredByKit: traveler.hasAncillary({ type: ancillaryTypes.QVS }),
    });
  };

  const removals = (cart.getTravelersCollection() ?? []).flatMap((traveler) =>
    traveler
      .getAncillaries()
      // Parts of a complete kit stay, because the price of the kit includes them.
      .filter(
        (extra) =>
          isSelected(extra) && !isIncludedInFullKit(traveler, getAncillaryType(extra) ?? ''),
      )
      .flatMap((extra) => {
        const reason = findReason(traveler, extra);
        return reason ? [{ extra, reason }] : [];
      }),
  );
  const cleanedCart =
    removals.length > 0 ? cart.deselectAncillaries(removals.map(({ extra }) => extra)) : cart;
  return {
    cart: applyCoversToCart(cleanedCart, offers, getInsuredTravelers(cleanedCart, offers)),
    changes: [
      ...new Set(removals.map(({ reason }) => reason)),
      ...(cart === originalCart ? [] : (['KIT'] as const)),
    ],
  };
};
