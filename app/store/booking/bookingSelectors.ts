import { createSelector } from 'reselect';

import type { BookingAncillaryOffer } from '#/models/booking/bookingOffers';
import { type MoneyAndPoints, sumAmounts } from '#/models/base/money';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { ancillaryTypes, zivAncillaryType } from '#/models/cart/ancillaryTypes';
import type { RootState } from '#/store/asyncActions';

type BookingOnly = Pick<RootState, 'booking'>;

/** These are shown whatever the flags of the content service say, if it has texts for them. */
const ALWAYS_SHOWN: readonly string[] = [ancillaryTypes.PRI, zivAncillaryType];

const shouldShowOffer = (offer: BookingAncillaryOffer): boolean => {
  const { cms, isBaggageAncillary, isUpgradeAncillary } = offer;
  if (!cms) return false;
  return (
    isBaggageAncillary ||
    isUpgradeAncillary ||
    cms.quickAdd === 'true' ||
    ALWAYS_SHOWN.includes(cms.type)
  );
};

export const getBookingAncillariesToShow = createSelector(
  ({ booking }: BookingOnly) => booking.bookingShoppingCart !== null,
  ({ booking }: BookingOnly) => booking.ancillaries?.collection,
  ({ booking }: BookingOnly) => Array.isArray(booking.cmsAncillaries?.ancillaries),
  (hasCart, offers, hasTexts): readonly BookingAncillaryOffer[] =>
    hasCart && offers && hasTexts ? offers.filter(shouldShowOffer) : [],
);

export const getBookingLegCodes = createSelector(
  ({ booking }: BookingOnly) => booking.bookingShoppingCart?.fareChoices?.collection,
  (choices) => choices?.map(({ segments }) => segments?.legCode ?? '').toArray() ?? null,
);

export const getBookingNumberOfLegs = ({ booking }: BookingOnly): number | null =>
  booking.detailedFares ? (booking.detailedFares.collection?.length ?? 0) : null;

/** The server gets the cart only once this is true. */
export const hasFlightForEachLeg = (
  state: BookingOnly,
  cart = state.booking.bookingShoppingCart,
): boolean => (cart?.fareChoices?.collection.size ?? 0) >= (getBookingNumberOfLegs(state) || 1);

type TravelerName = Pick<BookingTravelerUIModel, 'firstName' | 'lastName'>;

export const getTravelersNameToShow = <List extends readonly TravelerName[] | null | undefined>(
  travelers: List,
) =>
  (travelers?.map(({ firstName, lastName }) => `${firstName} ${lastName}`) ??
    travelers) as List extends readonly TravelerName[] ? string[] : List;

/** The server's total of the new booking, plus the fees for installments and for paying in cash. */
export const getBookingTotal = createSelector(
  [
    ({ booking }: BookingOnly) => booking.bookingShoppingCart,
    ({ booking }: BookingOnly) => booking.MSIdetails?.total,
    ({ booking }: BookingOnly) => booking.cashFeeCharge?.cashFeeCharge,
  ],
  (cart, planFee, cashFee): MoneyAndPoints => ({
    money: sumAmounts([cart?.getTotal(), planFee, cashFee]),
    points: 0,
    currencyCode: cart?.getCurrencyCode() ?? undefined,
  }),
);

export const getBookingAmountDue = createSelector(
  [({ booking }: BookingOnly) => booking.bookingShoppingCart, getBookingTotal],
  (cart, total): MoneyAndPoints =>
    (cart?.isFareLockOfferSelected && cart.getFareLockPrice()) || total,
);
