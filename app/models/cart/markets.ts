import { keyMirror } from '../base/keyMirror';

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

export const getRegionTranslationKey = (market?: string) =>
  MARKET_REGIONS.get(market) ?? REGIONS_TRANSLATION_KEY.ASIA;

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

export const PAYMENT_METHODS = keyMirror('GIFTCARD', 'CARD', 'CASH', 'FAILED', 'UATP');

export const PROFILE_ACTIONS = keyMirror('ADD', 'UPDATE', 'ADD_CARD');

export const BOOKING_EVENT = {
  QUICK_FILTER_EVENT: 'Quick Filter',
  EXPLORE_FARES_EVENT: 'Explore Click',
} as const;
export const FARES_EVENT_TYPES = {
  COMPARE_EVENT: 'Compare Fares',
  EXPLORE_EVENT: 'Explore Fares',
} as const;
