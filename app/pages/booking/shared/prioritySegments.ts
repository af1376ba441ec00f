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

/** The flights of a new booking, and how priority boarding stands on each. */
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
      const price = offer?.ancillary?.getSegments(segment.segmentCode ?? '')?.currency;
      return toPriorityBoardingSegment(segment, {
        fareFamily,
        price: price?.total ? price : undefined,
        holds: getPriorityBoardingPayers(cart, segment.segmentCode).map((traveler) =>
          traveler.getAncillaries().some((item) => isPriority(item, segment.segmentCode)),
        ),
      });
    });
  });
};

/** Whether it is left to buy on some flight of a booking. */
export const canBuyPriorityBoarding = (cart: BookingShoppingCartUIModel): boolean =>
  BenefitsPriorityBooking(cart).some(
    (flight) => isSoldSeparately(flight) && flight.payerCount > 0 && !flight.isCheck,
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
      const ids = getPriorityBoardingPayers(cart, segment.segmentCode).map(
        ({ indexId }) => indexId ?? 0,
      );
      return changed.setPriorityBoarding(ids, ancillary, [segment]);
    }, cart);
};
