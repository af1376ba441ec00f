import { keyMirror } from '../base/keyMirror';

export {
  LEGCODE_DESTINATION_INDEX,
  LEGCODE_LENGTH,
  LEGCODE_ORIGIN_INDEX,
} from '#/models/trips/segmentCode';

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
