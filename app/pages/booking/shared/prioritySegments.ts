import {
  describeFlight,
  isExtra,
  type PriorityBoardingSegment,
} from '#/components/extras/priority-boarding';
import { listPriorityPayers } from '#/models/booking/bookingMisfits';
import type { AncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { getReservedFamily } from '#/models/booking/fareTypes';
import type { TravelerAncillaryUIModel } from '#/models/booking/TravelerAncillaryUIModel';
import { isHeld, PRIORITY_BOARDING, typeOf } from '#/models/booking/travelerExtras';

/** The flights of a new booking, and how priority boarding stands on each. */
export const BenefitsPriorityBooking = (
  cart: BookingShoppingCartUIModel,
  offer?: AncillaryOfferUIModel | null,
): PriorityBoardingSegment[] => {
  const isPriority = (item: TravelerAncillaryUIModel, segmentCode: string | null) =>
    typeOf(item) === PRIORITY_BOARDING && isHeld(item) && item.segmentCode === segmentCode;
  return cart.getAllSegments().flatMap((segments, leg) => {
    const fareFamily = getReservedFamily(cart.getLegFareType(leg));
    const flights = segments.filter((segment) => !segment.isTJXSegment());
    return flights.map((segment) => {
      const price = offer?.ancillary?.getSegments(segment.segmentCode ?? '')?.currency;
      return describeFlight(segment, {
        fareFamily,
        price: price?.total ? price : undefined,
        holds: listPriorityPayers(cart, segment.segmentCode).map((traveler) =>
          traveler.getAncillaries().some((item) => isPriority(item, segment.segmentCode)),
        ),
      });
    });
  });
};

/** Whether it is left to buy on some flight of a booking. */
export const lacksPriority = (cart: BookingShoppingCartUIModel): boolean =>
  BenefitsPriorityBooking(cart).some(
    (flight) => isExtra(flight) && flight.payers > 0 && !flight.isCheck,
  );

/** Everybody but infants boards first on the ticked flights. Who does so anyway buys nothing. */
export const withPriorityBoarding = (
  cart: BookingShoppingCartUIModel,
  offer: AncillaryOfferUIModel,
  segments: readonly PriorityBoardingSegment[],
): BookingShoppingCartUIModel => {
  const { ancillary } = offer;
  if (!ancillary) return cart;
  return segments
    .filter(({ isEnableCarrier }) => isEnableCarrier)
    .reduce((changed, segment) => {
      const ids = listPriorityPayers(cart, segment.segmentCode).map(({ indexId }) => indexId ?? 0);
      return changed.setPriorityBoarding(ids, ancillary, [segment]);
    }, cart);
};
