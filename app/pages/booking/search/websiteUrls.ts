import { Platform } from 'react-native';

import type { Market } from '#/config/Market';
import { urlCyC } from '#/config/website/siteUrls';
import { getTravelersCode, parseItinerary } from '#/models/booking/searchCodes';
import type { SearchForm } from '#/models/booking/searchForm';
import { TripTypes } from '#/models/booking/tripTypes';
import { UrlsManager } from '#/services/website/UrlsManager';

const getAirportCode = (airport: SearchForm['origin']): string => (airport ? airport.code : '');

const getItinerary = (search: SearchForm): string => {
  const [from, to] = [getAirportCode(search.origin), getAirportCode(search.destination)];
  const outbound = { departure: from, arrival: to, date: search.departing };
  const inbound = { departure: to, arrival: from, date: search.returning };
  return parseItinerary(
    search.flightType === TripTypes.ROUND_TRIP ? [outbound, inbound] : [outbound],
  );
};

interface ResultsUrlOptions {
  hasReadCubaStatement: boolean;
  paysWithPoints: boolean;
}

export const getResultsUrl = (
  { storefront, language }: Market,
  search: SearchForm,
  { hasReadCubaStatement, paysWithPoints }: ResultsUrlOptions,
): string => {
  const couponCode = search.promocode || search.passengers?.promoCode;
  return urlCyC(storefront, language, 'BOOK_FLIGHT_OPTIONS', {
    leg: 1,
    itinerary: getItinerary(search),
    travelers: getTravelersCode(search.passengers),
    ...(couponCode && { couponCode }),
    cuba: String(hasReadCubaStatement),
    ...(paysWithPoints && { payWithAltivaPoints: 'true' }),
    mtt: Platform.OS,
  });
};

export const getMultiCityUrl = (
  { storefront, language }: Market,
  { origin, destination }: SearchForm,
): string =>
  urlCyC(storefront, language, 'BOOK_FLIGHT', {
    multicity: 'true',
    ...(origin && { origin: origin.code }),
    ...(destination && { destination: destination.code }),
    mtt: Platform.OS,
  });

export const getVoucherUrl = ({ storefront, language }: Market): string => {
  const page = language === 'es' ? 'pago-voucher-electronico' : 'redeem-electronic-voucher';
  return UrlsManager.getInstance().resolveHomePathUrl(`/${language}-${storefront}/${page}`);
};
