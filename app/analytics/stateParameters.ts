import type { TravelerAncillary } from '#/models/cart/travelerAncillaries';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { RootState } from '#/store/asyncActions';

import { getLegRoute } from './legParameters';

const DEFAULT_STOREFRONT = 'mx';
const FALLBACK_CURRENCY = 'MX';

export const getStorefront = (state?: Pick<RootState, 'storefront'>): string =>
  state ? state.storefront?.storefront : DEFAULT_STOREFRONT;

export const getPath = (state: RootState): string => state.kx.navigation?.selectedPath ?? 'index';

export const getNotificationStatus = (state: RootState): boolean => state.kx.notifications.key1;

export const getReservation = ({ pnr }: RootState): PNRUIModel | undefined =>
  pnr.pnr.carts.getAllCarts().length > 0 ? pnr.pnr : pnr.pnrCollection.getPNRByIndex(0);

export const getCurrencyCode = (state: RootState): string | undefined => {
  const cart = getReservation(state)?.carts.getAllCarts()[0];
  return cart ? cart.currencyTotal.currencyCode : FALLBACK_CURRENCY;
};

export const getEcommerceObject = (state: RootState) => {
  const { leg } = state.kx;
  if (!leg) throw new Error('No flow is running');
  return {
    storefront: getStorefront(state) || DEFAULT_STOREFRONT,
    checkinRoute: getLegRoute(leg),
    timeToDeparture: leg.departureDateTime?.format('ddd D MMM'),
    language: state.language.language,
    checkinDepartureTime: leg.departureDateTime?.format('MMDDYYYYHHmmss'),
  };
};

export const getAncillariesList = ({ shoppingCart }: RootState): TravelerAncillary[] =>
  Object.values(shoppingCart.cartModel.getAncillariesInCartSortedByLeg()).flatMap((kinds) =>
    Object.values(kinds).flat(),
  );

export const getAncillariesByCode = (state: RootState): Record<string, TravelerAncillary[]> => {
  const byCode: Record<string, TravelerAncillary[]> = {};
  for (const item of getAncillariesList(state)) (byCode[item.getType()] ??= []).push(item);
  return byCode;
};

const getCurrentLeg = ({ pnr }: RootState, legIndex: number): BookedLegUIModel | undefined =>
  pnr.pnr.getAllLegs()[legIndex];

export const getCurrentPNRCode = ({ pnr }: RootState): string | undefined =>
  pnr.pnr.pnrCode || undefined;

export const getCurrentPNRFlightType = ({ pnr }: RootState): string | undefined =>
  pnr.pnr.flightItineraryType;

export const getCurrentPNRTicketNumber = (
  { pnr }: RootState,
  travelerIndex: number,
): string | undefined =>
  pnr.pnr.carts.getAllCarts()[0]?.getAllTravelers().get(travelerIndex)?.ticketNumber;

/** Returns the route with a hyphen, while `getLegRoute` uses a bar. */
export const getCurrentPNRRoute = (state: RootState, legIndex: number): string | undefined => {
  const leg = getCurrentLeg(state, legIndex);
  return leg && `${leg.departureAirportCode}-${leg.arrivalAirportCode}`;
};

export const getCurrentPNRFlightNumber = (state: RootState, legIndex: number) =>
  getCurrentLeg(state, legIndex)?.segments[0]?.operatingFlightCode;

export const getRiviDidazoID = ({ profile }: RootState): string | undefined => {
  const number = profile.profileData.userProfile?.ffNumber;
  return number ? String(number) : undefined;
};
