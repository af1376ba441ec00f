import type { CurrencyValue } from '#/models/base/CurrencyValueUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

import { logFirebaseEvent } from './logFirebaseEvent';

type Codes = Readonly<Record<string, string | undefined>>;

const FARES: Codes = {
  CLASSIC: 'COACH_CL',
  CLASSIC_FLEXIBLE: 'COACH_CF',
  FLEXIBLE: 'COACH_FL',
  DAZAVI: 'COACH_QV',
  DAZAVI_FLEXIBLE: 'COACH_AF',
  COMFORT: 'FIRST_CL',
  ALTIVA: 'FIRST_FL',
  ALTIVA_FLEXIBLE: 'FIRST_FF',
  ALTIVA_ONE: 'FIRST_PO',
  ALTIVA_ONE_FLEXIBLE: 'FIRST_PF',
};
const ITINERARIES: Codes = { ROUNDTRIP: 'RT', ONEWAY: 'OW', MULTICITY: 'MC' };
export const MARKET_NAMES: Codes = {
  DOMESTIC: 'Domestic',
  TRANSBORDER: 'Transborder',
  SUDAMERICA_ASIA: 'AyS',
  EUROPA: 'Europe',
  CENTROAMERICA_CARIBE: 'CyC',
};

interface Route {
  departure: string;
  arrival: string;
  fareFamily?: string | null;
}

const getCategory = (pnr: PNRUIModel, { departure, arrival, fareFamily }: Route): string => {
  const fare = (fareFamily ?? '').toUpperCase();
  const itinerary = pnr.flightItineraryType ?? '';
  const market = pnr.getAllLegs()[0]?.marketFlight ?? '';
  return [
    'Misc/Ancillary',
    `${departure}-${arrival}`,
    FARES[fare] ?? fare,
    `${ITINERARIES[itinerary] ?? itinerary}-${MARKET_NAMES[market.toUpperCase()] ?? market}`,
  ].join('/');
};

const PRODUCT_DEFAULTS = { brand: 'Norvane', variant: 'NA', position: '1' };
const LIST = { list: '- More Ancillaries for' };

interface RouteProduct {
  name: string;
  id: string;
  currencyCode?: string;
  price?: number;
  tax?: number;
  pnr: PNRUIModel;
  segment: Route;
}

const getProductParameters = ({
  name,
  id,
  currencyCode,
  price,
  tax,
  pnr,
  segment,
}: RouteProduct) => ({
  ...PRODUCT_DEFAULTS,
  name,
  id,
  currencyCode: currencyCode ?? '',
  price: String(price ?? 0),
  tax: String(tax ?? 0),
  category: getCategory(pnr, segment),
});

export const logProductImpression = (product: RouteProduct): void =>
  void logFirebaseEvent('ProductImpression', { ...getProductParameters(product), ...LIST });

export const logAddToCartPRI = (product: RouteProduct): void =>
  void logFirebaseEvent('AnalyticsEventAddToCart', { ...getProductParameters(product), ...LIST });

export const logRemoveFromCartPRI = (product: RouteProduct): void =>
  void logFirebaseEvent('AnalyticsEventRemoveFromCart', getProductParameters(product));

export const logPriorityProductTap = (
  pnr: PNRUIModel,
  { currency }: { currency?: CurrencyValue | null },
): void => {
  const segment = pnr.getAllLegs()[0]?.segments[0];
  void logFirebaseEvent('AnalyticsEventSelectItem', {
    ...PRODUCT_DEFAULTS,
    ...LIST,
    name: 'Priority Boarding',
    id: 'PRI',
    currencyCode: currency?.currencyCode ?? '',
    price: currency?.total ?? 0,
    tax: currency?.totalTax ?? 0,
    category: getCategory(pnr, {
      departure: segment?.departureAirport ?? '',
      arrival: segment?.arrivalAirport ?? '',
      fareFamily: segment?.fareFamily,
    }),
  });
};
