/*
 * Formats details of a booked leg, or of its travelers, as text for analytics events. Each
 * function reads only its argument and works without the others.
 */
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';

export const ANALYTICS_TIME_FORMAT = 'YYYYMMDDHHmm';

export const getLegRoute = (leg: BookedLegUIModel): string =>
  `${leg.departureAirportCode}|${leg.arrivalAirportCode}`;

export const getLegRegion = (leg: BookedLegUIModel): string =>
  leg.marketFlight === 'DOMESTIC' ? 'National' : 'International';

export const getLegAirline = (leg: BookedLegUIModel): string | undefined =>
  leg.segments[0]?.operatingCarrier;

export const getLegDepartureTime = (leg: BookedLegUIModel): string | undefined =>
  leg.departureDateTime?.format(ANALYTICS_TIME_FORMAT);

/**
 * Missing parts are dropped before joining, so a leg without a time zone gives the bare time with
 * no trailing space.
 */
export const getTripDepartureTime = (leg: BookedLegUIModel): string =>
  [leg.departureDateTime?.format('YYYY-MM-DD HH:mm:ss'), leg.segments[0]?.timeZoneId]
    .filter(Boolean)
    .join(' ');

/**
 * One traveler with a truthy status is enough for 'Check-in'; an empty list gives 'Check-in
 * reprint'.
 */
export const getPassengerStatus = (
  travelers: readonly { checkinStatus?: string | boolean | null }[],
): string =>
  travelers.some(({ checkinStatus }) => checkinStatus) ? 'Check-in' : 'Check-in reprint';
