import {
  toPriorityBoardingSegment,
  isSoldSeparately,
  type PriorityBoardingSegment,
} from '#/components/extras/priority-boarding';
import { getPriorityBoardingPayers } from '#/models/booking/bookingAncillaryRules';
import type { AncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { getBookedFareFamily } from '#/models/booking/fareTypes';
import type { TravelerAncillaryUIModel } from '#/models/booking/TravelerAncillaryUIModel';
import {
  isSelected,
  PRIORITY_BOARDING,
  getAncillaryType,
} from '#/models/booking/ancillarySelection';

/** Returns the flights of a new booking, with the state of priority boarding on each. */
export const BenefitsPriorityBooking = (
  cart: BookingShoppingCartUIModel,
  offer?: AncillaryOfferUIModel | null,
): PriorityBoardingSegment[] => {
  const isPriority = (item: TravelerAncillaryUIModel, segmentCode: string | null) =>
    getAncillaryType(item) === PRIORITY_BOARDING &&
    isSelected(item) &&
    item.segmentCode === segmentCode;
  return cart.getAllSegments().flatMap((segments, leg) => {
    const fareFamily = getBookedFareFamily(cart.getLegFareType(leg));
    const flights = segments.filter((segment) => !segment.isTJXSegment());
    return flights.map((segment) => {
      return toPriorityBoardingSegment(segment, {
        fareFamily,
        price: offer?.ancillary?.getSegments(segment.segmentCode ?? '')?.currency,
        inCart: getPriorityBoardingPayers(cart, segment.segmentCode).map((traveler) =>
          traveler.getAncillaries().some((item) => isPriority(item, segment.segmentCode)),
        ),
      });
    });
  });
};

export const canBuyPriorityBoarding = (cart: BookingShoppingCartUIModel): boolean =>
  BenefitsPriorityBooking(cart).some(
    (flight) => isSoldSeparately(flight) && flight.payerCount > 0 && !flight.isCheck,
  );

/**
 * Adds priority boarding on the selected flights for all travelers who pay for it. Infants, and
 * travelers who have it included, are left out.
 */
export const withPriorityBoarding = (
  cart: BookingShoppingCartUIModel,
  offer: AncillaryOfferUIModel,
  segments: readonly PriorityBoardingSegment[],
): BookingShoppingCartUIModel => {
  const { ancillary } = offer;
  if (!ancillary) return cart;
  return segments
    .filter(({ isEnableCarrier }) => isEnableCarrier)
    .reduce((updatedCart, segment) => {
      const ids = getPriorityBoardingPayers(cart, segment.segmentCode).map(
        ({ indexId }) => indexId ?? 0,
      );
      return updatedCart.setPriorityBoarding(ids, ancillary, [segment]);
    }, cart);
};
