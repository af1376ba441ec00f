import {
  describeFlight,
  isExtra,
  type PriorityBoardingSegment,
} from '#/components/extras/priority-boarding';
import { includesPriority } from '#/models/booking/bookingMisfits';
import type { AncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { getReservedFamily } from '#/models/booking/fareTypes';
import { isHeld, PRIORITY_BOARDING, typeOf } from '#/models/booking/travelerExtras';

/** The flights of a new booking, and how priority boarding stands on each. */
export const BenefitsPriorityBooking = (
  cart: BookingShoppingCartUIModel,
  offer?: AncillaryOfferUIModel | null,
): PriorityBoardingSegment[] => {
  const held = (cart.getTravelersCollection() ?? [])
    .flatMap((traveler) => traveler.getAncillaries())
    .filter((item) => typeOf(item) === PRIORITY_BOARDING && isHeld(item));
  return cart.getAllSegments().flatMap((segments, leg) => {
    const fareFamily = getReservedFamily(cart.getLegFareType(leg));
    const flights = segments.filter((segment) => !segment.isTJXSegment());
    return flights.map((segment) => {
      const price = offer?.ancillary?.getSegments(segment.segmentCode ?? '')?.currency;
      return describeFlight(segment, {
        fareFamily,
        isCheck: held.some((item) => item.segmentCode === segment.segmentCode),
        price: price?.total ? price : undefined,
        isIncluded: includesPriority(cart, segment.segmentCode),
      });
    });
  });
};

/** Whether it is left to buy on some flight of a booking. */
export const lacksPriority = (cart: BookingShoppingCartUIModel): boolean =>
  BenefitsPriorityBooking(cart).some((flight) => isExtra(flight) && !flight.isCheck);

/** Everybody but infants boards first on the ticked flights. */
export const withPriorityBoarding = (
  cart: BookingShoppingCartUIModel,
  offer: AncillaryOfferUIModel,
  segments: readonly PriorityBoardingSegment[],
): BookingShoppingCartUIModel => {
  const ids = (cart.getNonInfantTravelersCollection() ?? []).map(({ indexId }) => indexId ?? 0);
  const offered = segments.filter(({ isEnableCarrier }) => isEnableCarrier);
  return offer.ancillary
    ? cart.setTravelerAncillaryToMultipleTravelersPRI(ids, [], offer.ancillary, 1, '', [], offered)
    : cart;
};
