import { keyMirror } from '../base/keyMirror';

/** The flight market of a cart. */
export const MARKETS = keyMirror(
  'EUROPA',
  'EUROPA_ASIA',
  'TRANSBORDER',
  'CENTROAMERICA_CARIBE',
  'AMERICA',
  'SUDAMERICA_ASIA',
  'DOMESTIC',
  'SUDAMERICA_LH',
  'SUDAMERICA_SH',
  'ASIA',
  'CENTROAMERICA_MEX',
);

/** The words for a region in the keys of its texts. */
export const REGIONS_TRANSLATION_KEY = keyMirror(
  'DOMESTIC',
  'TRANSBORDER',
  'CAM_CAR',
  'SUDAMERICA',
  'EUROPA',
  'ASIA',
);

const MARKET_REGIONS = new Map<string | undefined, keyof typeof REGIONS_TRANSLATION_KEY>([
  [MARKETS.DOMESTIC, 'DOMESTIC'],
  [MARKETS.TRANSBORDER, 'TRANSBORDER'],
  [MARKETS.CENTROAMERICA_CARIBE, 'CAM_CAR'],
  [MARKETS.SUDAMERICA_ASIA, 'SUDAMERICA'],
  [MARKETS.EUROPA, 'EUROPA'],
]);

/** How the keys of a region's texts name a market; those without texts of their own share Asia's. */
export const getRegionTranslationKey = (market?: string) =>
  MARKET_REGIONS.get(market) ?? REGIONS_TRANSLATION_KEY.ASIA;

/** The region code of a cart. */
export const REGION_CODES = keyMirror(
  'AS',
  'ASI',
  'BR',
  'GRU',
  'EZE',
  'SCL',
  'LH',
  'SUD',
  'SA',
  'SH',
  'CAN',
);

/** How a purchase was paid. */
export const PAYMENT_METHODS = keyMirror('GIFTCARD', 'CARD', 'CASH', 'FAILED', 'UATP');

/** The operation on a profile that failed or succeeded. */
export const PROFILE_ACTIONS = keyMirror('ADD', 'UPDATE', 'ADD_CARD');

/** Labels of the analytics. */
export const BOOKING_EVENT = {
  QUICK_FILTER_EVENT: 'Quick Filter',
  EXPLORE_FARES_EVENT: 'Explore Click',
} as const;
export const FARES_EVENT_TYPES = {
  COMPARE_EVENT: 'Compare Fares',
  EXPLORE_EVENT: 'Explore Fares',
} as const;
