import { AppConfig, URLNames } from '#/config/appConfig';

/** Pages of the airline's public website that the app sends a person to. */
export const routeCodes = {
  /** Changes a reservation. */
  CHANGE_CONFIRM: 'CHANGE_CONFIRM',
  /** Pays a reservation that is held. */
  PAYMENT: 'PAYMENT',
  /** Sells flights, also those of trips with several cities. */
  BOOK_FLIGHT: 'BOOK_FLIGHT',
  /** The flights of a search. */
  BOOK_FLIGHT_OPTIONS: 'BOOK_FLIGHT_OPTIONS',
  /** Where the bank sends a person back after it has checked a card payment. */
  '3DS_REROUTE': '3DS_REROUTE',
} as const;
export type RouteCode = keyof typeof routeCodes;

const PATHS: Readonly<Record<RouteCode, string>> = {
  CHANGE_CONFIRM: 'change/confirm',
  PAYMENT: 'payment',
  BOOK_FLIGHT: 'book',
  BOOK_FLIGHT_OPTIONS: 'book/options',
  '3DS_REROUTE': 'payment/3ds',
};

export type RouteParameters = Readonly<Record<string, string | number | null | undefined>>;

/** The path of a page. It begins with "/". */
export const url = (
  storefront: string | undefined,
  language: string | undefined,
  routeCode: RouteCode,
): string =>
  ['', storefront, language, PATHS[routeCode]].filter((part) => part !== undefined).join('/');

const decoded = (value: string): string => {
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
};

/** The full address of a page. Each parameter is escaped once, also one that came escaped. */
export const urlCyC = (
  storefront: string | undefined,
  language: string | undefined,
  routeCode: RouteCode,
  parameters: RouteParameters = {},
): string => {
  const query = Object.entries(parameters)
    .map(([name, value]) => `${name}=${encodeURIComponent(decoded(String(value ?? '')))}`)
    .join('&');
  const page = AppConfig.getURL(URLNames.BASE_URL) + url(storefront, language, routeCode);
  return query ? `${page}?${query}` : page;
};
